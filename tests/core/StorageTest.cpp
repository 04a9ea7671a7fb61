/*
 * Checks what is kept on the device: settings, the player's keys, whole records, counts of failed
 * tries and files. Values go in and out through the rules object, while Save and Load look beneath
 * it at the entries as they are really stored. That is how the tests plant damaged or old entries
 * and see under which names things lie.
 */
#include "RulesFixture.h"
#include "core/SimpleAES.h"

namespace {

using Storage = RulesFixture;

TEST_F(Storage, KeepsTheDefaultOfTheFirstRead) {
    EXPECT_EQ(rules.LoadLocal_String("volume"), std::nullopt);
    EXPECT_EQ(rules.LoadLocal_String("volume", 1), "1");
    // The read before this one found nothing and stored its default 1, so the default 2 comes too
    // late.
    EXPECT_EQ(rules.LoadLocal_String("volume", 2), "1");
    rules.SaveLocal_String("volume", 0.25f);
    EXPECT_EQ(rules.LoadLocal_String("volume"), "0.25");
    // The value is there for the rules, yet no entry bears the plain name.
    EXPECT_FALSE(Load::Has("volume"));
    rules.DeleteLocal_String("volume");
    EXPECT_EQ(rules.LoadLocal_String("volume"), std::nullopt);
}

TEST_F(Storage, AWrongKeyLosesNothing) {
    rules.SaveUUID("u", "k", "s");
    // The name of an entry is encrypted too. The lookup works because the same name gives the same
    // cipher each time.
    const std::string entry = SimpleAES::Encrypt("UUID"), cipher = Load::LoadString(entry);
    Save::SaveString(entry, "damaged");
    rules.LoadUUID();
    EXPECT_FALSE(rules.CheckUUID());
    EXPECT_EQ(memory.userkey, "k");
    // A failed read must leave the stored text alone. If it were cleared or written anew, putting
    // the right cipher back would be the only way to the old value.
    EXPECT_EQ(Load::LoadString(entry), "damaged");
    Save::SaveString(entry, cipher);
    rules.LoadUUID();
    EXPECT_EQ(memory.uuid, "u");
}

TEST_F(Storage, TakesOverTheKeysOfOldReleases) {
    // Plain names are the old form. UUID exists only there and is moved over; USERKEY exists in
    // both forms and the newer one wins. Both plain entries are gone afterwards.
    Save::SaveString("UUID", "old");
    Save::SaveString("USERKEY", "old");
    rules.SaveLocal_String("USERKEY", "new");
    rules.LoadUUID();
    EXPECT_EQ(memory.uuid, "old");
    EXPECT_EQ(memory.userkey, "new");
    EXPECT_FALSE(Load::Has("UUID") || Load::Has("USERKEY"));
    EXPECT_EQ(rules.LoadLocal_String("UUID"), "old");
}

TEST_F(Storage, RecordsComeBackWhole) {
    EXPECT_EQ(rules.LoadRecommendFriendData(), std::nullopt);
    // Quotes, a line break, letters outside ASCII and an empty field would each upset a careless
    // text format.
    rules.SaveRecommendFriendData({"key", "\"이름\"\n", "10001", "", "now", "1", "2"});
    EXPECT_EQ(rules.LoadRecommendFriendData()->friend_nick, "\"이름\"\n");
    // A record read as another type gives nothing, not a half-filled object.
    EXPECT_EQ(rules.LoadFileFromLocal<EquipSystemData>(SaveKeyName::FRIEND_RECOMMEND), std::nullopt);
    rules.SaveFileToLocal(EquipSystemData{{"1", "", "3"}}, "badges");
    EXPECT_EQ(rules.LoadFileFromLocal<EquipSystemData>("badges")->EquipID, (std::vector<std::string>{"1", "", "3"}));
    SeedHeartPoint hearts;
    hearts.SetSeedPointMine(3999, 7);
    // Only 3999 is read back; the call with 4000 just must not disturb it.
    hearts.SetSeedPointMine(4000, 7);
    rules.SaveFileToLocal(hearts, "hearts");
    auto read = rules.LoadFileFromLocal<SeedHeartPoint>("hearts");
    EXPECT_EQ(read->GetSeedPointMine(3999), 7);
    EXPECT_EQ(read->RefreshDatetime, hearts.RefreshDatetime);
}

TEST_F(Storage, CountsFailedTries) {
    constexpr auto Material = RewardItemType::MaterialItem, Item = RewardItemType::InventoryItem;
    EXPECT_EQ(rules.LoadCombineTryCount(Material, 5), 0);
    rules.SaveCombineTryCount(Material, 5, 2);
    std::string counts = MainSystem::DecryptString(Load::LoadString(SaveKeyName::COMBINE_FAIL_COUNT_MATERIAL));
    // Each count is followed by a #, so the sixth place belongs to number 5. The 31 signs counted
    // next mean numbers 0 to 30.
    EXPECT_EQ(counts.substr(0, 14), "0#0#0#0#0#2#0#");
    EXPECT_EQ(std::ranges::count(counts, '#'), 31);
    // 31 is the first number past the materials and 151 the first past the items. Saving there
    // must change no other count, and reading there gives 0.
    for (int outside : {-1, 31, 151}) rules.SaveCombineTryCount(Material, outside, 9);
    for (int outside : {-1, 151}) rules.SaveCombineTryCount(Item, outside, 9);
    rules.SaveCombineTryCount(Item, 150, 4);
    EXPECT_EQ(rules.LoadCombineTryCount(Material, 5), 2);
    EXPECT_EQ(rules.LoadCombineTryCount(Item, 150), 4);
    EXPECT_EQ(rules.LoadCombineTryCount(Item, 151), 0);
}

TEST_F(Storage, StaysInTheDataFolder) {
    engine::theDataFolder.Write("kept/file", "12345");
    // These paths name the data folder itself or climb above it. Had one of them been deleted,
    // kept/file would have gone along.
    for (const char* outside : {"", "..", "/", "kept/../..", "."}) MainSystem::DeleteLocalFolder(outside);
    EXPECT_EQ(MainSystem::GetFileSize("kept/file"), 5);
    MainSystem::DeleteLocalFile("kept/file");
    EXPECT_EQ(MainSystem::GetFileSize("kept/file"), 0);
}

TEST_F(Storage, APasswordTravelsAsItsDigest) {
    // The escapes have small letters, as in %2b, so a change to capitals would fail here.
    EXPECT_EQ(scr_PasswordEnc::GetEncPassword(""), "47DEQpj8HBSa%2b%2fTImW%2b5JCeuQeRkm5NMpJWZG3hSuFU%3d");
}

} // namespace
