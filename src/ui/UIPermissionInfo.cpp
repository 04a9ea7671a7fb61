#include "ui/UIPermissionInfo.h"

#include "core/Memory.h"
#include "ui/UIControl.h"

template class engine::Kind<UIPermissionInfo>;
void UIControl::PermissionInfo(Action then) { UIBasePanel::Create<UIPermissionInfo>().Show(then); }

void UIPermissionInfo::Show(Action result) {
    // The key keeps caches on the way from serving an old picture.
    ShowPicture(Format("{0}{1}?key={2}",
                       {Memory::Instance().serverUrl_Notice, DefineFileNames::PermissionInfo, theRandom.Int(0, 999)}),
                false, std::move(result));
}
