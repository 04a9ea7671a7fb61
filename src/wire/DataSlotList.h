#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// How many the player has of each item, creature or material: counts by id from 1, in rows of ten as the server keeps
// them. Travels as text, "key_group_count_count...|key_group_...". An id outside the rows has the count 0; changes to
// one are ignored, unless it follows a confirmed reply (see Grow).
class DataSlotList {
public:
    struct Row {
        int64_t key = 0;             // under which the server knows the row
        uint16_t slot_group_idx = 0; // 1 for ids 1 to 10, 2 for 11 to 20...
        std::vector<int32_t> slot_list;
    };
    std::vector<Row> list;

    // None for text of another form.
    static std::optional<DataSlotList> Parse(std::string_view text);
    std::string ToString() const;
    void Sort(); // by group

    int Get(int id) const;
    void Set(int id, int value);
    void Inc(int id, int change);      // stays within what a count can hold
    int64_t GetTableKey(int id) const; // 0 outside the rows
    // Makes room for an id that the server has confirmed, so that what was paid for shows.
    void Grow(int id);
};

// Lists of yes and no packed into 64-bit numbers, 60 flags in each, the lowest bit first.
struct BitUtil {
    static constexpr int chunkSize = 60;
    static std::vector<bool> ToList(const std::vector<int64_t>& chunks);
    static std::vector<int64_t> ToChunks(const std::vector<bool>& flags);
};
