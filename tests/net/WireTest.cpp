#include <gmock/gmock.h>

#include "engine/store/Xml.h"
#include "wire/DataSlotList.h"
#include "wire/Record.h"
#include "wire/Wire.h"
#include "wire/records/AccountRecords.h"
#include "wire/records/SocialRecords.h"

namespace {

constexpr const char* key = "0123456789abcdef0123456789abcdef";

// The bytes were made by another program, so that client and server can't err alike.
TEST(Wire, RequestsHaveExactlyTheseBytes) {
    Form form;
    form("uuid", "")("nick", "초롱 & 🌱");
    const std::string expected =
        "Data=%250cp%2540AULyQvV%2505%2507%255dnEF%250c%257f%255dWQ%250b%253c%2517%2518%2519A%255e(%2501%251c"
        "XED%255bW%2508%251a%257dRA%2507kBCDEZfP%255eFQ%2515%2519%25092%2519A%255eL*%250a%2502U%250f8%2513%25"
        "14%2509xX%255c%255c_hCDEF%250czWJ%250a%255b_TS%2505N)%2506%251d%255bl%2510%2511%2512%2513%2508cW%255"
        "bM%255c_%25ec%25b5%25aa%25eb%25a0%2592DC%2507%255dA%2509%2513%25f0%2592%258c%2584%250a%2518nX%250d%2"
        "517%2506ZoF%2510%250d%251d%257d%255bQS%25092%2505N%2523%2511%2516%2504%251f%257fW%257c%255cPP%2508";
    EXPECT_EQ(Wire::RequestBody(form, key), expected);
    EXPECT_EQ(Wire::ReadRequestBody(expected, key), form);
    EXPECT_EQ(Wire::RequestBody({}, key), "Data=%250cp%2540AULyQvV%2505%2507CK%255b");
    EXPECT_EQ(Wire::Serialize(Form()("uuid", "")),
              "<ArrayOfNode>\n  <Node>\n    <Key>uuid</Key>\n    <Value />\n  </Node>\n</ArrayOfNode>");
}

TEST(Wire, ScramblingTwiceGivesTheText) {
    for (std::string text : {"", "a", "정원 🌱 in a text that is longer than the key", "\x7f\x01 line\nend"})
        EXPECT_EQ(Wire::XOR_ShakeWithSringKey(Wire::XOR_ShakeWithSringKey(text, key), key), text);
    // The key begins anew behind its end.
    EXPECT_EQ(Wire::XOR_ShakeWithSringKey(std::string(33, '0'), key).substr(31), std::string("V\0", 2));
}

TEST(Wire, OnlyAListOfNodesIsAForm) {
    for (const char* xml : {"", "text", "<Form/>", "<ArrayOfNode>", "<ArrayOfNode></Node></ArrayOfNode>"})
        EXPECT_FALSE(Wire::Deserialize(xml)) << xml;
    Form last = *Wire::Deserialize(
        "<ArrayOfNode><Node><Key>a</Key><Value>1</Value></Node><Other/>"
        "<Node><Key>a</Key></Node></ArrayOfNode>");
    EXPECT_EQ(last, Form()("a", ""));
    EXPECT_EQ(Wire::ToUtf8("\xb0\xa1", "euc-kr"), "가");
}

TEST(Wire, LogsTellNoSecrets) {
    Form form;
    form("user_key", 123)("uuid", "me")("pod_id", 4)("Password", "x");
    EXPECT_EQ(form.ForLog(), "user_key=*** uuid=*** pod_id=4 Password=***");
}

// Good: read as expected. Bad: an element in place of text. Wrong: text that is no such value.
struct Values {
    int32_t number = 5;
    int16_t small = 0;
    uint64_t large = 0;
    bool flag = false;
    std::string text = "none";
    engine::DateTime date;
    std::vector<int64_t> list;

    template <class F>
    void Fields(F& f) {
        f("number", number)("small", small)("large", large)("flag", flag)("text", text)("date", date)("list", list);
    }
};

TEST(Records, EachValueHasItsForm) {
    struct Case {
        const char* xml;
        enum { Good, Bad, Wrong } outcome;
    } cases[] = {
        {"<number> 7\n</number>", Case::Good},
        {"<number>+7</number>", Case::Good},
        {"<number>-2147483648</number>", Case::Good},
        {"<number>2147483648</number>", Case::Wrong},
        {"<number>7.0</number>", Case::Wrong},
        {"<number/>", Case::Wrong},
        {"<number><b>7</b></number>", Case::Bad},
        {"<small>40000</small>", Case::Wrong},
        {"<large>18446744073709551615</large>", Case::Good},
        {"<large>-1</large>", Case::Wrong},
        {"<large>+1</large>", Case::Wrong},
        {"<flag>1</flag>", Case::Good},
        {"<flag>True</flag>", Case::Wrong},
        {"<date>2024-05-01T09:30:00</date>", Case::Good},
        {"<date>yesterday</date>", Case::Wrong},
        {"<list><long>1</long><int>x</int><long>2</long></list>", Case::Good},
        {"<list><long>x</long></list>", Case::Wrong},
        {"<Number>x</Number>", Case::Good},
    };
    for (const Case& each : cases) {
        auto document = engine::ParseXml("<Values>" + std::string(each.xml) + "</Values>");
        Values values;
        auto read = [&] { return RecordReader::Read(document->document_element(), values); };
        if (each.outcome == Case::Wrong)
            EXPECT_THROW(read(), RecordError) << each.xml;
        else
            EXPECT_EQ(read(), each.outcome == Case::Good) << each.xml;
    }
    std::string letters;
    for (int i = 0; i < 40; ++i) letters += "정";
    const auto korean = engine::ParseXml("<Values><number>" + letters + letters + "</number></Values>");
    Values values;
    EXPECT_THAT([&] { RecordReader::Read(korean->document_element(), values); },
                testing::ThrowsMessage<RecordError>(testing::HasSubstr('"' + letters + '"')));
}

TEST(Records, WhatIsWrittenIsRead) {
    MailList_v3 mails;
    mails.mails.push_back(
        {.idx = 1LL << 60, .mail_title = "<선물> & \"more\"", .item_type = 255, .is_item_recv = true});
    mails.mails.emplace_back();
    pugi::xml_document document;
    RecordWriter::Write(document.append_child("MailList_v3"), mails);
    MailList_v3 read;
    ASSERT_TRUE(RecordReader::Read(engine::ParseXml(engine::WriteXml(document))->document_element(), read));
    ASSERT_EQ(read.mails.size(), 2u);
    EXPECT_EQ(read.mails[0].idx, 1LL << 60);
    EXPECT_EQ(read.mails[0].mail_title, mails.mails[0].mail_title);
    EXPECT_EQ(read.mails[0].item_type, 255);
    EXPECT_TRUE(read.mails[0].is_item_recv);
}

TEST(SlotLists, CountsGoByIdFromOne) {
    DataSlotList list = *DataSlotList::Parse("9002_2_7|9001_1_3_0_5");
    EXPECT_EQ(list.Get(3), 5);
    EXPECT_EQ(list.Get(11), 7);
    EXPECT_EQ(list.GetTableKey(11), 9002);
    list.Inc(3, -2);
    EXPECT_EQ(list.ToString(), "9001_1_3_0_3|9002_2_7");
    for (int outside : {0, -5, 4, 12, 21, 1 << 30}) {
        list.Set(outside, 1);
        EXPECT_EQ(list.Get(outside), 0) << outside;
    }
    list.Inc(11, INT32_MAX);
    EXPECT_EQ(list.Get(11), INT32_MAX);
    list.Grow(25);
    list.Set(25, 2);
    EXPECT_EQ(list.Get(25), 2);
    for (const char* text : {"", "1", "1_x", "1_1_", "1_1_2|", "1_70000"})
        EXPECT_FALSE(DataSlotList::Parse(text)) << text;
}

TEST(SlotLists, ChunksCarrySixtyFlags) {
    std::vector<bool> flags = BitUtil::ToList({5, 1, int64_t(1) << 60});
    ASSERT_EQ(flags.size(), 180u);
    EXPECT_TRUE(flags[0] && !flags[1] && flags[2] && flags[60]);
    EXPECT_EQ(std::count(flags.begin(), flags.end(), true), 3);
    EXPECT_EQ(BitUtil::ToChunks(flags), (std::vector<int64_t>{5, 1, 0}));
}

} // namespace
