/*
 * Lays the drawings of each art group out in rows on sheets, each an SVG with the drawings
 * embedded, then turns the sheets into PNG files side by side. The layout is a cursor: x and y say
 * where the next picture goes, row how high the present row is. The list `made` carries the
 * finished SVG files from the first half to the second.
 */
#include "engine/render/Png.h"
#include "engine/store/Crypto.h"
#include "engine/text/Format.h"
#include "pack/Art.h"
#include "pack/Pack.h"
#include "pack/Picture.h"

namespace fs = std::filesystem;
using engine::Format;

// A sheet is a drawing itself, with the pictures in it.
void MakeSheets(const fs::path& content, const fs::path& out, const fs::path& sheets) {
    constexpr int side = 1900, margin = 14, label = 26;
    constexpr float largest = 420; // backgrounds and the like are shown smaller than they are
    fs::create_directories(sheets);
    Faults told; // by the packing before
    std::vector<fs::path> made;
    for (const auto& [group, drawings] : DrawArt(content, out / ".cache/art", told)) {
        int x = margin, y = margin, row = 0, number = 0;
        std::string drawn;
        // Writes the sheet only as high as it was filled, then sets the cursor back for the next
        // one; `number` runs on within the group.
        auto finish = [&] {
            made.push_back(sheets / (group + "_" + std::to_string(++number) + ".svg"));
            MustWrite(made.back(), Format(R"(<svg xmlns="http://www.w3.org/2000/svg" width="{0}" height="{1}">
<rect width="{0}" height="{1}" fill="#BDC9AD"/><g font-family="NanumGothic" font-size="15" fill="#4A3829">{2}</g></svg>)",
                                          {side, y + row, drawn}));
            drawn.clear();
            x = y = margin, row = 0;
        };
        for (const fs::path& drawing : drawings) {
            const engine::Vec2 size = SvgSize(drawing);
            // 1680 by 840 gives 0.25 and so 420 by 210; small drawings are never enlarged.
            const float zoom = std::min(1.f, largest / std::max(size.x, size.y));
            const int width = int(size.x * zoom), height = int(size.y * zoom);
            const std::string name = drawing.stem().string();
            // A name needs some eight pixels a letter.
            const int cell = std::max(width, int(name.size()) * 8) + margin;
            // The row must wrap before the sheet's height is tested, because wrapping moves y
            // down.
            if (x + cell > side) x = margin, y += row, row = 0;
            if (y + height + label > side) finish();
            drawn += Format(R"(<image x="{0}" y="{1}" width="{2}" height="{3}" href="data:image/svg+xml;base64,{4}"/>)",
                            {x, y, width, height, engine::ToBase64(MustRead(drawing))});
            drawn += Format(R"(<text x="{0}" y="{1}">{2}</text>)", {x, y + height + 18, name});
            x += cell;
            row = std::max(row, height + label + margin / 2);
        }
        finish();
    }
    // Each thread has its own sheet. The SVG goes only once its PNG is written.
    InParallel(made.size(), [&](size_t i) {
        MustWrite(fs::path(made[i]).replace_extension(".png"), engine::EncodePng(*DrawSvg(made[i]).image));
        fs::remove(made[i]);
    });
}
