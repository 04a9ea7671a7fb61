#pragma once
#include "core/data/ClientConsts.h"
#include "core/data/DataRow.h"

// The moves of a creature that walks about: its clips are "<clip>_1" as it stands, "_2" as it walks and "_3" as it
// answers a touch. ResAssetManager loads the bundle.
struct GnarletMoves {
    std::string bundle, clip;

    // A combined creature without moves of its own has those of its parent.
    static GnarletMoves Of(GnarType type, DataRow gnarlet);
    // What the creatures of one seed share.
    static std::string BundleOf(std::string_view seedGroup);
};
