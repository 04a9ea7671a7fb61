#pragma once
#include <map>

#include "core/data/ClientConsts.h"
#include "core/data/RowIndex.h"

// What the garden and the town can wear, one skin at a time or in sets.
struct SkinItemData {
    DataRows Data;
    RowIndex DataWithID;
    // Skins that an item of the seed shop stands for, by that item's id.
    RowIndex SkinItems;
    DataRows SetData;
    RowIndex SetDataWithID;

    DataRows Find(std::string_view column, std::string_view value) const { return Select(Data, column, value); }
    const DataRows& GetSkinList(SkinType type) const;
    DataRow FindSkin(SkinType type, std::string_view itemID) const;
    DataRow FindSkinBySprite(SkinType type, std::string_view spriteName) const;
    // The number in a town skin's picture names; "1" for an unknown skin.
    std::string TownSkinSaveID(SkinType type, std::string_view itemID) const;
    DataRows GetSetParts(const DataRow& set) const; // the skins that go together
    bool IsEnableSkinList(SkinType type) const { return !GetSkinList(type).empty(); }

    void AddSkinData(SkinType type, const DataRow& row) { SkinDataList[type].push_back(row); }

private:
    friend class LocalDB;
    std::map<SkinType, DataRows> SkinDataList;
};
