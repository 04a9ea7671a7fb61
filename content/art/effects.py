#!/usr/bin/env python3
"""Small pieces for effects (petals, drops, sparks) and the garden's visitors, whole and as parts that move."""
import math

from icons import money
from glyphs import glyph
from interface import scallop
from kit import *
from scenery import moon, puff, sun
from things import DROP, ITEMS, MATERIALS


def centred(w, h, art, **k):
    return svg(w, h, art, box=(-w / 2, -h / 2, w, h), **k)


def particles():
    petal = "M0 22 C-18 10 -16 -14 0 -24 C16 -14 18 10 0 22 Z"
    for name, c in (("pink", "#F7BFCF"), ("white", "#FFF8F2"), ("yellow", "#FFE08A")):
        yield "petal_" + name, centred(48, 56, path(petal, c, shade(c, -.22), 4))
    for name, c in (("green", LEAF), ("orange", "#E98F4E"), ("red", "#D9685F")):
        yield "leaf_" + name, centred(48, 60, leaf(0, 25, 50, 24, 0, c, 5))
    yield "drop", centred(40, 52, path(DROP, "#8ED0EE", INK, 13, transform="scale(.4)"))
    yield "splash", centred(
        120, 60, "".join(
            group(path(DROP, "#8ED0EE", INK, 15), x, y, .22, r)
            for x, y, r in ((-44, 6, -50), (-22, -12, -24), (4, -14, 4), (28, -8, 30), (46, 8, 54))))
    yield "spark", centred(64, 64, sparkle(0, 0, 30, WHITE))
    yield "spark_gold", centred(64, 64, sparkle(0, 0, 30, HONEY) + sparkle(0, 0, 15, "#FFF3C4"))
    yield "star", centred(64, 64, star(0, 2, 27, HONEY, 5, inner=.54))
    yield "heart", centred(60, 60, heart(0, 0, 22, BERRY, 5))
    yield "coin", centred(64, 64, money("coin", 0, 0, 26))
    yield "star_coin", centred(64, 64, money("star", 0, 0, 26))
    yield "snow", centred(48, 48,
                          "".join(stroke("M0 0 V-20 M0 -12 L-5 -17 M0 -12 L5 -17", WHITE, 5, transform="rotate(%d)" % a) for a in range(0, 360, 60)))
    yield "bubble", centred(64, 64, circle(0, 0, 27, "#BFE9F5", WHITE, 4, opacity=.6) + stroke("M-17 -8 C-14 -15 -9 -18 -3 -19", WHITE, 5))
    yield "dust", centred(
        120, 90, "".join(
            circle(x, y, r, c) for x, y, r, c in ((-32, 12, 26, "#F1E3CB"), (30, 12, 28, "#F1E3CB"), (0, 2, 32, "#FFFBF2"), (-14, -14, 18, "#FFFBF2"),
                                                  (18, -12, 20, "#FFFBF2"))))
    yield "glow", centred(96, 96, "".join(circle(0, 0, r, NIGHT_GLOW, opacity=o) for r, o in ((46, .14), (32, .25), (18, .5), (9, 1))))
    yield "ring", centred(160, 160, circle(0, 0, 72, "none", WHITE, 10, opacity=.85))
    yield "note", centred(
        56, 64,
        stroke("M-6 16 V-20 L18 -26 V10", INK, 12) + ellipse(-13, 18, 11, 9, INK) + ellipse(11, 12, 11, 9, INK)
        + stroke("M-6 16 V-20 L18 -26 V10", LILAC, 4))
    yield "zzz", centred(
        64, 64,
        stroke("M-22 2 H-2 L-22 24 H-2 M6 -24 H24 L6 -6 H24", INK, 11) + stroke("M-22 2 H-2 L-22 24 H-2 M6 -24 H24 L6 -6 H24", WHITE, 4))
    for n, c in enumerate((BERRY, HONEY, LAGOON, LEAF, LILAC)):
        yield "confetti_%d" % (n + 1), centred(32, 32, rect(-11, -6, 22, 12, c, 3, transform="rotate(24)"))
    for n, x in enumerate((puff(0, 0, 1), puff(0, 0, 1, "#F4F8FF", .95, "#DDE8F6"), puff(0, 0, 1, "#6670B4", .8))):
        yield "cloud_%d" % (n + 1), centred(290, 130, group(x, 0, 18))
    # A dandelion's seed on the wind.
    yield "seed", centred(
        72, 96,
        stroke("M0 36 C3 18 -2 4 0 -10", "#B99F77", 4) + ellipse(0, 37, 4.5, 8, "#9A7B55") + "".join(
            stroke("M0 -10 L%s %s" % (x, y), WHITE, 4) + circle(x, y, 4.5, WHITE)
            for x, y in ((-28, -18), (-21, -31), (-8, -39), (8, -39), (21, -31), (28, -18))))
    yield "rainbow", svg(1040, 540, "".join(
        circle(0, 0, 506 - 25 * i, "none", c, 26) for i, c in enumerate(("#F29AAB", "#F8BE86", "#FBE08C", "#A9D894", "#94CDE6", "#BCA8E2"))),
                         box=(-520, -520, 1040, 540))
    yield "sun", centred(320, 320, sun(0, 0))
    yield "moon", centred(330, 330, moon(0, 0))
    for n, (c, art) in enumerate(((LEAF, MATERIALS["acorn"]), ("#6A77B8", MATERIALS["star"]), (LAGOON, MATERIALS["shell"]))):
        # The dial that turns while a machine works.
        yield "dial_%d" % n, centred(
            320, 320,
            path(scallop(138, 16, 0), shade(c, -.3), INK, 8) + circle(0, 0, 128, c, INK, 7) + circle(0, 0, 88, PAPER, INK, 7)
            + "".join(group(circle(0, -108, 9, PAPER), r=a) for a in range(0, 360, 45)) + rect(-118, -24, 236, 48, HONEY, 24, INK, 7)
            + stroke("M-94 -9 H60", WHITE, 7, opacity=.6) + circle(0, 0, 50, PAPER, INK, 7) + group(art(), s=.6))
    yield "clock", centred(120, 120, circle(0, 4, 46, "#5C8A4C", INK, 7) + circle(0, 0, 46, LEAF, INK, 7) + group(glyph("clock", 0, 0, 1)))
    yield "can", centred(160, 150, group(ITEMS["can"](), s=1.1))


# --- ladybugs: seen from the side, they walk to the left ---------------------------------------------------------------

DOME = "M-52 26 C-56 -30 -20 -56 12 -54 C48 -52 66 -18 62 26 C30 34 -24 34 -52 26 Z"
BUGS = {"red": ("#E5595F", INK), "yellow": (HONEY, INK), "blue": ("#6FB2DE", "#FFFDF8"), "gold": ("#FFD25E", "#D9852A")}


def shell(c, spot):
    marks = "".join(circle(x, y, r, spot) for x, y, r in ((-18, -22, 9), (18, -32, 10), (0, 8, 10), (40, -8, 11), (30, 22, 8),
                                                          (-34, 8, 8))) + stroke("M-14 -60 C-2 -30 6 0 4 40", spot, 5)
    return solid(DOME, c, marks, gloss=(-28, -30, 9), lean=(9, 7))


def head(eyes="open"):
    look = circle(-8, -2, 8, WHITE) + circle(-10, -1, 4.5, INK) if eyes == "open" else stroke("M-14 -8 l 12 12 M-2 -8 l -12 12", WHITE, 5)
    feeler = "".join(
        stroke("M%s -20 C%s -36 %s -42 %s -42" % (x, x - 2, x - 8, x - 14), INK, 6) + circle(x - 15, -42, 5, HONEY, INK, 4) for x in (-4, 10))
    return feeler + solid(blob(0, 0, 27, 24), "#5B463C", dark=0) + look + ellipse(-14, 10, 7, 4.5, BERRY, opacity=.75)


def leg():
    return stroke("M0 -8 L0 6 L-8 10", INK, 8)


def bug(c, spot, extra="", eyes="open"):
    return "".join(group(leg(), x, 34) for x in (-26, 6, 36)) + group(head(eyes), -56, 8) + shell(c, spot) + extra


def visitors():
    hat = group(
        path("M-20 0 L0 -48 L20 0 Z", LILAC, INK, 6) + circle(0, -50, 8, HONEY, INK, 5) + stroke("M-12 -14 L10 -22", CREAM, 6), 12, -52, 1, 10)
    for size, k in (("small", .8), ("big", 1.35)):
        for name, (c, spot) in BUGS.items():
            crown = group(path("M-22 0 L-26 -24 L-10 -12 L0 -28 L10 -12 L26 -24 L22 0 Z", HONEY, INK, 6), 10, -52, 1,
                          6) if size == "big" and name == "gold" else ""
            yield "%s_%s" % (size, name), centred(round(200 * k), round(170 * k), group(bug(c, spot, crown), 6 * k, 14 * k, k))
    yield "event", centred(250, 220, group(bug(ROSE, CREAM, hat), 8, 22, 1.2))
    yield "present", centred(250, 240, group(bug("#8FCB74", "#4E7F49", group(ITEMS["giftbox"](), 6, -82, .62)), 8, 52, 1.1))
    for name, (c, spot) in list(BUGS.items()) + [("event", (ROSE, CREAM)), ("present", ("#8FCB74", "#4E7F49"))]:
        yield "part_shell_" + name, centred(140, 110, group(shell(c, spot), -5, 10))
    yield "part_head", centred(76, 90, group(head(), 6, 14), pivot=(.8, .7))
    yield "part_head_dizzy", centred(76, 90, group(head("dizzy"), 6, 14), pivot=(.8, .7))
    yield "part_leg", svg(28, 36, leg(), box=(-18, -14, 28, 36), pivot=(.64, .15))
    yield "part_hat", centred(70, 80, group(hat, -12, 80), pivot=(.5, .85))
    yield "part_crown", centred(70, 50, group(path("M-22 0 L-26 -24 L-10 -12 L0 -28 L10 -12 L26 -24 L22 0 Z", HONEY, INK, 6), 0, 14), pivot=(.5, .78))
    yield "part_gift", centred(110, 110, group(ITEMS["giftbox"](), 0, 0, .62))


def pictures():
    for name, art in particles():
        yield "fx", "fx_" + name, art
    for name, art in visitors():
        yield "ladybug", name, art
