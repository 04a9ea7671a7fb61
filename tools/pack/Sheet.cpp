#include <cairo.h>

#include "pack/Art.h"
#include "pack/Pack.h"
#include "pack/Picture.h"

namespace fs = std::filesystem;

namespace {

constexpr int sheetWidth = 1900, sheetHeight = 1900, margin = 14, label = 26;
constexpr float largest = 420; // backgrounds and the like are shown smaller than they are

struct Place {
    fs::path drawing;
    float zoom;
    int sheet, x, y;
};

void DrawSheet(const std::vector<Place>& places, int sheet, int height, const fs::path& file) {
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_RGB24, sheetWidth, height);
    cairo_t* canvas = cairo_create(surface);
    cairo_set_source_rgb(canvas, 0.74, 0.79, 0.68);
    cairo_paint(canvas);
    cairo_select_font_face(canvas, "NanumGothic", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
    cairo_set_font_size(canvas, 15);
    for (const Place& place : places) {
        if (place.sheet != sheet) continue;
        Picture picture = DrawSvg(place.drawing, place.zoom);
        // Back to premultiplied colour, as cairo wants it.
        int width = picture.image->Width(), rows = picture.image->Height();
        std::vector<uint32_t> pixels(picture.image->Pixels(), picture.image->Pixels() + size_t(width) * rows);
        for (uint32_t& p : pixels) {
            uint32_t a = p >> 24;
            auto part = [&](int shift) { return ((p >> shift) & 255) * a / 255; };
            p = a << 24 | part(0) << 16 | part(8) << 8 | part(16);
        }
        cairo_surface_t* image = cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.data()),
                                                                     CAIRO_FORMAT_ARGB32, width, rows, width * 4);
        cairo_set_source_surface(canvas, image, place.x, place.y);
        cairo_paint(canvas);
        cairo_surface_destroy(image);
        cairo_set_source_rgb(canvas, 0.29, 0.22, 0.16);
        cairo_move_to(canvas, place.x, place.y + rows + 18);
        cairo_show_text(canvas, picture.name.c_str());
    }
    cairo_surface_write_to_png(surface, file.c_str());
    cairo_destroy(canvas);
    cairo_surface_destroy(surface);
}

} // namespace

void MakeSheets(const fs::path& content, const fs::path& out, const fs::path& sheets) {
    fs::create_directories(sheets);
    Faults told; // by the packing before
    for (const auto& [group, drawings] : DrawArt(content, out / ".cache/art", told)) {
        std::vector<Place> places;
        std::vector<int> heights(1, 0);
        int x = margin, y = margin, row = 0;
        for (const fs::path& drawing : drawings) {
            engine::Vec2 size = SvgSize(drawing);
            float zoom = std::min(1.f, largest / std::max(size.x, size.y));
            int width = int(size.x * zoom), height = int(size.y * zoom);
            // A name needs some eight pixels a letter.
            int cell = std::max(width, int(drawing.stem().string().size()) * 8) + margin;
            if (x + cell > sheetWidth) x = margin, y += row, row = 0;
            if (y + height + label > sheetHeight) heights.push_back(0), x = margin, y = margin, row = 0;
            places.push_back({drawing, zoom, int(heights.size()) - 1, x, y});
            x += cell;
            row = std::max(row, height + label + margin / 2);
            heights.back() = std::max(heights.back(), y + row);
        }
        InParallel(heights.size(), [&](size_t i) {
            std::string number = heights.size() > 1 ? "_" + std::to_string(i + 1) : "";
            DrawSheet(places, int(i), heights[i], sheets / (group + number + ".png"));
        });
    }
}
