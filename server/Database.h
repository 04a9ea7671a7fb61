#pragma once
#include <sqlite3.h>

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

class DatabaseError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

class Database;

// The rows that a statement gives, one after the other.
//     for (Rows row = db.Query("SELECT id, count FROM owned WHERE player = ?", player); row.Next();)
//         counts[row.Int(0)] = row.Int(1);
class Rows {
public:
    Rows(Rows&& o) noexcept
        : database(o.database), sql(std::move(o.sql)), statement(std::exchange(o.statement, nullptr)) {}
    Rows& operator=(Rows&&) = delete;
    ~Rows();

    bool Next();
    int64_t Int64(int column) const { return sqlite3_column_int64(statement, column); }
    int Int(int column) const { return static_cast<int>(Int64(column)); }
    std::string Text(int column) const;

private:
    friend class Database;
    Rows(Database& database, std::string sql);
    void Bind(int place, int64_t value);
    void Bind(int place, std::string_view value);

    Database& database;
    std::string sql;
    sqlite3_stmt* statement;
};

// The server's file of players. One thread at a time. Values go in through "?" only, never as part of a statement's
// text. What goes wrong raises DatabaseError.
class Database {
public:
    explicit Database(const std::string& path);
    ~Database() { Close(); }
    Database(const Database&) = delete;
    // What was written lies in this one file then. Nothing may be asked any more.
    void Close();

    template <class... Values>
    Rows Query(std::string_view sql, const Values&... values) {
        Rows rows(*this, std::string(sql));
        int place = 0;
        (rows.Bind(++place, Plain(values)), ...);
        return rows;
    }
    // The number of rows changed.
    template <class... Values>
    int Run(std::string_view sql, const Values&... values) {
        Rows rows = Query(sql, values...);
        while (rows.Next()) {
        }
        return sqlite3_changes(connection);
    }
    // Rows changed since it was opened.
    int64_t Changes() const { return sqlite3_total_changes(connection); }
    int64_t LastId() const { return sqlite3_last_insert_rowid(connection); }
    // Of the file's form, as its user set it; 0 for a new file.
    int Version();
    // Several statements without values.
    void Script(const std::string& sql);

private:
    friend class Rows;
    template <class Value>
    static auto Plain(const Value& value) {
        if constexpr (std::is_integral_v<Value> || std::is_enum_v<Value>)
            return static_cast<int64_t>(value);
        else
            return std::string_view(value);
    }
    [[noreturn]] void Fail(std::string_view sql) const;

    sqlite3* connection = nullptr;
    std::unordered_map<std::string, std::vector<sqlite3_stmt*>> idle; // prepared statements, by their text
};
