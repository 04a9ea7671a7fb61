#pragma once
#include "core/Game.h"
#include "engine/store/Xml.h"

// What the servers have and what the device holds of it: <updatelist> with a <file name version size> for each. The
// device's copy has the server's file name and lists just the files that are whole and of that version.
class UpdateList {
public:
    struct Item {
        pugi::xml_node node; // the server's own element; valid as long as its document
        std::string server_name;
        int64_t server_size = 0;
    };

    // The device's copy; an empty one when there is none. False when it can't be read: then it is removed, and lists
    // nothing, so that everything it stood for is fetched.
    bool Load(const std::string& fileName);
    bool Save() const;

    // The server's files that the device lacks or has in another version, in the server's order.
    std::vector<Item> Pending(const engine::XmlDocument& server) const;
    void Add(pugi::xml_node serverNode);
    void Remove(std::string_view file);

    // The copy's own name of a file is trimmed, as the server's is.
    static std::string Trimmed(std::string_view name);
    // "1200" bytes, or "1.5" megabytes.
    static int64_t Size(std::string_view text);

    // A file turned out to be missing or broken: the next update fetches it again.
    static void Forget(const std::string& file);
    static void ForgetTables();

private:
    pugi::xml_node Find(std::string_view file) const;

    std::string name;
    std::shared_ptr<pugi::xml_document> copy;
};
