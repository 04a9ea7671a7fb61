#pragma once
#include "wire/Record.h"

// What the garden and the town wear, by the item ids of the skin table; 0: nothing was chosen.

// Which part of them ("skin_type").
enum class SkinPart { Background = 1, Table, Pot, Town, Floor, Sprinkler, Mascot, Set };

struct response_garden_skin_data {
    struct garden_skin {
        int32_t background_1 = 0, table_1 = 0;
        int32_t pot_0 = 0; // the rotation pot
        int32_t pot_1 = 0, pot_2 = 0, pot_3 = 0, pot_4 = 0, pot_5 = 0, town_1 = 0, floor_1 = 0, sprinkler_1 = 0,
                wobrin_1 = 0, skin_1 = 0, skin_2 = 0, skin_3 = 0, skin_4 = 0;

        template <class F>
        void Fields(F& f) {
            f("background_1", background_1)("table_1", table_1)("pot_0", pot_0)("pot_1", pot_1)("pot_2", pot_2);
            f("pot_3", pot_3)("pot_4", pot_4)("pot_5", pot_5)("town_1", town_1)("floor_1", floor_1);
            f("sprinkler_1", sprinkler_1)("wobrin_1", wobrin_1)("skin_1", skin_1)("skin_2", skin_2);
            f("skin_3", skin_3)("skin_4", skin_4);
        }
    };
    int32_t error = 0;
    garden_skin day, night;

    template <class F>
    void Fields(F& f) {
        f("error", error)("day", day)("night", night);
    }
};

// One skin was changed.
struct response_update_garden_skin {
    int32_t error = 0;
    int32_t day_night = 0;     // 0 day, else night
    int32_t skin_type = 0;     // a SkinPart
    int32_t skin_location = 0; // which pot (0 to 5) or set (1 to 4)
    int32_t skin_id = 0;

    template <class F>
    void Fields(F& f) {
        f("error", error)("day_night", day_night)("skin_type", skin_type)("skin_location", skin_location);
        f("skin_id", skin_id);
    }
};

inline constexpr int housesInTown = 20;

// The houses of the town, by the seed that they belong to.
struct response_tower_seed_skin_list {
    struct tower_seed_skin {
        int32_t seed_id = 0;
        std::string seed_skin; // the picture's name, the same by day and by night

        template <class F>
        void Fields(F& f) {
            f("seed_id", seed_id)("seed_skin", seed_skin);
        }
    };
    int32_t error = 0;
    std::vector<tower_seed_skin> tower_seed_skin_list;

    template <class F>
    void Fields(F& f) {
        f("error", error)("tower_seed_skin_list", tower_seed_skin_list);
    }
};

struct response_tower_seed_skin_update {
    int32_t error = 0;

    template <class F>
    void Fields(F& f) {
        f("error", error);
    }
};
