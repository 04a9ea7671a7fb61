/*
 * Turns letters into glyph bitmaps on shared atlas pages with FreeType, each when first asked for.
 * Font::Find looks in the glyph cache, then lets Faces::Look choose a face and glyph index, and
 * Faces::Draw shapes, renders and copies the pixels. Look keeps its choices by letter and
 * boldness, free of size, and Advance and Kerning use it without drawing. Measures are kept for a
 * size of 1 and multiplied when asked for. The screen scale is common to all fonts; each drops its
 * drawn glyphs at the first Find after a change.
 */
#include "engine/text/Font.h"

#include <ft2build.h>

#include "engine/base/Log.h"
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_STROKER_H
#include FT_GLYPH_H

#include <algorithm>
#include <cmath>
#include <unordered_map>

namespace engine {

namespace {
float screenScale = 1;

FT_Library Library() {
    // Started once, at first use. If that fails it stays null and Open refuses each file, so fonts
    // exist but have no letters.
    static FT_Library library = [] {
        FT_Library made = nullptr;
        if (FT_Init_FreeType(&made) != 0) Error("the font library does not start");
        return made;
    }();
    return library;
}

struct GlyphDone {
    void operator()(FT_Glyph glyph) const { FT_Done_Glyph(glyph); }
};
using GlyphHolder = std::unique_ptr<FT_GlyphRec_, GlyphDone>;

// A shear in 16.16 fixed point: 0x3800 is 0.21875, so a point 32 pixels above the line moves 7 to
// the right, while the line itself stays.
constexpr FT_Matrix slant{0x10000, 0x3800, 0, 0x10000};

constexpr char32_t unknown = U'□';

// Letter, what it stands on, and its accent. For the hat, which eastern fonts lack, they have one upside down.
constexpr char32_t hat = U'^', hook = U'ˇ';
// Read in threes: "ÉE´" makes É of E and ´. The small i is taken without its dot, ı, so that the
// dot doesn't run into the accent. No base or accent is itself the first of a three, so looking up
// the parts doesn't lead back here.
constexpr std::u32string_view accented =
    U"ÀA`ÁA´ÂA^ÃA˜ÄA¨ÅA˚ÇC¸ÈE`ÉE´ÊE^ËE¨ÌI`ÍI´ÎI^ÏI¨ÑN˜ÒO`ÓO´ÔO^ÕO˜ÖO¨ÙU`ÚU´ÛU^ÜU¨ÝY´àa`áa´âa^ãa˜äa¨åa˚çc¸èe`ée´êe^ëe¨"
    U"ìı`íı´îı^ïı¨ñn˜òo`óo´ôo^õo˜öo¨ùu`úu´ûu^üu¨ýy´ÿy¨ĆC´ćc´ČCˇčcˇĚEˇěeˇĞG˘ğg˘İI˙ŃN´ńn´ŐO˝őo˝ŘRˇřrˇŚS´śs´ŞS¸şs¸ŠSˇšsˇ"
    U"ŮU˚ůu˚ŰU˝űu˝ŹZ´źz´ŻZ˙żz˙ŽZˇžzˇ";

// The accent is as far above its letter as above an x; what hangs below stays there.
void AddAccent(FT_Face face, unsigned accentIndex, bool turned, FT_Outline& letter) {
    constexpr FT_Int32 plain = FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING;
    FT_BBox over, low, own;
    FT_Outline_Get_CBox(&letter, &over);
    if (FT_Load_Char(face, U'x', plain) != 0) return;
    // Each load replaces what the face's glyph slot holds, so the box of x is taken before the
    // accent is loaded. `letter` belongs to a copied glyph and isn't touched by this.
    FT_Outline_Get_CBox(&face->glyph->outline, &low);
    if (FT_Load_Glyph(face, accentIndex, plain) != 0) return;
    FT_Outline& accent = face->glyph->outline;
    FT_Outline_Get_CBox(&accent, &own);
    if (turned) {
        constexpr FT_Matrix halfTurn{-0x10000, 0, 0, -0x10000};
        FT_Outline_Transform(&accent, &halfTurn);
        // The half turn about the origin puts a box from 100 to 300 at -300 to -100; adding 100 +
        // 300 brings it back to where it was, so `own` still fits.
        FT_Outline_Translate(&accent, own.xMin + own.xMax, own.yMin + own.yMax);
    }
    // Centres the accent over the letter's box. With an x 500 high and an E 700 high, the accent
    // rises by 200; one whose box reaches down to the line or below, such as a cedilla, keeps its
    // height.
    FT_Outline_Translate(&accent, (over.xMin + over.xMax - own.xMin - own.xMax) / 2,
                         own.yMin > 0 ? over.yMax - low.yMax : 0);

    FT_Outline both;
    const int points = letter.n_points, contours = letter.n_contours;
    if (FT_Outline_New(Library(), static_cast<FT_UInt>(points + accent.n_points), contours + accent.n_contours, &both))
        return;
    both.flags |= letter.flags;
    for (const auto& [from, point, contour] : {std::tuple(&letter, 0, 0), std::tuple(&accent, points, contours)}) {
        std::copy_n(from->points, from->n_points, both.points + point);
        std::copy_n(from->tags, from->n_points, both.tags + point);
        // A contour is stored as the index of its last point, so those of the accent shift by the
        // letter's points: after a letter of 10 points, an end at 3 becomes 13.
        for (int i = 0; i < from->n_contours; ++i)
            both.contours[contour + i] = static_cast<short>(from->contours[i] + point);
    }
    FT_Outline_Done(Library(), &letter);
    letter = both;
}

// Marks on the letter before, blanks, and what only steers how its neighbours look.
bool IsUnseen(char32_t letter) {
    // Both ends count. Look gives these letters no face where no font has them, so they show
    // nothing instead of the square.
    static constexpr std::pair<char32_t, char32_t> ranges[] = {
        {0, 0x20},        {0x7f, 0xa0},     {0xad, 0xad},     {0x300, 0x36f},   {0x483, 0x489},     {0x591, 0x5bd},
        {0x610, 0x61c},   {0x64b, 0x65f},   {0x115f, 0x1160}, {0x1ab0, 0x1aff}, {0x1dc0, 0x1dff},   {0x2000, 0x200f},
        {0x2028, 0x202f}, {0x205f, 0x206f}, {0x20d0, 0x20ff}, {0x3000, 0x3000}, {0x3164, 0x3164},   {0xfe00, 0xfe0f},
        {0xfe20, 0xfe2f}, {0xfeff, 0xfeff}, {0xffa0, 0xffa0}, {0xfff0, 0xfffb}, {0x1f3fb, 0x1f3ff}, {0xe0000, 0x10ffff},
    };
    return std::ranges::any_of(ranges, [=](auto range) { return range.first <= letter && letter <= range.second; });
}
} // namespace

struct Font::Faces {
    struct Face {
        FT_Face face;
        bool bold;
    };
    // Where a letter comes from, in one style.
    struct Letter {
        FT_Face face = nullptr;
        unsigned index = 0;
        float advance = 0;     // for a size of 1
        bool embolden = false; // the family has no bold sibling; fall-backs are heavy enough
        bool onLine = false;   // dots stand on the line, where an eastern font has them half way up
        unsigned accent = 0;   // set over it, from the same face
        bool turned = false;   // the accent, upside down
    };

    std::vector<Face> list; // in order of preference
    float ascent = 0.8f, descent = 0.2f;
    std::unordered_map<uint32_t, Letter> letters;
    std::unordered_map<uint64_t, Glyph> glyphs;
    float glyphScale = 0; // the screen scale they were drawn for

    bool Open(const std::filesystem::path& file, bool bold) {
        if (file.empty() || !Library()) return false;
        FT_Face face = nullptr;
        if (FT_New_Face(Library(), file.string().c_str(), 0, &face) != 0 || !FT_IS_SCALABLE(face)) {
            if (face) FT_Done_Face(face);
            Error("font " + file.string() + " can't be read");
            return false;
        }
        list.push_back({face, bold});
        return true;
    }

    // Letters should look centred in their line: its middle is that of capitals and Hangul, whatever the font says.
    void MeasureLine() {
        if (list.empty()) return;
        FT_Face face = list[0].face;
        float em = face->units_per_EM, height = (face->ascender - face->descender) / em;
        float middle = 0;
        int measured = 0;
        for (char32_t letter : {U'H', U'한'}) {
            unsigned index = FT_Get_Char_Index(face, letter);
            if (!index || FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE) != 0) continue;
            const FT_Glyph_Metrics& box = face->glyph->metrics;
            middle += (box.horiBearingY - box.height / 2.f) / em;
            ++measured;
        }
        middle = measured ? middle / measured : (face->ascender + face->descender) / 2 / em;
        // With 1000 units per em, ascender 900 and descender -300, the height is 1.2; a middle of
        // 0.35 then gives ascent 0.95 and descent 0.25. Their sum stays the font's own height.
        ascent = middle + height / 2;
        descent = height / 2 - middle;
    }

    bool PutTogether(char32_t letter, int style, Letter& found) {
        // Letters that the first font has itself are left to Look's search. Look calls this before
        // that search, so parts from one font win over a whole letter from a fall-back.
        if (letter < 0xc0 || letter > 0x17f || list.empty() || FT_Get_Char_Index(list[0].face, letter)) return false;
        for (size_t i = 0; i < accented.size(); i += 3) {
            if (accented[i] != letter) continue;
            const bool turned = accented[i + 2] == hat;
            const Letter &base = Look(accented[i + 1], style), &accent = Look(turned ? hook : accented[i + 2], style);
            // AddAccent loads the accent by its index from the letter's face, so both must come
            // from the same one.
            if (!base.face || base.face != accent.face) return false;
            found = base;
            found.accent = accent.index;
            found.turned = turned;
            return true;
        }
        return false;
    }

    const Letter& Look(char32_t letter, int style) {
        bool bold = style & fontBold;
        auto [place, isNew] = letters.try_emplace(static_cast<uint32_t>(letter) << 1 | bold);
        // References into an unordered_map survive its growth, which matters here: the nested
        // calls to Look, for the parts and for the square, insert while `found` is held.
        Letter& found = place->second;
        if (!isNew) return found;
        if (PutTogether(letter, style, found)) return found;
        for (const Face& face : list) {
            unsigned index = FT_Get_Char_Index(face.face, letter);
            // The first that has the letter, unless the bold sibling has it too and is asked for.
            if (!index || (found.face && !(bold && face.bold))) continue;
            found = {face.face, index, 0, bold && !face.bold && &face == &list[0]};
        }
        // The square itself is left out to end the recursion; where no font has it either, the
        // letter stays without a face and Find reports it as not found.
        if (!found.face && letter != unknown && !IsUnseen(letter)) return found = Look(unknown, style);
        found.onLine = letter == U'…';
        if (found.face && FT_Load_Glyph(found.face, found.index, FT_LOAD_NO_SCALE) == 0)
            found.advance = static_cast<float>(found.face->glyph->metrics.horiAdvance) / found.face->units_per_EM;
        return found;
    }

    void Draw(const Letter& letter, float pixelSize, bool italic, float outlinePixels, Glyph& out) {
        auto size = static_cast<FT_F26Dot6>(std::lround(pixelSize * 64));
        if (FT_Set_Char_Size(letter.face, size, size, 72, 72) != 0 ||
            FT_Load_Glyph(letter.face, letter.index, FT_LOAD_NO_BITMAP | FT_LOAD_NO_HINTING) != 0)
            return;
        FT_Glyph raw = nullptr;
        if (FT_Get_Glyph(letter.face->glyph, &raw) != 0) return;
        if (raw->format == FT_GLYPH_FORMAT_OUTLINE) {
            FT_Outline& outline = reinterpret_cast<FT_OutlineGlyph>(raw)->outline;
            // The accent joins first, so that the steps below thicken and slant it together with
            // its letter.
            if (letter.accent) AddAccent(letter.face, letter.accent, letter.turned, outline);
            if (letter.onLine) {
                FT_BBox box;
                FT_Outline_Get_CBox(&outline, &box);
                FT_Outline_Translate(&outline, 0, -box.yMin);
            }
            if (letter.embolden) FT_Outline_Embolden(&outline, size / 24);
            if (italic) FT_Outline_Transform(&outline, &slant);
        }
        if (outlinePixels > 0) {
            FT_Stroker stroker;
            if (FT_Stroker_New(Library(), &stroker) == 0) {
                FT_Stroker_Set(stroker, std::lround(outlinePixels * 64), FT_STROKER_LINECAP_ROUND,
                               FT_STROKER_LINEJOIN_ROUND, 0);
                // The outer border alone, filled when rendered, covers the letter and its halo.
                // The call frees the old glyph and puts the new one in `raw`.
                FT_Glyph_StrokeBorder(&raw, stroker, false, true);
                FT_Stroker_Done(stroker);
            }
        }
        FT_Error failed = FT_Glyph_To_Bitmap(&raw, FT_RENDER_MODE_NORMAL, nullptr, true);
        // Taken over before the check: on failure `raw` is still the unrendered glyph and has to
        // be freed too.
        GlyphHolder glyph(raw);
        if (failed) return;
        auto* drawn = reinterpret_cast<FT_BitmapGlyph>(glyph.get());
        const FT_Bitmap& bitmap = drawn->bitmap;
        int w = static_cast<int>(bitmap.width), h = static_cast<int>(bitmap.rows);
        if (w == 0 || h == 0) return;

        // One clear pixel around belongs to the glyph, so that its edges stay soft when it is turned or scaled.
        AtlasPages::Place place = theAtlasPages.Reserve(w + 2, h + 2);
        Texture& page = *place.page;
        for (int y = 0; y < h; ++y) {
            uint32_t* row = page.Pixels() + static_cast<size_t>(place.y + 1 + y) * page.Width() + place.x + 1;
            const uint8_t* cover = bitmap.buffer + static_cast<ptrdiff_t>(y) * bitmap.pitch;
            for (int x = 0; x < w; ++x) row[x] = uint32_t{cover[x]} << 24 | 0xffffff;
        }
        page.Changed(place.y, place.y + h + 2);
        // The box includes the clear ring: at scale 2, a `left` of 2 and a `w` of 10 give 0.5 to
        // 6.5, which is 6 units or the 12 pixels reserved.
        out.minX = static_cast<float>(drawn->left - 1) / screenScale;
        out.maxX = static_cast<float>(drawn->left + w + 1) / screenScale;
        out.maxY = static_cast<float>(drawn->top + 1) / screenScale;
        out.minY = static_cast<float>(drawn->top - h - 1) / screenScale;
        auto wide = static_cast<float>(page.Width()), high = static_cast<float>(page.Height());
        out.uvMin = {static_cast<float>(place.x) / wide, static_cast<float>(place.y) / high};
        out.uvMax = {static_cast<float>(place.x + w + 2) / wide, static_cast<float>(place.y + h + 2) / high};
        out.page = place.page;
    }
};

Font::Font(const std::filesystem::path& regular, const std::filesystem::path& bold,
           std::vector<std::filesystem::path> fallbacks)
    : faces(std::make_unique<Faces>()) {
    faces->Open(regular, false);
    if (bold != regular) faces->Open(bold, true);
    for (const auto& file : fallbacks) faces->Open(file, false);
    faces->MeasureLine();
}

Font::~Font() {
    for (const Faces::Face& face : faces->list) FT_Done_Face(face.face);
}

std::filesystem::path Font::SystemFile(const std::string& fileName) {
    for (const char* root : {"/usr/share/fonts", "/usr/local/share/fonts", "/system/fonts"}) {
        std::error_code failed;
        auto options = std::filesystem::directory_options::skip_permission_denied;
        for (std::filesystem::recursive_directory_iterator at(root, options, failed), end; !failed && at != end;
             at.increment(failed))
            if (at->path().filename() == fileName) return at->path();
    }
    return fileName;
}

const Glyph& Font::Find(char32_t letter, float size, int style, float outline) {
    if (faces->glyphScale != screenScale) {
        faces->glyphs.clear();
        faces->glyphScale = screenScale;
    }
    // Quarter pixels: labels that shrink or breathe must not fill the pages with sizes nobody can tell apart.
    auto quarters = static_cast<uint64_t>(std::clamp(std::lround(size * screenScale * 4), 0l, 4095l));
    auto halo = static_cast<uint64_t>(std::clamp(std::lround(outline * screenScale * 4), 0l, 1023l));
    // Bits 0 to 20 hold the letter, 21 to 32 the size, 33 to 42 the halo, 43 and 44 the style; the
    // clamps to 4095 and 1023 keep size and halo within their fields. Size 16 at scale 1.5 is 24
    // pixels or 96 quarters; 16.05 rounds to 96 too and shares the glyph.
    uint64_t key = uint64_t{letter} | quarters << 21 | halo << 33 | static_cast<uint64_t>(style & 3) << 43;
    auto [place, isNew] = faces->glyphs.try_emplace(key);
    Glyph& glyph = place->second;
    if (!isNew) return glyph;
    const Faces::Letter& source = faces->Look(letter, style);
    if (!source.face) return glyph;
    // Set before drawing: a blank counts as found, with an advance but an empty box.
    glyph.found = true;
    glyph.advance = source.advance * size;
    if (quarters > 0) {
        faces->Draw(source, static_cast<float>(quarters) / 4, style & fontItalic, static_cast<float>(halo) / 4, glyph);
    }
    return glyph;
}

float Font::Advance(char32_t letter, float size, int style) const { return faces->Look(letter, style).advance * size; }

float Font::Kerning(char32_t left, char32_t right, float size, int style) const {
    // Hangul and kana stand in squares: no look-up for most of what is written.
    if (left > 0x24f || right > 0x24f) return 0;
    const Faces::Letter &a = faces->Look(left, style), &b = faces->Look(right, style);
    FT_Vector way{};
    // An index means something within its own face, so a pair from two faces isn't kerned. A
    // letter put together carries its base's index: an É made of E kerns as E.
    if (!a.face || a.face != b.face || !FT_HAS_KERNING(a.face) ||
        FT_Get_Kerning(a.face, a.index, b.index, FT_KERNING_UNSCALED, &way) != 0)
        return 0;
    return static_cast<float>(way.x) / a.face->units_per_EM * size;
}

float Font::Descent(float size) const { return faces->descent * size; }

float Font::LineHeight(float size) const { return (faces->ascent + faces->descent) * size; }

void Font::SetScreenScale(float pixelsPerUnit) {
    // Draw divides by the scale, so 0 and less are ignored.
    if (pixelsPerUnit > 0) screenScale = pixelsPerUnit;
}

float Font::ScreenScale() { return screenScale; }

} // namespace engine
