#!/usr/bin/env python3
"""Glyphs: cream shapes that lie on buttons, tiles and badges.

They fill 80 x 80 around the origin and are drawn as a mask: what is "cut" lets the ground shine through.
"""
import math

from kit import *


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
    return "M" + " L ".join("%.1f %.1f" % (
        (outer if i % 2 == 0 else inner) * math.sin(math.pi * i / n + turn), -(outer if i % 2 == 0 else inner) * math.cos(math.pi * i / n + turn))
                            for i in range(2 * n)) + " Z"


HEART = "M0 32 C -14 20 -38 4 -36 -14 C -34 -32 -8 -34 0 -14 C 8 -34 34 -32 36 -14 C 38 4 14 20 0 32 Z"
HOUSE = "M-36 0 L 0 -32 L 36 0 M-25 -4 V 28 Q -25 32 -21 32 H 21 Q 25 32 25 28 V -4 L 0 -26 Z"
LEFT = "M12 -28 L -16 0 L 12 28"
# of somebody with three toes
FOOT = [disc(0, 10, 13, ry=16), disc(-12, -14, 5), disc(0, -19, 5.5), disc(12, -14, 5)]
PERSON = [disc(0, -16, 16), form("M-28 30 C -28 4 28 4 28 30 Z")]

GLYPHS = {
    "garden": [
        draw("M0 34 V -6", 10),
        form("M0 0 C 4 -34 34 -34 38 -26 C 34 -4 14 6 0 0 Z"),
        form("M0 12 C -6 -16 -32 -18 -36 -10 C -32 8 -14 18 0 12 Z")
    ], "lab": [
        form("M-10 -30 V -8 L -29 24 Q -32 34 -22 34 H 22 Q 32 34 29 24 L 10 -8 V -30 Z"),
        draw("M-18 -32 H 18", 10),
        disc(-8, 18, 7, True),
        disc(10, 8, 5, True),
        disc(8, 24, 4, True)
    ], "explore": [disc(0, 0, 36), form("M18 -18 L 6 6 L -18 18 L -6 -6 Z", 0, True),
                   disc(0, 0, 4)], "town": [form(HOUSE, 6), block(-9, 8, 18, 26, 9, True)], "friends": [form(HEART)],
    "menu": [draw("M-26 -20 H 26 M-26 0 H 26 M-26 20 H 26", 11)], "close": [draw("M-21 -21 L 21 21 M21 -21 L -21 21", 14)], "left": [draw(LEFT, 14)],
    "right": [draw("M-12 -28 L 16 0 L -12 28", 14)], "up": [draw("M-28 12 L 0 -16 L 28 12", 14)], "down": [draw("M-28 -12 L 0 16 L 28 -12", 14)],
    "check": [draw("M-24 2 L -6 20 L 25 -17", 14)], "plus": [draw("M0 -26 V 26 M-26 0 H 26", 14)], "minus": [draw("M-26 0 H 26", 14)],
    "question": [draw("M-15 -12 C -16 -36 18 -36 17 -12 C 16 2 0 0 0 13", 12),
                 disc(0, 30, 7.5)], "alert": [draw("M0 -28 V 8", 13), disc(0, 28, 8)], "info": [draw("M0 -4 V 28", 13),
                                                                                                disc(0, -25, 8)],
    "search": [draw("M17 17 L 32 32", 13), ellipse(-6, -6, 22, 22, "none", "#fff", 11)
               ], "settings": [*[group([block(-8, -38, 16, 20, 5)], 0, 0, 1, a) for a in range(0, 360, 45)],
                               disc(0, 0, 27),
                               disc(0, 0, 11, True)],
    "camera": [block(-38, -20, 76, 52, 13),
               form("M-16 -18 L -9 -30 H 9 L 16 -18 Z"),
               disc(0, 6, 17, True),
               disc(0, 6, 9)], "share": [draw("M-20 2 L 20 -20 M-20 2 L 20 22", 8),
                                         disc(-22, 2, 13),
                                         disc(22, -21, 13),
                                         disc(22, 23, 13)], "mail": [block(-38, -26, 76, 54, 11),
                                                                     draw("M-28 -14 L 0 8 L 28 -14", 7, True)], "gift": [
                                                                         block(-30, -2, 60, 36, 8),
                                                                         block(-36, -16, 72, 18, 7),
                                                                         draw("M0 -18 C -8 -42 -34 -34 -20 -18 M0 -18 C 8 -42 34 -34 20 -18", 8),
                                                                         draw("M0 -14 V 32 M-34 3 H 34", 5, True)
                                                                     ], "clock": [disc(0, 0, 36),
                                                                                  draw("M0 -18 V 2 L 13 11", 8,
                                                                                       True)], "star": [form(spikes(5, 36, 17),
                                                                                                             9)], "heart": [form(HEART)],
    "steps": [group(FOOT, -16, 10), group(FOOT, 18, -12)],
    "crown": [form("M-36 -16 L -18 2 L 0 -28 L 18 2 L 36 -16 L 28 28 H -28 Z", 7),
              draw("M-18 16 H 18", 6, True)
              ], "bell": [form("M-30 18 C -20 8 -22 -4 -20 -14 C -16 -36 16 -36 20 -14 C 22 -4 20 8 30 18 Z", 7),
                          disc(0, 29, 9),
                          disc(0, -31, 6)],
    "lock": [draw("M-15 -4 V -14 C -15 -36 15 -36 15 -14 V -4", 9),
             block(-28, -8, 56, 42, 11),
             disc(0, 10, 7, True),
             draw("M0 12 V 22", 6, True)],
    "unlock": [draw("M-15 -4 V -16 C -15 -38 13 -38 15 -20", 9),
               block(-28, -8, 56, 42, 11),
               disc(0, 10, 7, True),
               draw("M0 12 V 22", 6, True)],
    "shop": [form("M-32 -10 H 32 L 27 32 H -27 Z", 7),
             draw("M-14 -8 C -14 -38 14 -38 14 -8", 8),
             draw("M-14 4 C -10 20 10 20 14 4", 6, True)], "bag": [
                 form("M-26 -10 C -26 -30 26 -30 26 -10 L 30 28 Q 30 34 24 34 H -24 Q -30 34 -30 28 Z"),
                 draw("M-11 -24 C -11 -38 11 -38 11 -24", 7),
                 block(-17, 4, 34, 18, 6, True),
                 draw("M-10 13 H 10", 5)
             ], "book": [
                 form("M0 -20 C -12 -30 -28 -30 -37 -25 V 24 C -28 20 -12 20 0 30 C 12 20 28 20 37 24 V -25 C 28 -30 12 -30 0 -20 Z"),
                 draw("M0 -16 V 24", 5, True),
                 draw("M-26 -10 C -20 -12 -16 -11 -11 -8 M26 -10 C 20 -12 16 -11 11 -8 M-26 4 C -20 2 -16 3 -11 6 M26 4 C 20 2 16 3 11 6", 5, True)
             ], "quest": [
                 block(-28, -30, 56, 66, 9),
                 block(-13, -38, 26, 16, 7),
                 draw("M-17 -6 L -12 0 L -4 -10 M-17 16 L -12 22 L -4 12 M6 -4 H 17 M6 18 H 17", 6, True)
             ], "trophy": [
                 form("M-20 -32 H 20 C 20 -4 12 8 0 8 C -12 8 -20 -4 -20 -32 Z"),
                 draw("M-22 -24 C -40 -24 -36 -2 -16 -4 M22 -24 C 40 -24 36 -2 16 -4", 7),
                 draw("M0 6 V 26", 9),
                 block(-20, 22, 40, 12, 5)
             ], "ticket": [
                 form("M-36 -22 H 36 V -8 C 26 -8 26 8 36 8 V 22 H -36 V 8 C -26 8 -26 -8 -36 -8 Z"),
                 draw("M8 -14 V -10 M8 -1 V 3 M8 11 V 14", 5, True)
             ], "sprinkler": [
                 draw("M0 34 V 2 M-16 34 H 16", 9),
                 disc(0, -2, 10),
                 draw("M-14 -12 C -18 -22 -26 -26 -34 -22 M14 -12 C 18 -22 26 -26 34 -22 M0 -20 V -34", 7),
                 disc(-34, -6, 4),
                 disc(34, -6, 4)
             ], "drop": [
                 form("M0 -34 C 10 -16 26 -2 26 12 C 26 28 14 35 0 35 C -14 35 -26 28 -26 12 C -26 -2 -10 -16 0 -34 Z"),
                 draw("M-13 12 C -13 20 -8 24 -2 25", 6, True)
             ], "pot": [
                 block(-34, -10, 68, 14, 6),
                 form("M-27 8 H 27 L 20 34 H -20 Z"),
                 draw("M0 -12 V -24", 7),
                 form("M0 -22 C 2 -38 20 -38 22 -34 C 20 -24 8 -18 0 -22 Z", 4),
                 form("M0 -18 C -4 -30 -18 -30 -20 -26 C -16 -18 -8 -14 0 -18 Z", 4)
             ], "seed": [form("M-22 30 C -40 6 -16 -30 28 -34 C 34 8 4 42 -22 30 Z"),
                         draw("M-12 18 C -4 2 6 -8 14 -18", 6, True)],
    "map": [form("M-36 -22 L -12 -30 L 12 -22 L 36 -30 V 22 L 12 30 L -12 22 L -36 30 Z"),
            draw("M-12 -22 V 14 M12 -14 V 22", 5,
                 True)], "flag": [draw("M-22 -32 V 34", 9), form("M-16 -30 C 0 -38 10 -20 30 -28 V 2 C 10 10 0 -8 -16 0 Z")],
    "chest": [form("M-34 -4 C -34 -32 34 -32 34 -4 Z"),
              block(-36, 2, 72, 30, 8),
              block(-9, -10, 18, 22, 6, True),
              block(-5, -6, 10, 14, 4)], "person": PERSON, "people": [
                  group(PERSON, 16, -4, .78),
                  group([disc(0, -16, 23, True), path("M-36 40 C -38 -6 38 -6 36 40 Z", "#000", w=0)], -12, 4, .84),
                  group(PERSON, -12, 4, .84)
              ], "person_add": [group(PERSON, -10, 2, .9), disc(24, -16, 21, True),
                                draw("M24 -30 V -4 M11 -17 H 37",
                                     9)], "person_off": [group(PERSON, -10, 2, .9),
                                                         disc(24, -16, 21, True),
                                                         draw("M12 -17 H 36", 10)],
    "trash": [form("M-24 -12 H 24 L 20 32 H -20 Z"),
              draw("M-30 -20 H 30 M-9 -30 H 9", 9),
              draw("M-8 0 V 20 M8 0 V 20", 6, True)
              ], "edit": [form("M-30 32 L -26 12 L 14 -28 Q 20 -34 26 -28 L 30 -24 Q 36 -18 30 -12 L -10 28 Z"),
                          draw("M6 -18 L 20 -4", 5,
                               True)], "refresh": [draw("M28 -4 A 28 28 0 1 0 22 18", 11),
                                                   form("M38 -18 L 32 8 L 12 -8 Z",
                                                        4)], "play": [form("M-16 -28 L 28 0 L -16 28 Z",
                                                                           10)], "pause": [block(-22, -28, 16, 56),
                                                                                           block(6, -28, 16, 56)],
    "sound": [form("M-34 -12 H -18 L 2 -28 V 28 L -18 12 H -34 Z"),
              draw("M16 -12 C 22 -4 22 4 16 12 M28 -24 C 40 -10 40 10 28 24",
                   8)], "sound_off": [form("M-34 -12 H -18 L 2 -28 V 28 L -18 12 H -34 Z"),
                                      draw("M16 -11 L 38 11 M38 -11 L 16 11", 9)],
    "music": [draw("M-12 22 V -24 L 26 -32 V 14", 9), disc(-22, 23, 13, ry=11),
              disc(16, 15, 13, ry=11)], "voice": [
                  form("M-34 -24 Q -34 -32 -26 -32 H 26 Q 34 -32 34 -24 V 8 Q 34 16 26 16 H 2 L -16 34 V 16 H -26 Q -34 16 -34 8 Z"),
                  disc(-15, -8, 5, True),
                  disc(0, -8, 5, True),
                  disc(15, -8, 5, True)
              ], "smile": [disc(0, 0, 36), disc(-12, -8, 5, True),
                           disc(12, -8, 5, True),
                           draw("M-16 8 C -10 22 10 22 16 8", 7,
                                True)], "sun": [disc(0, 0, 18), *[group([draw("M0 -28 V -34", 9)], 0, 0, 1, a) for a in range(0, 360, 45)]], "moon": [
                                    disc(0, 0, 34), disc(16, -12, 28, True),
                                    group([form(spikes(4, 10, 4), 3)], 22, -14)
                                ], "globe": [disc(0, 0, 36),
                                             draw("M-36 0 H 36 M0 -36 V 36", 5, True),
                                             ellipse(0, 0, 17, 36, "none", "#000", 5)], "download": [
                                                 draw("M0 -32 V 10 M-18 -6 L 0 12 L 18 -6", 11),
                                                 draw("M-30 14 V 30 H 30 V 14", 10)
                                             ], "copy": [block(-32, -32, 46, 50, 9),
                                                         block(-18, -18, 52, 56, 11, True),
                                                         block(-12, -12, 44, 48, 9)], "filter": [draw("M-30 -22 H 30 M-18 0 H 18 M-7 22 H 7", 11)],
    "swap": [draw("M-30 -13 H 24 M12 -27 L 28 -13 L 12 1 M30 17 H -24 M-12 3 L -28 17 L -12 31", 8)], "eye": [
        form("M-38 0 C -20 -30 20 -30 38 0 C 20 30 -20 30 -38 0 Z"),
        disc(0, 0, 15, True),
        disc(0, 0, 8)
    ], "calendar": [
        block(-34, -26, 68, 60, 11),
        draw("M-16 -36 V -24 M16 -36 V -24",
             9),
        draw("M-24 -8 H 24", 5, True), *[disc(x, y, 5, True) for x in (-16, 0, 16) for y in (6, 20)]
    ], "news": [form("M-34 -10 H -14 L 22 -30 V 26 L -14 8 H -34 Z"),
                draw("M-20 10 L -14 30", 11),
                draw("M33 -12 C 37 -5 37 1 33 8", 7)], "percent": [
                    draw("M20 -26 L -20 26", 10),
                    ellipse(-18, -18, 10, 10, "none", "#fff", 9),
                    ellipse(18, 18, 10, 10, "none", "#fff", 9)
                ], "palette": [
                    form("M0 -34 C 26 -34 40 -16 38 2 C 36 16 22 8 14 14 C 6 20 16 32 2 34 C -22 36 -38 18 -38 0 C -38 -20 -22 -34 0 -34 Z"),
                    disc(-18, -8, 6, True),
                    disc(0, -20, 6,
                         True),
                    disc(19, -12, 6, True),
                    disc(-14, 13, 6, True)
                ], "badge": [form("M-12 4 L -20 36 L 0 26 L 20 36 L 12 4 Z"),
                             disc(0, -10, 26),
                             group([form(spikes(5, 13, 6), 0, True)], 0, -10)], "film": [
                                 block(-36, -26, 72,
                                       52, 11), form("M-8 -13 L 15 0 L -8 13 Z", 0, True)
                             ], "exit": [draw("M4 -30 H -26 V 30 H 4", 10),
                                         draw("M-4 0 H 30 M18 -14 L 32 0 L 18 14",
                                              10)], "key": [ellipse(-16, -10, 15, 15, "none", "#fff", 11),
                                                            draw("M-4 2 L 28 30 M16 20 L 26 10",
                                                                 10)], "grid": [block(x, y, 28, 28, 7) for x in (-32, 4) for y in (-32, 4)],
    "zoom_in": [draw("M17 17 L 32 32", 13), ellipse(-6, -6, 25, 25, "#fff"),
                draw("M-6 -17 V 5 M-17 -6 H 5", 7,
                     True)], "zoom_out": [draw("M17 17 L 32 32", 13),
                                          ellipse(-6, -6, 25, 25, "#fff"),
                                          draw("M-17 -6 H 5", 7, True)], "coupon": [
                                              form("M-36 -18 Q -36 -24 -30 -24 H 30 Q 36 -24 36 -18 V 18 Q 36 24 30 24 H -30 Q -36 24 -36 18 Z"),
                                              group([form(HEART, 0, True)], 0, 1, .42)
                                          ],
    "sparkle": [form("M0 -36 C 5 -10 10 -5 36 0 C 10 5 5 10 0 36 C -5 10 -10 5 -36 0 C -10 -5 -5 -10 0 -36 Z")], "fire": [
        form(
            "M2 -36 C 6 -16 28 -8 28 12 C 28 28 14 36 0 36 C -16 36 -28 26 -28 10 C -28 -2 -18 -8 -16 -20 C -8 -16 -6 -10 -6 -4 C 2 -12 4 -24 2 -36 Z"
        ),
        form("M2 28 C -12 28 -14 12 0 2 C 2 10 14 14 12 20 C 10 26 6 28 2 28 Z", 0, True)
    ], "tutorial": [form("M-38 -10 L 0 -28 L 38 -10 L 0 8 Z"),
                    form("M-22 6 V 20 C -10 32 10 32 22 20 V 6 L 0 16 Z"),
                    draw("M34 -8 V 16", 6)], "basket": [
                        draw("M-20 -6 C -20 -36 20 -36 20 -6", 8),
                        form("M-34 -6 H 34 L 26 30 H -26 Z"),
                        draw("M-12 4 V 20 M0 4 V 20 M12 4 V 20", 6, True)
                    ],
}


def glyph(name, x, y, scale=1, colour=PAPER):
    """The glyph's elements at a place of a larger picture."""
    mask = "glyph-" + name
    return [
        tag("mask", id=mask, maskUnits="userSpaceOnUse", x=-48, y=-48, width=96, height=96, body="".join(GLYPHS[name])),
        group([rect(-48, -48, 96, 96, colour, 0, mask="url(#%s)" % mask)], x, y, scale)
    ]


def pictures():
    for name in GLYPHS: yield "ui", "glyph_" + name, svg(96, 96, glyph(name, 48, 48))
