/*
 * Collects pages by name and families by version while their static objects are constructed. Both
 * collections are statics inside functions, so they exist whichever source file is initialised
 * first. The constructors here wrap a page's function so that one call serves for answers and,
 * with a null request, for refusals.
 */
#include "Page.h"

namespace {
std::map<std::string, const Page*, std::less<>>& Registry() {
    static std::map<std::string, const Page*, std::less<>> pages;
    return pages;
}
} // namespace

Page::Page(const char* name, Keys keys, Access access, std::string record, Write write)
    : name(name), keys(std::move(keys)), access(access), record(std::move(record)), write(std::move(write)) {
    // The registry keeps the address, so a page must stay where it was constructed.
    if (!Registry().emplace(name, this).second) throw std::logic_error(std::string("two pages ") + name);
}

Page::Page(const char* name, Keys keys, void (*answer)(Request&, pugi::xml_node), Access access)
    : Page(name, std::move(keys), access, "", [answer](Request* request, int refusal, pugi::xml_node reply) {
          // Added before the page runs, to stand first in the reply; its text follows after, since
          // the page may still set the result.
          reply.append_child("result");
          if (request) answer(*request, reply);
          // A page whose reply is one word has taken it out.
          if (pugi::xml_node result = reply.child("result")) result.text() = request ? request->result : refusal;
      }) {}

Page::Page(const char* name, Keys keys, void (*answer)(Request&), Access access)
    : Page(name, std::move(keys), access, "", [answer](Request* request, int refusal, pugi::xml_node reply) {
          if (request) answer(*request);
          reply.append_child("result").text() = request ? request->result : refusal;
      }) {}

const Page* Page::Find(std::string_view name) {
    auto found = Registry().find(name);
    return found == Registry().end() ? nullptr : found->second;
}

const std::map<std::string, const Page*, std::less<>>& Page::All() { return Registry(); }

bool Page::HasKeys(const Form& form) const {
    return std::all_of(keys.begin(), keys.end(),
                       [&](const std::string& key) { return key.ends_with('?') || form.Has(key); });
}

Family::Family(const char* schema, Step newPlayer, Step newWorld, int version, Step leaving)
    : schema(schema), newPlayer(newPlayer), newWorld(newWorld), version(version), leaving(leaving) {
    // Goes behind those of equal version: a new 1 among 1, 1, 2 becomes the third. Later versions
    // may thus build on tables of earlier ones.
    All().insert(std::ranges::upper_bound(All(), version, {}, &Family::version), this);
}

std::vector<const Family*>& Family::All() {
    static std::vector<const Family*> all;
    return all;
}
