/*
 * Adds up the bytes still to be fetched by walking the lists one after the other, each reply
 * starting the step for the next.
 */
#include "startup/AssetBundleFileSize.h"

#include "assets/RemoteFile.h"
#include "assets/UpdateList.h"
#include "core/Memory.h"

void AssetBundleFileSize::LoadStep(size_t loadIndex, int64_t totalSize, Done done) {
    const Memory& memory = Memory::Instance();
    // Past the last list the sum is complete. Without any lists this is reached at once and
    // answers true with 0 bytes.
    if (loadIndex >= memory.AssetBundlesUpdateList.size()) return done(true, totalSize);
    const std::string& name = memory.AssetBundlesUpdateList[loadIndex];
    FetchXml(FreshUrl(memory.serverUrl_AssetbundlePath, name),
             Bound(this, [=, this, done = std::move(done)](const engine::XmlDocument& list, const std::string&) {
                 if (!list) return done(false, totalSize);
                 UpdateList local;
                 local.Load(name); // a damaged one claims nothing
                 int64_t total = totalSize;
                 for (const UpdateList::Item& item : local.Pending(list)) total += item.server_size;
                 // Pending sizes of 300 and 200 in two lists hand on 300, then 500.
                 LoadStep(loadIndex + 1, total, done);
             }));
}
