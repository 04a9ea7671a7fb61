/*
 * Turns the packed text into rows of counts and back, and finds counts by id. Get, Set and Inc go
 * through Slot, which finds the row by its position in the list and not by slot_group_idx. So the
 * groups must stand in order from 1 without a gap; Parse sorts them, and Grow appends the rows
 * that follow.
 */
#include "wire/DataSlotList.h"

#include <algorithm>
#include <charconv>

#include "engine/text/Utf.h"

namespace {

constexpr int rowLength = 10;

template <class T>
bool ReadNumber(std::string_view text, T& number) {
    // from_chars skips no spaces and reports overflow, and the test of end refuses a rest: "12a"
    // fails.
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc() && end == text.data() + text.size();
}

// Null outside the rows.
template <class List>
auto* Row(List& list, int id) {
    // Id 25 gives (25 - 1) / 10 = 2, the third row, and in Slot 24 % 10 = 4, its fifth count. An
    // id below 1 gets list.size(), which the next test turns into null.
    const size_t row = id < 1 ? list.size() : static_cast<size_t>(id - 1) / rowLength;
    return row < list.size() ? &list[row] : nullptr;
}

template <class List>
auto* Slot(List& list, int id) {
    auto* row = Row(list, id);
    const size_t slot = row ? static_cast<size_t>(id - 1) % rowLength : 0;
    // A row may hold fewer than ten counts; an id past its end gives null too.
    return row && slot < row->slot_list.size() ? &row->slot_list[slot] : nullptr;
}

} // namespace

std::optional<DataSlotList> DataSlotList::Parse(std::string_view text) {
    DataSlotList result;
    for (std::string_view piece : engine::Split(text, '|')) {
        std::vector<std::string_view> numbers = engine::Split(piece, '_');
        Row& row = result.list.emplace_back();
        // "7_1_5_0" is key 7, group 1 and the counts 5 and 0. One bad number refuses the whole
        // text, not just its row.
        if (numbers.size() < 2 || !ReadNumber(numbers[0], row.key) || !ReadNumber(numbers[1], row.slot_group_idx))
            return {};
        for (size_t i = 2; i < numbers.size(); ++i)
            if (!ReadNumber(numbers[i], row.slot_list.emplace_back())) return {};
    }
    result.Sort();
    return result;
}

std::string DataSlotList::ToString() const {
    std::string text;
    for (const Row& row : list) {
        if (!text.empty()) text += '|';
        text += std::to_string(row.key) + '_' + std::to_string(row.slot_group_idx);
        for (int32_t count : row.slot_list) text += '_' + std::to_string(count);
    }
    return text;
}

void DataSlotList::Sort() {
    std::stable_sort(list.begin(), list.end(), [](auto& a, auto& b) { return a.slot_group_idx < b.slot_group_idx; });
}

int DataSlotList::Get(int id) const {
    const int32_t* slot = Slot(list, id);
    return slot ? *slot : 0;
}

void DataSlotList::Set(int id, int value) {
    if (int32_t* slot = Slot(list, id)) *slot = value;
}

void DataSlotList::Inc(int id, int change) {
    // Added in 64 bits, so 2147483647 + 1 cannot overflow before the clamp brings it back to
    // 2147483647.
    const int64_t sum = int64_t{Get(id)} + change;
    Set(id, static_cast<int32_t>(std::clamp<int64_t>(sum, INT32_MIN, INT32_MAX)));
}

int64_t DataSlotList::GetTableKey(int id) const {
    // The :: picks the function above; plain Row would be the struct of this class.
    const auto* row = ::Row(list, id);
    return row ? row->key : 0;
}

void DataSlotList::Grow(int id) {
    // 655350 is the last id whose group, 65535, fits slot_group_idx.
    if (id < 1 || id > UINT16_MAX * rowLength) return;
    size_t rows = static_cast<size_t>(id - 1) / rowLength + 1;
    while (list.size() < rows) list.push_back({0, static_cast<uint16_t>(list.size() + 1), {}});
    if (auto& slots = list[rows - 1].slot_list; slots.size() < rowLength) slots.resize(rowLength);
}

std::vector<bool> BitUtil::ToList(const std::vector<int64_t>& chunks) {
    std::vector<bool> flags;
    flags.reserve(chunks.size() * chunkSize);
    for (int64_t chunk : chunks)
        for (int bit = 0; bit < chunkSize; ++bit) flags.push_back(chunk >> bit & 1);
    return flags;
}

std::vector<int64_t> BitUtil::ToChunks(const std::vector<bool>& flags) {
    // Rounds up: 61 flags give 120 / 60 = 2 numbers, and ToList makes 120 flags of them, the last
    // 59 false.
    std::vector<int64_t> chunks((flags.size() + chunkSize - 1) / chunkSize);
    for (size_t i = 0; i < flags.size(); ++i)
        if (flags[i]) chunks[i / chunkSize] |= int64_t(1) << (i % chunkSize);
    return chunks;
}
