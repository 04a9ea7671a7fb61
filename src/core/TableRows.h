#pragma once
#include "core/QorDataAssetManager.h"
#include "core/data/RowIndex.h"

// How LocalDB reads its tables.

// In the language that LocalDB was last built in. Raises DataError for a table that is missing or empty.
DataRows TableRows(const std::string& table);
// The same for tables that may be missing.
DataRows OptionalTableRows(const std::string& table);
void IndexRows(RowIndex& index, const DataRows& rows, std::string_view keyColumn);
