#pragma once
#include "core/Memory.h"
#include "core/data/DataRow.h"
#include "ui/UIBasePanel.h"

class DotCharacterViewer;
class ScaleAnimationObject;
class UIGaugeBar;

// All about one friend, before the garden at this hour: his picture and story, how he grows, his voices and moves, and
// the recipes that need him.
class UIGnarletDetail : public UIBasePanel {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    using UIBasePanel::Show;
    // Appears once the picture is there. `onChange` runs after a share.
    void Show(GnarType type, int id, Action onChange);
    // Another friend in the same window.
    void ReLoadDetailInfo(GnarType type, int id);
    void Close() override;

protected:
    void OnClose() override;

private:
    void ShowShareButton();
    void ShowBackground();
    void ShowMarks();
    void ShowStars(int grade);
    void LoadPicture();
    void ShowPicture(const SpritePtr& picture);
    void ShowTexts();
    void ShowHarvest();
    void ShowLogo();
    void OnClickShare();
    void OnCompleteShare();
    static void FreeAssets();

    GnarType get_gnarlet_type = GnarType::Normal;
    int get_gnarlet_id = 0;
    DataRow getDB;
    Action OnChangeEventHandler;
    std::vector<std::string> combineList;
    AudioClipPtr audioClipDot;

    DotCharacterViewer* theDot = nullptr;
    Image *background = nullptr, *gnarletImage = nullptr, *logoImage = nullptr;
    Image *organicMark = nullptr, *sideMark = nullptr, *typeMark = nullptr;
    ScaleAnimationObject* gnarletPop = nullptr;
    Node *starGroup = nullptr, *shareMark = nullptr;
    std::vector<Image*> stars;
    Label *numberText = nullptr, *titleText = nullptr, *nameText = nullptr;
    Label *description1 = nullptr, *description2 = nullptr, *voiceActorText = nullptr;
    Node *harvestGroup = nullptr, *normalGroup = nullptr, *badgeGroup = nullptr, *voiceActorGroup = nullptr;
    Label *timeLabel = nullptr, *timeText = nullptr, *coinText = nullptr, *harvestText = nullptr, *masterText = nullptr;
    UIGaugeBar* masterGauge = nullptr;
    Button *cancelButton = nullptr, *voiceButton = nullptr, *voiceDetailButton = nullptr, *animationButton = nullptr;
    Button *shareButton = nullptr, *combineButton = nullptr, *logoButton = nullptr;
};
