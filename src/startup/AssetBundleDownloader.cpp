/*
 * Compares the server's list with the one on the device and fetches what is pending, file by file.
 * UpdateFiles is the task behind it all: it tells each stage through ChangeState and ends at the
 * first failure, once the state is set. The local list serves as the record of progress, as a
 * file's entry returns to it only after Fetch has written the file.
 */
#include "startup/AssetBundleDownloader.h"

#include "assets/RemoteFile.h"
#include "core/Answer.h"
#include "core/Memory.h"
#include "engine/store/Files.h"

namespace {
constexpr int saveEvery = 3; // files
}

void AssetBundleDownloader::StartUpdate() {
    // An earlier run is stopped first, because both would change the same local list and state.
    updating.Stop();
    updating = Start(UpdateFiles());
}

bool AssetBundleDownloader::StopUpdate() {
    const bool running = updating.Running();
    updating.Stop();
    return running;
}

void AssetBundleDownloader::ChangeState(UPDATE_STATE state, const std::string& message) {
    // The state is set before the observer is called, so code that runs from there can already ask
    // State(), as AssetbundleDownloadControl::FailureText does.
    current_State = state;
    if (State_Observer) State_Observer(state, message);
}

Task AssetBundleDownloader::UpdateFiles() {
    ChangeState(UPDATE_STATE::Init_UpdateList);
    Answer<engine::XmlDocument, std::string> fetched;
    FetchXml(FreshUrl(Memory::Instance().serverUrl_AssetbundlePath, UpdateList_FileName), fetched);
    auto [list, error] = co_await fetched;
    if (!list) {
        ChangeState(UPDATE_STATE::Server_Connect_Fail, error);
        co_return;
    }
    if (!local.Load(UpdateList_FileName)) {
        ChangeState(UPDATE_STATE::XmlException, "Not allow local update list : " + UpdateList_FileName);
        co_return;
    }

    // Files that are about to be replaced are struck off first: whatever happens, the copy never claims too much.
    const std::vector<UpdateList::Item> pending = local.Pending(list);
    if (pending.empty()) { // whoever has it all needs no room
        ChangeState(UPDATE_STATE::Updating_Complete, "Data is aleady recently updated.");
        co_return;
    }
    for (const UpdateList::Item& item : pending) local.Remove(UpdateList::Trimmed(item.server_name));
    if (!local.Save()) {
        ChangeState(UPDATE_STATE::File_Exception, "IOException");
        co_return;
    }

    ChangeState(UPDATE_STATE::Updating);
    auto tellCount = [&](size_t done) {
        if (Progress_AllCounts) Progress_AllCounts(static_cast<int>(pending.size()), static_cast<int>(done));
    };
    // Tells 0 of all before the first file, so that a bar for the total has its start.
    tellCount(0);
    for (size_t i = 0; i < pending.size(); ++i) {
        if (Progress_CurrentFile) Progress_CurrentFile(pending[i].server_name);
        TaskOf<bool> fetch = Fetch(pending[i]);
        if (!co_await fetch) co_return;
        tellCount(i + 1);
        local.Add(pending[i].node);
        // With 7 files pending the list is saved after the third, the sixth and the seventh; the
        // last one counts even where it is no multiple of saveEvery.
        const bool last = i + 1 == pending.size();
        if ((last || (i + 1) % saveEvery == 0) && !local.Save()) {
            ChangeState(UPDATE_STATE::File_Exception, "IOException");
            co_return;
        }
    }
    ChangeState(UPDATE_STATE::Updating_Complete);
}

// The item is taken by value, so the coroutine keeps its own copy across the waits.
TaskOf<bool> AssetBundleDownloader::Fetch(UpdateList::Item item) {
    const std::string file = UpdateList::Trimmed(item.server_name);
    // A name for which the data folder has no path ends the update before anything is requested.
    if (!engine::theDataFolder.PathOf(file)) {
        ChangeState(UPDATE_STATE::File_Exception, "ArgumentException");
        co_return false;
    }
    // Shared with the callback, so that a reply which comes after this task was stopped still has
    // a place to go.
    auto reply = std::make_shared<std::optional<engine::HttpReply>>();
    engine::HttpTransfer transfer =
        engine::theHttp.Send({.url = FreshUrl(Memory::Instance().serverUrl_AssetbundlePath, item.server_name)},
                             [reply](engine::HttpReply& answer) { *reply = std::move(answer); });
    // `idle` adds up the time since progress last grew. With a Timeout_value of 10, a download
    // stuck at 0.4 is given up after ten seconds, while a slow one that keeps moving may take as
    // long as it needs.
    float seen = 0, idle = 0;
    while (!*reply) {
        const float progress = transfer.Progress();
        if (progress > seen) {
            seen = progress;
            idle = 0;
            if (Progress_CurrentAssetBundle) Progress_CurrentAssetBundle(progress, item.server_size);
        } else if ((idle += theClock.Delta()) >= Timeout_value) {
            transfer.Abort();
            ChangeState(UPDATE_STATE::Network_unstable);
            co_return false;
        }
        co_await NextFrame();
    }
    // A good reply is not enough: true is returned only when the body is written too, since the
    // caller then notes the file as present.
    if (!(*reply)->ok)
        ChangeState(UPDATE_STATE::Server_Connect_Fail, (*reply)->error + " / " + item.server_name);
    else if (!engine::theDataFolder.Write(file, (*reply)->body))
        ChangeState(UPDATE_STATE::File_Exception, "IOException");
    else
        co_return true;
    co_return false;
}
