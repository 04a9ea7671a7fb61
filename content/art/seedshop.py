#!/usr/bin/env python3
"""The seed shop: its striped awning, the shelves with their price tags, and the stage for the seed that was chosen."""
from kit import *


def awning():
    """Eight stripes a side of the middle; every second one is leaf green, each ends in a round lap."""
    w, stripes, drop = 984, 12, 74
    step = (w - 8) / stripes
    laps = []
    for i in range(stripes):
        x, c = 4 + i * step, LEAF if i % 2 == 0 else PAPER
        lap = "M%s 6 H %s V %s A %s %s 0 0 1 %s %s Z" % (num(x), num(x + step), drop - 22, num(step / 2), 34, num(x), drop - 22)
        laps.append(path(lap, c, INK, 6) + path("M%s %s V %s" % (num(x + step - 10), 18, drop - 26), "none", shade(c, -.14), 8))
    return svg(w, 96, laps + [rect(3, 3, w - 6, 22, shade(LEAF, -.22), 11, INK, 6), rect(20, 8, w - 40, 5, WHITE, 2, opacity=.4)])


def shelf():
    """Runs on from cell to cell: it has no ends."""
    return svg(64, 40, [
        rect(0, 0, 64, 40, INK, 0),
        rect(0, 5, 64, 11, shade(WOOD, .3), 0),
        rect(0, 16, 64, 18, WOOD, 0)
    ], border=(8, 0, 8, 0))


def tag(face):
    return svg(110, 110, [rect(3, 9, 104, 98, shade(face, -.25), 24, INK, 6), rect(3, 3, 104, 96, face, 24, INK, 6)], border=(34, 34, 34, 42))


def spotlight(r=150):
    rays = [group(path("M-13 -64 L -27 %s L 27 %s L 13 -64 Z" % (8 - r, 8 - r), "#FFE08A", "none"), r, r, 1, i * 30) for i in range(12)]
    return svg(2 * r, 2 * r, [circle(r, r, r - 2, "#FFF0C2", "none")] + rays + [circle(r, r, r * .62, "#FFF8E0", "none")])


def mound():
    return svg(240, 64, [path("M6 58 C 20 20 70 8 120 8 C 170 8 220 20 234 58 Z", SOIL, INK, 7),
                         path("M52 32 C 74 22 96 19 118 19", "none", shade(SOIL, .3), 7)] +
               [circle(x, y, 5, shade(SOIL, -.3), "none") for x, y in ((78, 44), (132, 38), (176, 46), (108, 50))])


def pictures():
    yield "ui", "awning", awning()
    yield "ui", "shelf", shelf()
    yield "ui", "tag", tag("#FFFDF8")
    yield "ui", "tag_on", tag("#FFDF82")
    yield "ui", "spotlight", spotlight()
    yield "ui", "mound", mound()
