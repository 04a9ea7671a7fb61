/*
 * Cells of data tables are read here by column name, by language, as numbers or flags, and through
 * an index by key. Rows are handles: copies of a row share its cells, and rows already handed out
 * keep theirs when the table is replaced.
 */
#include "StarterData.h"
#include "core/data/RowIndex.h"

namespace {

using Rows = StarterData;

// The column with the language's ending wins over the plain one, even where the ending is doubled
// as in desc_kor_kor. A column that isn't there reads as "-".
TEST_F(Rows, ALanguagesColumnsReadByTheirPlainName) {
    Replace("db_x", {"id", "name", "name_kor", "desc_kor_kor"}, {{"1", "plain", "이름", "글"}});
    QorDataAssetManager& manager = QorDataAssetManager::Instance();
    struct Case {
        const char *language, *column, *text;
    } cases[] = {{"kor", "name", "이름"},  {"kor", "name_kor", "이름"}, {"kor", "desc", "글"},
                 {"eng", "name", "plain"}, {"eng", "desc", "-"},        {"", "name", "plain"}};
    for (const Case& each : cases)
        EXPECT_EQ(manager.LocalizationList("db_x", each.language)[0][each.column], each.text)
            << each.language << ' ' << each.column;
}

TEST_F(Rows, KeepTheirCells) {
    Replace("db_x", {"id", "kind"}, {{"1", "a"}, {"2", "b"}, {"3", "b"}});
    QorDataAssetManager& manager = QorDataAssetManager::Instance();
    DataRows rows = manager.FindList("db_x", "kind", "b");
    ASSERT_EQ(rows.size(), 2u);
    OwnRow own = DataRow::New({{"kind", "a"}});
    const DataRow same = own;
    own.Set("kind", "changed");
    own.Set("new", "cell");
    EXPECT_EQ(same["kind"], "changed");
    EXPECT_EQ(same["new"], "cell");

    // Another table takes the place of this one: whoever holds rows keeps their cells.
    DataTable old = manager.GetDB("db_x");
    Replace("db_x", {"id"}, {{"9"}});
    EXPECT_EQ(old->RowCount(), 0u);
    EXPECT_EQ(rows[1]["id"], "3");
    EXPECT_TRUE(manager.FindList("db_x", "kind", "b").empty());
    EXPECT_TRUE(manager.FindList("db_unknown").empty());
}

// A cell of "-" counts as no number, just like a missing column, so the default is returned. A
// word that is no number throws instead of falling back.
TEST_F(Rows, ReadNumbersAndSayWhatIsNone) {
    const DataRow row = DataRow::New({{"count", " 42 "}, {"none", "-"}, {"word", "many"}, {"flag", "TRUE"}});
    EXPECT_EQ(row.Int("count"), 42);
    EXPECT_EQ(row.Int("none", 7), 7);
    EXPECT_EQ(row.Int("missing", 7), 7);
    EXPECT_TRUE(row.Bool("flag"));
    EXPECT_FALSE(row.Bool("missing"));
    EXPECT_THROW(row.Int("word"), DataError);
    EXPECT_EQ(DataRow()["anything"], "-");
}

// On a key that is already taken Add throws and AddFirst returns false; either way the first row
// stays. Looking up an unknown key gives a row that tests as false.
TEST_F(Rows, AnIndexTakesEachKeyOnce) {
    Replace("db_x", {"id", "name"}, {{"1", "a"}, {"2", "b"}, {"1", "c"}});
    DataRows rows = QorDataAssetManager::Instance().FindList("db_x");
    RowIndex index;
    index.Add(rows[0], "id");
    EXPECT_THROW(index.Add(rows[2], "id"), DataError);
    EXPECT_FALSE(index.AddFirst(rows[2], "id"));
    EXPECT_EQ(index[1]["name"], "a");
    EXPECT_FALSE(index["2"]);
}

} // namespace
