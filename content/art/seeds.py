#!/usr/bin/env python3
"""Seeds asleep in their husks, by the recipe in column `_look` of the seed tables, and the plates for a flower's time."""
from kit import *
from creatures import creature, extent, framed, rows


def plate(colour, mark):
    """Stands behind the time a flower still needs: room for the time above, the seed's mark hanging below it."""
    medal = circle(30, 30, 27, colour, INK, 6) + mark
    return svg(153, 128, [rect(3, 3, 147, 62, PAPER, 24, INK, 6), rect(22, 10, 109, 7, WHITE, 3),
                          group(medal, 46.5, 68)])


def pictures():
    drawn = set()
    for table in ("db_seed_list_v2", "db_organic_seed_list"):
        for row in rows(table):
            if row["sprite"] in drawn: continue
            drawn.add(row["sprite"])
            art = creature(row["_look"])
            left, top, right, bottom = box = extent(art)
            yield "icons", row["sprite"], framed(art, box, 144, 4)
            s = 43 / max(right - left, bottom - top)
            tint = dict(pair.split("=", 1) for pair in row["_look"].split())["colour"]
            yield "icons", "time_" + row["sprite"], plate(shade(tint, .55),
                                                          group(art, 30 - (left + right) * s / 2,
                                                                30 - (top + bottom) * s / 2, s))
    turn = stroke("M17 27 C21 13 40 14 43 27 M43 33 C39 47 20 46 17 33", INK,
                  5) + path("M49 22 L43 33 L35 24 Z M11 38 L17 27 L25 36 Z", INK, INK, 2)
    yield "icons", "time_seed_rotation", plate(shade(LAGOON, .35), turn)
