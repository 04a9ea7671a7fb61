/*
 * Lists the pictures by chapter and handles a touch on one. UpdateContent sorts the picture table
 * anew before the base page builds its list, because some pictures are left out until they are
 * unlocked. Each picture kept goes into the first chapter, which holds them all, and into one of
 * its own. CreateList then passes the chosen chapter's lines to the base page, and FillSlot makes
 * cells that report to OnSelectIllust.
 */
#include "collection/UICollectionBookIllust.h"

#include "collection/Openers.h"
#include "collection/UICollectionBook.h"
#include "collection/UICollectionBookIllustSlot.h"
#include "core/SeedOf.h"

template class engine::Kind<UICollectionBookIllust>;

namespace {

// Between the first and the others: those of the four seed grades.
enum PictureChapter { AllPictures = 0, SidePictures = 5, OrganicPictures = 6, OtherPictures = 7 };

// Organic groups are told by their number alone, before a seed is looked up. Otherwise a side seed
// gives 5, a normal seed of grade 1 to 4 gives that grade, and the rest go to 7: a normal seed of
// grade 2 lands in chapter 2, one of grade 5 in chapter 7.
size_t ChapterOfPicture(int group) {
    if (group >= ORGANIC_SEED_PREFIX) return OrganicPictures;
    const DataRow seed = SeedOf(std::to_string(group));
    if (seed["seed_type"] == "side_seed") return SidePictures;
    const int grade = seed["seed_type"] == "seed" ? seed.Int("seed_grade") : 0;
    return static_cast<size_t>(grade > AllPictures && grade < SidePictures ? grade : Number(OtherPictures));
}

} // namespace

UICollectionBookIllust::UICollectionBookIllust()
    : UICollectionBookPage({SaveKeyName::COLLECTION_BOOK_ILLUST_SORT, SaveKeyName::COLLECTION_BOOK_ILLUST_COLLECTED,
                            SaveKeyName::COLLECTION_BOOK_ILLUST_CATEGORY, OrganicPictures}) {}

void UICollectionBookIllust::Show(std::function<void(std::string)> select) {
    onSelect = std::move(select);
    UpdateContent();
}

void UICollectionBookIllust::UpdateContent() {
    // Has to come first: the base call reads initDogamData through CreateList, and it is empty
    // until this has run once.
    InitData();
    UICollectionBookPage::UpdateContent();
}

void UICollectionBookIllust::InitData() {
    // Starts from empty chapters, or each opening would add the pictures again. The chapters are
    // used below without a range check, so the page needs at least eight category tabs.
    initDogamData.assign(Categories(), {});
    for (const DataRow& illust : Tables().IllustList) {
        if (illust["show"] != "1" || illust["group"] == "0") continue;
        // Surprises stay out of the book until they are there.
        if (illust["show_type"] == "1" && !MainSystem::LoadVezezuData(illust.Int("check_tamhurm"))) continue;
        const int group = illust.Int("group");
        const std::string title = TitleOf(illust["group"]);
        if (title.empty()) continue;
        const IllustInfo info{.illustGroup = group,
                              .illustType = static_cast<IllustType>(illust.Int("type")),
                              .illustID = illust.Int("id"),
                              .illustData = illust};
        // A picture of a grade 3 seed, for example, is added to chapters 0 and 3.
        for (size_t chapter : {size_t{AllPictures}, ChapterOfPicture(group)})
            initDogamData[chapter].Add(title, group, info);
    }
}

void UICollectionBookIllust::CreateList(int category) {
    // A locked picture is listed as long as the filter is off; the second value tells that it is
    // locked.
    auto show = [this](const IllustInfo& illust) -> DogamFamilies<IllustInfo>::Shown {
        const bool unlocked = MainSystem::LoadVezezuData(illust.illustData.Int("check_tamhurm"));
        return {unlocked || !isOnlyCollected, unlocked};
    };
    initDogamData[static_cast<size_t>(category)].Lines(
        &DogamLine::illusts, show,
        [this](int sortKey, std::vector<DogamLine> lines) { InsertList(sortKey, std::move(lines)); });
}

Node& UICollectionBookIllust::FillSlot(ScrollGrid& grid, const DogamLine& line) {
    auto& slot = grid.NewCell<UICollectionBookIllustSlot>();
    slot.Set(line, line.illusts, [this](const IllustInfo& info) { OnSelectIllust(info); });
    return slot.GetNode();
}

void UICollectionBookIllust::OnSelectIllust(const IllustInfo& info) {
    // Locked pictures are listed as well, but a touch on them does nothing.
    if (!MainSystem::LoadVezezuData(info.illustData.Int("check_tamhurm"))) return;
    const std::string id = std::to_string(info.illustID);
    if (!onSelect) return UIControl::Open_IllustDetail(id);
    // Emptied before the call, so a choice is reported once; the book closes after the callback
    // has run.
    std::exchange(onSelect, {})(id);
    book->Close();
}
