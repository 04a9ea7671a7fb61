#include "engine/text/Format.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "pack/Tables.h"

namespace {

bool IsEnglish(std::string_view column) { return column.ends_with("_eng"); }

// Minutes, as one says them.
std::string Hours(int minutes, bool english, bool afterMinutes) {
    const int hours = minutes / 60;
    const bool half = minutes % 60 > 0;
    if (english) return minutes == 60 ? "an hour" : std::to_string(hours) + (half ? ".5" : "");
    return (hours == 1 && afterMinutes ? "한 시간" : std::to_string(hours) + "시간") + (half ? " 반" : "");
}

// How long a seed's creatures grow.
std::string Growing(int least, int most, bool english) {
    if (most > 60) most = (most + 29) / 30 * 30;
    const bool minutes = least < 60, onlyMinutes = most < 60 || (english && minutes && most == 90);
    const std::string from = minutes ? std::to_string(least) : Hours(least, english, false);
    const std::string to = onlyMinutes ? std::to_string(most) : Hours(most, english, minutes);
    if (english)
        return "Ready in " + from + (minutes && !onlyMinutes ? " minutes" : "") + " to " + to +
               (onlyMinutes  ? " minutes."
                : most == 60 ? "."
                             : " hours.");
    return from +
           (onlyMinutes ? "~"
            : minutes   ? "분에서 "
                        : "에서 ") +
           to + (onlyMinutes ? "분이면" : "이면") + " 자라요.";
}

class Follow {
public:
    explicit Follow(TableSet& tables) : tables(tables) {}

    void Run(Faults& faults) {
        Town();
        for (const Column& column : columns)
            for (std::string_view table : engine::Split(column.tables, ' '))
                for (std::string_view name : engine::Split(column.names, ' '))
                    if (auto found = tables.find(table); found != tables.end())
                        Fill(found->second, name, column, faults);
    }

private:
    struct Column {
        const char *tables, *names;
        const char* before; // the column that they stand before; "<x": the last ones, after x
        std::string (Follow::*value)(const Entry& row, std::string_view column) const;
    };
    static const std::vector<Column> columns;

    void Fill(Table& table, std::string_view name, const Column& column, Faults& faults) const {
        const std::string_view before = column.before;
        const int place = before.front() != '<'                ? table.Column(before)
                          : table.Column(before.substr(1)) < 0 ? -1
                                                               : int(table.columns.size());
        if (place < 0) return;
        if (table.Column(name) >= 0)
            return faults.push_back(table.files.front() + ":1: " + std::string(name) +
                                    ": follows from other columns, and is filled in by the packer");
        std::vector<std::string> cells;
        for (const Table::Row& row : table.rows) try {
                cells.push_back((this->*column.value)({table, row}, name));
            } catch (const std::runtime_error& fault) {
                faults.push_back(table.Fault(row, name, fault.what()));
                cells.emplace_back("-");
            }
        table.columns.emplace(table.columns.begin() + place, name);
        for (size_t i = 0; i < cells.size(); ++i)
            table.rows[i].cells.insert(table.rows[i].cells.begin() + place, cells[i]);
    }

    // Families live in town in the order of their first creature; rare ones come after the others.
    void Town() {
        auto normal = tables.find("db_gnar_list_normal"), rare = tables.find("db_gnar_list_rare");
        if (normal == tables.end() || rare == tables.end() || normal->second.Column("group") < 0) return;
        Table town{"db_town", {"seed_id", "gnar_type", "gnar_id", "use_dot"}, {}, {"db_town.tsv"}};
        std::set<std::string> families;
        for (const Table::Row& first : normal->second.rows) {
            const std::string& family = normal->second.Cell(first, "group");
            if (!families.insert(family).second) continue;
            for (const Entry& creature : All("db_gnar_list_normal"))
                if (creature["group"] == family) town.rows.push_back({{family, "normal", creature["id"], "True"}});
            for (const Entry& creature : All("db_gnar_list_rare"))
                if (Parent(creature)["group"] == family)
                    town.rows.push_back({{family, "rare", creature["id"], "True"}});
        }
        tables["db_town"] = std::move(town);
    }

    std::vector<Entry> All(std::string_view name) const { return Entries(tables, name); }
    Entry Find(std::string_view name, const std::string& id) const { return FindEntry(tables, name, id); }
    Entry Parent(const Entry& rare) const { return Find("db_gnar_list_normal", rare["parent_id"]); }

    std::string Number(const Entry& row, std::string_view) const { return engine::Format("{0:D3}", {row.Int("id")}); }
    std::string RareNumber(const Entry& row, std::string_view) const {
        return engine::Format("R{0:D2}", {row.Int("id")});
    }
    std::string OfParent(const Entry& row, std::string_view column) const { return Parent(row)[column]; }
    std::string Sprite(const Entry& row, std::string_view) const { return row["sprite"]; }
    std::string Piece(const Entry& row, std::string_view) const { return "piece_" + row["sprite"]; }
    std::string Voice(const Entry& row, std::string_view) const { return row["voice"]; }
    std::string VoiceAsset(const Entry& row, std::string_view) const {
        return row["voice"].substr(0, row["voice"].rfind('_'));
    }

    // A seed draws its own creatures; a group of seeds says which.
    std::string Drawn(const Entry& seed, std::string_view column) const {
        std::vector<std::string> drawn;
        if (const std::string& picks = seed["_picks"]; picks != "-")
            for (std::string_view pick : engine::Split(picks, ',')) drawn.emplace_back(pick);
        else
            for (const Entry& creature : Family(seed)) drawn.push_back(creature["id"]);
        const auto place = size_t(column.back() - '1');
        return place < drawn.size() ? drawn[place] : "0";
    }
    std::string SeedNote(const Entry& seed, std::string_view column) const {
        const bool english = IsEnglish(column);
        std::vector<int> minutes;
        for (const Entry& creature : Family(seed)) minutes.push_back(creature.Int("time"));
        if (!minutes.empty()) return Growing(std::ranges::min(minutes), std::ranges::max(minutes), english);
        if (seed["seed_type"].ends_with("mix")) return english ? "Made in the lab." : "연구소에서 만나요.";
        const bool two = seed.Int("sinsundo") > 86400;
        return english ? two ? "Stays fresh for two days." : "Stays fresh for a day."
                       : std::string(two ? "이틀" : "하루") + " 동안 싱싱해요.";
    }
    std::vector<Entry> Family(const Entry& seed) const {
        std::vector<Entry> family;
        for (const Entry& creature : All("db_gnar_list_normal"))
            if (creature["group"] == seed["item_id"]) family.push_back(creature);
        return family;
    }

    // A trip and its story have the same number.
    std::string Id(const Entry& row, std::string_view) const { return row["id"]; }
    std::string OfStory(const Entry& trip, std::string_view column) const {
        return Find("db_story_list", trip["id"])[column == "vezezu_bg_no" ? "story_bg_no" : column];
    }
    std::string Price(const Entry& trip, std::string_view) const { return trip["start_price"]; }
    std::string Reward(const Entry& trip, std::string_view column) const {
        const std::string &count = trip["reward_count"], &id = trip["reward_id"];
        const bool english = IsEnglish(column), coins = id == "1";
        if (trip["reward_type"] == "1")
            return english ? count + (coins ? " coins" : " stars") : (coins ? "코인 " : "별 ") + count + "개";
        const Entry item = Find("db_inventory_item_list", id);
        return english ? count + " × " + item["name_eng"] : item["name"] + " " + count + "개";
    }
    // Of the first creature where anybody may lead.
    std::string Leader(const Entry& trip, std::string_view) const {
        return Find("db_gnar_list_normal", trip["go_gnar_type"] == "99" ? "1" : trip["go_gnar_id"])["sprite"];
    }

    std::string StoryVoices(const Entry& story, std::string_view) const { return story["db_set"].substr(3); }
    std::string Chapter(const Entry& book, std::string_view column) const {
        int left = engine::ParseInt(column).value_or(1);
        for (const Entry& story : All("db_story_list"))
            if (story["group"] == book["group"] && --left == 0) return story["id"];
        return "-";
    }
    std::string Illust(const Entry& row, std::string_view) const {
        return engine::Format("illust_{0:D2}", {row.Int("id")});
    }
    std::string Avata(const Entry& row, std::string_view) const { return "illust_avata_" + row["id"]; }

    std::string ItemId(const Entry& skin, std::string_view) const { return skin["item_id"]; }
    // What a condition on the look itself is called.
    std::string Look(const Entry& skin, std::string_view) const {
        const std::string& condition = skin["con_cnv"];
        return condition == "-" ? "-" : condition == "5" ? std::to_string(600 + skin.Int("item_id")) : "0";
    }
    std::string Icon(const Entry& row, std::string_view) const {
        return Find(row["item_type"] == "6" ? "db_combine_mate_list_v2" : "db_inventory_item_list",
                    row["item_id"])["icon"];
    }
    std::string Day(const Entry& row, std::string_view column) const {
        return IsEnglish(column) ? "Day " + row["day"] : row["day"] + "일째";
    }

    TableSet& tables;
};

const std::vector<Follow::Column> Follow::columns = {
    {"db_gnar_list_normal", "no", "group", &Follow::Number},
    {"db_gnar_list_rare", "no", "sprite", &Follow::RareNumber},
    {"db_gnar_list_rare", "group", "sprite", &Follow::OfParent},
    {"db_gnar_list_rare", "category_name category_name_eng", "dis1", &Follow::OfParent},
    {"db_gnar_list_normal db_gnar_list_rare db_gnar_list_mix", "voice_asset", "voice", &Follow::VoiceAsset},
    {"db_gnar_list_normal db_gnar_list_rare db_gnar_list_mix", "voice_dot_asset", "voice_detail", &Follow::VoiceAsset},
    {"db_gnar_list_normal db_gnar_list_rare db_gnar_list_mix", "voice_dot", "voice_detail", &Follow::Voice},
    {"db_gnar_list_normal db_gnar_list_rare db_gnar_list_mix", "anime_clip", "ci_logo", &Follow::Sprite},
    {"db_gnar_list_mix", "object_name", "ci_logo", &Follow::Piece},
    {"db_seed_list_v2", "discript_2 discript_2_eng", "_picks", &Follow::SeedNote},
    {"db_organic_seed_list", "discript_2 discript_2_eng", "condition_id", &Follow::SeedNote},
    {"db_seed_list_v2 db_organic_seed_list", "mid_1 mid_2 mid_3", "mid_prob_1", &Follow::Drawn},
    {"db_story_list", "voice_asset", "story_bg_no", &Follow::StoryVoices},
    {"db_story_list", "check_tamhurm", "show", &Follow::Id},
    {"db_dogam_story_list_v3", "1 2 3 4 5 6 7 8", "<cate", &Follow::Chapter},
    {"db_illust_list_v2", "file_name", "info1", &Follow::Illust},
    {"db_illust_list_v2", "illust_avata", "info1", &Follow::Avata},
    {"db_vezezu_list", "name name_eng group", "area_id", &Follow::OfStory},
    {"db_vezezu_list db_tutorial_vezezu_list", "original_price", "reward_type", &Follow::Price},
    {"db_vezezu_list db_tutorial_vezezu_list", "reward_text reward_text_eng", "reward_story", &Follow::Reward},
    {"db_vezezu_list", "sprite", "<check_tam_3", &Follow::Leader},
    {"db_vezezu_list", "vezezu_bg_no", "<check_tam_3", &Follow::OfStory},
    {"db_item_skins", "id", "item_id", &Follow::ItemId},
    {"db_item_skins", "check_id_v2", "check_count_v2", &Follow::Look},
    {"db_store_item", "icon", "item_type", &Follow::Icon},
    {"db_event_daily_reward", "text_day text_day_eng", "reward_type", &Follow::Day},
};

} // namespace

void FillInWhatFollows(TableSet& tables, Faults& faults) { Follow(tables).Run(faults); }
