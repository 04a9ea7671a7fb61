/*
 * Keeps the device's list of the files it holds and compares it with the server's to find what
 * must be fetched. Load comes first, since the other methods work on the document that it creates.
 * Add and Remove change that document in memory, and Save writes it back under the name given to
 * Load. Forget needs no loaded list: it opens the stored ones itself, one after the other.
 */
#include "assets/UpdateList.h"

#include "core/Memory.h"
#include "engine/store/Files.h"
#include "engine/text/Numbers.h"
#include "engine/text/Utf.h"

bool UpdateList::Load(const std::string& fileName) {
    name = fileName;
    copy = std::make_shared<pugi::xml_document>();
    if (auto text = engine::theDataFolder.Read(name)) {
        engine::XmlDocument stored = engine::ParseXml(*text);
        // A document without a root element counts as unreadable too. With the file deleted, the
        // next Load starts from an empty list instead of failing again.
        if (!stored || !stored->document_element()) {
            engine::theDataFolder.Delete(name);
            return false;
        }
        copy->reset(*stored);
    } else {
        copy->append_child("updatelist");
    }
    return true;
}

bool UpdateList::Save() const { return engine::theDataFolder.Write(name, engine::WriteXml(*copy)); }

std::vector<UpdateList::Item> UpdateList::Pending(const engine::XmlDocument& server) const {
    std::vector<Item> items;
    for (pugi::xml_node file : engine::FindElements(*server, "file")) {
        const std::string serverName = file.attribute("name").as_string();
        pugi::xml_node held = Find(Trimmed(serverName));
        // Listed, present on the device and of the same version: all three must hold for a file to
        // be skipped. Versions are compared as text, so "1.0" and "1" differ.
        if (held && engine::theDataFolder.Has(Trimmed(serverName)) &&
            std::string_view(held.attribute("version").as_string()) == file.attribute("version").as_string())
            continue;
        items.push_back({file, serverName, Size(file.attribute("size").as_string())});
    }
    return items;
}

void UpdateList::Add(pugi::xml_node serverNode) {
    // Taking out the old entry first keeps one entry for each name.
    Remove(Trimmed(serverNode.attribute("name").as_string()));
    pugi::xml_node added = copy->document_element().append_copy(serverNode);
    // Find compares names exactly, so the copied element must carry the trimmed name.
    added.attribute("name") = Trimmed(serverNode.attribute("name").as_string()).c_str();
}

void UpdateList::Remove(std::string_view file) {
    if (pugi::xml_node held = Find(file)) held.parent().remove_child(held);
}

pugi::xml_node UpdateList::Find(std::string_view file) const {
    for (pugi::xml_node node : engine::FindElements(*copy, "file"))
        if (file == node.attribute("name").as_string()) return node;
    return {};
}

std::string UpdateList::Trimmed(std::string_view name) { return std::string(engine::Trim(name)); }

int64_t UpdateList::Size(std::string_view text) {
    // The point decides the unit: "1.5" gives 1.5 * 1,000,000 = 1500000, while "2" stays 2. Text
    // that is no number counts as 0.
    if (text.find('.') == text.npos) return engine::ParseInt64(text).value_or(0);
    return engine::Round(engine::ParseFloat(text).value_or(0) * 1'000'000.f);
}

void UpdateList::ForgetTables() {
    const Memory& memory = Memory::Instance();
    for (const std::string& file : {memory.databaseName, memory.databaseNameOld}) Forget(file);
}

void UpdateList::Forget(const std::string& file) {
    engine::theDataFolder.Delete(file); // a full device has no room for the lists without it
    for (const std::string& name : Memory::Instance().AssetBundlesUpdateList) {
        UpdateList list;
        // Just the lists that name the file are written back.
        if (!list.Load(name) || !list.Find(file)) continue;
        list.Remove(file);
        list.Save();
    }
}
