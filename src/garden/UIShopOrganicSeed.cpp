#include "garden/UIShopOrganicSeed.h"

static const Kind<UIShopOrganicSeed> kind("UIShopOrganicSeed");

void UIShopOrganicSeed::Fields(FieldList&) {}

void UIShopOrganicSeed::Show(int, const std::string&, bool) { GetNode().SetActive(true); }

void UIShopOrganicSeed::Close() { GetNode().SetActive(false); }
