#pragma once
#include "core/Game.h"

// A large picture that ships with the program, for the scenes in which no content is there yet: `file` is its name in
// app/title. With `byDay` it has a twin for the night: "title_sky" shows title_sky_0 or title_sky_1.
class TitlePicture : public Image {
public:
    void Fields(FieldList& f) override;
    void Destroyed() override;

    using Image::Show;
    void Show(const std::string& name);
    // Begins to read pictures that scenes to come will show, one after the other, beside the game.
    static void Prepare(const std::vector<std::string>& names, bool byDay = false);
    // Lets go of those that nobody has shown.
    static void EndPreparing();
    // None, with one error, for an unknown name. Kept as long as somebody shows it.
    static SpritePtr Load(const std::string& name);

private:
    static std::string NameNow(const std::string& name, bool byDay);

    std::string file;
    bool byDay = false;
};
