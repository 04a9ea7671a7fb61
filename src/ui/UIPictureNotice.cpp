/*
 * Loads a picture and opens the window only once it has come; without one, the derived class
 * decides in PictureFailed. Close then answers whoever asked, or restarts the game if nobody did.
 */
#include "ui/UIPictureNotice.h"

#include "assets/WebImageDownLoader.h"
#include "core/PublicManager.h"
#include "engine/platform/Device.h"
#include "ui/SceneLoadManager.h"

void UIPictureNotice::Fields(FieldList& f) {
    UIBasePanel::Fields(f);
    f("image", image)("closeButton", closeButton)("gameQuitButton", gameQuitButton);
}

void UIPictureNotice::Created() {
    UIBasePanel::Created();
    closeButton->OnClick([this] { Close(); });
    gameQuitButton->OnClick([] { engine::theDevice.Quit(); });
}

void UIPictureNotice::ShowPicture(const std::string& url, bool canQuit, Action result) {
    // Stored before loading, since PictureFailed may call Close, which would restart the game if
    // it found no handler.
    resultHandler = std::move(result);
    gameQuitButton->GetNode().SetActive(canQuit);
    PublicManager::Instance().m_WebImageLoader->Load(url, WhileOpen(this, [this](const SpritePtr& picture) {
                                                         if (!picture) return PictureFailed();
                                                         image->SetSprite(picture);
                                                         image->GetNode().SetActive(true);
                                                         Show();
                                                     }));
}

void UIPictureNotice::Close() {
    // A second Close must end here: the handler is already gone by then, so it would fall through
    // to the restart.
    if (panelState == UIPanelState::Closing || panelState == UIPanelState::Closed) return;
    UIBasePanel::Close();
    // Emptied before the call, so the answer is given once. It comes as soon as closing begins,
    // without waiting for the window to be gone.
    if (Action answer = std::exchange(resultHandler, nullptr)) return answer();
    SceneLoadManager::Instance().RestartGame();
}
