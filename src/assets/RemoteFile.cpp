/*
 * Fetches small XML files past caches and reads their attributes, with a fallback where one is
 * missing. FetchXml hands over the document or none, and TextOf and InOwnLanguage pass what they
 * look up through Asked, which notes it while askedAttributes is set.
 */
#include "assets/RemoteFile.h"

#include "core/Memory.h"
#include "engine/net/Http.h"

std::string FreshUrl(std::string_view folder, std::string_view file, int keys) {
    return Format("{0}{1}?key={2}", {folder, file, theRandom.Int(0, keys - 1)});
}

void FetchXml(const std::string& url, XmlDone done) {
    auto read = [url, done = std::move(done)](engine::HttpReply& reply) {
        // A failed request keeps its own error; a body that is no XML has it filled in by the
        // parser.
        std::string error = reply.error;
        engine::XmlDocument document = reply.ok ? engine::ParseXml(reply.body, &error) : nullptr;
        if (!document) Log(url + ": " + error);
        done(document, error);
    };
    engine::theHttp.Send({.url = url}, std::move(read)).Detach();
}

static pugi::xml_attribute Asked(pugi::xml_attribute attribute) {
    if (askedAttributes) askedAttributes->insert(attribute);
    return attribute;
}

std::string TextOf(pugi::xml_node element, const char* attribute) {
    return Asked(element.attribute(attribute)).as_string("-");
}

pugi::xml_attribute InOwnLanguage(pugi::xml_node element, const std::string& attribute) {
    // An attribute that is missing tests as false, so a text without a translation falls back to
    // the plain name.
    pugi::xml_attribute own = element.attribute((attribute + "_" + Memory::Instance().GetLandPath()).c_str());
    return Asked(own ? own : element.attribute(attribute.c_str()));
}
