/*
 * Plays scripts of taps and typing through the account forms and checks that the message a player
 * then reads is the expected one. Each case pairs such a script with the number of a text; the
 * script is cut at its bars, played, and the text looked up and searched for on the screen. The
 * title cases each begin from the title again. After them an account is registered through the
 * form, and the garden cases work on that one account in their order. The last of them changes its
 * password, which the two logins at the end rely on.
 */
#include "Start.h"
#include "core/MainSystem.h"
#include "core/Memory.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Utf.h"
#include "net/AccountServerBridge.h"
#include "net/ServerBridges.h"
#include "startup/Openers.h"

namespace {

// What a player does from the title or from his account's window on, separated by bars, and the text he then reads.
struct Case {
    std::string steps;
    // Handed to Text(); the result, after newline replacement, must be found on the screen when
    // the steps are done.
    int text;
};

// The scripts are built from one another at start-up, top to bottom, so this one has to stand
// before those that begin with it. A script meant to be continued ends in a bar; without it the
// next step would run into the last one.
const std::string named = "tap gameStartButton|step 1|tap nickNameInput|type plum|tap checkNickNameButton|step 1|";
const std::string guest = named + "tap guestLoginButton|step 1|tap confirmButton";
const std::string form = named + "tap qorLoginButton|step 1|tap confirmButton|step 1|";
const std::string login = "tap loginButton|step 1|tap qorvaneAccountButton|step 1|tap confirmButton|step 1|";
const std::string key = "tap loginButton|step 1|tap loginKeyButton|step 1|tap inputPanel|";
const std::string change = "account|step 1|tap changeQorAccountInfoButton|step 1|";

// Turns each pair into a tap on the field and the typing of its text: {"userIDInput", "abc"} gives
// "tap userIDInput|type abc|". The closing bar lets the caller append the next step directly.
std::string Write(std::initializer_list<std::pair<const char*, const char*>> fields) {
    std::string steps;
    for (auto [field, text] : fields) steps += std::string("tap ") + field + "|type " + text + "|";
    return steps;
}

// A refusal stands at the front of its script because the server must know of it before the page
// is asked for. The registration cases fill in one field more as they go, with the earlier ones
// valid, so that each reaches a later check of the form.
const Case atTitle[] = {
    {"tap gameStartButton|step 1|tap checkNickNameButton", 336},
    {"tap gameStartButton|step 1|tap nickNameInput|type plum|tap guestLoginButton", 337},
    {"server refuse ajax_IsExistNick.aspx 545|" + named, 1021},
    {"server refuse ajax_CreateAccount.aspx 545|" + guest, 173},
    {"server refuse ajax_CreateAccount.aspx 500|" + guest, 210},
    {"server refuse ajax_CreateAccount.aspx 2|" + guest, 211},

    {form + Write({{"userIDInput", "abc"}}) + "tap registButton", 193},
    {form + Write({{"userIDInput", "ab_cd"}}) + "tap registButton", 196},
    {form + Write({{"userIDInput", "apricot"}, {"pwInput_1", "abc"}}) + "tap registButton", 194},
    {form + Write({{"userIDInput", "apricot"}, {"pwInput_1", "abc(def"}}) + "tap registButton", 195},
    {form + Write({{"userIDInput", "apricot"}, {"pwInput_1", "secret"}, {"pwInput_2", "other"}}) + "tap registButton",
     208},

    {login + "tap loginButton #2", 193},
    {login + Write({{"userIDInput", "nobody"}}) + "tap loginButton #2", 194},
    {login + Write({{"userIDInput", "nobody"}, {"passwordInput", "secret"}}) + "tap loginButton #2", 24},
    {login + "tap changePasswordButton", 17},
    {login + Write({{"userIDInput", "nobody"}}) + "tap changePasswordButton", 191},
    {key + "type IOIO|tap confirmButton", 3031},
    {key + "type ABCD|tap confirmButton", 3030},
};

// With an id of his own, the password "secret" and "pot" as the answer.
const Case inGarden[] = {
    {change + Write({{"pwInput_1", "better"}, {"pwInput_2", "bitter"}}) + "tap changePassButton", 208},
    {"server refuse ajax_ChangePassword.aspx 2|" + change + Write({{"pwInput_1", "better"}, {"pwInput_2", "better"}}) +
         "tap changePassButton",
     38},
    {change + "tap changeAnswerButton", 258},
    {change + Write({{"answerInput_1", "pot"}, {"answerInput_2", "pan"}}) + "tap changeAnswerButton", 324},
    {change + Write({{"answerInput_1", "pan"}, {"answerInput_2", "pan"}}) + "tap changeAnswerButton", 3028},
    {change + Write({{"pwInput_1", "better"}, {"pwInput_2", "better"}}) + "tap changePassButton", 3027},
};

} // namespace

TEST_F(Start, AccountFormsSayWhatIsWrong) {
    // Adds a step of the test's own, so that the scripts beginning with "account" can open the
    // window without looking for the button that leads there.
    driver->Add("account", "", [](std::vector<std::string>) {
        UIControl::Open_AccountSetting();
        return "opened";
    });
    SceneLoadManager::Instance().LoadScene("1_update");
    ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
    ASSERT_NO_FATAL_FAILURE(Agree());

    // Play takes one step per line, hence the bars become newlines.
    auto perform = [&](const std::string& steps) { Play(engine::Replace(steps, "|", "\n")); };
    // A failed ASSERT in here leaves only this lambda, which is why the loops ask HasFatalFailure
    // after each call.
    auto check = [&](const Case& each) {
        SCOPED_TRACE(each.steps);
        perform(each.steps);
        driver->StepSeconds(1);
        ASSERT_FALSE(UIControl::IsShowLoadingUI());
        const std::string told = QorExtensions::ToReplaceNewline(Text(each.text));
        EXPECT_TRUE(driver->Find(told)) << told;
        // Ends whatever refusal the script began with, or the next case would meet it too.
        server->Do("up");
    };
    for (const Case& each : atTitle) {
        BackToTitle();
        check(each);
        if (HasFatalFailure()) return;
    }

    BackToTitle();
    // Registers the account with the id, password and answer that the garden cases and the closing
    // logins count on.
    perform(form +
            Write({{"userIDInput", "apricot"},
                   {"pwInput_1", "secret"},
                   {"pwInput_2", "secret"},
                   {"questionInput", "where?"},
                   {"answerInput_1", "pot"},
                   {"answerInput_2", "pot"}}) +
            "tap registButton|step 1|tap confirmButton|step 10");
    ASSERT_NO_FATAL_FAILURE(PressOnTo("4_main"));
    // The order matters: the case that sets the password to "better" comes last, and the logins
    // below expect exactly that one.
    for (const Case& each : inGarden) {
        UIControl::SetEnableSystem(false);
        UIControl::SetEnableSystem(true);
        driver->StepSeconds(1);
        check(each);
        if (HasFatalFailure()) return;
    }

    // The new password counts, the old one no more.
    MainSystem::Instance().DeleteUserData();
    SceneLoadManager::Instance().RestartGame();
    driver->StepSeconds(1);
    ASSERT_NO_FATAL_FAILURE(PressOnTo("2_title"));
    ASSERT_NO_FATAL_FAILURE(Agree());
    // The id exists now, so the old password is answered with text 25, where the unknown id
    // "nobody" got 24 above.
    check({login + Write({{"userIDInput", "apricot"}, {"passwordInput", "secret"}}) + "tap loginButton #2", 25});
    BackToTitle();
    perform(login + Write({{"userIDInput", "apricot"}, {"passwordInput", "better"}}) + "tap loginButton #2|step 10");
    EXPECT_TRUE(IsAt("4_main"));
}
