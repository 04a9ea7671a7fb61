/*
 * Works out the columns and tables that follow from others, so that nobody has to write them.
 * Whole tables come first, since columns are then filled in from their rows; the columns follow in
 * the order of one list, where later entries may read what earlier ones filled in; the version
 * comes last, as it depends on all the rest. What is filled in is marked as such in its table. A
 * cell that cannot be worked out becomes "-", and the reason goes to a list of its own.
 */
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"
#include "pack/Tables.h"
#include "pack/Work.h"

namespace {

class Follow {
public:
    explicit Follow(TableSet& tables) : tables(tables) {}

    void Run(Faults& faults, Faults& following) {
        Town();
        Avatars();
        Boxes();
        for (const Column& column : columns)
            for (std::string_view table : engine::Split(column.tables, ' '))
                for (std::string_view name : engine::Split(column.names, ' '))
                    if (auto found = tables.find(table); found != tables.end())
                        Fill(found->second, name, column, faults, following);
        Version();
    }

private:
    using Work = std::string (Follow::*)(const Entry& row, std::string_view column) const;
    // One entry can serve several tables and several columns, with spaces between their names.
    // Those that the tables do not have are passed over.
    struct Column {
        const char *tables, *names;
        const char* before; // the column that they stand before; "<x": the last ones, after x
        // {x} stands for a cell, {x:2} for a number of two digits, {x>db_y} for the row of db_y with that id: its
        // column of the same name, or {x>db_y.z}.
        const char* text;
        Work work = nullptr; // in place of the text
    };
    static const std::vector<Column> columns;

    // The cells are all worked out before the table is touched, so that text and work see the row
    // as it was. Each name looks up its neighbour anew: mid_1, mid_2 and mid_3 therefore end up in
    // this order before mid_prob_1.
    void Fill(Table& table, std::string_view name, const Column& column, Faults& faults, Faults& following) const {
        const std::string_view before = column.before;
        const bool isLast = before.front() == '<';
        const int beside = table.Column(before.substr(isLast ? 1 : 0));
        // Without the neighbour there is no place for the column, and it is left out without a
        // fault.
        if (beside < 0) return;
        if (table.Column(name) >= 0)
            return faults.push_back(table.files.front() + ":1: " + std::string(name) +
                                    ": follows from other columns: leave it out");
        const auto place = isLast ? std::ptrdiff_t(table.columns.size()) : beside;
        std::vector<std::string> cells;
        for (const Table::Row& row : table.rows) try {
                cells.push_back(column.work ? (this->*column.work)({table, row}, name)
                                            : Text({table, row}, name, column.text));
            } catch (const std::runtime_error& fault) {
                // The fault is noted and the row still gets a cell; with one too few, later cells
                // would be inserted in the wrong rows.
                following.push_back(table.Fault(row, name, fault.what()));
                cells.emplace_back("-");
            }
        table.columns.emplace(table.columns.begin() + place, name);
        table.filled.emplace(name);
        for (size_t i = 0; i < cells.size(); ++i)
            table.rows[i].cells.insert(table.rows[i].cells.begin() + place, cells[i]);
    }

    std::string Text(const Entry& row, std::string_view column, std::string text) const {
        // "{id:3}" makes 007 of 7 and leaves 1234 as it is. "{id>db_story_list.story_bg_no}" takes
        // the id, finds that row of db_story_list and reads story_bg_no there.
        for (size_t open = 0; (open = text.find('{', open)) != text.npos;) {
            const size_t close = text.find('}', open);
            const std::string_view what(text.data() + open + 1, close - open - 1);
            const size_t sign = what.find_first_of(":>"), dot = what.find('.');
            std::string value = row[what.substr(0, sign)];
            if (sign != what.npos && what[sign] == ':')
                value.insert(0, size_t(std::max(0, what.back() - '0' - int(value.size()))), '0');
            else if (sign != what.npos)
                value = Find(what.substr(sign + 1, dot - sign - 1),
                             value)[dot == what.npos ? column : what.substr(dot + 1)];
            text.replace(open, close - open + 1, value);
            // Goes on behind the value, so that a copied text with braces of its own is not taken
            // for a pattern.
            open += value.size();
        }
        return text;
    }

    std::vector<Entry> All(std::string_view name) const { return Entries(tables, name); }
    Entry Find(std::string_view name, const std::string& id) const { return FindEntry(tables, name, id); }
    std::vector<Entry> Family(const std::string& seed) const {
        std::vector<Entry> family;
        for (const Entry& creature : All("db_gnar_list_normal"))
            if (creature["group"] == seed) family.push_back(creature);
        return family;
    }

    // A row of a table that nobody writes has its place where the one that it follows from is written.
    static void AddRow(Table& table, const Entry& from, std::vector<std::string> cells) {
        // Marks all columns as filled in. The file is added once for each row, and the row keeps
        // its index and the line it came from, so a fault leads to the row that somebody wrote.
        table.filled.insert(table.columns.begin(), table.columns.end());
        table.files.push_back(from.table.files[size_t(from.row.file)]);
        table.rows.push_back({std::move(cells), int(table.files.size()) - 1, from.row.line});
    }

    // Families live in town in the order of their first creature; rare ones come after the others.
    void Town() {
        if (Entries(tables, "db_gnar_list_normal").empty()) return;
        Table town{"db_town", {"seed_id", "gnar_type", "gnar_id", "use_dot"}};
        std::set<std::string> families;
        for (const Entry& first : All("db_gnar_list_normal")) {
            const std::string& seed = first["group"];
            // The first creature of a seed brings in its whole family, the others are skipped. If
            // 1 and 3 belong to A and 2 to B, the order is 1, 3, the rare ones of A, then 2.
            if (!families.insert(seed).second) continue;
            for (const Entry& creature : Family(seed)) AddRow(town, creature, {seed, "normal", creature["id"], "True"});
            for (const Entry& rare : All("db_gnar_list_rare"))
                for (const Entry& parent : Family(seed))
                    if (parent["id"] == rare["parent_id"]) AddRow(town, rare, {seed, "rare", rare["id"], "True"});
        }
        tables["db_town"] = std::move(town);
    }

    // Avatars once were numbered through all creatures; now by their rarity and id.
    void Avatars() {
        Table avatars{"db_avata_icon_list", {"id", "new_id"}};
        int rarity = 0;
        for (const char* list : {"db_gnar_list_normal", "db_gnar_list_rare", "db_gnar_list_mix"}) {
            // Each list has its own ten thousand: id 3 gives 10003 in the first and 20003 in the
            // second. Ids must stay below 10000, or they run into the next list. The old number
            // simply counts on through all three.
            rarity += 10000;
            for (const Entry& creature : All(list))
                AddRow(avatars, creature,
                       {std::to_string(avatars.rows.size() + 1), std::to_string(rarity + creature.Int("id"))});
        }
        // std::move alone moves nothing yet, so the name can still be read for the key.
        if (!avatars.rows.empty()) tables[avatars.name] = std::move(avatars);
    }

    // Of boxes that are alike, a badge can add the first.
    void Boxes() {
        // Collected apart, because the entries refer to rows of the table that is replaced at the
        // end.
        std::vector<Table::Row> boxes;
        for (const Entry& kind : All("db_treasure_item")) {
            const int chance = kind.table.Column("equip_skill_prob");
            boxes.push_back(kind.row);
            // A kind with 3 boxes becomes its own row and two copies whose chance is 0. Without
            // the column equip_skill_prob there are no copies.
            for (int i = 1; i < kind.Int("_boxes") && chance >= 0; ++i) {
                boxes.push_back(kind.row);
                boxes.back().cells[size_t(chance)] = "0";
            }
        }
        if (!boxes.empty()) tables["db_treasure_item"].rows = std::move(boxes);
    }

    // Another one whenever tables change: by it a running game learns that its own are no longer the newest, and the
    // server by which prices a player buys. Texts are no reason to stop anybody; he reads new ones at his next start.
    void Version() {
        // Taken before the version itself is changed, and over the columns filled in so far, so a
        // change in how they are worked out counts too.
        Digest digest;
        for (const auto& [name, table] : tables)
            if (name != "db_text_v2" && name != "db_tip") digest.Add(name).Add(EncodeTable(table));
        const auto settings = tables.find("db_setting");
        if (settings == tables.end()) return;
        // Every value of the row, beyond its name, gets the same ending: a digest number of
        // 3052817 turns "1.4" into "1.4.52817".
        for (Table::Row& row : settings->second.rows)
            if (row.cells[0] == "Version_contents")
                for (size_t i = 1; i < row.cells.size(); ++i)
                    row.cells[i] += '.' + std::to_string(digest.Number() % 1'000'000);
    }

    // "cat_happy_01" belongs to "cat_happy". A voice without an underscore is its own pack.
    std::string VoicePack(const Entry& row, std::string_view) const {
        return row["voice"].substr(0, row["voice"].rfind('_'));
    }
    std::string StoryPack(const Entry& story, std::string_view) const { return story["db_set"].substr(3); }

    // A seed draws its own creatures; a group of seeds says which.
    std::string Drawn(const Entry& seed, std::string_view column) const {
        std::vector<std::string> drawn;
        if (const std::string& picks = seed["_picks"]; picks != "-")
            for (std::string_view pick : engine::Split(picks, ',')) drawn.emplace_back(pick);
        else
            for (const Entry& creature : Family(seed["item_id"])) drawn.push_back(creature["id"]);
        // The last digit of the column is the place: mid_1 takes the first creature, mid_3 the
        // third. A family of two leaves "0" in mid_3.
        const auto place = size_t(column.back() - '1');
        return place < drawn.size() ? drawn[place] : "0";
    }

    // The first creature where anybody may lead.
    std::string Leader(const Entry& trip, std::string_view) const {
        // Type 99 stands for anybody, and takes the creature with id 1. Others are looked up by
        // go_gnar_id, also among the normal ones.
        return Find("db_gnar_list_normal", trip["go_gnar_type"] == "99" ? "1" : trip["go_gnar_id"])["sprite"];
    }
    std::string Chapter(const Entry& book, std::string_view column) const {
        // The column is named by its number: "3" gets the third story of the book's group, in
        // table order. The countdown moves only on stories of that group, and a group with fewer
        // gives "-".
        int left = engine::ParseInt(column).value_or(1);
        for (const Entry& story : All("db_story_list"))
            if (story["group"] == book["group"] && --left == 0) return story["id"];
        return "-";
    }
    std::string Place(const Entry& row, std::string_view) const {
        // Counts from 1, by where the row lies in memory, so the entry must refer to the row in
        // the table and not to a copy. Boxes has to run before, as it changes how many rows there
        // are.
        return std::to_string(&row.row - row.table.rows.data() + 1);
    }
    // What a condition on the look itself is called.
    std::string Look(const Entry& skin, std::string_view) const {
        const std::string& condition = skin["con_cnv"];
        // No condition stays "-". Condition 5 gives 600 and the item's id, so 612 for item 12, and
        // any other gives "0".
        return condition == "-" ? "-" : condition == "5" ? std::to_string(600 + skin.Int("item_id")) : "0";
    }
    std::string Icon(const Entry& row, std::string_view) const {
        // The type decides which table the id belongs to, as the same id can stand in both.
        return Find(row["item_type"] == "6" ? "db_combine_mate_list_v2" : "db_inventory_item_list",
                    row["item_id"])["icon"];
    }

    TableSet& tables;
};

constexpr const char* creatures = "db_gnar_list_normal db_gnar_list_rare db_gnar_list_mix";
// Order matters: voice_dot_asset copies voice_asset, so it must come after it. An entry that reads
// a column filled in by another belongs below that one.
const std::vector<Follow::Column> Follow::columns = {
    {"db_gnar_list_normal", "no", "group", "{id:3}"},
    {"db_gnar_list_rare", "no", "sprite", "R{id:2}"},
    {"db_gnar_list_rare", "group", "sprite", "{parent_id>db_gnar_list_normal}"},
    {"db_gnar_list_rare", "category_name category_name_eng", "dis1", "{parent_id>db_gnar_list_normal}"},
    {creatures, "voice_asset", "voice", "", &Follow::VoicePack},
    {creatures, "voice_dot_asset", "voice_detail", "{voice_asset}"},
    {creatures, "voice_dot", "voice_detail", "{voice}"},
    {creatures, "anime_clip", "ci_logo", "{sprite}"},
    {"db_gnar_list_mix", "object_name", "ci_logo", "piece_{sprite}"},
    {"db_seed_list_v2 db_organic_seed_list", "mid_1 mid_2 mid_3", "mid_prob_1", "", &Follow::Drawn},
    {"db_story_list", "voice_asset", "story_bg_no", "", &Follow::StoryPack},
    {"db_story_list", "check_tamhurm", "show", "{id}"}, // a trip and its story have the same number
    {"db_vezezu_list", "name name_eng group", "area_id", "{id>db_story_list}"},
    {"db_vezezu_list db_tutorial_vezezu_list", "original_price", "reward_type", "{start_price}"},
    {"db_vezezu_list", "sprite", "<check_tam_3", "", &Follow::Leader},
    {"db_vezezu_list", "vezezu_bg_no", "<check_tam_3", "{id>db_story_list.story_bg_no}"},
    {"db_dogam_story_list_v3", "1 2 3 4 5 6 7 8", "<cate", "", &Follow::Chapter},
    {"db_illust_list_v2", "file_name", "info1", "illust_{id:2}"},
    {"db_illust_list_v2", "illust_avata", "info1", "illust_avata_{id}"},
    {"db_item_skins", "id", "item_id", "{item_id}"},
    {"db_item_skins", "check_id_v2", "check_count_v2", "", &Follow::Look},
    {"db_treasure_item", "id box_id", "season_v2", "", &Follow::Place},
    {"db_store_item", "icon", "item_type", "", &Follow::Icon},
    {"db_event_daily_reward", "text_day", "reward_type", "{day}일째"},
    {"db_event_daily_reward", "text_day_eng", "reward_type", "Day {day}"},
};

} // namespace

// Meant for tables that were not filled in yet: a second run would find the columns of the first
// and report them as written by hand.
void FillInWhatFollows(TableSet& tables, Faults& faults, Faults& following) { Follow(tables).Run(faults, following); }
