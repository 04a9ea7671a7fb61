#pragma once
#include "core/data/DataRow.h"

// "No.012 · Sprouts": where a creature stands in the book. Mixed ones are counted by themselves, "M03".
std::string GnarletNumberLine(const DataRow& gnarlet);
