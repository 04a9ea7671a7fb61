/*
 * Declares a singleton whose getter answers from a member, so asking for the count does not touch
 * the preferences.
 */
#pragma once
#include "core/MonoSingleton.h"

// Counts what this installation has seen.
class LocalSaveDataSystem : public MonoSingleton<LocalSaveDataSystem> {
public:
    void Created() override;

    int IllustGetCountAfterInstall() const { return illustGetCountAfterInstall; }
    void SetIllustGetCountAfterInstall(int count);

private:
    int illustGetCountAfterInstall = 0;
};
