/*
 * Steps the figure by the clock's delta in LateUpdate and draws it directly from Show, without
 * building any quads.
 */
#include "engine/ui/FigureView.h"

#include "engine/base/Clock.h"
#include "engine/scene/Node.h"
#include "engine/ui/FieldList.h"

namespace engine {

template class Kind<FigureView>;

void FigureView::LateUpdate() { figure.Step(theClock.Delta()); }

void FigureView::Show(DrawList& list, float alpha) { figure.Draw(list, GetNode().World(), alpha, color); }

} // namespace engine
