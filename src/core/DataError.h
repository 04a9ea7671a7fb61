#pragma once
#include <stdexcept>

// Game data that is wrong: a cell that is no number, an id twice, a table that is missing. It ends what was being
// built; the text says where to look.
class DataError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};
