/*
 * Checks that layouts written as XML become live nodes, and that the lists and text fields built
 * from them behave. Each test writes its files into a temporary folder; Build then opens that
 * folder and hangs the result under the stage's scene root. Mistakes are counted in
 * theLayouts.errors instead of being thrown. The clock, the stage and the layouts are globals, so
 * they are brought to a known state around each test.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/base/Clock.h"
#include "engine/scene/Stage.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollGrid.h"
#include "engine/ui/TextInput.h"

using namespace engine;

namespace {

// A component to be filled from XML: Fields ties names to members. The single pointer takes the
// element with the id title, while the vector gathers those with the id buttons in their order.
class Sign : public Component {
public:
    void Fields(FieldList& f) override { f("title", title)("buttons", buttons)("speed", speed); }
    // Reads the title at once, so the fields must be bound, and the label must have its text,
    // before Created is called.
    void Created() override { sawTitle = title->Text(); }
    Label* title = nullptr;
    std::vector<Button*> buttons;
    float speed = 2;
    std::string sawTitle;
};

class LayoutsTest : public testing::Test {
protected:
    void SetUp() override {
        theClock.Step(1 / 60.f, 0);
        theStage.Reset();
        std::filesystem::create_directories(folder);
        // bigger takes the label over from big and replaces the size alone.
        Write("styles", R"(<Styles><Style name="big" size="200 100"><Label id="label" inset="10"/></Style>
                           <Style name="bigger" base="big" size="300 100"/></Styles>)");
        theLayouts.textById = [](int id) { return "text " + std::to_string(id); };
        theLayouts.errors = 0;
    }
    void TearDown() override {
        theStage.Reset();
        theLayouts.textById = nullptr;
        std::filesystem::remove_all(folder);
    }
    void Write(const std::string& name, const std::string& xml) { std::ofstream(folder / (name + ".xml")) << xml; }
    Node& Build(const std::string& name) {
        // Comes after the test has written its files, and is repeated for each build because they
        // may have changed.
        theLayouts.Open(folder);
        return theLayouts.Build(name, theStage.SceneRoot());
    }
    static void Frame() {
        // The clock goes first, so that the stage's frame sees the new time.
        theClock.BeginFrame();
        theStage.Frame();
    }
    std::filesystem::path folder = std::filesystem::path(testing::TempDir()) / "layouts";
};

TEST_F(LayoutsTest, BindsFieldsStylesAndSharedPieces) {
    Write("piece", R"(<Sign size="50 50"><Label id="title" text="inner"/><Button id="buttons"/></Sign>)");
    Write("sign", R"(<Sign size="400 200" speed="3.5">
                        <Label id="title" top="10" left="20" size="100 30" text="#12"/>
                        <Button id="buttons" style="big" text="one"/>
                        <Button id="buttons" style="bigger" text="#2" right="5" bottom="6"/>
                        <Use file="piece" left="0" right="0" top="4"/>
                     </Sign>)");
    auto& sign = *Build("sign").Get<Sign>();
    EXPECT_EQ(theLayouts.errors, 0);
    // "#12" is no literal text but a number handed to textById, which SetUp makes answer "text
    // 12".
    EXPECT_EQ(sign.sawTitle, "text 12");
    EXPECT_EQ(sign.speed, 3.5f);
    ASSERT_EQ(sign.buttons.size(), 2u); // those of the shared piece are its own
    EXPECT_EQ(sign.buttons[0]->label->Text(), "one");
    EXPECT_EQ(sign.buttons[1]->GetNode().Size(), (Vec2{300, 100}));
    // Positions run from the parent's centre to the child's, with y upward. The sign's right edge
    // is at 200, so x is 200 - 5 - 150 = 45; its bottom is at -100, so y is -100 + 6 + 50 = -44.
    EXPECT_EQ(sign.buttons[1]->GetNode().LocalPosition(), (Vec2{200 - 5 - 150, -100 + 6 + 50}));
    EXPECT_EQ(sign.title->GetNode().LocalPosition(), (Vec2{-200 + 20 + 50, 100 - 10 - 15}));
    // With both left and right given, the piece is stretched from its own width of 50 to the
    // sign's 400; its height stays.
    EXPECT_EQ(sign.GetNode().Children().back()->Size(), (Vec2{400, 50}));
}

TEST_F(LayoutsTest, EveryMistakeIsAnErrorAndTheRestStands) {
    struct Case {
        const char* xml;
        int errors;
    };
    for (auto& [xml, errors] : {
             Case{"<Sign><Label id=\"title\"/></Sign>", 1},                                        // no buttons
             Case{"<Sign><Node id=\"title\"/><Button id=\"buttons\"/></Sign>", 1},                 // of another kind
             Case{"<Sign speed=\"fast\"><Label id=\"title\"/><Button id=\"buttons\"/></Sign>", 1}, // no number
             Case{"<Node size=\"1 2 3\" colour=\"red\"/>", 2},                                     // count, unknown
             Case{"<Node style=\"none\"><Nothing/></Node>", 2},                                    // style, kind
             Case{"<Node><Use file=\"broken\"/></Node>", 1},                                       // uses itself
             Case{"<Node><Label></Node>", 1},                                                      // no XML
         }) {
        SCOPED_TRACE(xml);
        theLayouts.errors = 0;
        // The file must have this name, as one of the cases uses "broken" from within itself.
        Write("broken", xml);
        Node& node = Build("broken");
        EXPECT_EQ(theLayouts.errors, errors);
        auto* sign = node.Get<Sign>();
        // A Sign whose title can't be bound must not be left on the node with a null pointer,
        // which Created would read.
        EXPECT_TRUE(!sign || sign->title);
        // What was built in spite of the mistakes must also get through a frame.
        Frame();
    }
    theLayouts.errors = 0;
    Build("missing");
    EXPECT_EQ(theLayouts.errors, 1);
}

TEST_F(LayoutsTest, ListsOnlyHaveTheCellsInSight) {
    Write("cell", "<Node size=\"100 100\"><Label/></Node>");
    Write("list", "<ScrollGrid size=\"200 400\" cells=\"cell\" itemSize=\"100 100\"/>");
    auto& list = *Build("list").Get<ScrollGrid>();
    // Maps each cell to the index it was last filled for. A cell used again keeps its entry, so
    // the size counts the different nodes ever handed out.
    std::map<Node*, int> shown;
    list.Init(100000, [&](ScrollGrid& grid, int index, int, int) {
        Node& cell = grid.NewCell();
        shown[&cell] = index;
        return &cell;
    });
    Frame();
    EXPECT_EQ(list.Columns(), 2);
    // Two columns and four rows are in sight, so 7 is the last index shown at the start.
    Node* seventh = list.CellAt(7);
    list.RefreshVisible();
    EXPECT_EQ(list.CellAt(7), seventh); // each index keeps its cell
    for (int at : {50, 99999, 12345, 0}) {
        list.ScrollTo(at);
        Frame();
        ASSERT_NE(list.CellAt(at), nullptr);
        EXPECT_EQ(shown[list.CellAt(at)], at);
        EXPECT_TRUE(list.CellAt(at)->Active());
    }
    // Eight cells fill the list; the bound leaves two more rows for those cut by its edges,
    // however far the list has jumped.
    EXPECT_LE(shown.size(), 12u);
    list.SetCount(3);
    EXPECT_EQ(list.CellAt(3), nullptr);
    // Three items need two rows, 200 of the 400 in height, so there is nothing left to scroll.
    EXPECT_EQ(list.Offset(), Vec2{});
}

} // namespace

// An explicit instantiation has to stand in a namespace that encloses the template, so not in the
// unnamed one above. It brings all members of Kind<Sign> into being.
template class engine::Kind<Sign>;

TEST_F(LayoutsTest, ALongLineFollowsItsCaret) {
    Label::defaultFont =
        std::make_shared<Font>(Font::SystemFile("NanumSquareRoundR.ttf"), Font::SystemFile("NanumSquareRoundB.ttf"),
                               std::vector{Font::SystemFile("MTLmr3m.ttf"), Font::SystemFile("Quicksand-Regular.ttf")});
    Write("field", R"(<TextInput size="200 50"><Node inset="0" clips="true">
                        <Label id="label" inset="0" fontSize="40" align="left" wrap="false"/></Node></TextInput>)");
    auto& field = *Build("field").Get<TextInput>();
    const Node& caret = *field.label->GetNode().Find("caret");
    // x counts from the middle of the field, whose edges are at -100 and 100.
    auto touch = [&](float x) { field.PointerClick({.position = {x, 0}}); };
    auto caretAt = [&] { return caret.WorldPosition().x; };

    touch(0);
    field.TextTyped("a line that is longer than its field");
    // The text is wider than the field and moves left until the caret stands 2 inside the right
    // edge, without waiting for a frame.
    EXPECT_NEAR(caretAt(), 98, 0.1f);
    Frame();
    EXPECT_GT(theStage.Picture().Vertices().size(), 40u) << "its letters are in sight, though their box isn't";
    touch(-99); // at the first letter in sight
    // A touch goes to the nearest gap between two letters, hence the wide tolerance.
    EXPECT_NEAR(caretAt(), -98, 20);
    field.KeyTyped(Key::Home);
    EXPECT_NEAR(caretAt(), -98, 0.1f);
    field.SetText("날레트");
    // The text starts at -98 and its letters are 36.4 wide, so this touch, 39 into the text, falls
    // next to the gap after the first letter.
    touch(-99 + 40);
    field.TextTyped("-");
    EXPECT_EQ(field.Text(), "날-레트");
    // Left in the middle of a syllable: it is kept once, whether or not the input method sends it then.
    for (const bool isSent : {true, false}) {
        field.SetText("");
        field.TextComposing("트");
        // The touch ends the composing and keeps the syllable; the input method then clears its
        // own copy and may or may not send the finished one.
        touch(0);
        field.TextComposing("");
        if (isSent) field.TextTyped("트");
        EXPECT_EQ(field.Text(), "트");
        // Dropping the repeated syllable must not last: typed anew, the same one is a second
        // letter.
        field.TextComposing("트");
        field.TextTyped("트");
        EXPECT_EQ(field.Text(), "트트");
    }
    // The input is global and outlives the field, so the focus is given up before TearDown clears
    // the stage.
    theInput.Focus(nullptr);
    Label::defaultFont = nullptr;
}
