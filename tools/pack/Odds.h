#pragma once
#include "pack/Tables.h"

// How likely everything is that the game draws by chance, for its page of odds: the tables take the place of the page's
// marks <!--seeds-->, <!--organic-->, <!--badges-->, <!--treasure--> and <!--machines-->.
std::string WriteOdds(std::string page, const TableSet& tables);
