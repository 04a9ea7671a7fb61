/*
 * Instantiates the engine's Kind template for the badge window's effect line.
 */
#include "social/UIEquipBadgeSkillText.h"

template class engine::Kind<UIEquipBadgeSkillText>;
