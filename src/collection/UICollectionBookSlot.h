/*
 * Shows one line of the book in a cell, either as a title or as a row of icons. Set copies the
 * entries and the callback, then lets the derived slot draw each icon through ShowIcon; a touch
 * passes the entry at the icon's index to the callback.
 */
#pragma once
#include "collection/DogamLine.h"
#include "core/Game.h"

// A line of the book as it is shown: the title of a group, or the icons of its entries.
template <class Icon, class Entry>
class UICollectionBookSlot : public Component {
public:
    void Fields(FieldList& f) override {
        f("title", title)("titleText", titleText)("iconList", iconList)("icons", icons);
    }

    void Set(const DogamLine& line, const std::vector<Entry>& entries, std::function<void(const Entry&)> onClickIcon) {
        // Both parts are switched each time, so a cell that held a title can be filled with icons
        // and the other way round.
        const bool isTitle = line.type == LineType::GroupTitle;
        title->SetActive(isTitle);
        iconList->SetActive(!isTitle);
        if (isTitle) return titleText->SetText(line.groupName);
        infos = entries;
        onClick = std::move(onClickIcon);
        // Icons without an entry are hidden: with 3 entries, those from index 3 on. Entries beyond
        // the number of icons are not shown, so a line must not hold more than that.
        for (size_t i = 0; i < icons.size(); ++i) {
            icons[i]->GetNode().SetActive(i < infos.size());
            if (i >= infos.size()) continue;
            icons[i]->Init([this](int index) { onClick(infos[static_cast<size_t>(index)]); }, static_cast<int>(i),
                           true);
            // Comes after Init, so that what the derived slot sets, such as whether the icon can
            // be touched, has the last word.
            ShowIcon(*icons[i], infos[i]);
        }
    }

protected:
    virtual void ShowIcon(Icon& icon, const Entry& entry) = 0;

private:
    std::vector<Entry> infos;
    std::function<void(const Entry&)> onClick;
    Node *title = nullptr, *iconList = nullptr;
    Label* titleText = nullptr;
    std::vector<Icon*> icons;
};
