#!/usr/bin/env python3
"""The first moments: a seed falls and grows above the makers' name; then three plants grow while the game gets ready."""
from kit import *
from pots import growing


def enlarged(art, times):
    """The same picture with more pixels, for showing it large."""
    return art.replace("<svg ", '<svg data-scale="%s" ' % times, 1)


def mound():
    d = smooth([(-150, 30), (-104, -6), (-44, -30), (0, -34), (44, -30), (104, -6), (150, 30)])
    crumbs = "".join(circle(x, y, r, shade(SOIL, -.25)) for x, y, r in ((-70, 4, 7), (-20, -12, 5), (34, 6, 8), (82, 10, 5), (2, 14, 5)))
    return svg(340, 90, shadow(0, 34, 158, 13) + solid(d, SOIL, crumbs + ellipse(-40, -20, 46, 8, shade(SOIL, .22)), lean=(10, 8)),
               box=(-170, -42, 340, 90), pivot=(.5, .4))


def seed():
    d = mirrored([(0, -44, 0), (20, -16), (26, 12), (0, 30)])
    return svg(80, 96, solid(d, "#B98A5C", stroke("M-8 -12 C-13 2 -12 12 -6 20", "#E6C49A", 6), gloss=(10, -6, 8)), box=(-40, -54, 80, 96))


def makers():
    """Who made it, by hand: a name between two sprigs."""
    def words(text, y, size, **a):
        return tag("text", text, x=0, y=y, font_size=size, font_family="NanumSquareRound", font_weight=800, text_anchor="middle", fill=INK, **a)

    sprig = "".join(leaf(x, y, s, s * .5, r, c, 5, False) for x, y, s, r, c in (
        (0, 0, 46, -62, LEAF), (0, 0, 46, 62, shade(LEAF, .25)), (0, -2, 40, 0, shade(LEAF, .12))))
    rule = stroke("M-250 0 C-170 -12 -110 10 -54 0 M54 0 C110 -10 170 12 250 0", shade(SOIL, .35), 6)
    return svg(760, 260, words("Plumwick Garden Club", 62, 68, letter_spacing=1) + words("플럼윅 정원 모임", 118, 34, letter_spacing=6, opacity=.75)
               + group(rule + sprig, 0, -22), box=(-380, -90, 760, 260))


def planter():
    """A long wooden box with room for three."""
    wood, dark = "#D9A06B", "#B97F4F"
    body = "M-470 20 L470 20 L446 150 Q444 164 430 164 L-430 164 Q-444 164 -446 150 Z"
    boards = stroke("M-460 74 H460 M-454 118 H454", dark, 5) + "".join(
        stroke("M%s %s h %s" % (x, y, w), shade(wood, .3), 5, opacity=.8)
        for x, y, w in ((-380, 46, 90), (-120, 52, 60), (140, 44, 110), (-300, 96, 70), (40, 98, 120), (300, 94, 60), (-200, 140, 90), (220, 142, 80)))
    earth = path("M-440 22 C-360 -14 -260 4 -180 -6 C-90 -18 80 -16 180 -6 C270 4 370 -14 440 22 Z", SOIL)
    rim = solid("M-486 14 Q-486 4 -476 4 L476 4 Q486 4 486 14 L486 40 Q486 50 476 50 L-476 50 Q-486 50 -486 40 Z", shade(wood, .16), stroke(
        "M-466 17 H330 M352 17 H372", WHITE, 6, opacity=.45), lean=(4, 8))
    feet = "".join(solid("M%s 160 L%s 160 L%s 186 L%s 186 Z" % (x, x + 64, x + 56, x + 8), dark) for x in (-400, 336))
    return svg(1000, 220, shadow(0, 186, 440, 12) + feet + earth + solid(body, wood, boards, lean=(14, 10)) + rim, box=(-500, -22, 1000, 220), pivot=(.5, .12))


def pictures():
    for name, art in growing():
        if name.split("_")[1] in ("normal", "rare", "special"): yield "title", name.replace("flower", "start"), enlarged(art, 2.5)
    yield "title", "start_mound", mound()
    yield "title", "start_seed", seed()
    yield "title", "start_makers", makers()
    yield "title", "start_planter", planter()
