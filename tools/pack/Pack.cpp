#include "pack/Pack.h"

#include <iostream>

#include "pack/Bundles.h"

namespace fs = std::filesystem;

std::vector<std::string> Pack(const fs::path& content, const fs::path& out) {
    std::vector<std::string> faults;
    Ledger ledger(out, out / ".cache/ledger");
    Drawings drawings = DrawArt(content, out / ".cache/art");
    std::vector<SinglePicture> singles = PackSingles(drawings, ledger, out);
    std::vector<PackedBundle> bundles = PackBundles(content, drawings, ledger, out);
    ledger.Close();
    std::cout << ledger.made << " files made\n";
    return faults;
}
