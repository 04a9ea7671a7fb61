#pragma once
#include "core/Game.h"
#include "core/data/DataRow.h"
#include "wire/records/VezezuRecords.h"

// The player's one exploration under way. Its end is counted on the device from the seconds that the server tells.
class Vezezu : public Component {
public:
    void Update() override;

    bool IsExploring = false;
    bool IsComplete = false; // it is back
    const GetRunningExploreResult_v2& ExploreState() const { return exploreState; }
    bool IsOfEvent() const; // nothing hurries it but stars

    void SetExplorerState(const GetRunningExploreResult_v2& result);
    void CompleteOrCancelExplorer();
    void UpdateCompleteLeftTime(int seconds);

    std::string GetLeftExploreTimeText() const; // "01:02:03", with hours beyond a day
    int GetLeftTotalExploreTime() const;        // seconds

    // How many minutes it takes with the player's badges.
    int GetVezezuApplyBadgeSkill(const DataRow& exploration) const;
    // The seed that the creature sent there comes from; "0" for an avatar.
    std::string GetGnarletGroupID(const DataRow& exploration) const;
    bool IsVezezuPossible(const DataRow& exploration, int vipDiscount) const; // it can be paid

private:
    void EndsIn(int seconds);

    GetRunningExploreResult_v2 exploreState;
    DateTime Finish_Time;  // UTC, by the device
    double Check_Time = 0; // seconds until then
};

Vezezu& Trip();
