/*
 * Checks the storage layer from the outside: ciphers, digests, Base64 and gzip on strings in
 * memory, JSON and XML in both directions, then files and preferences on the real disk. Tests that
 * touch the disk make a Scratch first, so whatever they open inside it is destroyed before the
 * folder is removed. Broken input is expected to come back as an empty or false result, not as an
 * exception, so many checks feed damaged data on purpose.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/base/Log.h"
#include "engine/store/Crypto.h"
#include "engine/store/Files.h"
#include "engine/store/Json.h"
#include "engine/store/Preferences.h"
#include "engine/store/Xml.h"

using namespace engine;

namespace {
// A folder of its own for each test.
struct Scratch {
    std::filesystem::path path;
    Scratch() {
        // mkdtemp writes over the six X's in place, so it needs a writable buffer; path then
        // copies the finished name.
        std::string name = (std::filesystem::temp_directory_path() / "store-XXXXXX").string();
        path = mkdtemp(name.data());
    }
    ~Scratch() { std::filesystem::remove_all(path); }
};

// Takes two digits for a byte, so "603d" gives 0x60 and 0x3D. The count should be even: a last
// single digit would become a byte of its own.
std::string Unhex(std::string_view digits) {
    std::string bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes += static_cast<char>(std::stoi(std::string(digits.substr(i, 2)), nullptr, 16));
    return bytes;
}
} // namespace

TEST(Crypto, CiphersAsTheStandardSays) {
    // The published example of AES-256 in CBC mode; the padding adds a block.
    std::string key = Unhex("603deb1015ca71be2b73aef0857d77811f352c073b6108d72d9810a30914dff4");
    std::string iv = Unhex("000102030405060708090a0b0c0d0e0f");
    std::string plain = Unhex("6bc1bee22e409f96e93d7e117393172a");
    std::optional<std::string> cipher = AesEncrypt(plain, key, iv);
    ASSERT_TRUE(cipher);
    // The second block holds nothing but encrypted padding, so just the first is compared with the
    // published one.
    EXPECT_EQ(cipher->substr(0, 16), Unhex("f58c4c04d6e5f1ba779eabfb5f7bfbd6"));
    EXPECT_EQ(cipher->size(), 32u);
    EXPECT_EQ(AesDecrypt(*cipher, key, iv), plain);
    // 31 bytes are no whole number of 16-byte blocks; next, a key of 31 bytes is refused rather
    // than filled up.
    EXPECT_FALSE(AesDecrypt(cipher->substr(1), key, iv));
    EXPECT_FALSE(AesDecrypt(*cipher, key.substr(1), iv));
    EXPECT_FALSE(AesDecrypt(cipher->substr(0, 16), key, iv)); // no padding at its end
}

TEST(Crypto, DigestsAndBase64) {
    // The digest is 32 raw bytes, which make 44 characters of Base64; as hex digits it would make
    // 88.
    EXPECT_EQ(ToBase64(Sha256("")), "47DEQpj8HBSa+/TImW+5JCeuQeRkm5NMpJWZG3hSuFU=");
    for (std::string bytes : {"", "f", "fo", "foo", "\xFF\xFE"}) EXPECT_EQ(FromBase64(ToBase64(bytes)), bytes);
    for (const char* bad : {"A", "Zg=", "Z===", "Zm9v\n", "Z=9v"}) EXPECT_FALSE(FromBase64(bad)) << bad;
}

TEST(Crypto, InflatesWithinALimit) {
    std::string text(100'000, 'x');
    text += "end";
    std::string packed = Gzip(text);
    EXPECT_EQ(Gunzip(packed, text.size()), text);
    // The limit is inclusive: 100,003 bytes pass at 100,003 and fail at 100,002. At SIZE_MAX a sum
    // such as limit + 1 would wrap to 0 and refuse everything.
    EXPECT_EQ(Gunzip(packed, SIZE_MAX), text);
    EXPECT_FALSE(Gunzip(packed, text.size() - 1));
    // A gzip stream ends with 8 bytes of checksum and length; taking 9 also cuts the packed data
    // itself.
    EXPECT_FALSE(Gunzip(packed.substr(0, packed.size() - 9), SIZE_MAX));
    EXPECT_FALSE(Gunzip("plain text, not packed", SIZE_MAX));
    EXPECT_EQ(Gunzip(Gzip(""), 0), "");
}

TEST(Json, KeepsOrderAndGivesTexts) {
    auto document =
        JsonDocument::Parse(R"({"z":[1,"둘\n",null,true,-2.50,18446744073709551615,[],{}],"a":{"b":"c"},"z":0})");
    ASSERT_TRUE(document);
    std::string names, texts;
    for (auto [name, value] : document->Root().Members()) names += name;
    EXPECT_EQ(names, "zaz");
    // Of the two members named z the lookup gives the first, the array. Members walks arrays as
    // well, and the names don't matter there.
    for (auto [name, value] : document->Root()["z"].Members()) (texts += value.Text()) += '|';
    // Null, [] and {} have no text of their own, hence the empty places. 18446744073709551615 is
    // the largest unsigned 64-bit number, which a double would round up by one.
    EXPECT_EQ(texts, "1|둘\n||true|-2.5|18446744073709551615|||");
    EXPECT_EQ(document->Root()["a"]["b"].Text(), "c");
    EXPECT_FALSE(document->Root()["a"]["missing"]["deeper"]);
    EXPECT_EQ(document->Root()["missing"].Members().begin(), document->Root()["missing"].Members().end());
    std::string why;
    EXPECT_FALSE(JsonDocument::Parse("{\"a\":", &why));
    EXPECT_NE(why, "");
}

TEST(Json, Writes) {
    JsonWriter json;
    json.BeginObject().Name("a\"").BeginArray().Number(int64_t{1}).Text("\t\\").Null().Number(0.5).EndArray();
    json.Name("b").BeginObject().EndObject().Name("c").Bool(false).EndObject();
    EXPECT_EQ(json.Take(), R"({"a\"":[1,"\u0009\\",null,0.5],"b":{},"c":false})");
}

TEST(Xml, FindsAndKeepsTexts) {
    XmlDocument document =
        ParseXml("<?xml version='1.0'?><r><a><n k=''> x &amp; <![CDATA[<y>]]></n></a><n>2</n><e> </e></r>");
    ASSERT_TRUE(document);
    EXPECT_EQ(InnerText(FindElement(*document, "n")), " x & <y>");
    // pugixml drops text made of blanks alone unless told to keep it, so this fails if the parser
    // falls back to its default options.
    EXPECT_EQ(InnerText(FindElement(*document, "e")), " ");
    EXPECT_EQ(FindElements(*document, "n").size(), 2u);
    EXPECT_EQ(FindElements(FindElement(*document, "a"), "n").size(), 1u);
    EXPECT_TRUE(FindElement(*document, "r"));
    EXPECT_FALSE(FindElement(*document, "none"));
    EXPECT_EQ(InnerText({}), "");
    // An attribute that is present but empty must stay distinct from one that is absent.
    EXPECT_EQ(Attribute(FindElement(*document, "n"), "k"), "");
    EXPECT_FALSE(Attribute(FindElement(*document, "n"), "none"));
}

TEST(Xml, NeverFollowsEntities) {
    XmlDocument document = ParseXml("<!DOCTYPE r [<!ENTITY f SYSTEM 'file:///etc/passwd'>]><r>&f;</r>");
    ASSERT_TRUE(document);
    // The document is accepted but the entity stays as written; expanding it would pull a file of
    // the machine into the text.
    EXPECT_EQ(InnerText(*document), "&f;");
    std::string why;
    EXPECT_FALSE(ParseXml("<r><a></r>", &why));
    EXPECT_NE(why, "");
}

TEST(Xml, Writes) {
    pugi::xml_document document;
    document.append_child("List").append_child("a").text().set("1<2");
    EXPECT_EQ(WriteXml(document, {"  ", false}), "<List>\n  <a>1&lt;2</a>\n</List>\n");
    EXPECT_EQ(WriteXml(document, {"", true}), "<?xml version=\"1.0\"?><List><a>1&lt;2</a></List>");
}

TEST(Folder, KeepsNamesInside) {
    Scratch scratch;
    Folder folder(scratch.path / "data");
    for (const char* bad : {"", "/etc/passwd", "..", "a/../../b", "a//b", "a/", "./a", "a\\b"}) {
        EXPECT_FALSE(folder.PathOf(bad)) << bad;
        // Deleting what isn't there counts as success further down, so a false here means that the
        // name itself was refused.
        EXPECT_FALSE(folder.Delete(bad) || folder.DeleteFolder(bad)) << bad;
    }
    EXPECT_FALSE(folder.Read("a/b.png"));
    // Write makes the folder a itself. The length is passed because the string would otherwise end
    // at its zero byte.
    EXPECT_TRUE(folder.Write("a/b.png", std::string("\0\xFF", 2)));
    EXPECT_EQ(folder.Read("a/b.png"), std::string("\0\xFF", 2));
    EXPECT_EQ(folder.Size("a/b.png"), 2);
    EXPECT_EQ(folder.Size("a"), 0);
    EXPECT_TRUE(folder.Delete("a/b.png") && folder.Delete("a/b.png"));
    EXPECT_FALSE(folder.Has("a/b.png"));
    EXPECT_TRUE(folder.DeleteFolder("a"));
    EXPECT_TRUE(std::filesystem::is_empty(folder.Root()));
}

TEST(Preferences, OutliveTheProgram) {
    Scratch scratch;
    Preferences first, second;
    first.Open(scratch.path / "new/preferences");
    // A key with a blank, an equals sign and a line break, and a value that isn't valid UTF-8,
    // must not upset the file's own format.
    first.SetText("key =\n", "\xFF\n한+");
    first.SetInt("n", -5);
    first.SetBool("on", true);
    first.SetText("gone", "x");
    first.Delete("gone");
    EXPECT_TRUE(first.Flush());
    // The first object is still alive, so what the second knows has to come through the file.
    second.Open(scratch.path / "new/preferences");
    EXPECT_EQ(second.GetText("key =\n"), "\xFF\n한+");
    EXPECT_EQ(second.GetInt("n"), -5);
    EXPECT_EQ(second.GetText("on"), "True");
    EXPECT_TRUE(second.GetBool("on"));
    EXPECT_FALSE(second.Has("gone"));
    EXPECT_EQ(second.GetInt("on", 7), 7);
    EXPECT_TRUE(second.GetBool("absent", true));
}

TEST(Preferences, AreWrittenOnceAllIsQuiet) {
    Scratch scratch;
    const std::filesystem::path file = scratch.path / "preferences";
    Preferences volume;
    volume.Open(file);
    // The time is passed in, so the test runs through seconds without sleeping.
    auto isThereAt = [&](double now) {
        volume.Update(now);
        return std::filesystem::is_regular_file(file);
    };
    for (int i = 1; i <= 10; ++i) {
        volume.SetInt("volume", i);
        EXPECT_FALSE(isThereAt(i * 0.1));
    }
    EXPECT_FALSE(isThereAt(1.4));
    // The last change was seen at 1.0, so 0.4 seconds of quiet are too few and 0.6 are enough.
    // Counted from the first change, at 0.1, the file would have come during the loop.
    EXPECT_TRUE(isThereAt(1.6));

    // What fails is tried again some seconds later.
    std::filesystem::remove(file);
    std::filesystem::create_directories(file / "in the way");
    volume.SetInt("volume", 0);
    EXPECT_FALSE(isThereAt(2));
    EXPECT_FALSE(isThereAt(3));
    std::filesystem::remove_all(file);
    // The folder in the way is gone by now, yet the next try is still waiting: it comes more than
    // 4 and at most 6 seconds after the one that failed at 3.
    EXPECT_FALSE(isThereAt(7));
    EXPECT_TRUE(isThereAt(9));
}

TEST(Preferences, SurviveDamage) {
    Scratch scratch;
    std::filesystem::path file = scratch.path / "preferences", twin = scratch.path / "preferences.twin";
    // The plus turns each lambda into a plain function pointer; without it the three would have
    // different types and the list none.
    const auto damages = {
        +[](const std::filesystem::path& path) { std::filesystem::resize_file(path, 0); },
        +[](const std::filesystem::path& path) { std::filesystem::remove(path); },
        +[](const std::filesystem::path& path) { std::ofstream(path, std::ios::app) << "x"; },
    };
    // The six rounds share one folder, so a later round starts from the files that the one before
    // left behind.
    for (auto damage : damages)
        for (const std::filesystem::path& hit : {file, twin}) {
            Preferences before, after, again;
            before.Open(file);
            before.SetText("account", "kept");
            before.Flush();
            damage(hit);
            after.Open(file);
            EXPECT_EQ(after.GetText("account"), "kept");
            // Writing after a recovery must not spread the damage to the good copy, which a third
            // opening shows.
            after.SetText("more", "1");
            after.Flush();
            again.Open(file);
            EXPECT_EQ(again.GetText("account"), "kept");
        }
}

TEST(Preferences, DeletedMeansDeletedInBothFiles) {
    Scratch scratch;
    Preferences before, after;
    before.Open(scratch.path / "preferences");
    before.SetText("account", "secret");
    before.Flush();
    before.DeleteAll();
    before.Flush();
    // With the main file emptied, opening has to fall back on the twin; had the deletion not
    // reached it, the account would return.
    std::filesystem::resize_file(scratch.path / "preferences", 0);
    after.Open(scratch.path / "preferences");
    EXPECT_FALSE(after.Has("account"));
}
