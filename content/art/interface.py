#!/usr/bin/env python3
"""The interface kit: frames, buttons, bars, marks and the glyphs that lie on buttons.

Frames are nine-slices: corners keep their size, so every detail that must not stretch lies inside the border.
"""
import math

from kit import BERRY, HONEY, INK, LEAF, PAPER, ellipse, group, path, rect, shade, svg, tag

TINTS = {"green": LEAF, "berry": BERRY, "honey": HONEY, "grey": "#DCCFBB", "blue": "#79B4DB", "purple": "#B397DE", "orange": "#F2A267", "cream": "#FFF3DC"}
TAN, SAND = "#E9D5B3", "#F5E7CD"


def light(x, y, w, r, lw=6, opacity=.55):
    """The streak of light along the upper left edge of something to press, with its dot at the right."""
    return [path("M%s %s a %s %s 0 0 1 %s %s H %s" % (x, y + r, r, r, r, -r, x + w - r - 4), "none", "#ffffff", lw, opacity=opacity),
            ellipse(x + w - r + lw + 2, y + 1, lw / 2, lw / 2, "#ffffff", opacity=opacity)]


# --- frames ----------------------------------------------------------------------------------------------------------

def frames():
    yield "window", svg(220, 228, [
        rect(4, 16, 212, 208, "#D9B98A", 56, INK, 7), rect(4, 4, 212, 208, PAPER, 56, INK, 7),
        rect(19, 19, 182, 178, "none", 42, TAN, 5)], border=(76, 76, 76, 84))
    yield "panel", svg(120, 120, [rect(3, 3, 114, 114, "#FFFDF8", 34, TAN, 6)], border=(40, 40, 40, 40))
    yield "inset", svg(120, 120, [rect(0, 0, 120, 120, "#E4CDA6", 34), rect(0, 7, 120, 113, "#F4E5C9", 32)], border=(40, 40, 40, 40))
    for name, face in (("row", "#FFFDF8"), ("row_on", "#FFEDBB"), ("row_off", "#EADDC8")):
        yield name, svg(120, 126, [rect(3, 11, 114, 112, shade(face, -.25), 32, INK, 6), rect(3, 3, 114, 112, face, 32, INK, 6)], border=(38, 38, 38, 46))
    for name, face, edge in (("slot", "#FFF9EC", TAN), ("slot_on", "#FFEDBB", HONEY), ("slot_off", "#E7DAC5", "#CDBB9F"), ("slot_rare", "#FCE3EA", BERRY), ("slot_mix", "#EDE4FA", TINTS["purple"])):
        yield name, svg(100, 100, [rect(3, 3, 94, 94, face, 28, edge, 6), path("M18 78 Q 18 84 24 84 H 76 Q 82 84 82 78", "none", shade(face, -.12), 5)], border=(34, 34, 34, 34))
    for name in ("green", "berry", "honey", "blue", "purple", "orange"):
        c, dark = TINTS[name], shade(TINTS[name], -.38)
        end = "M62 36 H 14 Q 4 36 10 46 L 24 72 L 10 98 Q 4 108 14 108 H 70 V 36 Z"
        fold = "M50 96 L 74 96 L 74 108 Z"
        yield "ribbon_" + name, svg(300, 116, [
            path(end, shade(c, -.18)), group([path(end, shade(c, -.18))], 300, 0, (-1, 1)),
            path(fold, dark, w=6), group([path(fold, dark, w=6)], 300, 0, (-1, 1)),
            rect(50, 5, 200, 91, c, 22, INK, 7), path("M68 82 H 232", "none", shade(c, -.14), 6), *light(64, 18, 172, 12)], border=(100, 50, 100, 60))
    yield "bubble", svg(120, 120, [rect(4, 4, 112, 112, "#FFFDF8", 42, INK, 7)], border=(48, 48, 48, 48))
    yield "bubble_tail", svg(56, 48, [path("M8 4 C 14 24 20 36 28 42 C 36 36 42 24 48 4", "#FFFDF8"), rect(11.5, 0, 33, 9, "#FFFDF8")], pivot=(.5, 1))
    yield "toast", svg(120, 96, [rect(0, 0, 120, 96, INK, 46, opacity=.9), rect(9, 9, 102, 78, "none", 37, shade(INK, .3), 4)], border=(48, 46, 48, 46))
    yield "field", svg(120, 96, [rect(3, 3, 114, 90, "#FFFFFF", 30, shade(INK, .35), 6), path("M20 16 H 100", "none", "#EFE3CE", 6)], border=(38, 38, 38, 38))
    yield "select", svg(120, 120, [rect(8, 8, 104, 104, "none", 32, INK, 16), rect(8, 8, 104, 104, "none", 32, HONEY, 8)], border=(44, 44, 44, 44))
    yield "line", svg(24, 6, [rect(0, 0, 24, 6, TAN, 3)], border=(6, 0, 6, 0))
    yield "line_down", svg(6, 24, [rect(0, 0, 6, 24, TAN, 3)], border=(0, 6, 0, 6))
    yield "white", svg(16, 16, [rect(0, 0, 16, 16, "#ffffff", 0)], border=(4, 4, 4, 4))
    yield "dim", svg(16, 16, [rect(0, 0, 16, 16, "#33243A", 0, opacity=.62)], border=(4, 4, 4, 4))
    yield "shadow", svg(160, 40, [ellipse(80, 20, 78, 18, INK, opacity=.18)])
    yield "bar_top", svg(120, 88, [rect(4, 10, 112, 74, "#D9B98A", 37, INK, 7), rect(4, 4, 112, 74, PAPER, 37, INK, 7)], border=(44, 40, 44, 46))
    yield "bar_bottom", svg(160, 220, [path("M-10 230 V 60 Q -10 16 36 16 H 124 Q 170 16 170 60 V 230 Z", PAPER), path("M-20 38 H 180", "none", TAN, 5)], border=(60, 70, 60, 20))
    yield "bar_side", svg(120, 120, [rect(4, 4, 112, 112, PAPER, 50, INK, 7, opacity=.94)], border=(56, 56, 56, 56))


# --- things to press -------------------------------------------------------------------------------------------------

def button(w, h, r, c, lip, down=False, lw=7):
    """A rounded face over its darker edge; pressed, the face sinks onto the edge."""
    e, side = lw / 2 + .5, shade(c, -.36)
    if down:
        return [rect(e, lip + e, w - 2 * e, h - lip - 2 * e, shade(c, -.1), r, INK, lw), path("M%s %s H %s" % (r + 4, lip + 14, w - r - 4), "none", shade(c, -.28), 6)]
    return [rect(e, lip + e, w - 2 * e, h - lip - 2 * e, side, r, INK, lw), rect(e, e, w - 2 * e, h - lip - 2 * e, c, r, INK, lw),
            *light(e + 10, e + 10, w - 2 * e - 20, r - 10, 6 if r > 24 else 5)]


def buttons():
    for name, c in TINTS.items():
        for end, down in (("", False), ("_down", True)):
            yield "button_" + name + end, svg(132, 118, button(132, 118, 42, c, 11, down), border=(52, 50, 52, 60))
            yield "small_" + name + end, svg(88, 78, button(88, 78, 28, c, 8, down, 6), border=(36, 33, 36, 41))
            yield "square_" + name + end, svg(104, 112, button(104, 112, 32, c, 10, down))
            yield "round_" + name + end, svg(104, 112, button(104, 112, 51, c, 10, down))
    for name, c, shape in (("close", BERRY, "close"), ("back", LEAF, "left"), ("plus", LEAF, "plus"), ("help", TINTS["blue"], "question")):
        for end, down in (("", False), ("_down", True)):
            yield name + end, svg(96, 104, button(96, 104, 47, c, 9, down) + glyph(shape, 48, 57 if down else 48, .72))
    for name, c, y in (("tab_on", PAPER, 4), ("tab_off", "#DDBF93", 18)):
        yield name, svg(120, 110, [path("M4 116 V %s Q 4 %s 38 %s H 82 Q 116 %s 116 %s V 116" % (y + 34, y, y, y, y + 34), c),
                                       path("M24 %s Q 26 %s 40 %s H 78" % (y + 28, y + 14, y + 13), "none", "#ffffff", 5, opacity=.6 if y == 4 else .35)], border=(46, 56, 46, 10))
    yield "chip_on", svg(100, 76, [rect(3, 3, 94, 70, LEAF, 35, INK, 6)], border=(38, 36, 38, 36))
    yield "chip_off", svg(100, 76, [rect(3, 3, 94, 70, SAND, 35, "#B79C7C", 6)], border=(38, 36, 38, 36))
    for name, c, x in (("toggle_on", LEAF, 100), ("toggle_off", "#D5C5AC", 44)):
        yield name, svg(144, 88, [rect(4, 10, 136, 68, c, 34, INK, 7), path("M%s 24 h 28" % (28 if x > 50 else 88), "none", "#ffffff", 6, opacity=.45),
                                      ellipse(x, 47, 36, 36, shade(PAPER, -.3), INK, 7), ellipse(x, 41, 36, 36, PAPER, INK, 7), ellipse(x - 13, 28, 7, 5, "#ffffff")])
    for name, c in (("check_on", LEAF), ("check_off", "#FFFFFF")):
        yield name, svg(72, 72, [rect(4, 4, 64, 64, c, 20, INK, 6)] + (glyph("check", 36, 36, .62) if name == "check_on" else [path("M18 16 H 54", "none", "#EFE3CE", 5)]))
    for name, c in (("radio_on", LEAF), ("radio_off", "#FFFFFF")):
        yield name, svg(72, 72, [ellipse(36, 36, 32, 32, c, INK, 6)] + ([ellipse(36, 36, 13, 13, PAPER)] if name == "radio_on" else []))


def bars():
    yield "slider_track", svg(60, 36, [rect(3, 3, 54, 30, "#E4D2B4", 15, INK, 6), path("M18 12 H 42", "none", "#CDB791", 5)], border=(20, 17, 20, 17))
    yield "slider_fill", svg(48, 24, [rect(0, 0, 48, 24, LEAF, 12), path("M12 7 H 36", "none", "#ffffff", 5, opacity=.5)], border=(16, 11, 16, 11))
    yield "slider_knob", svg(80, 88, [ellipse(40, 48, 36, 36, shade(HONEY, -.35), INK, 7), ellipse(40, 40, 36, 36, HONEY, INK, 7), path("M18 34 A 24 24 0 0 1 36 17", "none", "#ffffff", 6, opacity=.7)])
    yield "gauge_track", svg(80, 48, [rect(3, 3, 74, 42, "#E4D2B4", 21, INK, 6), path("M24 13 H 56", "none", "#CDB791", 6)], border=(26, 23, 26, 23))
    for name, c in (("honey", HONEY), ("green", "#8FCB74"), ("berry", BERRY), ("blue", "#7FBFE6"), ("purple", TINTS["purple"])):
        yield "gauge_" + name, svg(64, 36, [rect(0, 0, 64, 36, c, 18), path("M18 28 H 46", "none", shade(c, -.2), 5), path("M17 10 H 47", "none", "#ffffff", 6, opacity=.55)], border=(22, 17, 22, 17))
    yield "scroll_track", svg(20, 60, [rect(0, 0, 20, 60, "#E9DBC2", 10)], border=(9, 20, 9, 20))
    yield "scroll_thumb", svg(20, 60, [rect(0, 0, 20, 60, "#B98F66", 10), path("M7 12 V 46", "none", "#ffffff", 4, opacity=.35)], border=(9, 20, 9, 20))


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
    yield "arrow_hand", svg(140, 172, [group([path("M-16 60 C -46 40 -58 8 -44 -2 C -34 -8 -26 2 -18 12 V -50 C -18 -72 12 -72 12 -50 V -14 C 34 -18 58 -12 58 10 C 58 40 50 60 34 72 H -2 Z", "#FFFDF8"),
                                                  path("M12 -14 V 8 M32 -10 V 10", w=6), rect(-12, 66, 54, 28, LEAF, 10, INK, 7)], 66, 72)], pivot=(.4, 0))
    yield "arrow_down", svg(100, 110, [path("M50 98 L 10 52 Q 6 44 16 44 H 32 V 14 Q 32 6 40 6 H 60 Q 68 6 68 14 V 44 H 84 Q 94 44 90 52 Z", HONEY), path("M42 18 H 54", "none", "#ffffff", 6, opacity=.6)])
    yield "lock", svg(88, 100, [path("M24 46 V 32 C 24 4 64 4 64 32 V 46", w=20), path("M24 46 V 32 C 24 4 64 4 64 32 V 46", "none", "#D9C7AC", 7), rect(8, 42, 72, 52, HONEY, 18, INK, 7),
                                   ellipse(44, 63, 8, 8, INK), path("M44 64 V 77", w=7), path("M22 54 H 50", "none", "#ffffff", 5, opacity=.6)])
    yield "done", svg(100, 100, [ellipse(50, 50, 44, 44, LEAF, INK, 7), path("M20 40 A 32 32 0 0 1 42 19", "none", "#ffffff", 6, opacity=.5)] + glyph("check", 50, 51, .85))
    yield "stamp", svg(180, 180, [group([path(scallop(76, 12, 8), "none", BERRY, 9), ellipse(0, 0, 56, 56, "none", BERRY, 6), *glyph("check", 0, 2, 1, BERRY)], 90, 90, 1, -12, opacity=.9)])
    yield "ui_title_new", svg(120, 64, [group([path("M-46 -18 L -30 -26 L -14 -20 L 4 -27 L 22 -20 L 40 -24 L 52 -6 L 44 6 L 50 20 L 30 22 L 12 26 L -8 20 L -26 25 L -44 18 L -40 4 L -54 -6 Z", BERRY, w=6), *glyph("sparkle", 0, 0, .5)], 60, 32)])
    yield "ui_title_master", svg(120, 72, [path("M16 20 L 38 36 L 60 8 L 82 36 L 104 20 L 96 62 H 24 Z", HONEY, w=6), path("M34 52 H 86", "none", shade(HONEY, -.25), 6)] + [ellipse(x, y, 6, 6, BERRY, INK, 4) for x, y in ((16, 18), (60, 9), (104, 18))])
    for name, c in (("on", BERRY), ("off", "#DCCFBB")):
        yield "ui_button_friend_delete_" + name, svg(104, 112, button(104, 112, 32, c, 10) + glyph("person_off", 52, 50, .8))


def scallop(r, n, d):
    """A round seal's edge of n soft bumps."""
    points = [(r * math.cos(2 * math.pi * i / n), r * math.sin(2 * math.pi * i / n)) for i in range(n + 1)]
    k = math.pi * r / n * 1.08
    return "M%.1f %.1f" % points[0] + "".join(" A %.1f %.1f 0 0 1 %.1f %.1f" % (k, k, x, y) for x, y in points[1:]) + " Z"


# --- glyphs ----------------------------------------------------------------------------------------------------------
# Cream shapes within 80 x 80 around the origin, drawn as a mask: what is "cut" lets the button shine through.

def draw(d, w=11, cut=False):
    return path(d, "none", "#000" if cut else "#fff", w)


def form(d, w=5, cut=False):
    c = "#000" if cut else "#fff"
    return path(d, c, c, 0 if cut else w)


def disc(x, y, r, cut=False, ry=None):
    return ellipse(x, y, r, ry or r, "#000" if cut else "#fff")


def block(x, y, w, h, r=6, cut=False):
    return rect(x, y, w, h, "#000" if cut else "#fff", r)


def spikes(n, outer, inner, turn=0.0):
    return "M" + " L ".join("%.1f %.1f" % ((outer if i % 2 == 0 else inner) * math.sin(math.pi * i / n + turn), -(outer if i % 2 == 0 else inner) * math.cos(math.pi * i / n + turn)) for i in range(2 * n)) + " Z"


HEART = "M0 32 C -14 20 -38 4 -36 -14 C -34 -32 -8 -34 0 -14 C 8 -34 34 -32 36 -14 C 38 4 14 20 0 32 Z"
HOUSE = "M-36 0 L 0 -32 L 36 0 M-25 -4 V 28 Q -25 32 -21 32 H 21 Q 25 32 25 28 V -4 L 0 -26 Z"
CAN = "M-30 -10 H 12 L 16 30 H -34 Z"
LEFT = "M12 -28 L -16 0 L 12 28"
PERSON = [disc(0, -16, 16), form("M-28 30 C -28 4 28 4 28 30 Z")]

GLYPHS = {
    "garden": [draw("M0 34 V -6", 10), form("M0 0 C 4 -34 34 -34 38 -26 C 34 -4 14 6 0 0 Z"), form("M0 12 C -6 -16 -32 -18 -36 -10 C -32 8 -14 18 0 12 Z")],
    "lab": [form("M-10 -30 V -8 L -29 24 Q -32 34 -22 34 H 22 Q 32 34 29 24 L 10 -8 V -30 Z"), draw("M-18 -32 H 18", 10), disc(-8, 18, 7, True), disc(10, 8, 5, True), disc(8, 24, 4, True)],
    "explore": [disc(0, 0, 36), form("M18 -18 L 6 6 L -18 18 L -6 -6 Z", 0, True), disc(0, 0, 4)],
    "town": [form(HOUSE, 6), block(-9, 8, 18, 26, 9, True)],
    "friends": [form(HEART)],
    "menu": [draw("M-26 -20 H 26 M-26 0 H 26 M-26 20 H 26", 11)],
    "close": [draw("M-21 -21 L 21 21 M21 -21 L -21 21", 14)],
    "left": [draw(LEFT, 14)], "right": [draw("M-12 -28 L 16 0 L -12 28", 14)],
    "up": [draw("M-28 12 L 0 -16 L 28 12", 14)], "down": [draw("M-28 -12 L 0 16 L 28 -12", 14)],
    "check": [draw("M-24 2 L -6 20 L 25 -17", 14)], "plus": [draw("M0 -26 V 26 M-26 0 H 26", 14)], "minus": [draw("M-26 0 H 26", 14)],
    "question": [draw("M-15 -12 C -16 -36 18 -36 17 -12 C 16 2 0 0 0 13", 12), disc(0, 30, 7.5)],
    "alert": [draw("M0 -28 V 8", 13), disc(0, 28, 8)],
    "info": [draw("M0 -4 V 28", 13), disc(0, -25, 8)],
    "search": [draw("M17 17 L 32 32", 13), ellipse(-6, -6, 22, 22, "none", "#fff", 11)],
    "settings": [*[group([block(-8, -38, 16, 20, 5)], 0, 0, 1, a) for a in range(0, 360, 45)], disc(0, 0, 27), disc(0, 0, 11, True)],
    "camera": [block(-38, -20, 76, 52, 13), form("M-16 -18 L -9 -30 H 9 L 16 -18 Z"), disc(0, 6, 17, True), disc(0, 6, 9)],
    "share": [draw("M-20 2 L 20 -20 M-20 2 L 20 22", 8), disc(-22, 2, 13), disc(22, -21, 13), disc(22, 23, 13)],
    "mail": [block(-38, -26, 76, 54, 11), draw("M-28 -14 L 0 8 L 28 -14", 7, True)],
    "gift": [block(-30, -2, 60, 36, 8), block(-36, -16, 72, 18, 7), draw("M0 -18 C -8 -42 -34 -34 -20 -18 M0 -18 C 8 -42 34 -34 20 -18", 8), draw("M0 -14 V 32 M-34 3 H 34", 5, True)],
    "clock": [disc(0, 0, 36), draw("M0 -18 V 2 L 13 11", 8, True)],
    "star": [form(spikes(5, 36, 17), 9)],
    "heart": [form(HEART)],
    "crown": [form("M-36 -16 L -18 2 L 0 -28 L 18 2 L 36 -16 L 28 28 H -28 Z", 7), draw("M-18 16 H 18", 6, True)],
    "bell": [form("M-30 18 C -20 8 -22 -4 -20 -14 C -16 -36 16 -36 20 -14 C 22 -4 20 8 30 18 Z", 7), disc(0, 29, 9), disc(0, -31, 6)],
    "lock": [draw("M-15 -4 V -14 C -15 -36 15 -36 15 -14 V -4", 9), block(-28, -8, 56, 42, 11), disc(0, 10, 7, True), draw("M0 12 V 22", 6, True)],
    "unlock": [draw("M-15 -4 V -16 C -15 -38 13 -38 15 -20", 9), block(-28, -8, 56, 42, 11), disc(0, 10, 7, True), draw("M0 12 V 22", 6, True)],
    "shop": [form("M-32 -10 H 32 L 27 32 H -27 Z", 7), draw("M-14 -8 C -14 -38 14 -38 14 -8", 8), draw("M-14 4 C -10 20 10 20 14 4", 6, True)],
    "bag": [form("M-26 -10 C -26 -30 26 -30 26 -10 L 30 28 Q 30 34 24 34 H -24 Q -30 34 -30 28 Z"), draw("M-11 -24 C -11 -38 11 -38 11 -24", 7), block(-17, 4, 34, 18, 6, True), draw("M-10 13 H 10", 5)],
    "book": [form("M0 -20 C -12 -30 -28 -30 -37 -25 V 24 C -28 20 -12 20 0 30 C 12 20 28 20 37 24 V -25 C 28 -30 12 -30 0 -20 Z"), draw("M0 -16 V 24", 5, True), draw("M-26 -10 C -20 -12 -16 -11 -11 -8 M26 -10 C 20 -12 16 -11 11 -8 M-26 4 C -20 2 -16 3 -11 6 M26 4 C 20 2 16 3 11 6", 5, True)],
    "quest": [block(-28, -30, 56, 66, 9), block(-13, -38, 26, 16, 7), draw("M-17 -6 L -12 0 L -4 -10 M-17 16 L -12 22 L -4 12 M6 -4 H 17 M6 18 H 17", 6, True)],
    "trophy": [form("M-20 -32 H 20 C 20 -4 12 8 0 8 C -12 8 -20 -4 -20 -32 Z"), draw("M-22 -24 C -40 -24 -36 -2 -16 -4 M22 -24 C 40 -24 36 -2 16 -4", 7), draw("M0 6 V 26", 9), block(-20, 22, 40, 12, 5)],
    "ticket": [form("M-36 -22 H 36 V -8 C 26 -8 26 8 36 8 V 22 H -36 V 8 C -26 8 -26 -8 -36 -8 Z"), draw("M8 -14 V -10 M8 -1 V 3 M8 11 V 14", 5, True)],
    "watercan": [form(CAN), draw("M14 2 C 26 0 26 -16 34 -20", 9), draw("M-26 -12 C -26 -32 6 -32 8 -12", 7), draw("M28 -28 L 40 -16", 8), draw("M-20 0 H -2", 5, True)],
    "sprinkler": [draw("M0 34 V 2 M-16 34 H 16", 9), disc(0, -2, 10), draw("M-14 -12 C -18 -22 -26 -26 -34 -22 M14 -12 C 18 -22 26 -26 34 -22 M0 -20 V -34", 7), disc(-34, -6, 4), disc(34, -6, 4)],
    "drop": [form("M0 -34 C 10 -16 26 -2 26 12 C 26 28 14 35 0 35 C -14 35 -26 28 -26 12 C -26 -2 -10 -16 0 -34 Z"), draw("M-13 12 C -13 20 -8 24 -2 25", 6, True)],
    "pot": [block(-34, -10, 68, 14, 6), form("M-27 8 H 27 L 20 34 H -20 Z"), draw("M0 -12 V -24", 7), form("M0 -22 C 2 -38 20 -38 22 -34 C 20 -24 8 -18 0 -22 Z", 4), form("M0 -18 C -4 -30 -18 -30 -20 -26 C -16 -18 -8 -14 0 -18 Z", 4)],
    "seed": [form("M-22 30 C -40 6 -16 -30 28 -34 C 34 8 4 42 -22 30 Z"), draw("M-12 18 C -4 2 6 -8 14 -18", 6, True)],
    "map": [form("M-36 -22 L -12 -30 L 12 -22 L 36 -30 V 22 L 12 30 L -12 22 L -36 30 Z"), draw("M-12 -22 V 14 M12 -14 V 22", 5, True)],
    "flag": [draw("M-22 -32 V 34", 9), form("M-16 -30 C 0 -38 10 -20 30 -28 V 2 C 10 10 0 -8 -16 0 Z")],
    "chest": [form("M-34 -4 C -34 -32 34 -32 34 -4 Z"), block(-36, 2, 72, 30, 8), block(-9, -10, 18, 22, 6, True), block(-5, -6, 10, 14, 4)],
    "person": PERSON,
    "people": [group(PERSON, 16, -4, .78), group([disc(0, -16, 23, True), path("M-36 40 C -38 -6 38 -6 36 40 Z", "#000", w=0)], -12, 4, .84), group(PERSON, -12, 4, .84)],
    "person_add": [group(PERSON, -10, 2, .9), disc(24, -16, 21, True), draw("M24 -30 V -4 M11 -17 H 37", 9)],
    "person_off": [group(PERSON, -10, 2, .9), disc(24, -16, 21, True), draw("M12 -17 H 36", 10)],
    "trash": [form("M-24 -12 H 24 L 20 32 H -20 Z"), draw("M-30 -20 H 30 M-9 -30 H 9", 9), draw("M-8 0 V 20 M8 0 V 20", 6, True)],
    "edit": [form("M-30 32 L -26 12 L 14 -28 Q 20 -34 26 -28 L 30 -24 Q 36 -18 30 -12 L -10 28 Z"), draw("M6 -18 L 20 -4", 5, True)],
    "refresh": [draw("M28 -4 A 28 28 0 1 0 22 18", 11), form("M38 -18 L 32 8 L 12 -8 Z", 4)],
    "play": [form("M-16 -28 L 28 0 L -16 28 Z", 10)], "pause": [block(-22, -28, 16, 56), block(6, -28, 16, 56)],
    "sound": [form("M-34 -12 H -18 L 2 -28 V 28 L -18 12 H -34 Z"), draw("M16 -12 C 22 -4 22 4 16 12 M28 -24 C 40 -10 40 10 28 24", 8)],
    "sound_off": [form("M-34 -12 H -18 L 2 -28 V 28 L -18 12 H -34 Z"), draw("M16 -11 L 38 11 M38 -11 L 16 11", 9)],
    "music": [draw("M-12 22 V -24 L 26 -32 V 14", 9), disc(-22, 23, 13, ry=11), disc(16, 15, 13, ry=11)],
    "voice": [form("M-34 -24 Q -34 -32 -26 -32 H 26 Q 34 -32 34 -24 V 8 Q 34 16 26 16 H 2 L -16 34 V 16 H -26 Q -34 16 -34 8 Z"), disc(-15, -8, 5, True), disc(0, -8, 5, True), disc(15, -8, 5, True)],
    "smile": [disc(0, 0, 36), disc(-12, -8, 5, True), disc(12, -8, 5, True), draw("M-16 8 C -10 22 10 22 16 8", 7, True)],
    "sun": [disc(0, 0, 18), *[group([draw("M0 -28 V -34", 9)], 0, 0, 1, a) for a in range(0, 360, 45)]],
    "moon": [disc(0, 0, 34), disc(16, -12, 28, True), group([form(spikes(4, 10, 4), 3)], 22, -14)],
    "globe": [disc(0, 0, 36), draw("M-36 0 H 36 M0 -36 V 36", 5, True), ellipse(0, 0, 17, 36, "none", "#000", 5)],
    "download": [draw("M0 -32 V 10 M-18 -6 L 0 12 L 18 -6", 11), draw("M-30 14 V 30 H 30 V 14", 10)],
    "copy": [block(-32, -32, 46, 50, 9), block(-18, -18, 52, 56, 11, True), block(-12, -12, 44, 48, 9)],
    "filter": [draw("M-30 -22 H 30 M-18 0 H 18 M-7 22 H 7", 11)],
    "swap": [draw("M-30 -13 H 24 M12 -27 L 28 -13 L 12 1 M30 17 H -24 M-12 3 L -28 17 L -12 31", 8)],
    "eye": [form("M-38 0 C -20 -30 20 -30 38 0 C 20 30 -20 30 -38 0 Z"), disc(0, 0, 15, True), disc(0, 0, 8)],
    "calendar": [block(-34, -26, 68, 60, 11), draw("M-16 -36 V -24 M16 -36 V -24", 9), draw("M-24 -8 H 24", 5, True), *[disc(x, y, 5, True) for x in (-16, 0, 16) for y in (6, 20)]],
    "news": [form("M-34 -10 H -14 L 22 -30 V 26 L -14 8 H -34 Z"), draw("M-20 10 L -14 30", 11), draw("M33 -12 C 37 -5 37 1 33 8", 7)],
    "percent": [draw("M20 -26 L -20 26", 10), ellipse(-18, -18, 10, 10, "none", "#fff", 9), ellipse(18, 18, 10, 10, "none", "#fff", 9)],
    "palette": [form("M0 -34 C 26 -34 40 -16 38 2 C 36 16 22 8 14 14 C 6 20 16 32 2 34 C -22 36 -38 18 -38 0 C -38 -20 -22 -34 0 -34 Z"), disc(-18, -8, 6, True), disc(0, -20, 6, True), disc(19, -12, 6, True), disc(-14, 13, 6, True)],
    "badge": [form("M-12 4 L -20 36 L 0 26 L 20 36 L 12 4 Z"), disc(0, -10, 26), group([form(spikes(5, 13, 6), 0, True)], 0, -10)],
    "film": [block(-36, -26, 72, 52, 11), form("M-8 -13 L 15 0 L -8 13 Z", 0, True)],
    "exit": [draw("M4 -30 H -26 V 30 H 4", 10), draw("M-4 0 H 30 M18 -14 L 32 0 L 18 14", 10)],
    "key": [ellipse(-16, -10, 15, 15, "none", "#fff", 11), draw("M-4 2 L 28 30 M16 20 L 26 10", 10)],
    "grid": [block(x, y, 28, 28, 7) for x in (-32, 4) for y in (-32, 4)],
    "zoom_in": [draw("M17 17 L 32 32", 13), ellipse(-6, -6, 25, 25, "#fff"), draw("M-6 -17 V 5 M-17 -6 H 5", 7, True)],
    "zoom_out": [draw("M17 17 L 32 32", 13), ellipse(-6, -6, 25, 25, "#fff"), draw("M-17 -6 H 5", 7, True)],
    "coupon": [form("M-36 -18 Q -36 -24 -30 -24 H 30 Q 36 -24 36 -18 V 18 Q 36 24 30 24 H -30 Q -36 24 -36 18 Z"), group([form(HEART, 0, True)], 0, 1, .42)],
    "sparkle": [form("M0 -36 C 5 -10 10 -5 36 0 C 10 5 5 10 0 36 C -5 10 -10 5 -36 0 C -10 -5 -5 -10 0 -36 Z")],
    "fire": [form("M2 -36 C 6 -16 28 -8 28 12 C 28 28 14 36 0 36 C -16 36 -28 26 -28 10 C -28 -2 -18 -8 -16 -20 C -8 -16 -6 -10 -6 -4 C 2 -12 4 -24 2 -36 Z"), form("M2 28 C -12 28 -14 12 0 2 C 2 10 14 14 12 20 C 10 26 6 28 2 28 Z", 0, True)],
    "tutorial": [form("M-38 -10 L 0 -28 L 38 -10 L 0 8 Z"), form("M-22 6 V 20 C -10 32 10 32 22 20 V 6 L 0 16 Z"), draw("M34 -8 V 16", 6)],
    "basket": [draw("M-20 -6 C -20 -36 20 -36 20 -6", 8), form("M-34 -6 H 34 L 26 30 H -26 Z"), draw("M-12 4 V 20 M0 4 V 20 M12 4 V 20", 6, True)],
}


def glyph(name, x, y, scale=1, colour=PAPER):
    """The glyph's elements at a place of a larger picture."""
    mask = "glyph-" + name
    return [tag("mask", id=mask, maskUnits="userSpaceOnUse", x=-48, y=-48, width=96, height=96, body="".join(GLYPHS[name])),
            group([rect(-48, -48, 96, 96, colour, 0, mask="url(#%s)" % mask)], x, y, scale)]


NAV = (("garden", LEAF), ("lab", TINTS["purple"]), ("explore", TINTS["orange"]), ("town", TINTS["blue"]), ("friends", "#F29BB2"), ("menu", "#D9B98A"))


def navigation():
    """The bottom bar's tiles; the open screen's tile stands higher and carries a ring."""
    for name, c in NAV:
        yield "nav_" + name, svg(132, 116, button(132, 116, 36, c, 10) + glyph(name, 66, 54, .92))
        yield "nav_" + name + "_on", svg(152, 140, [rect(4, 4, 144, 132, HONEY, 46, INK, 7), path("M18 44 Q 18 16 46 16 H 104", "none", "#ffffff", 5, opacity=.6), rect(18, 18, 116, 104, c, 32, INK, 6), *glyph(name, 76, 70, 1.05)])


def pictures():
    for part in (frames, buttons, bars, marks, navigation):
        for name, art in part():
            yield "ui", name, art
    for name in GLYPHS:
        yield "ui", "glyph_" + name, svg(96, 96, glyph(name, 48, 48))
