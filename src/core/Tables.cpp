#include "core/Tables.h"

LocalDB& Tables() { return Memory::Instance().localDB; }

std::string Text(int id, std::string_view byDefault) { return Tables().TextLoad(id, byDefault); }

SpritePtr Icon(std::string_view name) {
    const auto& atlas = Memory::Instance().IconAtlas;
    return atlas ? atlas->Find(std::string(name)) : nullptr;
}
