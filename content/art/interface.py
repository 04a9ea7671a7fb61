#!/usr/bin/env python3
"""The interface kit: frames, buttons, bars and marks.

Frames are nine-slices: corners keep their size, so every detail that must not stretch lies inside the border.
"""
import math

from glyphs import glyph
from kit import *

TINTS = {
    "green": LEAF, "berry": BERRY, "honey": HONEY, "grey": "#DCCFBB", "blue": "#79B4DB", "purple": "#B397DE", "orange": "#F2A267", "cream": "#FFF3DC"
}
TAN, SAND = "#E9D5B3", "#F5E7CD"


def light(x, y, w, r, lw=6, opacity=.55):
    """The streak of light along the upper left edge of something to press, with its dot at the right."""
    return [
        path("M%s %s a %s %s 0 0 1 %s %s H %s" % (x, y + r, r, r, r, -r, x + w - r - 4), "none", "#ffffff", lw, opacity=opacity),
        ellipse(x + w - r + lw + 2, y + 1, lw / 2, lw / 2, "#ffffff", opacity=opacity)
    ]


def card_frame(c, mark):
    """Around a picture that leaves the game: fills its corners, so that nothing of the screen behind shows there."""
    hole = "M74 28 H 226 Q 272 28 272 74 V 226 Q 272 272 226 272 H 74 Q 28 272 28 226 V 74 Q 28 28 74 28 Z"
    corners = [(42, 42), (258, 42), (42, 258), (258, 258)]
    return svg(300, 300, [
        path("M0 0 H 300 V 300 H 0 Z " + hole, c, w=0, fill_rule="evenodd"),
        path("M8 8 H 292 V 292 H 8 Z", "none", shade(c, .45), 5),
        path(hole, "none", INK, 19),
        path(hole, "none", PAPER, 7),
        *[[circle(x, y, 33, c, INK, 7), *glyph(mark, x, y, .5)] for x, y in corners]
    ], border=(84, 84, 84, 84))


# --- frames ----------------------------------------------------------------------------------------------------------


def frames():
    yield "window", svg(
        220, 228, [rect(4, 16, 212, 208, "#D9B98A", 56, INK, 7),
                   rect(4, 4, 212, 208, PAPER, 56, INK, 7),
                   rect(19, 19, 182, 178, "none", 42, TAN, 5)], border=(76, 76, 76, 84))
    yield "panel", svg(120, 120, [rect(3, 3, 114, 114, "#FFFDF8", 34, TAN, 6)], border=(40, 40, 40, 40))
    yield "inset", svg(120, 120, [rect(0, 0, 120, 120, "#E4CDA6", 34), rect(0, 7, 120, 113, "#F4E5C9", 32)], border=(40, 40, 40, 40))
    for name, face in (("row", "#FFFDF8"), ("row_on", "#FFEDBB"), ("row_off", "#EADDC8")):
        yield name, svg(120, 126, [rect(3, 11, 114, 112, shade(face, -.25), 32, INK, 6),
                                   rect(3, 3, 114, 112, face, 32, INK, 6)], border=(38, 38, 38, 46))
    for name, face, edge in (("slot", "#FFF9EC", TAN), ("slot_on", "#FFEDBB", HONEY), ("slot_off", "#E7DAC5", "#CDBB9F"),
                             ("slot_rare", "#FCE3EA", BERRY), ("slot_mix", "#EDE4FA", TINTS["purple"])):
        yield name, svg(100, 100,
                        [rect(3, 3, 94, 94, face, 28, edge, 6),
                         path("M18 78 Q 18 84 24 84 H 76 Q 82 84 82 78", "none", shade(face, -.12), 5)], border=(34, 34, 34, 34))
    for name in ("green", "berry", "honey", "blue", "purple", "orange"):
        c, dark = TINTS[name], shade(TINTS[name], -.38)
        end = "M62 36 H 14 Q 4 36 10 46 L 24 72 L 10 98 Q 4 108 14 108 H 70 V 36 Z"
        fold = "M50 96 L 74 96 L 74 108 Z"
        yield "ribbon_" + name, svg(300, 116, [
            path(end, shade(c, -.18)),
            group([path(end, shade(c, -.18))], 300, 0, (-1, 1)),
            path(fold, dark, w=6),
            group([path(fold, dark, w=6)], 300, 0, (-1, 1)),
            rect(50, 5, 200, 91, c, 22, INK, 7),
            path("M68 82 H 232", "none", shade(c, -.14), 6), *light(64, 18, 172, 12)
        ], border=(100, 50, 100, 60))
    yield "bubble", svg(120, 120, [rect(4, 4, 112, 112, "#FFFDF8", 42, INK, 7)], border=(48, 48, 48, 48))
    yield "bubble_tail", svg(56, 48, [path("M8 4 C 14 24 20 36 28 42 C 36 36 42 24 48 4", "#FFFDF8"), rect(11.5, 0, 33, 9, "#FFFDF8")], pivot=(.5, 1))
    yield "toast", svg(
        120, 96,
        [rect(0, 0, 120, 96, INK, 46, opacity=.9), rect(9, 9, 102, 78, "none", 37, shade(INK, .3), 4)], border=(48, 46, 48, 46))
    yield "field", svg(120, 96, [rect(3, 3, 114, 90, "#FFFFFF", 30, shade(INK, .35), 6),
                                 path("M20 16 H 100", "none", "#EFE3CE", 6)], border=(38, 38, 38, 38))
    yield "select", svg(120, 120, [rect(8, 8, 104, 104, "none", 32, INK, 16), rect(8, 8, 104, 104, "none", 32, HONEY, 8)], border=(44, 44, 44, 44))
    for name, c, mark in (("normal", LEAF, "heart"), ("rare", BERRY, "star"), ("mix", TINTS["purple"], "sparkle")):
        yield "card_" + name, card_frame(c, mark)
    yield "line", svg(24, 6, [rect(0, 0, 24, 6, TAN, 3)], border=(6, 0, 6, 0))
    yield "line_down", svg(6, 24, [rect(0, 0, 6, 24, TAN, 3)], border=(0, 6, 0, 6))
    yield "white", svg(16, 16, [rect(0, 0, 16, 16, "#ffffff", 0)], border=(4, 4, 4, 4))
    yield "dim", svg(16, 16, [rect(0, 0, 16, 16, "#33243A", 0, opacity=.62)], border=(4, 4, 4, 4))
    yield "shadow", svg(160, 40, [ellipse(80, 20, 78, 18, INK, opacity=.18)])
    yield "bar_top", svg(120, 88, [rect(4, 10, 112, 74, "#D9B98A", 37, INK, 7), rect(4, 4, 112, 74, PAPER, 37, INK, 7)], border=(44, 40, 44, 46))
    yield "bar_bottom", svg(160, 220,
                            [path("M-10 230 V 60 Q -10 16 36 16 H 124 Q 170 16 170 60 V 230 Z", PAPER),
                             path("M-20 38 H 180", "none", TAN, 5)], border=(60, 70, 60, 20))
    yield "bar_side", svg(120, 120, [rect(4, 4, 112, 112, PAPER, 50, INK, 7, opacity=.94)], border=(56, 56, 56, 56))


# --- things to press -------------------------------------------------------------------------------------------------


def button(w, h, r, c, lip, down=False, lw=7):
    """A rounded face over its darker edge; pressed, the face sinks onto the edge."""
    e, side = lw / 2 + .5, shade(c, -.36)
    if down:
        return [
            rect(e, lip + e, w - 2 * e, h - lip - 2 * e, shade(c, -.1), r, INK, lw),
            path("M%s %s H %s" % (r + 4, lip + 14, w - r - 4), "none", shade(c, -.28), 6)
        ]
    return [
        rect(e, lip + e, w - 2 * e, h - lip - 2 * e, side, r, INK, lw),
        rect(e, e, w - 2 * e, h - lip - 2 * e, c, r, INK, lw), *light(e + 10, e + 10, w - 2 * e - 20, r - 10, 6 if r > 24 else 5)
    ]


def buttons():
    for name, c in TINTS.items():
        for end, down in (("", False), ("_down", True)):
            yield "button_" + name + end, svg(132, 118, button(132, 118, 42, c, 11, down), border=(52, 50, 52, 60))
            yield "small_" + name + end, svg(88, 78, button(88, 78, 28, c, 8, down, 6), border=(36, 33, 36, 41))
            yield "square_" + name + end, svg(104, 112, button(104, 112, 32, c, 10, down))
            yield "round_" + name + end, svg(104, 112, button(104, 112, 51, c, 10, down))
    for end, down in (("", False), ("_down", True)):  # for what can't be undone
        yield "button_red" + end, svg(132, 118, button(132, 118, 42, "#D6455A", 11, down), border=(52, 50, 52, 60))
    for name, c, shape in (("close", BERRY, "close"), ("back", LEAF, "left"), ("plus", LEAF, "plus"), ("help", TINTS["blue"], "question")):
        for end, down in (("", False), ("_down", True)):
            yield name + end, svg(96, 104, button(96, 104, 47, c, 9, down) + glyph(shape, 48, 57 if down else 48, .72))
    for name, c, y in (("tab_on", PAPER, 4), ("tab_off", "#DDBF93", 18)):
        yield name, svg(120, 110, [
            path("M4 116 V %s Q 4 %s 38 %s H 82 Q 116 %s 116 %s V 116" % (y + 34, y, y, y, y + 34), c),
            path("M24 %s Q 26 %s 40 %s H 78" % (y + 28, y + 14, y + 13), "none", "#ffffff", 5, opacity=.6 if y == 4 else .35)
        ], border=(46, 56, 46, 10))
    yield "chip_on", svg(100, 76, [rect(3, 3, 94, 70, LEAF, 35, INK, 6)], border=(38, 36, 38, 36))
    yield "chip_cream", svg(100, 76, [rect(3, 3, 94, 70, PAPER, 35, INK, 6)], border=(38, 36, 38, 36))
    yield "chip_off", svg(100, 76, [rect(3, 3, 94, 70, SAND, 35, "#B79C7C", 6)], border=(38, 36, 38, 36))
    for name, c, x in (("toggle_on", LEAF, 100), ("toggle_off", "#D5C5AC", 44)):
        yield name, svg(144, 88, [
            rect(4, 10, 136, 68, c, 34, INK, 7),
            path("M%s 24 h 28" % (28 if x > 50 else 88), "none", "#ffffff", 6, opacity=.45),
            ellipse(x, 47, 36, 36, shade(PAPER, -.3), INK, 7),
            ellipse(x, 41, 36, 36, PAPER, INK, 7),
            ellipse(x - 13, 28, 7, 5, "#ffffff")
        ])
    for name, c in (("check_on", LEAF), ("check_off", "#FFFFFF")):
        yield name, svg(72, 72, [rect(4, 4, 64, 64, c, 20, INK, 6)] +
                        (glyph("check", 36, 36, .62) if name == "check_on" else [path("M18 16 H 54", "none", "#EFE3CE", 5)]))
    yield "check_refused", svg(72, 72, [rect(4, 4, 64, 64, BERRY, 20, INK, 6), *glyph("close", 36, 36, .62)])
    for name, c in (("radio_on", LEAF), ("radio_off", "#FFFFFF")):
        yield name, svg(72, 72, [ellipse(36, 36, 32, 32, c, INK, 6)] + ([ellipse(36, 36, 13, 13, PAPER)] if name == "radio_on" else []))


def bars():
    yield "slider_track", svg(60, 36, [rect(3, 3, 54, 30, "#E4D2B4", 15, INK, 6), path("M18 12 H 42", "none", "#CDB791", 5)], border=(20, 17, 20, 17))
    yield "slider_fill", svg(48, 24, [rect(0, 0, 48, 24, LEAF, 12), path("M12 7 H 36", "none", "#ffffff", 5, opacity=.5)], border=(16, 11, 16, 11))
    yield "slider_knob", svg(80, 88, [
        ellipse(40, 48, 36, 36, shade(HONEY, -.35), INK, 7),
        ellipse(40, 40, 36, 36, HONEY, INK, 7),
        path("M18 34 A 24 24 0 0 1 36 17", "none", "#ffffff", 6, opacity=.7)
    ])
    yield "gauge_track", svg(80, 48, [rect(3, 3, 74, 42, "#E4D2B4", 21, INK, 6), path("M24 13 H 56", "none", "#CDB791", 6)], border=(26, 23, 26, 23))
    for name, c in (("honey", HONEY), ("green", "#8FCB74"), ("berry", BERRY), ("blue", "#7FBFE6"), ("purple", TINTS["purple"])):
        yield "gauge_" + name, svg(
            64, 36,
            [rect(0, 0, 64, 36, c, 18),
             path("M18 28 H 46", "none", shade(c, -.2), 5),
             path("M17 10 H 47", "none", "#ffffff", 6, opacity=.55)], border=(22, 17, 22, 17))
    yield "scroll_track", svg(20, 60, [rect(0, 0, 20, 60, "#E9DBC2", 10)], border=(9, 20, 9, 20))
    yield "scroll_thumb", svg(
        20, 60, [rect(0, 0, 20, 60, "#B98F66", 10), path("M7 12 V 46", "none", "#ffffff", 4, opacity=.35)], border=(9, 20, 9, 20))


# --- marks -----------------------------------------------------------------------------------------------------------


def petal_ring(step):
    """One of eight frames: a ring of petals that light up in turn."""
    out = []
    for i in range(8):
        k = ((i - step) % 8) / 7
        out.append(group([ellipse(0, -42, 13, 20, shade(BERRY, .75 - .75 * k), INK, 6)], 70, 70, 1, i * 45))
    return out + [ellipse(70, 70, 19, 19, HONEY, INK, 6), ellipse(64, 64, 5, 4, "#ffffff", opacity=.7)]


def marks():
    yield "dot", svg(44, 44, [ellipse(22, 22, 18, 18, BERRY, INK, 6), ellipse(17, 16, 5, 4, "#ffffff", opacity=.7)])
    yield "count", svg(56, 52, [rect(3, 3, 50, 46, BERRY, 23, INK, 6)], border=(25, 25, 25, 25))
    yield "page_on", svg(32, 32, [ellipse(16, 16, 13, 13, HONEY, INK, 5)])
    yield "page_off", svg(32, 32, [ellipse(16, 16, 10, 10, "#DCC9A8")])
    for i in range(8):
        yield "loading_%d" % (i + 1), svg(140, 140, petal_ring(i))
    yield "arrow_hand", svg(140, 172, [
        group([
            path(
                "M-16 60 C -46 40 -58 8 -44 -2 C -34 -8 -26 2 -18 12 V -50 C -18 -72 12 -72 12 -50 V -14 C 34 -18 58 -12 58 10 C 58 40 50 60 34 72 H -2 Z",
                "#FFFDF8"),
            path("M12 -14 V 8 M32 -10 V 10", w=6),
            rect(-12, 66, 54, 28, LEAF, 10, INK, 7)
        ], 66, 72)
    ], pivot=(.4, 0))
    yield "arrow_down", svg(100, 110, [
        path("M50 98 L 10 52 Q 6 44 16 44 H 32 V 14 Q 32 6 40 6 H 60 Q 68 6 68 14 V 44 H 84 Q 94 44 90 52 Z", HONEY),
        path("M42 18 H 54", "none", "#ffffff", 6, opacity=.6)
    ])
    yield "lock", svg(88, 100, [
        path("M24 46 V 32 C 24 4 64 4 64 32 V 46", w=20),
        path("M24 46 V 32 C 24 4 64 4 64 32 V 46", "none", "#D9C7AC", 7),
        rect(8, 42, 72, 52, HONEY, 18, INK, 7),
        ellipse(44, 63, 8, 8, INK),
        path("M44 64 V 77", w=7),
        path("M22 54 H 50", "none", "#ffffff", 5, opacity=.6)
    ])
    yield "done", svg(100, 100, [ellipse(50, 50, 44, 44, LEAF, INK, 7),
                                 path("M20 40 A 32 32 0 0 1 42 19", "none", "#ffffff", 6, opacity=.5)] + glyph("check", 50, 51, .85))
    yield "stamp", svg(180, 180, [
        group([path(scallop(76, 12, 8), "none", BERRY, 9),
               ellipse(0, 0, 56, 56, "none", BERRY, 6), *glyph("check", 0, 2, 1, BERRY)], 90, 90, 1, -12, opacity=.9)
    ])
    yield "ui_title_new", svg(120, 64, [
        group([
            path(
                "M-46 -18 L -30 -26 L -14 -20 L 4 -27 L 22 -20 L 40 -24 L 52 -6 L 44 6 L 50 20 L 30 22 L 12 26 L -8 20 L -26 25 L -44 18 L -40 4 L -54 -6 Z",
                BERRY, w=6), *glyph("sparkle", 0, 0, .5)
        ], 60, 32)
    ])
    yield "ui_title_master", svg(
        120, 72,
        [path("M16 20 L 38 36 L 60 8 L 82 36 L 104 20 L 96 62 H 24 Z", HONEY, w=6),
         path("M34 52 H 86", "none", shade(HONEY, -.25), 6)] + [ellipse(x, y, 6, 6, BERRY, INK, 4) for x, y in ((16, 18), (60, 9), (104, 18))])
    for name, c in (("on", BERRY), ("off", "#DCCFBB")):
        yield "ui_button_friend_delete_" + name, svg(104, 112, button(104, 112, 32, c, 10) + glyph("person_off", 52, 50, .8))


def scallop(r, n, d):
    """A round seal's edge of n soft bumps."""
    points = [(r * math.cos(2 * math.pi * i / n), r * math.sin(2 * math.pi * i / n)) for i in range(n + 1)]
    k = math.pi * r / n * 1.08
    return "M%.1f %.1f" % points[0] + "".join(" A %.1f %.1f 0 0 1 %.1f %.1f" % (k, k, x, y) for x, y in points[1:]) + " Z"


NAV = (("garden", LEAF), ("lab", TINTS["purple"]), ("explore", TINTS["orange"]), ("town", TINTS["blue"]), ("friends", "#F29BB2"), ("menu", "#D9B98A"))


def navigation():
    """The bottom bar's tiles; the open screen's tile stands higher and carries a ring."""
    for name, c in NAV:
        yield "nav_" + name, svg(132, 116, button(132, 116, 36, c, 10) + glyph(name, 66, 54, .92))
        yield "nav_" + name + "_on", svg(152, 140, [
            rect(4, 4, 144, 132, HONEY, 46, INK, 7),
            path("M18 44 Q 18 16 46 16 H 104", "none", "#ffffff", 5, opacity=.6),
            rect(18, 18, 116, 104, c, 32, INK, 6), *glyph(name, 76, 70, 1.05)
        ])


def pictures():
    for part in (frames, buttons, bars, marks, navigation):
        for name, art in part():
            yield "ui", name, art
