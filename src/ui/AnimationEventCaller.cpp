/*
 * Carries out the messages of a clip's events on its own node, and ignores any message it doesn't
 * know.
 */
#include "ui/AnimationEventCaller.h"

#include "core/SoundSystem.h"

template class engine::Kind<AnimationEventCaller>;

void AnimationEventCaller::Fields(FieldList& f) {
    // The enum goes through an int that starts from the present value, so a list that leaves it
    // alone changes nothing.
    int sound = Number(playSE);
    f("playSE", sound);
    playSE = static_cast<SoundIndex>(sound);
}

void AnimationEventCaller::Told(const std::string& message) {
    if (message == "PlaySound")
        SoundSystem::Instance().PlaySE_ID(playSE);
    else if (message == "HideSelf")
        GetNode().SetActive(false);
    else if (message == "DestorySelf")
        GetNode().Destroy();
}
