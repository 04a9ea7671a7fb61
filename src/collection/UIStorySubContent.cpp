/*
 * Fills one line of the chat from its row, either as a plain message or as talk with icon, name,
 * bubble and emoticon.
 */
#include "collection/UIStorySubContent.h"

#include "engine/text/Utf.h"
#include "ui/AtlasImage.h"
#include "ui/UIGnarletIcon.h"

template class engine::Kind<UIStorySubContent>;

void UIStorySubContent::Fields(FieldList& f) {
    f("talkLayout", talkLayout)("messageLayout", messageLayout)("theIcon", theIcon)("emoticon", emoticon);
    f("talkBox", talkBox)("nameText", nameText)("talkText", talkText)("messageText", messageText);
    f.Name("talkBoxes", talkBoxes, "ui/{}");
}

void UIStorySubContent::UpdateContent(const DataRow& line) {
    const bool isMessage = line["type"] == "msg";
    messageLayout->SetActive(isMessage);
    talkLayout->SetActive(!isMessage);
    (isMessage ? messageText : talkText)->SetText(line.Text("text"));
    if (isMessage) return;
    theIcon->SetIcon(WebResourceType::GnarletIcon, line["gnar_icon"]);
    nameText->SetText(line["name"]);
    // An unknown number has the first bubble.
    const auto boxes = engine::Split(talkBoxes, ' ');
    // Numbers count from 1: with three bubbles, 3 gives index 2, while 4 gives 3 and falls back. A
    // 0 becomes -1, which wraps to a huge size_t and falls back as well.
    const auto box = static_cast<size_t>(line.Int("talk_box") - 1);
    talkBox->SetSprite(std::string(boxes[box < boxes.size() ? box : 0]));
    ShowEmoticon(line["emoti"]);
}

void UIStorySubContent::ShowEmoticon(const std::string& number) {
    Node& mark = emoticon->GetNode();
    // Scaled to nothing first, so the mark stays unseen for "-" or a missing sprite.
    mark.SetScale(0);
    if (number == "-" || !emoticon->SetSprite("Emoti_" + number)) return;
    // The negative x shows the mark mirrored.
    TweenScale(mark, {-1, 1}, 0.5f).Ease(Ease::OutBack).Delay(0.5f);
}
