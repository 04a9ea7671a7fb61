#include "ui/TutorialChecker.h"

#include "core/Memory.h"
#include "ui/Storage.h"
#include "ui/UIControl.h"

static std::string Key(int tuto_id) { return Format("TUTO_ID_{0}", {tuto_id}); }

bool TutorialChecker::Seen(int tuto_id) { return Storage::Load(Key(tuto_id), 0) != 0; }

void TutorialChecker::GetTutorialEnd(int tuto_id) { Storage::Save(Key(tuto_id), 1); }

bool TutorialChecker::ShowOnce(int tuto_id, Action then) {
    if (Seen(tuto_id)) return false;
    UIControl::Open_Tutorial(tuto_id, [then = std::move(then)](int ended) {
        Instance().GetTutorialEnd(ended);
        if (then) then();
    });
    lesson = Memory::Instance().UIStack.Peek();
    return true;
}
