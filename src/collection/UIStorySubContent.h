#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"

class AtlasImage;
class UIGnarletIcon;

// One line of a story told as a chat.
class UIStorySubContent : public Component {
public:
    void Fields(FieldList& f) override;
    void UpdateContent(const DataRow& line);

private:
    void ShowEmoticon(const std::string& number);

    Node *talkLayout = nullptr, *messageLayout = nullptr;
    UIGnarletIcon* theIcon = nullptr;
    AtlasImage* emoticon = nullptr;
    Image* talkBox = nullptr;
    Label *nameText = nullptr, *talkText = nullptr, *messageText = nullptr;
    std::string talkBoxes; // the bubbles of "talk_box" 1, 2..., parted by blanks
};
