/*
 * Looks the file up at once, but answers through the dispatcher's queue instead of calling done
 * directly.
 */
#include "startup/LocalFileChecker.h"

#include "engine/base/Dispatcher.h"
#include "engine/store/Files.h"

void LocalFileChecker::CheckFile(const std::string& relativePath, std::function<void(bool)> done) {
    Log("파일 체크 : " + relativePath);
    engine::theDispatcher.Enqueue(
        [isThere = engine::theDataFolder.Has(relativePath), done = std::move(done)] { done(isThere); });
}
