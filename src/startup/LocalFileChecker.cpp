#include "startup/LocalFileChecker.h"

#include "core/PartOf.h"
#include "core/PublicManager.h"
#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

template class PartOf<&PublicManager::m_LocalFileChecker>;

void LocalFileChecker::CheckFile(const std::string& relativePath, std::function<void(bool)> done) {
    Log("파일 체크 : " + relativePath);
    engine::theDispatcher.Enqueue(
        [isThere = engine::theDataFolder.Has(relativePath), done = std::move(done)] { done(isThere); });
}
