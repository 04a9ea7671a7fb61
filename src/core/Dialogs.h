#pragma once
#include "core/ConfirmData.h"
#include "core/Cover.h"
#include "core/Game.h"
#include "core/data/ClientConsts.h"

// What rules and requests say to the player. The dialogs themselves stand in ui/; screens know them as UIControl's.
// Texts are shown as they are given.
namespace Dialogs {
// One button. With type Default the handler runs once it is pressed; the other types restart the game, open the link or
// end the program.
void MessageBox(SoundIndex sound, std::string message, std::string button, Action then = {},
                AlertType type = AlertType::Default, std::string link = {});
void Confirm(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
// For what can't be undone.
void ConfirmForGood(std::string caption, std::string button, std::function<void(bool confirmed)> answer);
// Result3: closed without a choice. The answer that most people want stands out.
void ConfirmTypeTwoBtn(std::string caption, std::string button1, std::string button2,
                       std::function<void(ConfirmList)> answer, ConfirmList wanted = ConfirmList::Result1);
// The player lacks something (see CanPay): asks whether to go to the store, and opens it at the tab that sells it.
// Without a yes neither callback runs.
void ConfirmToGoShop(std::string caption, std::string button, StoreCategory tab, Action onOpenStore = {},
                     Action onCloseStore = {});
// What has become of the way to the server. It lies above everything, whatever opens or closes meanwhile; a new one
// takes the place of the last.
void AskAboutLine(std::string text, std::string button, Action then);
// A short word that comes from above and leaves by itself; a new one takes the place of the last.
void Notify(std::string caption, Action then = {});

// The loading cover by hand, for what ends the scene or has no callback to wait for; see Cover for all else.
void ShowLoading(const Action& then = {});
void CloseLoading();
inline bool IsShowLoadingUI() { return Cover::IsUp(); }

void RestartGame();
} // namespace Dialogs

// A box with "OK". Numbers are those of the text table; `then` runs when the box closes.
void Say(std::string text, SoundIndex sound = SoundIndex::Alert, Action then = {});
void Say(int textId, SoundIndex sound = SoundIndex::Alert, Action then = {});

// Whether the player has that much. Who has less is told so, and shown the way to the store if it sells more of it;
// `onStoreClosed` runs when he comes back from there.
bool CanPay(const ConfirmMoneyData& price, Action onStoreClosed = {});
bool CanPay(const ConfirmUseItemData& price, Action onStoreClosed = {});
// The same, for what somebody else has found to be too little.
void NeedsMore(CurrnecyType currency, Action onStoreClosed = {});
