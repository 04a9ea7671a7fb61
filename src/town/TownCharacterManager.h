#pragma once
#include "town/TownStreet.h"

class TownCharacterPresent;

// Chooses whose families are out for a stroll in the town: a few of those who have a house, others at each visit.
class TownCharacterManager : public Component {
public:
    void Fields(FieldList& f) override;

    void InitDot() { street->InitDot(); }
    // `towerList` is the player's own order of houses; empty for that of his seeds.
    void SetCharacterDot(const DataRows& houseList, const std::vector<std::string>& towerList,
                         Action onCompleteSetting);
    // Everybody on the street, once the houses stand.
    void SetDot();

    // The candidates whose creatures can be seen, each once.
    static std::vector<std::string> EligibleGroups(const std::vector<std::string>& candidates);
    // The family of the player's own avatar, if he wants it always shown; else "".
    static std::string AvatarGroup();
    static int GroupLimit();
    // The owned creatures of a seed that stroll.
    static std::vector<TownStreet::Walker> WalkersOf(const std::string& group);

private:
    TownStreet* street = nullptr;
    TownCharacterPresent* theGnarPresent = nullptr;
    std::vector<std::string> setGroupList; // seeds by item id
};
