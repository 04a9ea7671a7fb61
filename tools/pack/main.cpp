/*
 * Packs the content folder and prints each fault on its own line. It returns 0 without faults, 1
 * with faults or after an exception, and 2 for wrong arguments.
 */
#include <iostream>

#include "pack/Pack.h"

int main(int count, char** texts) {
    std::vector<std::string> arguments(texts + 1, texts + count);
    std::filesystem::path sheets;
    // Taking the two words off leaves CONTENT and OUT in front, as without --sheet.
    if (arguments.size() == 4 && arguments[0] == "--sheet") {
        sheets = arguments[1];
        arguments.erase(arguments.begin(), arguments.begin() + 2);
    }
    if (arguments.size() != 2) {
        std::cerr << "usage: pack [--sheet DIR] CONTENT OUT\n";
        return 2;
    }
    try {
        std::vector<std::string> faults = Pack(arguments[0], arguments[1]);
        // As an editor finds them from the project's folder.
        const std::string folder = std::filesystem::path(arguments[0]).filename().string() + "/";
        // Told before the sheets are made, so that they are seen even if MakeSheets throws.
        for (const std::string& fault : faults) std::cerr << folder << fault << '\n';
        if (!sheets.empty()) MakeSheets(arguments[0], arguments[1], sheets);
        if (!faults.empty()) std::cerr << faults.size() << (faults.size() == 1 ? " fault\n" : " faults\n");
        return faults.empty() ? 0 : 1;
    } catch (const std::exception& fault) {
        std::cerr << fault.what() << '\n';
        return 1;
    }
}
