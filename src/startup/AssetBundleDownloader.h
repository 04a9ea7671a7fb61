#pragma once
#include "assets/UpdateList.h"
#include "core/MonoSingleton.h"
#include "engine/net/Http.h"

// Brings the files of one update list onto the device, one after the other. What was fetched before something went
// wrong is kept and noted, so that the next try goes on from there.
class AssetBundleDownloader : public MonoSingleton<AssetBundleDownloader> {
public:
    enum class UPDATE_STATE {
        Idle = 0,
        Init_UpdateList = 1,
        Updating = 2,
        Updating_Complete = 3,
        Server_Connect_Fail = 4, // from here on failures
        Network_unstable = 5,
        File_Exception = 6,
        XmlException = 7
    };

    std::string UpdateList_FileName;
    float Timeout_value = 10; // seconds without a single byte after which a download counts as lost

    std::function<void(float progress, int64_t size)> Progress_CurrentAssetBundle;
    std::function<void(int total, int current)> Progress_AllCounts;
    std::function<void(const std::string& name)> Progress_CurrentFile;
    std::function<void(UPDATE_STATE, const std::string& message)> State_Observer;

    // One at a time.
    void StartUpdate();
    bool StopUpdate(); // false when nothing was under way
    UPDATE_STATE State() const { return current_State; }

private:
    Task UpdateFiles();
    TaskOf<bool> Fetch(UpdateList::Item item); // false: its state says why
    void ChangeState(UPDATE_STATE state, const std::string& message = "");

    UPDATE_STATE current_State = UPDATE_STATE::Idle;
    UpdateList local;
    TaskHandle updating;
};
