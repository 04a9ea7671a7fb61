#pragma once
#include "core/Game.h"

// The picture that a player shows beside his name: one of the collection book, or his garden by day. Copies stay on the
// device until there is a newer version.
class UIFriendIllust : public Component {
public:
    void Fields(FieldList& f) override;
    static constexpr int gardens = 1000; // from here on pictures are gardens, which the book doesn't have
    // "0" is everybody's first. One that can't be had leaves what is shown.
    void LoadTextureIllustFriend(const std::string& illustID);
    void Clear(); // for another player's

private:
    Image* theImage = nullptr;
    std::string askedID, shownID;
};
