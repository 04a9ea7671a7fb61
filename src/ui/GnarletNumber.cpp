/*
 * Builds the line from a row: mixed creatures take their id, padded to two digits, so that 3 gives
 * M03; others show their "no" field as it stands.
 */
#include "ui/GnarletNumber.h"

#include "core/Memory.h"
#include "core/Tables.h"
#include "core/data/QorExtensions.h"
#include "engine/text/Format.h"
#include "ui/Words.h"

std::string GnarletNumberLine(const DataRow& gnarlet) {
    const bool isMix = QorExtensions::ToGnartype(gnarlet["gnarType"]) == GnarType::Mix;
    const std::string number = isMix ? Format("M{0:D2}", {gnarlet.Int("id")}) : std::string(gnarlet["no"]);
    return Format(Text(Words::NumberAndName), {number, gnarlet["category_name"]});
}
