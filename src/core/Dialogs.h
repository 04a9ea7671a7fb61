#pragma once
#include "core/Call.h"
#include "core/ConfirmData.h"
#include "core/Cover.h"
#include "core/Game.h"
#include "core/data/ClientConsts.h"

// What rules and requests say to the player. The dialogs themselves stand in ui/, which fills these in; screens know
// them as UIControl's. Texts are shown as they are given.
struct Dialogs {
    // One button. With type Default the handler runs once it is pressed; the other types restart the game, open the
    // link or end the program.
    static inline Call<void(SoundIndex, std::string message, std::string button, Action, AlertType, std::string link)>
        MessageBox{"MessageBox"};
    static inline Call<void(std::string caption, std::string button, std::function<void(bool confirmed)>)> Confirm{
        "Confirm"};
    // Result3: closed without a choice.
    static inline Call<void(std::string caption, std::string button1, std::string button2,
                            std::function<void(ConfirmList)>)>
        ConfirmTypeTwoBtn{"ConfirmTypeTwoBtn"};
    // The player lacks something (see CanPay): asks whether to go to the store, and opens it at the tab that sells it.
    // Without a yes neither callback runs.
    static inline Call<void(std::string caption, std::string button, StoreCategory, Action onOpenStore,
                            Action onCloseStore)>
        ConfirmToGoShop{"ConfirmToGoShop"};
    // What has become of the way to the server. It lies above everything, whatever opens or closes meanwhile; a new one
    // takes the place of the last.
    static inline Call<void(std::string text, std::string button, Action then)> AskAboutLine{"AskAboutLine"};
    // A short word that comes from above and leaves by itself; a new one takes the place of the last.
    static inline Call<void(std::string caption, Action then)> Notify{"Notify"};

    // The loading cover by hand, for what ends the scene or has no callback to wait for; see Cover for all else.
    static void ShowLoading(const Action& then = {});
    static void CloseLoading();
    static bool IsShowLoadingUI() { return Cover::IsUp(); }

    static inline Call<void()> RestartGame{"RestartGame"};
};

// A box with "OK". Numbers are those of the text table; `then` runs when the box closes.
void Say(std::string text, SoundIndex sound = SoundIndex::Alert, Action then = {});
void Say(int textId, SoundIndex sound = SoundIndex::Alert, Action then = {});

// Whether the player has that much. Who has less is told so, and shown the way to the store if it sells more of it;
// `onStoreClosed` runs when he comes back from there.
bool CanPay(const ConfirmMoneyData& price, Action onStoreClosed = {});
bool CanPay(const ConfirmUseItemData& price, Action onStoreClosed = {});
// The same, for what somebody else has found to be too little.
void NeedsMore(CurrnecyType currency, Action onStoreClosed = {});
