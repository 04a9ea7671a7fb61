/*
 * Finds the bundle and clip name for a creature's moves: a combined creature can have a bundle of
 * its own, all others share that of their group.
 */
#include "assets/GnarletMoves.h"

#include "core/Tables.h"
#include "core/data/QorExtensions.h"

GnarletMoves GnarletMoves::Of(GnarType type, DataRow gnarlet) {
    if (type == GnarType::Mix && gnarlet["anime_asset"] == "-") {
        // Type and row change together, since isMix below is judged by the new type: a parent that
        // is not Mix gets its group's bundle.
        type = QorExtensions::ToGnartype(gnarlet["parent_type"]);
        gnarlet = Tables().GetGnarletData(type, gnarlet["parent_id"]);
    }
    const bool isMix = type == GnarType::Mix;
    return {isMix ? Format("{0}.vbdl", {gnarlet["anime_asset"]}) : BundleOf(gnarlet["group"]), gnarlet["anime_clip"]};
}

std::string GnarletMoves::BundleOf(std::string_view seedGroup) { return Format("ani_group_{0}.vbdl", {seedGroup}); }
