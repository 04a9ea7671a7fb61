#pragma once
#include "core/Game.h"

class MainSceneControl;
class AssetbundleControl;
class UIMainTop;
class UIMainBottom;
class UIMainSub;

// The garden scene on show: its controllers and its three bars, reached from everywhere. Each is empty as long as
// another scene is shown; whoever stands there enters itself when it is created.
struct PublicControl {
    static inline Ref<MainSceneControl> m_SceneControl;
    static inline Ref<AssetbundleControl> m_SceneAssetControl;
    static inline Ref<UIMainTop> menu_Top;
    static inline Ref<UIMainBottom> menu_Bottom;
    static inline Ref<UIMainSub> menu_Sub;
    // The sprinkler's free use for a new find, with the loading cover up until its answer.
    static void UseSprinkerFindNew();
};
