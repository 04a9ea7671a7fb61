#pragma once
#include <functional>
#include <pugixml.hpp>

#include "Request.h"
#include "wire/Record.h"

// A page of the game server, known to everybody once it is defined:
//
//     static GetCurrencyResult GetCurrency(Request& request) {
//         return {.money = request.player.Coins(), .star = request.player.Stars()};
//     }
//     const Page currencyPages[] = {
//         {Pages::ajax_GetCurrency, {}, GetCurrency},
//     };
//
// `keys` are those of the form beside the identity; a form without one of them is refused before the page is asked,
// but for those that end in "?". A page returns its record, and what the record says of success is filled in for it:
// it is a success unless the page raises a Refusal or sets `request.result`.
class Page {
public:
    enum Access { Players, Everyone }; // who may ask; of players, identity and key are checked before
    using Keys = std::vector<std::string>;

    template <class Record>
    Page(const char* name, Keys keys, Record (*answer)(Request&), Access access = Players)
        : Page(name, std::move(keys), access, std::string(engine::TypeName<Record>()),
               [answer](Request* request, int refusal, pugi::xml_node reply) {
                   Record record = request ? answer(*request) : Record();
                   Outcome outcome{request ? request->result : refusal};
                   record.Fields(outcome);
                   reply.append_child("result").text() = outcome.code;
                   RecordWriter::Write(reply.append_child(std::string(engine::TypeName<Record>()).c_str()), record);
               }) {
        age = [](pugi::xml_node reply, int64_t seconds) {
            pugi::xml_node element = reply.last_child();
            Record record;
            RecordReader::Read(element, record);
            RecordClock clock(seconds);
            record.Fields(clock);
            element.remove_children();
            RecordWriter::Write(element, record);
        };
    }
    // For replies that are no record: the page writes its elements itself.
    Page(const char* name, Keys keys, void (*answer)(Request&, pugi::xml_node reply), Access access = Players);
    // For replies that are a result alone.
    Page(const char* name, Keys keys, void (*answer)(Request&), Access access = Players);

    // Null when there is none.
    static const Page* Find(std::string_view name);
    static const std::map<std::string, const Page*, std::less<>>& All();

    const std::string name;
    const Keys keys;
    const Access access;
    const std::string record; // its name; "" for none

    bool HasKeys(const Form& form) const;
    // Writes the reply's elements.
    void Answer(Request& request, pugi::xml_node reply) const { write(&request, 0, reply); }
    void Refuse(int code, pugi::xml_node reply) const { write(nullptr, code, reply); }
    // Sets an answer right that was written so many seconds ago.
    void Age(pugi::xml_node reply, int64_t seconds) const {
        if (age) age(reply, seconds);
    }

private:
    using Write = std::function<void(Request*, int refusal, pugi::xml_node)>;
    Page(const char* name, Keys keys, Access access, std::string record, Write write);

    // Each record has its own word for success.
    struct Outcome {
        int code;
        template <class T>
        Outcome& operator()(std::string_view field, T& value, Ticks = Ticks::Not) {
            if constexpr (std::is_same_v<T, bool>)
                if (field == "is_success") value = code == 0;
            if constexpr (std::is_same_v<T, int32_t>)
                if (field == "result" || field == "ReasonsForError" || field == "error" || field == "response_result")
                    value = code;
            return *this;
        }
    };
    Write write;
    std::function<void(pugi::xml_node, int64_t)> age; // empty where the reply is no record
};

// What a family of pages keeps beside what every Player has: its tables, what a new player finds in them, and what
// becomes of others when one leaves the game.
//     static const Family flowerFamily("CREATE TABLE IF NOT EXISTS flowers (player INTEGER ...)", PlantFirstFlowers);
//
// Players' files outlive the program, so that tables are never edited here: a change is a family of its own, with the
// next version's number, and reaches new files and old ones, new players and those who are there.
//     static const Family scentFamily("ALTER TABLE flowers ADD COLUMN scent INTEGER", GiveVase, nullptr, 2);
// A present for new players alone goes into an old family, and a comment says why.
struct Family {
    using Step = void (*)(Request&);
    // Every table with a column "player" refers to players and lets go with it: "player INTEGER NOT NULL REFERENCES
    // players ON DELETE CASCADE".
    explicit Family(const char* schema, Step newPlayer = nullptr, Step newWorld = nullptr, int version = 1,
                    Step leaving = nullptr);

    const char* schema;
    Step newPlayer; // `request.player` is the new one
    Step newWorld;  // once for each file of players
    int version;    // of the file that has it first
    Step leaving;   // `request.player` is about to go, and all rows that are his with him

    static std::vector<const Family*>& All();
};
