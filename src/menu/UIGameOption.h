#pragma once
#include "ui/UIBasePanel.h"

class UICategoryToggle;
class UITimeSet;
class UIToggleButton;
class UIToggleButtonGroup;

// The settings: how the game sounds and looks on one page, and on the other what it may remind of, and what concerns
// the account. Nearly all of them count, and are kept, as soon as they change.
class UIGameOption : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;
    void Show() override;
    void Close() override;

private:
    void BindSliders();
    void BindSwitches();
    void BindButtons();
    void UpdateContents(); // shows what is stored
    void ShowGroupCount(int count);
    void ShowPage(int page);

    void OnValueChangedBGMVolume(float value);
    static void RedownloadAsset(bool confirmed);
    void OnClickDeleteAccount();
    void DeleteAccountConfirm1(bool confirmed);
    void DeleteAccountConfirm2(bool confirmed, const std::string& typed);

    Button *closeButton = nullptr, *copySerialKeyButton = nullptr, *contactUsButton = nullptr,
           *communityButton = nullptr, *termsButton = nullptr, *deleteAccountButton = nullptr,
           *reDownAssetButton = nullptr, *titleButton = nullptr, *gameQuitButton = nullptr;
    std::vector<UICategoryToggle*> categoryToggles;
    std::vector<Node*> pages; // one for each tab
    int nowCategory = 0;
    Label *Version_Label = nullptr, *groupCountLabel = nullptr;
    Slider *bgmSlider = nullptr, *seSlider = nullptr, *voiceSlider = nullptr, *particleSlider = nullptr,
           *groupCountSlider = nullptr;
    UIToggleButton *pushPresentToggle = nullptr, *pushVezezuToggle = nullptr, *pushMaterialToggle = nullptr,
                   *pushSprinklerToggle = nullptr, *pushDayToggle = nullptr, *pushNightToggle = nullptr,
                   *tableFixToggle = nullptr;
    UITimeSet* theTimeSet = nullptr;
    UIToggleButtonGroup* gardenBackEffectToggleGroup = nullptr;
    std::vector<UIToggleButton*> gardenBackEffectToggles;
    std::string deleteKey; // to be typed by who wants to delete his account
};
