#include "assets/AssetBundleLoader.h"

#include <future>

#include "assets/UpdateList.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

using Opening = std::shared_future<std::shared_ptr<engine::Bundle>>;

// What callbacks hold is for the main thread alone, so it looks each frame whether the file has been read. Played
// scripts wait, and have the answer in the same frame each time.
static void AnswerWhenOpen(const Opening& opening, const AssetBundleLoader::Loaded& done) {
    if (theClock.Stepped() || opening.wait_for(std::chrono::seconds(0)) == std::future_status::ready)
        return done(opening.get());
    engine::theDispatcher.EnqueueAfter(0, [opening, done] { AnswerWhenOpen(opening, done); });
}

void AssetBundleLoader::GetSingleAssetBundle(const std::string& name, Loaded done) {
    Log("로드 에셋번들 : " + name);
    const Opening opening = std::async(std::launch::async, [path = engine::theDataFolder.PathOf(name)] {
                                return path ? engine::Bundle::Open(*path) : nullptr;
                            }).share();
    engine::theDispatcher.Enqueue([opening, name, done = std::move(done)] {
        AnswerWhenOpen(opening, [name, done](const std::shared_ptr<engine::Bundle>& bundle) {
            if (!bundle) UpdateList::Forget(name);
            done(bundle);
        });
    });
}
