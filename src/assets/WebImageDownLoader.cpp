/*
 * Turns an image address into a sprite, with or without a copy in the data folder. Load and
 * LoadCache both lead to LoadToSave, which fetches and decodes; an empty file name there means
 * that nothing is stored.
 */
#include "assets/WebImageDownLoader.h"

#include "engine/base/Dispatcher.h"
#include "engine/net/Http.h"
#include "engine/store/Files.h"

static SpritePtr Decode(const std::string& bytes, const std::string& name) {
    auto texture = engine::Texture::Decode(std::as_bytes(std::span(bytes)), name);
    return texture ? Sprite::Whole(texture) : nullptr;
}

void WebImageDownLoader::Load(const std::string& url, Done done) { LoadToSave("", url, std::move(done)); }

void WebImageDownLoader::LoadCache(const std::string& file, const std::string& url, Done done) {
    auto bytes = engine::theDataFolder.Read(file);
    // A copy that can't be decoded counts as none and is fetched again. A good one is still
    // answered through the dispatcher, so that `done` does not run inside this call.
    if (SpritePtr kept = bytes ? Decode(*bytes, file) : nullptr)
        return engine::theDispatcher.Enqueue([kept, done = std::move(done)] { done(kept); });
    LoadToSave(file, url, std::move(done));
}

void WebImageDownLoader::LoadToSave(const std::string& file, const std::string& url, Done done, Action kept) {
    auto read = [url, file, done = std::move(done), kept = std::move(kept)](engine::HttpReply& reply) {
        if (!reply.ok) Log(url + ": " + reply.error);
        SpritePtr picture = reply.ok ? Decode(reply.body, url) : nullptr;
        // The order matters: bytes are written after they have proved to be a picture, and `kept`
        // runs after the write has succeeded.
        if (picture && !file.empty() && engine::theDataFolder.Write(file, reply.body) && kept) kept();
        done(picture);
    };
    engine::theHttp.Send({.url = url}, std::move(read)).Detach();
}
