#pragma once
#include "core/Game.h"
#include "engine/store/Xml.h"

// Small files that the operators change while players play: versions, lists, notices.

// A file's address with "?key=" and a random number below `keys`, so that no cache on the way answers with an old one.
std::string FreshUrl(std::string_view folder, std::string_view file, int keys = 1000);

// Answers once, later. None when the file can't be reached or is no XML; `error` then says why.
using XmlDone = std::function<void(const engine::XmlDocument&, const std::string& error)>;
void FetchXml(const std::string& url, XmlDone done);

// What the next two were asked for, while somebody wants to know: an attribute that no reader asks for is misspelt.
inline std::set<pugi::xml_attribute>* askedAttributes = nullptr;

// An attribute's text, "-" where the file lacks it: the way in which all these files say "nothing".
std::string TextOf(pugi::xml_node element, const char* attribute);
// What a player reads: in his language where the file has it, as "title_eng" beside "title".
pugi::xml_attribute InOwnLanguage(pugi::xml_node element, const std::string& attribute);
