#pragma once
#include <sstream>

#include "GameServerTest.h"
#include "engine/text/Format.h"

// Pages by a row each: what the form says, in its order, and what the reply says.
struct Step {
    std::string page; // or "skip"
    std::string form; // "key=value ..."
    std::string reply;
};

struct PagesTest : GameServerTest {
    Form me = NewPlayer();

    // "a=1 b=" as keys and values.
    static Form Read(Form form, const std::string& text) {
        std::istringstream words(text);
        for (std::string word; words >> word;) {
            const size_t equal = word.find('=');
            form(word.substr(0, equal), word.substr(equal + 1));
        }
        return form;
    }
    // What the reply says of the fields that are asked for.
    static std::string Said(const engine::XmlDocument& reply, const std::string& expected) {
        std::string said;
        for (const auto& [name, value] : Read({}, expected).entries) {
            // A record's own field comes before the result that every reply has.
            pugi::xml_node element = engine::FindElement(reply->document_element().last_child(), name);
            if (!element) element = engine::FindElement(*reply, name);
            said += (said.empty() ? "" : " ") + name + '=' + element.text().as_string("?");
        }
        return said;
    }
    void Play(std::initializer_list<Step> steps) {
        for (const Step& step : steps) {
            if (step.page == "skip") {
                Skip(std::stoi(step.form));
                continue;
            }
            engine::XmlDocument reply = Ask(step.page, Read(me, step.form));
            ASSERT_TRUE(reply) << step.page;
            EXPECT_EQ(Said(reply, step.reply), step.reply) << step.page << ' ' << step.form;
        }
    }
    void Own(int kind, int id, int count) {
        owned +=
            engine::Format("INSERT OR REPLACE INTO owned SELECT id, {0}, {1}, {2} FROM players WHERE uuid = '{3}';",
                           {kind, id, count, me["uuid"]});
    }
    void Begin() { Edit(std::exchange(owned, "")); }
    std::string owned;
    enum { Currency = 1, Item = 2, Normal = 3, Rare = 4, Material = 6, Trip = 7, Badge = 8 };
};
