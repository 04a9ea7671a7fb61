#include "ui/UIThumbPageSlider.h"

template class engine::Kind<UIThumbPageSlider>;

void UIThumbPageSlider::Fields(FieldList& f) {
    UIThumbSlider::Fields(f);
    f.Maybe("content", content)("unitContentSizeX", unitContentSizeX);
}

float UIThumbPageSlider::PageWidth() const {
    return std::max(1.f, unitContentSizeX > 0 ? unitContentSizeX : content->GetNode().Size().x);
}

void UIThumbPageSlider::InitContentWithSlider() {
    if (!content) return;
    content->SetOffset({});
    SetPageCountWithoutNotify(static_cast<int>(std::ceil(std::floor(content->content->Size().x) / PageWidth())), 1,
                              false);
}

// The last page ends where the list ends, so it may begin before its own place.
void UIThumbPageSlider::UpdateSlider() {
    if (!content) return;
    float at = content->Offset().x, end = content->Furthest().x;
    // A place computed from a page number must not fall just short of that page.
    int page = end > 0 && at >= end - 0.5f ? MaxPage() : static_cast<int>(at / PageWidth() + 0.001f) + 1;
    if (page != PageValue()) UIThumbSlider::SetPageWithoutNofify(page);
}

void UIThumbPageSlider::UpdateContent() {
    if (content && PageValue() > 0) content->SetOffset({static_cast<float>(PageValue() - 1) * PageWidth(), 0});
}

void UIThumbPageSlider::OnChangeSlider(float value) {
    UIThumbSlider::OnChangeSlider(value);
    UpdateContent();
}

void UIThumbPageSlider::OnClickPagePrev() {
    if (PageValue() > static_cast<int>(slider->Min())) UIThumbSlider::OnClickPagePrev();
}

void UIThumbPageSlider::SetPageWithoutNofify(int count) {
    UIThumbSlider::SetPageWithoutNofify(count);
    GetNode().SetActive(MaxPage() > 1);
    UpdateContent();
}
