/*
 * Decides what goes into each bundle, then packs the bundles that have changed. PackBundles
 * gathers plans by output path, and several steps may add to the same plan, as voices and title
 * music do for title_sound. Only when all plans are complete are they digested and, where the
 * ledger calls them outdated, encoded in parallel. PlanTitle has to follow PlanVoices, because it
 * leaves out sounds that are already planned. The result lists only bundles below
 * resource/bundles/; the others are just written.
 */
#include "pack/Bundles.h"

#include "engine/asset/BundleFile.h"
#include "engine/text/Utf.h"
#include "pack/Moves.h"
#include "pack/Picture.h"

namespace fs = std::filesystem;
using namespace engine;

namespace {

// Also tells which bundles PackBundles reports, and is cut off from their names there, so it must
// keep its slash at the end.
const std::string bundleFolder = "resource/bundles/";

// What goes into a bundle: at most one atlas, with clips made from its pictures, and files as they are.
struct Plan {
    struct File {
        AssetKind kind;
        fs::path path;
        std::string name; // empty: the file's
    };
    // Ordered, so that a set holds each pair once and the clips are written in the same order
    // every time.
    struct Mover {
        std::string sprite, clip;
        auto operator<=>(const Mover&) const = default;
    };

    std::string atlas; // its name; empty: none
    std::vector<fs::path> pictures;
    bool clips = false;     // made by the pictures' names
    std::set<Mover> movers; // creatures that move
    std::vector<File> files;
};
using Plans = std::map<std::string, Plan>;

// The atlases that always are: bundle, name of the atlas, group of drawings, and whether there are clips of them.
struct FixedAtlas {
    // The bundle is the whole path below the output folder, since some lie outside bundleFolder.
    // The group is a key of Drawings.
    std::string_view bundle, atlas, group;
    bool clips = false;
};
constexpr FixedAtlas fixedAtlases[] = {
    {"app/ui.vbdl", "ui", "ui"},
    {"app/fx.vbdl", "fx", "fx"},
    {"resource/bundles/icons.vbdl", "sprite_default_atlas", "icons"},
    {"resource/bundles/skins2.vbdl", "sprite_skins_atlas2", "skins"},
    {"resource/bundles/towns.vbdl", "sprite_town_atlas", "towns"},
    {"resource/bundles/treasure.vbdl", "sprite_treasure_atlas", "treasure"},
    {"resource/bundles/icon_badge.vbdl", "atlas_equip", "equip", true},
    {"resource/bundles/ladybug_v2.vbdl", "ladybug", "ladybug"},
    {"resource/bundles/title.vbdl", "title", "title_clips", true},
};

// Only the files directly in the folder, none if it does not exist. Sorted, because their order
// goes into the bundle and its digest.
std::vector<fs::path> FilesIn(const fs::path& folder) {
    std::vector<fs::path> files;
    if (fs::exists(folder))
        for (const auto& entry : fs::directory_iterator(folder))
            if (entry.is_regular_file()) files.push_back(entry.path());
    std::ranges::sort(files);
    return files;
}

// Creatures move in the bundle of their family, mixed ones in that which their row names.
void PlanMoves(const TableSet& tables, const Drawings& drawings, Plans& plans) {
    // Creatures are drawn in this group; without it no bundle is planned for them.
    auto effects = drawings.find("effects");
    if (effects == drawings.end()) return;
    std::map<std::string, fs::path> pictures;
    for (const fs::path& drawing : effects->second) pictures[drawing.stem().string()] = drawing;
    for (const char* list : {"db_gnar_list_normal", "db_gnar_list_rare", "db_gnar_list_mix"})
        for (const Entry& creature : Entries(tables, list)) {
            std::string asset = creature["anime_asset"], sprite = creature["sprite"];
            // A dash means that the row names no bundle. A mixed creature then does not move at
            // all, while another falls back to its group: group 3 goes to ani_group_3.vbdl.
            if (asset == "-" && std::string_view(list) == "db_gnar_list_mix") continue;
            if (asset == "-") asset = "ani_group_" + creature["group"];
            Plan& plan = plans[bundleFolder + asset + ".vbdl"];
            plan.atlas = "pictures";
            // Rows may share sprite and clip; the first has already brought the pictures.
            if (!plan.movers.insert({sprite, creature["anime_clip"]}).second) continue;
            // The second picture is optional: with a drawing a_2 the sprite a brings both,
            // otherwise only a. The count keeps a picture single when the same sprite moves in
            // several clips.
            for (const std::string& picture : {sprite, sprite + "_2"})
                if (pictures.contains(picture) && !std::ranges::count(plan.pictures, pictures[picture]))
                    plan.pictures.push_back(pictures[picture]);
        }
}

// A voice pack is a family's: voice_tea holds voice_tea_1, voice_tea_2...
void PlanVoices(const TableSet& tables, const fs::path& sounds, Plans& plans) {
    // These get a bundle each, outside bundleFolder, and are therefore left out of the family
    // packs below.
    const std::set<std::string> details = DetailVoices(tables);
    for (const std::string& name : details)
        plans["resource/res/vdetail/Android/" + name + ".vbdl"].files.push_back(
            {AssetKind::Sound, sounds / (name + ".ogg")});
    for (const fs::path& sound : FilesIn(sounds)) {
        std::string name = sound.stem().string();
        if (!name.starts_with("voice_") || details.contains(name)) continue;
        // Cuts at the last underscore, so a name with only one, such as voice_tea, falls to the
        // family voice.
        std::string family = name.substr(0, name.rfind('_'));
        // Whoever guides through the first steps has the voice of nobody in particular; each step has its own pack.
        std::vector<std::string> packs{family};
        // Each of the three packs gets all the voices of this family, so that any one of them is
        // enough for its step.
        if (family == "voice_dot") packs = {"voice_tutorial_1", "voice_tutorial_2", "voice_tutorial_3"};
        if (family == "voice_wobrin") packs = {"title_sound"};
        for (const std::string& pack : packs)
            plans[bundleFolder + pack + ".vbdl"].files.push_back({AssetKind::Sound, sound});
    }
}

// The voices come as a set, so one that is spoken in several lines is packed once for each pack.
void PlanStories(const TableSet& tables, const fs::path& sounds, Plans& plans) {
    for (const auto& [pack, voices] : StoryVoices(tables))
        for (const std::string& voice : voices)
            plans[bundleFolder + pack + ".vbdl"].files.push_back({AssetKind::Sound, sounds / (voice + ".ogg")});
}

// The title's own music and the voices that begin the game, where the settings name any. Wobrin's are there already.
void PlanTitle(const TableSet& tables, const fs::path& sounds, Plans& plans) {
    // Creates the plan if no voice has done so before, so this bundle is made even when the
    // settings name no sound.
    std::vector<Plan::File>& files = plans[bundleFolder + "title_sound.vbdl"].files;
    for (std::string_view name : {"title_bgm", "title_start_voice"}) {
        const std::string& value = SettingOf(tables, name);
        if (value == "-") continue;
        // A setting may name several sounds: "a, b" gives a.ogg and b.ogg.
        for (std::string_view sound : Split(value, ',')) {
            const fs::path file = sounds / (std::string(Trim(sound)) + ".ogg");
            // Compares whole paths, which works because PlanVoices builds its own from the same
            // folder.
            if (!std::ranges::count(files, file, &Plan::File::path)) files.push_back({AssetKind::Sound, file});
        }
    }
}

std::string MakeBundle(const Plan& plan) {
    std::vector<BundleEntry> entries;
    if (!plan.atlas.empty()) {
        std::vector<Picture> pictures(plan.pictures.size());
        // Each drawing lands at its own index, so the atlas gets its pictures in the plan's order
        // whichever is finished first. This runs inside the parallel work of PackBundles.
        InParallel(pictures.size(), [&](size_t i) { pictures[i] = DrawSvg(plan.pictures[i]); });
        auto atlas = MakeAtlas(plan.atlas, pictures);
        entries.push_back({AssetKind::Atlas, plan.atlas, atlas->Encode()});
        std::string clips = plan.clips ? ClipsByName(*atlas) : "";
        for (const Plan::Mover& mover : plan.movers) clips += Moves(mover.sprite, mover.clip);
        // A plan that asks for clips gets the entry even if the text is empty; any other only when
        // its movers gave some.
        if (plan.clips || !clips.empty()) entries.push_back({AssetKind::Clips, "clip", clips});
    }
    for (const Plan::File& file : plan.files)
        entries.push_back({file.kind, file.name.empty() ? file.path.stem().string() : file.name, MustRead(file.path)});
    return EncodeBundle(entries);
}

// Serves both to tell whether a bundle is outdated and as the digest reported for it. The parts
// are added in the plan's order, so that order must be the same in every run.
Digest DigestOf(const Plan& plan) {
    Digest digest;
    // Names the way of packing: players fetch anew what was packed in another one.
    if (!plan.atlas.empty()) digest.Add("a texture each");
    for (const fs::path& picture : plan.pictures) digest.Add(picture.filename().string()).Add(MustRead(picture));
    for (const Plan::Mover& mover : plan.movers) digest.Add(mover.sprite).Add(mover.clip);
    for (const Plan::File& file : plan.files) digest.Add(file.path.filename().string()).Add(MustRead(file.path));
    return digest;
}

} // namespace

std::set<std::string> DetailVoices(const TableSet& tables) {
    std::set<std::string> voices;
    for (const char* name : {"db_gnar_list_normal", "db_gnar_list_rare", "db_gnar_list_mix", "db_illust_list_v2"})
        for (const Entry& row : Entries(tables, name)) voices.insert(row["voice_detail"]);
    // The dash stands for no voice; removed once here instead of being tested in each row.
    voices.erase("-");
    return voices;
}

// Each story names the table of its lines and the pack for their voices. Stories with the same
// pack share one set, and a story without any voiced line adds no pack.
std::map<std::string, std::set<std::string>> StoryVoices(const TableSet& tables) {
    std::map<std::string, std::set<std::string>> packs;
    for (const Entry& story : Entries(tables, "db_story_list"))
        for (const Entry& line : Entries(tables, story["db_set"]))
            if (line["voice"] != "-") packs[story["voice_asset"]].insert(line["voice"]);
    packs.erase("-");
    return packs;
}

std::vector<PackedBundle> PackBundles(const fs::path& content, const TableSet& tables, const Drawings& drawings,
                                      const fs::path& sounds, Ledger& ledger, const fs::path& out) {
    Plans plans;
    for (const FixedAtlas& fixed : fixedAtlases) {
        Plan& plan = plans[std::string(fixed.bundle)];
        plan.atlas = fixed.atlas;
        plan.clips = fixed.clips;
        // If the group has no drawings the atlas is planned all the same, with no pictures in it.
        if (auto group = drawings.find(std::string(fixed.group)); group != drawings.end())
            plan.pictures = group->second;
    }
    PlanMoves(tables, drawings, plans);
    PlanVoices(tables, sounds, plans);
    PlanStories(tables, sounds, plans);
    PlanTitle(tables, sounds, plans);
    // Joins the atlas planned for this bundle above, under a given name instead of that of its
    // file.
    plans[bundleFolder + "ladybug_v2.vbdl"].files.push_back(
        {AssetKind::Figure, content / "figures/ladybug.txt", "ladybug_SkeletonData"});
    for (const fs::path& effect : FilesIn(content / "fx"))
        plans[bundleFolder + "main_fx.vbdl"].files.push_back({AssetKind::File, effect});

    std::vector<std::pair<std::string, const Plan*>> jobs;
    // The pointers stay valid because a map does not move its elements, and no plan is added from
    // here on.
    for (const auto& [output, plan] : plans) jobs.emplace_back(output, &plan);
    std::vector<PackedBundle> packed(jobs.size());
    InParallel(jobs.size(), [&](size_t i) {
        const auto& [output, plan] = jobs[i];
        Digest digest = DigestOf(*plan);
        if (ledger.Outdated(output, digest)) MustWrite(out / output, MakeBundle(*plan));
        // The size is read from the disk, so a bundle that was not packed anew must still lie in
        // the output folder. resource/bundles/icons.vbdl is reported as icons.vbdl.
        if (output.starts_with(bundleFolder))
            packed[i] = {output.substr(bundleFolder.size()), digest.Text(), fs::file_size(out / output)};
    });
    // Bundles outside bundleFolder left their places empty. They are removed only now, as the
    // parallel work needs one place for each job.
    std::erase_if(packed, [](const PackedBundle& bundle) { return bundle.file.empty(); });
    return packed;
}
