/*
 * Asks for agreement to the terms and for the wanted messages, or just offers the documents for
 * reading. One index ties together an item, its checkbox, its read button and its flag in
 * setCheck. Show puts the flags on the boxes, Check carries each change to the push settings, and
 * OnClickConfirm saves the version of the terms that IsAgreed compares.
 */
#include "startup/UITermsAgree.h"

#include "core/LocalStore.h"
#include "core/Memory.h"
#include "core/PushNotificationManager.h"
#include "core/SaveKeyName.h"
#include "core/SoundSystem.h"
#include "core/Tables.h"
#include "core/WebViewManager.h"
#include "startup/Openers.h"
#include "startup/Words.h"
#include "ui/UIToggleButton.h"

template class engine::Kind<UITermsAgree>;

void UIControl::Open_TermsAgree(bool readOnly, Action then) {
    UIBasePanel::Create<UITermsAgree>().Show(readOnly, then);
}

static std::string CurrentTerms() { return Setting("privacy_ver"); }

// Compares a version and not a yes or no: who agreed to "3" is asked again once the setting says
// "4".
bool UITermsAgree::IsAgreed() { return Load::LoadString(SaveKeyName::SET_PRIVACY_AGREE) == CurrentTerms(); }

void UITermsAgree::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("checkBox", checkBoxes)("readButton", readButtons)("checkAllButton", checkAllButton);
    f("confirmButton", confirmButton);
}

void UITermsAgree::Created() {
    UIBasePanel::Created();
    for (size_t i = 0; i < items.size(); ++i) {
        readButtons[i]->OnClick([i] {
            SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
            WebViewManager::OpenUrl(Setting(items[i].document));
        });
        checkBoxes[i]->onValueChanged = [this, i](bool on) { Check(i, on); };
    }
    checkAllButton->OnClick([this] { OnClickCheckAll(); });
    confirmButton->OnClick([this] { OnClickConfirm(); });
}

void UITermsAgree::Show(bool readOnly, Action onComplete) {
    isReadOnly = readOnly;
    onClosed = std::move(onComplete);
    // Leaving by escape is locked while there is something to agree to.
    escLock = !readOnly;
    checkAllButton->GetNode().SetActive(!readOnly);
    for (size_t i = 0; i < items.size(); ++i) {
        checkBoxes[i]->GetNode().SetActive(!readOnly);
        if (readOnly) continue;
        // Messages come to those only who ask for them: what is not ticked is off from here on.
        if (items[i].push >= 0) PushNotificationManager::Instance().EnablePush(items[i].push, setCheck[i]);
        checkBoxes[i]->SetWithoutNotify(setCheck[i]);
    }
    Show();
}

void UITermsAgree::Check(size_t index, bool on) {
    // An unchanged tick ends here, so EnablePush isn't called again for it.
    if (std::exchange(setCheck[index], on) == on) return;
    if (items[index].push >= 0) PushNotificationManager::Instance().EnablePush(items[index].push, on);
}

void UITermsAgree::OnClickCheckAll() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    for (size_t i = 0; i < items.size(); ++i) {
        // The box is set silently and Check is called by hand, so it runs once for each box.
        checkBoxes[i]->SetWithoutNotify(true);
        Check(i, true);
    }
}

void UITermsAgree::OnClickConfirm() {
    SoundSystem::Instance().PlaySE_ID(SoundIndex::Touch);
    if (!isReadOnly) {
        // One missing required tick keeps the panel open with nothing saved; optional ones don't
        // hold the player up.
        for (size_t i = 0; i < items.size(); ++i)
            if (items[i].isRequired && !setCheck[i]) return Say(Words::TickRequiredBoxes);
        Save::SaveString(SaveKeyName::SET_PRIVACY_AGREE, CurrentTerms());
    }
    Close();
}
