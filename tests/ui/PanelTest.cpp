#include "../InPlace.h"
#include "UiFixture.h"
#include "core/BadgePlaces.h"
#include "engine/ui/TextInput.h"
#include "rewards/Openers.h"
#include "rewards/UIDailyRewardVIP.h"
#include "rewards/UINewFind.h"
#include "social/Openers.h"
#include "ui/UIBasePanel.h"
#include "ui/UIBaseScene.h"
#include "ui/UIGameExit.h"
#include "ui/UILineQuestion.h"
#include "ui/UIRoot.h"

namespace {

class Growing : public UIBasePanel {};
class Sliding : public UIBasePanel {};
class Sudden : public UIBasePanel {};
class Locked : public UIBasePanel {};
class Place : public UIBaseScene {
public:
    void Show() override {
        UIBaseScene::Show();
        mainPanel->SetActive(true);
    }
};

std::string Layout(const std::string& kind, const std::string& attributes) {
    return "<" + kind + " inset=\"0\" " + attributes +
           "><Node inset=\"0\" picture=\"white\" touch=\"true\"/><Node id=\"mainPanel\" size=\"600 400\"/></" + kind +
           ">";
}

struct Panels : UiFixture {
    void SetUp() override {
        UiFixture::SetUp();
        engine::theLayouts.Provide("Growing", Layout("Growing", "group=\"garden\""));
        engine::theLayouts.Provide("Sliding", Layout("Sliding", "anim=\"slide\" group=\"garden\""));
        engine::theLayouts.Provide("Sudden", Layout("Sudden", "anim=\"none\""));
        engine::theLayouts.Provide("Locked", Layout("Locked", "escLock=\"true\""));
        engine::theLayouts.Provide("Place", "<Place inset=\"0\"><Node id=\"mainPanel\"/></Place>");
    }
    bool Open(UIBasePanel& panel) {
        return panel.GetNode().ActiveInTree() && panel.GetNode().alpha == 1 && Touched(panel.GetNode());
    }
    int answers = 0;
    Action answer = [this] { ++answers; };
};

TEST_F(Panels, OpenOnceAndCloseWithOneAnswer) {
    auto& panel = UIBasePanel::Create<Growing>();
    Frames(2);
    // On the stack, but nothing to be seen or touched yet.
    EXPECT_EQ(memory.UIStack.Peek(), &panel.GetNode());
    EXPECT_FALSE(Open(panel));
    EXPECT_FALSE(Touched(panel.GetNode()));

    panel.ShowWithCallback(answer);
    panel.ShowWithCallback(answer);
    PassSeconds(0.4f);
    EXPECT_TRUE(Open(panel));
    EXPECT_EQ(panel.mainPanel->Scale(), (Vec2{1, 1}));
    EXPECT_EQ(answers, 1);

    panel.CloseWithCallback(answer);
    panel.CloseWithCallback(answer);
    EXPECT_EQ(memory.UIStack.Count(), 0);
    Frames(2);
    EXPECT_TRUE(Touched(panel.GetNode())); // a second tap reaches nothing below
    PassSeconds(0.4f);
    EXPECT_FALSE(panel.GetNode().Active());
    EXPECT_EQ(answers, 2);
    EXPECT_EQ(&UIBasePanel::Create<Growing>(), &panel);
}

TEST_F(Panels, OpeningAgainEndsACloseUnderWay) {
    for (bool showAtOnce : {true, false}) {
        auto& panel = UIBasePanel::Create<Sliding>();
        panel.Show();
        PassSeconds(0.4f);
        const Vec2 stands = panel.mainPanel->LocalPosition();
        panel.CloseWithCallback(answer);
        PassSeconds(0.1f);
        UIBasePanel::Create<Sliding>();
        if (!showAtOnce) PassSeconds(1); // it waits for a reply
        panel.Show();
        PassSeconds(0.4f);
        EXPECT_TRUE(Open(panel));
        EXPECT_EQ(panel.mainPanel->LocalPosition(), stands);
        EXPECT_EQ(memory.UIStack.Count(), 1);
        EXPECT_EQ(answers, 0);
    }
}

TEST_F(Panels, WithoutAnimationAllHappensAtOnce) {
    auto& panel = UIBasePanel::Create<Sudden>();
    panel.ShowWithCallback(answer);
    EXPECT_EQ(answers, 1);
    panel.CloseWithCallback(answer);
    EXPECT_EQ(answers, 2);
    EXPECT_FALSE(panel.GetNode().Active());
    panel.Show(); // a reply that comes after the player has closed it
    EXPECT_FALSE(panel.GetNode().Active());
}

TEST_F(Panels, OfOneGroupOnlyTheNewestStays) {
    auto& first = UIBasePanel::Create<Growing>();
    first.Show();
    auto& other = UIBasePanel::Create<Sudden>();
    other.Show();
    auto& second = UIBasePanel::Create<Sliding>();
    second.Show();
    PassSeconds(0.4f);
    EXPECT_FALSE(first.GetNode().Active());
    EXPECT_TRUE(other.GetNode().Active());
    UIControl::CloseInfoWindows();
    PassSeconds(0.4f);
    EXPECT_FALSE(second.GetNode().Active());
    EXPECT_TRUE(other.GetNode().Active());
}

TEST_F(Panels, WhateverHappensClosingAllLeavesNothing) {
    theRandom.Seed(7);
    std::vector<std::function<UIBasePanel&()>> make = {[]() -> UIBasePanel& { return UIBasePanel::Create<Growing>(); },
                                                       []() -> UIBasePanel& { return UIBasePanel::Create<Sliding>(); },
                                                       []() -> UIBasePanel& { return UIBasePanel::Create<Sudden>(); },
                                                       []() -> UIBasePanel& { return UIBasePanel::Create<Locked>(); }};
    for (int round = 0; round < 200; ++round) {
        for (int step = theRandom.Int(1, 12); step > 0; --step) {
            UIBasePanel& panel = make[static_cast<size_t>(theRandom.Int(0, 3))]();
            if (theRandom.Int(0, 3)) panel.Show();
            Frames(theRandom.Int(0, 12));
            if (theRandom.Int(0, 1)) panel.Close();
            if (theRandom.Int(0, 2) == 0) PressBack();
            Frames(theRandom.Int(0, 12));
        }
        UIControl::CloseUIAll();
        ASSERT_EQ(memory.UIStack.Count(), 0);
        ASSERT_FALSE(memory.backButtonDisable);
        PassSeconds(0.4f); // what was closing already comes to its end
        ASSERT_EQ(theStage.HitTest({0, 0}), nullptr);
        UIBasePanel& panel = make[static_cast<size_t>(round % 4)]();
        panel.Show();
        PassSeconds(0.4f);
        ASSERT_TRUE(Open(panel)) << round;
        panel.ForceClose();
        PassSeconds(0.1f);
    }
}

TEST_F(Panels, AreCoveredWhileAnybodyWaits) {
    auto& panel = UIBasePanel::Create<Sudden>();
    panel.Show();
    Action request = Awaited([this] { answer = Awaited(std::exchange(answer, {})); }); // it asks for more
    Action other = Awaited(Action());
    Frames(1);
    EXPECT_FALSE(Touched(panel.GetNode()));
    // The player is asked something meanwhile.
    auto& question = UIBasePanel::Create<Growing>();
    question.Show();
    PassSeconds(0.4f);
    EXPECT_TRUE(Open(question));
    {
        const Cover another; // it lies over the question only for as long as it lasts
        Frames(1);
        EXPECT_FALSE(Touched(question.GetNode()));
    }
    Frames(1);
    EXPECT_TRUE(Touched(question.GetNode()));
    question.ForceClose();
    request();
    other = {}; // never called
    Frames(1);
    EXPECT_FALSE(Touched(panel.GetNode()));
    answer();
    Frames(1);
    EXPECT_TRUE(Touched(panel.GetNode()));
    EXPECT_EQ(answers, 1);
}

TEST_F(Panels, TheQuestionAboutTheLineLiesAboveWhateverOpensOrCloses) {
    for (bool byKey : {false, true}) {
        UIControl::AskAboutLine("Try?", "Again", answer);
        const Cover waiting;
        UIBasePanel::Create<Growing>().Show();
        UIControl::Notify("A word");
        PassSeconds(1);
        UIControl::CloseUIAll();
        const Cover more;
        PassSeconds(1);
        Node* hit = theStage.HitTest({0, 0});
        ASSERT_TRUE(hit && hit->GetInParents<UILineQuestion>());
        if (byKey)
            PressBack();
        else
            hit->GetInParents<UILineQuestion>()->Answer();
        Frames(1);
        EXPECT_EQ(answers, byKey ? 2 : 1);
        hit = theStage.HitTest({0, 0});
        EXPECT_TRUE(hit && !hit->GetInParents<UILineQuestion>()); // who waits is covered again
    }
}

// However slow the frame was: what the first touch has opened is there for the second.
TEST_F(Panels, TwoTouchesInOneFrameDontFallThrough) {
    auto& panel = UIBasePanel::Create<Sudden>();
    panel.Show();
    Button& button = panel.GetNode().AddChild("button").Add<Button>();
    button.GetNode().SetSize({200, 200});
    button.OnClick([&] {
        ++answers;
        UIBasePanel::Create<Growing>().Show();
    });
    Frames(1);
    for (int touch = 0; touch < 2; ++touch) {
        engine::theInput.Press(0, {0, 0});
        engine::theInput.Release(0, {0, 0});
    }
    Frames(3);
    EXPECT_EQ(answers, 1);
}

TEST_F(Panels, TheBackKeyClosesOneAfterTheOther) {
    auto& below = UIBasePanel::Create<Growing>();
    below.Show();
    auto& top = UIBasePanel::Create<Sudden>();
    top.Show();
    PassSeconds(0.6f);
    PressBack();
    EXPECT_FALSE(top.GetNode().Active());
    PressBack(); // too soon
    EXPECT_EQ(below.panelState, UIPanelState::Showing);
    PassSeconds(0.6f);
    {
        const Cover waiting;
        PressBack();
        EXPECT_EQ(below.panelState, UIPanelState::Showing);
    }
    PressBack();
    EXPECT_EQ(below.panelState, UIPanelState::Closing);
    PassSeconds(1);

    // One that is shown again while it closes can be closed again.
    UIBasePanel::Create<Growing>().Show();
    PassSeconds(0.6f);
    PressBack();
    UIBasePanel::Create<Growing>().Show();
    PassSeconds(0.6f);
    PressBack();
    EXPECT_EQ(below.panelState, UIPanelState::Closing);
    PassSeconds(1);

    // A locked one keeps the key off until something has closed.
    auto& lock = UIBasePanel::Create<Locked>();
    lock.Show();
    PassSeconds(0.6f);
    PressBack();
    EXPECT_EQ(lock.panelState, UIPanelState::Showing);
    EXPECT_TRUE(memory.backButtonDisable);
    lock.ForceClose();
    PassSeconds(0.6f);

    // With nothing open it asks whether to leave, and closes that question too.
    PressBack();
    PassSeconds(0.6f);
    auto* exit = memory.UIStack.GetContains<UIGameExit>();
    ASSERT_NE(exit, nullptr);
    EXPECT_TRUE(Open(*exit));
    PressBack();
    PassSeconds(0.6f);
    EXPECT_FALSE(exit->GetNode().Active());
    EXPECT_FALSE(memory.backButtonDisable);
}

TEST_F(Panels, ScreensCloseWithEverything) {
    auto& screen = UIBaseScene::Create<Place>();
    EXPECT_FALSE(screen.GetNode().Active());
    screen.Show();
    screen.Show();
    EXPECT_EQ(memory.UIScenes.Count(), 1);
    EXPECT_TRUE(screen.mainPanel->ActiveInTree());
    UIControl::CloseUIAll();
    EXPECT_EQ(memory.UIScenes.Count(), 0);
    EXPECT_FALSE(screen.GetNode().Active());
    EXPECT_EQ(&UIBaseScene::Create<Place>(), &screen);
}

TEST_F(Panels, FindsAreShownOneByOneAndSurviveAForcedClose) {
    std::vector<int> shown;
    const InPlace<UIControl::Open_NewFindGnarlet> find([&](NewGnarletType, GnarType, int id, bool, Action) {
        shown.push_back(id);
        UIBasePanel::Create<Growing>().Show();
    });
    for (int id : {1, 2, 3}) UIControl::NewFindStack.push_back({GnarType::Rare, id});
    memory.SetMenu = "town";
    PassSeconds(0.5f);
    EXPECT_TRUE(shown.empty());
    memory.SetMenu = "home";
    PassSeconds(0.5f);
    EXPECT_EQ(shown, (std::vector{1}));
    UIControl::CloseUIPanelAll();
    PassSeconds(0.5f);
    EXPECT_EQ(shown, (std::vector{1, 2}));
    UIControl::SetEnableSystem(false); // the player leaves this garden
    PassSeconds(0.5f);
    EXPECT_EQ(shown.size(), 2u);
}

TEST_F(Panels, SomeOpenersDecideWhatOpens) {
    std::string creature;
    const InPlace<UIControl::Open_NewFindGnarlet> find([&](NewGnarletType, GnarType grade, int id, bool, Action) {
        creature = Format("{0}/{1}", {Number(grade), id});
    });
    UIControl::Open_NewFindReward(RewardItemType::GnarletRare, "12", 5);
    EXPECT_EQ(creature, "1/12");
    EXPECT_EQ(memory.UIStack.Count(), 0);
    UIControl::Open_NewFindReward(RewardItemType::Currency, "2", 5);
    EXPECT_TRUE(memory.UIStack.GetContains<UINewFind>());
    UIControl::Open_DailyReward(EventTypeCode::ShopStore, 7, {});
    EXPECT_EQ(memory.UIStack.Count(), 1);
    const InPlace<UIControl::MessageBox> box([](auto&&...) {}); // there is no such pass
    UIControl::Open_DailyReward(EventTypeCode::VIPDailyReward, 7, {});
    EXPECT_TRUE(memory.Pool.Value(typeid(UIDailyRewardVIP)));
    UIControl::CloseUIPanelAll();

    StoreCategory opened{};
    const InPlace<UIControl::Open_ShopStore> store([&](StoreCategory tab, Action, Action) { opened = tab; });
    UIControl::ConfirmToGoShop("", "", StoreCategory::Coin);
    PassSeconds(1);
    memory.UIStack.Peek()->Find("confirmButton")->Get<Button>()->Click();
    PassSeconds(1);
    EXPECT_EQ(opened, StoreCategory::Coin);

    using Slot = UserData::EquipSlotType;
    const std::pair<Slot, int> categories[] = {
        {Slot::LadyBugSmall, 7}, {Slot::LadyBugBig, 6}, {Slot::MainBadge, 0}, {Slot::Harvest, 1}};
    for (const auto& [slot, category] : categories) EXPECT_EQ(BadgeCategory(slot), category);
}

TEST_F(Panels, AShortWordKeepsClearOfTheNotch) {
    theStage.safeArea = {0, 120, 0, 0};
    Frames(1);
    Dialogs::Notify("Saved", nullptr);
    PassSeconds(1);
    const Node* word = UIRoot::Instance().GetNode().GetBelow<Label>()->GetNode().Parent();
    EXPECT_LT(word->WorldRect().Top(), theStage.Root().WorldRect().Top() - 120);
    theStage.safeArea = {};
}

TEST_F(Panels, ADialogGivesOneAnswerTheFirst) {
    std::string said;
    auto tell = [&](bool yes, auto&&...) { said += yes ? "yes " : "no "; };
    const ConfirmUseItemData price{"", RewardItemType::Currency, 1, 5};
    memory.UserData.userCoin = 100;
    struct Dialog {
        const char* yes; // its button
        Action open;
    };
    const std::vector<Dialog> dialogs = {
        {"confirmButton", [&] { UIControl::Confirm("?", "Yes", tell); }},
        {"confirmButton_2",
         [&] { UIControl::ConfirmTypeTwoBtn("?", "1", "2", [&](ConfirmList c) { tell(c == ConfirmList::Result2); }); }},
        {"button", [&] { UIControl::ConfirmCurrency("?", "Yes", CurrnecyType::Coin, 5, tell); }},
        {"confirmButton_1", [&] { UIControl::ConfirmMultiUseItems("?", "Yes", "", std::vector{price}, tell); }},
        {"confirmButton", [&] { UIControl::ConfirmSlider("?", "Yes", price, tell, 3); }},
        {"confirmButton", [&] { UIControl::InputWin("?", "", "", "Yes", tell); }},
    };
    for (const Dialog& dialog : dialogs) {
        SCOPED_TRACE(&dialog - dialogs.data());
        // Opened, yes once it is read, back, so soon one after the other that no window has gone meanwhile; and a
        // second tap on what has opened it, which meant no yes.
        for (auto [steps, answers] :
             {std::pair{"oyb", "yes "}, {"oby", "no "}, {"oyob", "yes no "}, {"ooy", "no yes "}, {"o2b", "no "}}) {
            said.clear();
            UIBasePanel* panel = nullptr;
            for (const char step : std::string_view(steps)) {
                if (step == 'o') {
                    dialog.open();
                    panel = memory.UIStack.Peek()->Get<UIBasePanel>();
                    if (auto* input = panel->GetNode().GetBelow<engine::TextInput>()) input->SetTextSilently("Plum");
                }
                if (step == 'y') PassSeconds(0.4f);
                if (step == 'y' || step == '2') panel->GetNode().Find(dialog.yes)->Get<Button>()->Click();
                if (step == 'b') panel->Close();
                Frames(2);
            }
            PassSeconds(1);
            EXPECT_EQ(said, answers) << steps;
        }
    }
}

TEST_F(Panels, AFingerThatStillLiesOnAClosedQuestionDoesNotAnswerTheNext) {
    auto ask = [this] {
        UIControl::Confirm("?", "Yes", [this](bool yes) { answers += yes; });
        PassSeconds(1);
        return memory.UIStack.Peek()->Find("confirmButton")->WorldPosition();
    };
    const Vec2 yes = ask();
    engine::theInput.Press(0, yes);
    Frames(1);
    PressBack();
    Frames(2);
    ask();
    engine::theInput.Release(0, yes);
    PassSeconds(1);
    EXPECT_EQ(answers, 0);
    engine::theInput.Press(0, yes);
    engine::theInput.Release(0, yes);
    PassSeconds(1);
    EXPECT_EQ(answers, 1);
}

TEST_F(Panels, AMessageOverAnotherOneKeepsItsAnswer) {
    std::string said;
    auto tell = [&](const std::string& text, Action then = {}) {
        UIControl::MessageBox(SoundIndex::Alert, text, "OK", then, AlertType::Default, "");
        PassSeconds(1);
    };
    tell("lost", [&] { said += "again "; });
    tell("Bought!");
    tell("Full!", [&] { said += "full "; });
    PressBack();
    PassSeconds(1);
    EXPECT_EQ(said, "full ");
    PressBack();
    PassSeconds(1);
    EXPECT_EQ(said, "full again ");
    EXPECT_EQ(memory.UIStack.Count(), 0);

    // What was read already while it closes doesn't come back.
    tell("lost", [&] { said += "read "; });
    PressBack();
    tell("Bought!");
    EXPECT_EQ(said, "full again read ");
    PressBack();
    PassSeconds(1);
    EXPECT_EQ(memory.UIStack.Count(), 0);

    // Nothing takes the place of one that leaves no other way on.
    UIControl::MessageBox(SoundIndex::Alert, "start again", "OK", Action(), AlertType::Restart, "");
    tell("by the way");
    EXPECT_EQ(memory.UIStack.Peek()->Find("labelText")->Get<Label>()->Text(), "start again");
    UIControl::CloseUIAll();
    tell("anew");
    EXPECT_EQ(memory.UIStack.Peek()->Find("labelText")->Get<Label>()->Text(), "anew");
}

} // namespace

template class engine::Kind<Growing>;
template class engine::Kind<Sliding>;
template class engine::Kind<Sudden>;
template class engine::Kind<Locked>;
template class engine::Kind<Place>;
