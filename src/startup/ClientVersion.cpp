/*
 * Stores other than A and G are written as "O" and modes other than T as "R", so all three parts
 * are there.
 */
#include "startup/ClientVersion.h"

#include "core/Memory.h"
#include "engine/platform/Device.h"

std::string ClientVersion() {
    const Memory& memory = Memory::Instance();
    const char* store = memory.MarketInfo == StoreType::A ? "A" : memory.MarketInfo == StoreType::G ? "G" : "O";
    return Format("{0}.{1}.{2}", {engine::theDevice.appVersion, store, memory.GameMode == GameMode::T ? "T" : "R"});
}
