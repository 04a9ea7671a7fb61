#pragma once
#include "startup/NoticeLoader.h"

// One notice on the board: a page with a large picture, or a line with a small one. Pictures are kept on the device,
// one for each place, until the operators change them.
class UINoticeSlot : public Component {
public:
    void Fields(FieldList& f) override;
    void Created() override;

    // `slotIndex` is the place on the whole board.
    void Show(const NoticeLoader::NoticeData& notice, int slotIndex, int noticeVersion);
    void UnloadAsset();
    // Follows a notice's link, with the player's data where it wants them.
    static void Open(const NoticeLoader::NoticeData& notice);

private:
    void LoadNoticeImage();
    void LoadTextureComplete(const SpritePtr& picture);
    void SubButton(bool enableLoading, bool enableRefresh);

    Image* noticeImage = nullptr;
    Label* titleLabel = nullptr; // of lines
    Button* slotButton = nullptr;
    Node *detail = nullptr, *loading = nullptr, *reLoadButton = nullptr;
    NoticeLoader::NoticeData noticeData;
    int slotIndex = 0, noticeVersion = 0;
    bool isLoadComplete = false;
};
