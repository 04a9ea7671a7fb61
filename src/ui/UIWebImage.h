#pragma once
#include "core/Game.h"

// For layouts with pictures that change without a new build: on an image, its picture comes from the resource server,
// as soon as it is first shown.
class UIWebImage : public Component {
public:
    void Fields(FieldList& f) override;
    void Started() override;

private:
    std::string image_url = "Logo/sample.png"; // below the address of its kind
    ResourceFolderPath path = ResourceFolderPath::Notice;
};
