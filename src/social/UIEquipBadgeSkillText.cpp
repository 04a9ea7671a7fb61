#include "social/UIEquipBadgeSkillText.h"

static const Kind<UIEquipBadgeSkillText> kind("UIEquipBadgeSkillText");
