#include "ui/UIServerStateAlarm.h"

#include "assets/VersionChecker.h"
#include "core/WebViewManager.h"
#include "core/data/QorExtensions.h"
#include "ui/UIControl.h"

template class engine::Kind<UIServerStateAlarm>;

void UIControl::ShowServerState(std::shared_ptr<ServerMaintenanceInfo> info) {
    UIBasePanel::Create<UIServerStateAlarm>().Show(info);
}

void UIServerStateAlarm::Fields(FieldList& f) {
    UIPictureNotice::Fields(f);
    f("textTitle", textTitle)("textMessage", textMessage)("textDuration", textDuration)("buttonLink", buttonLink);
}

void UIServerStateAlarm::Show(std::shared_ptr<ServerMaintenanceInfo> info) {
    textTitle->SetText(QorExtensions::ToReplaceNewline(info->serverMaintenanceTitle));
    textMessage->SetText(QorExtensions::ToReplaceNewline(info->serverMaintenanceContent));
    textDuration->SetText(QorExtensions::ToReplaceNewline(info->durationInfo));
    textDuration->GetNode().SetActive(!textDuration->Text().empty());
    const bool linked = !info->noticeLinkURL.empty() && info->noticeLinkURL != "-";
    buttonLink->GetNode().SetActive(linked);
    buttonLink->label->SetText(info->noticeLintText);
    buttonLink->SetClick([url = info->noticeLinkURL] { WebViewManager::OpenUrl(url); });
    ShowPicture(info->noticeResourceURL, true, nullptr);
}

void UIServerStateAlarm::PictureFailed() {
    image->GetNode().SetActive(false);
    UIBasePanel::Show();
}
