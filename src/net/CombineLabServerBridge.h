#pragma once
#include "core/data/DataRow.h"
#include "net/ServerBridge.h"
#include "wire/records/CooltimeRecords.h"

// The combine lab: mixed creatures from materials.
class CombineLabServerBridge : public ServerBridge {
public:
    void CombineGnarlet(const DataRow& recipe, std::function<void(CompositeGnarletResult&)> callback, Action onFailed);
    // Opens the lab for the price of the settings. The callback hears of a refusal too.
    void SetCombineCooltime(std::function<void(AddNewCoolTimeResult&)> callback);
};
