#!/usr/bin/env python3
"""Small things the player collects: combine materials and inventory items.

Each is drawn around 0, 0 within 64 units to every side, so that other pictures can set them down anywhere.
"""
import math

from kit import *

DROP = mirrored([(0, -56, 0), (22, -22), (40, 14), (28, 46), (0, 56)])


def glass(d, liquid, level, inside=""):
    """A bottle's outline, filled up to the height `level`."""
    return solid(d, "#E8F4F4", clip(d, rect(-70, level, 140, 140, liquid) + rect(-70, level, 140, 6, shade(liquid, .45)) + inside), dark=.14)


def face(y=0, gap=13, w=4):
    """The tiny sleepy face of things that have a will of their own."""
    return "".join(stroke("M%s %s q 5 5 10 0" % (x - 5, y), INK, w)
                   for x in (-gap, gap)) + "".join(ellipse(x, y + 9, 6, 4, BERRY, opacity=.4)
                                                   for x in (-gap - 9, gap + 9)) + stroke("M-4 %s q 4 4 8 0" % (y + 7), INK, w)


def parcel(cloth, knot, spots=()):
    body = mirrored([(0, -18), (34, -8), (54, 26), (40, 52), (0, 56)])
    marks = "".join(circle(x, y, r, shade(cloth, .5)) for x, y, r in spots)
    return (
        solid(smooth([(-6, -18), (-44, -44), (-50, -18), (-34, -6)]), knot, dark=0) + solid(smooth([(6, -18), (44, -44), (50, -18),
                                                                                                    (34, -6)]), knot, dark=0)
        + solid(body, cloth, marks + stroke("M-10 -6 C-22 10 -30 24 -32 40 M10 -6 C20 8 28 20 30 34", shade(cloth, -.25), THIN), gloss=(-30, 14, 10))
        + solid(blob(0, -17, 15, 12), knot, dark=0))


def chest(colour, band, mark):
    lid = "M-50 -14 L-50 -22 C-50 -48 -34 -52 0 -52 C34 -52 50 -48 50 -22 L50 -14 Z"
    return (solid("M-46 -12 L46 -12 L46 42 C46 50 42 52 36 52 L-36 52 C-42 52 -46 50 -46 42 Z", colour,
                  rect(-34, -12, 11, 70, band) + rect(23, -12, 11, 70, band)) + solid(lid, shade(colour, .2),
                                                                                      rect(-36, -56, 11, 60, band) + rect(25, -56, 11, 60, band))
            + mark)


def ticket(colour, mark):
    d = "M-56 -32 L56 -32 L56 -10 C44 -10 44 10 56 10 L56 32 L-56 32 L-56 10 C-44 10 -44 -10 -56 -10 Z"
    return group(solid(d, colour, stroke("M26 -26 L26 26", shade(colour, -.25), 4, stroke_dasharray="3 9") + mark), r=-14)


def token(colour, mark):
    return (solid(blob(4, 6, 50, 50), shade(colour, -.35), dark=0)
            + solid(blob(-2, 0, 50, 50), colour,
                    circle(-2, 0, 37, shade(colour, .3)) + circle(-2, 0, 37, "none", shade(colour, -.22), 5)) + group(mark, -2, 0)
            + stroke("M-40 -14 C-36 -30 -24 -40 -14 -42", WHITE, 5, opacity=.7))


def shell():
    d = smooth([(0, 46, 0), (-30, 34), (-54, -6), (-36, -38), (0, -50), (36, -38), (54, -6), (30, 34)])
    ribs = "".join(stroke("M0 44 Q%s 0 %s %s" % (x * .9, x, y), shade(ROSE, -.24), THIN) for x, y in ((-38, -22), (-14, -44), (14, -44), (38, -22)))
    return solid("M-18 34 L18 34 L22 52 L-22 52 Z", shade(ROSE, -.1), dark=0) + solid(d, ROSE, ribs, gloss=(-30, -16, 10))


def conch():
    d = smooth([(-50, 26), (-38, -18), (-6, -44), (14, -56, 0), (22, -36), (48, -12), (52, 18), (26, 46), (-16, 50)])
    return solid(
        d, "#F6C79A",
        stroke("M22 -34 C4 -30 -8 -26 -14 -20 M44 -14 C14 -16 -14 -8 -30 8 M18 48 C-8 30 -26 22 -46 24", "#D99A6C", THIN)
        + path(smooth([(44, -2), (48, 22), (24, 40), (0, 28), (18, 12)]), "#FBE3D2", "#C9805E", THIN), gloss=(-8, -30, 9))


def feather():
    d = smooth([(-42, 48, 0), (-40, 10), (-8, -38), (44, -54, 0), (42, -8), (6, 28)])
    return group(
        solid(
            d, "#A9D3EC",
            path("M-42 48 C-10 20 16 -14 40 -50 L60 -40 L20 50 Z", "#8DBFDF", "none")
            + stroke("M-34 14 L-22 26 M-20 -12 L-4 6 M2 -34 L16 -16", shade("#8DBFDF", -.18), THIN), dark=0)
        + stroke("M-54 58 C-26 34 8 0 34 -40", INK, 6) + stroke("M-54 58 C-26 34 8 0 34 -40", CREAM, 2))


def cone():
    out = solid(mirrored([(0, -46), (30, -30), (42, 8), (24, 46), (0, 56)]), "#A8754C")
    rows = ((-26, (-14, 14)), (-6, (-27, 0, 27)), (14, (-18, 18)), (32, (-12, 12)), (46, (0, )))
    return out + "".join(
        path(smooth([(x - 15, y - 8, 0), (x + 15, y - 8, 0), (x + 8, y + 8), (x - 8, y + 8)]), ("#C68F5F", "#B9814F")[i % 2], INK, 4)
        for i, (y, xs) in enumerate(rows)
        for x in xs) + leaf(2, -42, 26, 13, 38, w=6, vein=False) + leaf(-2, -42, 24, 13, -30, shade(LEAF, .2), 6, False)


def maple():
    half = [(0, -58, 0), (11, -36), (26, -42, 0), (25, -18), (56, -20, 0), (44, -2), (50, 8, 0), (22, 22), (22, 32, 0), (0, 30, 0)]
    return solid(mirrored(half, tension=.6), "#E9784E", stroke("M0 30 L0 -36 M0 18 L36 -10 M0 18 L-36 -10", shade("#E9784E", -.3), THIN)) + cord(
        "M0 32 Q2 46 12 56", "#B9553B", 3, 4)


def snow():
    arm = "M0 0 L0 -50 M0 -30 L-14 -44 M0 -30 L14 -44"
    return "".join(group(stroke(arm, INK, 21), r=a)
                   for a in range(0, 360, 60)) + "".join(group(stroke(arm, "#BFE6F7", 9), r=a) for a in range(0, 360, 60)) + circle(0, 0, 11, WHITE)


def yarn():
    c = LILAC
    return (cord("M34 34 C56 40 62 54 44 58", c, 5, 5) + solid(
        blob(-2, 0, 48, 48), c, "".join(
            stroke(d, shade(c, -.26), THIN)
            for d in ("M-46 -18 C-20 -40 16 -44 36 -30", "M-50 0 C-22 -26 20 -30 44 -14", "M-46 20 C-20 -8 20 -14 46 2",
                      "M-30 40 C-30 10 -12 -20 12 -46", "M-10 48 C-12 20 8 -10 34 -30")), gloss=(-30, -24, 9)))


def boat():
    return (solid("M0 -50 L34 12 L-34 12 Z", CREAM, path("M0 -50 L0 12 L34 12 Z", "#E5D6BE", "none"), dark=0)
            + solid("M-60 4 L-24 14 L24 14 L60 4 L34 46 L-34 46 Z", "#FFFDF8", path("M60 4 L24 14 L0 46 L34 46 Z", "#E5D6BE", "none"), dark=0)
            + stroke("M-54 56 q 10 -7 20 0 t 20 0 t 20 0 t 20 0 t 20 0", "#8FC4E0", 6))


def lantern():
    return (stroke("M-24 -34 C-24 -62 24 -62 24 -34", INK, 7) + ellipse(0, 10, 58, 54, HONEY, opacity=.25)
            + glass("M-30 -28 L30 -28 C42 -10 42 34 28 46 L-28 46 C-42 34 -42 -10 -30 -28 Z", "#FFE9A8", -28,
                    circle(0, 12, 21, "#FFF6CF") + circle(0, 12, 11, HONEY)) + solid("M-34 -40 L34 -40 L34 -24 L-34 -24 Z", "#8A9A6B", dark=0)
            + solid("M-34 42 L34 42 L30 56 L-30 56 Z", "#8A9A6B", dark=0))


def hourglass():
    g = "M-30 -44 L30 -44 C30 -16 8 -10 8 0 C8 10 30 16 30 44 L-30 44 C-30 16 -8 10 -8 0 C-8 -10 -30 -16 -30 -44 Z"
    return solid(g, "#E8F4F4",
                 path("M-24 -26 L24 -26 L6 -6 L-6 -6 Z M-30 46 C-20 22 20 22 30 46 Z", HONEY, "none") + stroke("M0 -6 L0 30", HONEY, 5),
                 dark=.14) + "".join(solid("M-42 %s L42 %s L42 %s L-42 %s Z" % (y, y, y + 13, y + 13), WOOD, dark=0) for y in (-56, 43))


def cloud(x=0, y=0, s=1, c=WHITE, extra=""):
    return group(
        solid(smooth([(-50, 26), (-58, 4), (-36, -12), (-18, -36), (16, -34), (30, -14), (54, -6), (54, 22), (30, 32), (-26, 32)]), c, extra), x, y,
        s)


def watch():
    return (circle(0, -52, 10, "none", INK, 7) + solid(blob(0, 8, 46, 46), HONEY,
                                                       circle(0, 8, 33, CREAM) + circle(0, 8, 33, "none", shade(HONEY, -.3), 5), gloss=None)
            + stroke("M0 8 L0 -12 M0 8 L13 16", INK, 6) + solid("M-9 -48 L9 -48 L9 -36 L-9 -36 Z", HONEY, dark=0)
            + "".join(circle(28 * math.cos(a * math.pi / 2), 8 + 28 * math.sin(a * math.pi / 2), 2.6, INK) for a in range(4)))


def can(c=LAGOON):
    return (cord("M26 6 C46 4 40 -22 54 -32", c, 8, 6) + stroke("M-30 -14 C-64 -20 -62 28 -30 26", INK, 17)
            + stroke("M-30 -14 C-64 -20 -62 28 -30 26", shade(c, -.15), 5)
            + solid("M-30 -24 L24 -24 L30 40 C30 48 26 50 20 50 L-28 50 C-34 50 -36 48 -36 40 Z", c, rect(-50, 6, 100, 12, shade(c, .5)))
            + stroke("M-16 -26 C-14 -46 10 -46 10 -26", INK, 7) + group(solid(blob(0, 0, 17, 10), HONEY, dark=0), 56, -38, 1, 36)
            + stroke("M-24 -12 L-26 -2", WHITE, 6, opacity=.6))


def can_drops():
    return group(can(), -6, 6, .92) + "".join(group(path(DROP, "#8ED0EE", INK, 14), x, y, .2) for x, y in ((50, 0), (60, 22)))


def umbrella():
    d = smooth([(-56, 4, 0), (-40, -34), (0, -52), (42, -36), (58, 4, 0), (28, -4), (0, 4, 0), (-28, -4)])
    return cord("M0 -4 L0 40 C0 58 24 58 24 42", WOOD, 5, 5) + solid(
        d, LEAF, stroke("M0 -50 L0 2 M-4 -48 C-20 -34 -28 -18 -28 -4 M4 -48 C20 -34 28 -18 28 -4", shade(LEAF, -.26), THIN)) + cord(
            "M0 -54 L0 -58", LEAF, 3, 4)


def hat():
    return solid(blob(0, 24, 60, 20), "#F2D28B", stroke("M-50 26 C-24 38 24 38 50 26", "#CFA65A", THIN)) + solid(
        "M-34 20 C-34 -36 34 -36 34 20 C18 28 -18 28 -34 20 Z", "#F6DC9E", path("M-40 2 C-18 12 18 12 40 2 L40 30 L-40 30 Z", BERRY, "none"),
        gloss=(-16, -14, 9))


def crown_flower():
    out = ellipse(0, 6, 48, 30, "none", INK, 20) + ellipse(0, 6, 48, 30, "none", LEAF, 8)
    for i, (x, y, c) in enumerate(((-46, 8, ROSE), (-26, 30, HONEY), (4, 36, BERRY), (33, 26, "#F7F1FF"), (47, 2, ROSE))):
        out += group(
            "".join(group(ellipse(0, -11, 7, 9, c, INK, 4), r=a) for a in range(0, 360, 72)) + circle(0, 0, 6,
                                                                                                      shade(HONEY, -.05) if c != HONEY else PEACH), x,
            y)
    return out


def watermelon():
    return group(
        solid(
            "M-58 -20 L58 -20 C54 34 22 52 0 52 C-22 52 -54 34 -58 -20 Z", "#6FB368",
            path("M-50 -24 L50 -24 C46 26 18 42 0 42 C-18 42 -46 26 -50 -24 Z", "#DDF0C2", "none")
            + path("M-42 -24 L42 -24 C38 20 16 33 0 33 C-16 33 -38 20 -42 -24 Z", "#EE6A6A", "none")
            + "".join(ellipse(x, y, 3.5, 5.5, INK) for x, y in ((-22, -4), (0, -2), (22, -4), (-11, 14), (11, 14)))), r=-10)


def cake():
    return (solid("M-48 -4 L48 -16 L48 38 L-48 48 Z", "#F9E3B5", path("M-50 16 L50 5 L50 15 L-50 27 Z", BERRY, "none"), dark=.1)
            + solid(smooth([(-48, 0, 0), (-30, -34), (20, -42), (50, -18, 0), (40, -4), (28, -10), (14, 4), (0, -6), (-14, 8),
                            (-32, -2)]), CREAM, dark=.08) + solid(mirrored([(0, -58), (14, -54), (12, -40), (0, -30)]), "#E5595F", dark=0)
            + leaf(2, -54, 13, 7, 60, w=4, vein=False) + leaf(-2, -54, 13, 7, -50, w=4, vein=False))


def snowman():
    return (solid(blob(0, 26, 36, 30), WHITE) + solid(blob(0, -18, 26, 24), WHITE, gloss=None) + circle(-9, -20, 3.6, INK) + circle(9, -20, 3.6, INK)
            + path("M-2 -14 L16 -10 L-2 -7 Z", PEACH, INK, 3) + solid("M-26 -4 C-12 6 12 6 26 -4 L28 6 C12 16 -12 16 -28 6 Z", BERRY, dark=0)
            + solid("M12 6 L26 6 L28 28 L14 28 Z", BERRY, dark=0) + circle(-8, 30, 3.6, INK) + circle(-8, 44, 3.6, INK)
            + solid("M-18 -40 L18 -40 L14 -60 L-14 -60 Z", "#5B6B8C", dark=0) + stroke("M-27 -39 L27 -39", INK, 9))


def photo():
    return group(
        solid(
            "M-44 -50 L44 -50 L44 52 L-44 52 Z", CREAM,
            rect(-34, -40, 68, 66, "#BFE3F2") + path("M-34 26 L-34 6 C-16 -8 4 0 34 8 L34 26 Z", LEAF, "none") + circle(18, -22, 10, HONEY)
            + ellipse(-6, 12, 15, 14, ROSE, INK, 4) + circle(-11, 10, 2, INK) + circle(-2, 10, 2, INK)), r=9)


def doll():
    return solid(
        mirrored([(0, -56), (24, -46), (26, -20), (38, 14), (30, 50), (0, 56)]), BERRY,
        path(blob(0, -26, 17, 17), "#FBE3C9", INK, 4) + path(mirrored([(0, 4), (18, 10), (20, 34), (0, 44)]), HONEY, "none")
        + group(heart(0, 0, 10, BERRY, 0), 0, 25)) + circle(-6, -28, 2.6, INK) + circle(6, -28, 2.6, INK) + stroke("M-4 -20 q 4 4 8 0", INK, 3)


def letter_bottle():
    d = "M-13 -40 L13 -40 L13 -20 C36 -10 36 10 36 24 L36 40 C36 50 30 54 22 54 L-22 54 C-30 54 -36 50 -36 40 L-36 24 C-36 10 -36 -10 -13 -20 Z"
    return group(
        solid("M-11 -56 L11 -56 L11 -38 L-11 -38 Z", WOOD, dark=0)
        + solid(d, "#CDEBE4",
                path("M-20 0 L20 -6 L22 36 L-18 42 Z", CREAM, "#C9B28E", 4) + stroke("M-8 12 L10 9 M-7 24 L11 21", "#C9B28E", 4), gloss=(-26, 12, 9)),
        r=16)


def crystal():
    def shard(x, y, w, h, c, r):
        return group(
            solid("M0 %s L%s %s L%s 0 L%s 0 L%s %s Z" % (-h, w, -h * .7, w * .8, -w * .8, -w, -h * .7), c,
                  path("M0 %s L%s %s L%s 0 L0 0 Z" % (-h, w, -h * .7, w * .8), shade(c, -.2), "none"), dark=0), x, y, 1, r)

    return shard(-24, 44, 15, 60, "#C9B4F0", -24) + shard(26, 44, 15, 54, "#C9B4F0", 26) + shard(0, 48, 21, 100, LILAC, 0) + solid(
        smooth([(-50, 42), (-20, 34), (20, 34), (50, 42), (40, 56), (-40, 56)]), "#8A7B96", dark=0)


def scissors():
    return (stroke("M-14 10 L30 -52 M14 10 L-30 -52", INK, 20) + stroke("M-14 10 L30 -52 M14 10 L-30 -52", "#D9E3E6", 7)
            + circle(0, -10, 6, HONEY, INK, 5)
            + "".join(ellipse(x, 32, 15, 19, "none", INK, 20) + ellipse(x, 32, 15, 19, "none", CORAL, 8) for x in (-23, 23)))


def picnic():
    weave = "".join(stroke("M-60 %s L60 %s" % (y, y), "#C6905A", THIN)
                    for y in (14, 28, 42)) + "".join(stroke("M%s 0 L%s 60" % (x, x), "#C6905A", THIN) for x in (-30, -10, 10, 30))
    return (stroke("M-36 0 C-36 -62 36 -62 36 0", INK, 17) + stroke("M-36 0 C-36 -62 36 -62 36 0", WOOD, 5)
            + solid("M-50 0 L50 0 L42 46 C40 52 36 54 30 54 L-30 54 C-36 54 -40 52 -42 46 Z", WOOD, weave)
            + solid("M-54 -8 L54 -8 L50 14 L34 8 L18 18 L0 8 L-18 18 L-34 8 L-50 14 Z", CREAM, "".join(
                rect(x, -10, 11, 40, ROSE, opacity=.7) for x in (-46, -24, -2, 20, 42)), dark=0))


MATERIALS = {
    "bud": lambda: cord("M0 58 C-4 40 2 26 0 8", LEAF, 5, 5) + leaf(0, 44, 44, 22, 62) + leaf(0, 50, 36, 18, -58, shade(LEAF, .2)) + solid(
        mirrored([(0, -58, 0), (22, -34), (28, -6),
                  (0, 14)]), ROSE, path("M0 -60 C-24 -30 -18 0 0 14 C8 -4 8 -34 0 -60 Z", shade(ROSE, .3), "none"), gloss=None) + path(
                      "M-27 -8 C-22 22 22 22 27 -8 C16 2 8 2 0 -6 C-8 2 -16 2 -27 -8 Z", LEAF),
    "dew": lambda: solid(DROP, "#9ADAF0", ellipse(12, 32, 18, 12, WHITE, opacity=.4), gloss=(-18, 10, 15)) + face(18, 12), "pollen": lambda: "".join(
        solid(blob(x, y, r, r * .94), c, gloss=(x - r * .4, y - r * .35, r * .25))
        for x, y, r, c in ((-22, 20, 28, HONEY), (24, 26, 24, "#FFD977"),
                           (4, -18, 30, "#FFCF5C"))) + sparkle(44, -38, 18, WHITE) + sparkle(-44, -30, 13, HONEY) + sparkle(50, -4, 9, HONEY),
    "clover": lambda: cord("M2 8 C6 28 14 42 26 56", LEAF, 5, 5) + "".join(
        group(heart(0, -26, 24, LEAF if a % 180 else shade(LEAF, .2)) + stroke("M0 -8 L0 -26", shade(LEAF, -.25), 4), 0, -8, 1, a + 45)
        for a in (0, 90, 180, 270)), "cone": cone, "shell": shell, "conch": conch, "feather": feather, "maple": maple, "snow": snow, "yarn": yarn,
    "boat": boat, "lantern": lantern,
    "pebble": lambda: solid(smooth([(-52, 30), (-42, -14), (-6, -34), (38, -20), (54, 20), (34, 42),
                                    (-28, 44)]), "#A9B4BC", stroke("M-46 10 C-10 -6 20 30 56 8", "#D9E0E2", 8), gloss=(-24, -10, 11)),
    "acorn": lambda: solid(mirrored([(0, -10), (36, -10), (32, 26), (10, 50), (0, 58, 0)]), "#D99E5B", gloss=(-16, 18, 12)) + solid(
        mirrored([(0, -46), (34, -36), (46, -8),
                  (0, 2)]), "#8F6244", "".join(circle(x, y, 4, "#B5835B") for x, y in ((-26, -14), (-10, -26), (8, -12), (24, -22),
                                                                                       (-8, -8)))) + cord("M0 -46 Q2 -54 10 -58", "#8F6244", 4, 4),
    "mushroom": lambda: solid(mirrored([(0, -4), (18, 0), (20, 36), (16, 54), (0, 56)]), "#FBEBD3") + solid(
        mirrored([(0, -52), (40, -34), (56, 4), (0, 12)]), "#E5595F",
        circle(-20, -18, 11, CREAM) + circle(18, -28, 9, CREAM) + circle(34, -2, 7, CREAM), gloss=None),
    "honey": lambda: glass("M-36 -26 L36 -26 C48 -14 46 40 36 52 L-36 52 C-46 40 -48 -14 -36 -26 Z", HONEY, -12) + solid(
        "M-38 -46 L38 -46 L38 -26 L-38 -26 Z", CREAM, path("M-40 -34 L40 -34 L40 -24 L-40 -24 Z", ROSE, "none"), dark=0) + path(
            smooth([(-20, 8), (20, 8), (20, 34),
                    (-20, 34)], tension=.5), CREAM, INK, THIN) + group(heart(0, 0, 9, BERRY, 0), 0, 21), "berry": lambda: "".join(
                        circle(x, y, 15, BERRY if (x + y) % 2 else shade(BERRY, .12), INK, 5) + circle(x - 4, y - 5, 3.5, WHITE, opacity=.7)
                        for x, y in ((-26, -12), (0, -15), (26, -12), (-31, 10), (-10, 9), (12, 8), (31, 10), (-20, 30), (1, 29), (21, 31), (-8, 47),
                                     (10, 47))) + "".join(leaf(0, -24, 32, 14, a, w=5, vein=False) for a in (-70, -30, 14, 62)),
    "cotton": lambda: cord("M0 62 C2 44 0 36 0 26", "#A9794F", 5, 5) + "".join(
        solid(blob(x, y, 25, 24), c, dark=.1) for x, y, c in ((-24, 2, "#F7F1E8"), (24, 2, "#F7F1E8"), (0, -24, WHITE), (0, 12, WHITE))) + "".join(
            group(path("M0 0 C-10 -10 -8 -26 0 -34 C8 -26 10 -10 0 0 Z", "#B98A5E", INK, 5), 0, 44, 1, r)
            for r in (-58, 0, 58)), "ribbon": lambda: solid("M-8 4 L-34 54 L-14 48 L-4 58 L8 8 Z", shade(BERRY, -.12), dark=0) +
    solid("M8 4 L34 54 L14 48 L4 58 L-8 8 Z", shade(BERRY, -.04), dark=0) + "".join(
        group(solid(smooth([(0, 0), (26, -30), (54, -28), (56, 6),
                            (30, 14)]), BERRY, stroke("M10 -6 L34 -14", shade(BERRY, -.3), THIN), dark=.12), 0, -8, (k, 1))
        for k in (1, -1)) + solid(blob(0, -10, 14, 13), shade(BERRY, .15), dark=0),
    "button": lambda: solid(blob(0, 0, 50, 50), WOOD,
                            circle(0, 0, 35, "none", shade(WOOD, -.24), 6) + stroke("M-44 -20 C-20 -30 10 -20 30 -34", shade(WOOD, -.14), 4)
                            ) + "".join(circle(x, y, 7, INK) for x in (-12, 12)
                                        for y in (-12, 12)) + stroke("M-12 -12 L12 12 M12 -12 L-12 12", ROSE, 5),
    "bell": lambda: solid(mirrored([(0, -44), (24, -34), (30, 0), (50, 32),
                                    (0, 36)]), HONEY, path("M-50 16 L50 16 L50 26 L-50 26 Z", shade(HONEY, -.2), "none"), gloss=(-18, -12, 12)
                          ) + solid(blob(0, 44, 11, 11), shade(HONEY, -.3), dark=0) + circle(0, -50, 8, "none", INK, 6) + leaf(
                              4, -44, 30, 13, 74, w=5, vein=False) + leaf(-4, -44, 30, 13, -74, w=5, vein=False), "marble": lambda: solid(
                                  blob(0, 0, 50, 50), "#BFE9F0",
                                  path("M-34 -10 C-20 -44 16 -24 6 2 C-2 26 30 30 36 10 C26 50 -18 40 -16 8 C-16 -8 -24 -12 -34 -10 Z", CORAL, "none")
                                  + path("M-6 -34 C16 -36 34 -14 22 4 C20 -14 8 -24 -6 -34 Z", HONEY, "none") + path(
                                      "M-40 14 C-30 34 -12 42 4 42 C-14 34 -26 24 -40 14 Z", LEAF, "none"), gloss=(-24, -24, 12)),
    "star": lambda: group(star(0, 0, 54, HONEY, inner=.54) + star(-2, -2, 27, "#FFE08A", 0, inner=.54) + face(2, 13), 0, 4, 1, -10) + sparkle(
        46, -42, 13, HONEY), "moon": lambda: solid(smooth([(14, -54, 0), (-32, -44), (-52, 4), (-26, 48), (24, 50, 0), (-6, 22),
                                                           (-12, -20)]), "#FFE9A8",
                                                   circle(-34, 2, 7, "#F3CF79") + circle(-20, 32, 5, "#F3CF79") + circle(-22, -30, 5, "#F3CF79"), dark
                                                   =.12) + star(32, -8, 18, HONEY, 6) + sparkle(44, 26, 9, HONEY), "scale": lambda:
    solid("M0 -52 C30 -52 46 -34 46 -8 C46 26 20 46 0 58 C-20 46 -46 26 -46 -8 C-46 -34 -30 -52 0 -52 Z", ROSE, "".join(
        ellipse(0, 62, rx, ry, c)
        for rx, ry, c in
        ((64, 92, HONEY), (54, 72, MINT), (44, 52, "#8FC6EC"),
         (32, 32, LILAC))), gloss=(-24, -22, 13)), "sunshine": lambda: ellipse(0, 14, 60, 52, HONEY, opacity=.25) + glass(
             "M-18 -34 L18 -34 L18 -20 C46 -10 46 16 44 32 C42 50 30 54 20 54 L-20 54 C-30 54 -42 50 -44 32 C-46 16 -46 -10 -18 -20 Z", "#FFE08A", -6,
             "".join(group(stroke("M0 -25 L0 -31", HONEY, 6), 0, 22, 1, a)
                     for a in range(0, 360, 45)) + circle(0, 22, 17, HONEY)) + solid("M-20 -54 L20 -54 L20 -34 L-20 -34 Z", WOOD, dark=0),
    "cloud": lambda: group(path(DROP, "#8ED0EE", INK, 20), -22, 46, .2) + group(path(DROP, "#8ED0EE", INK, 20), 6, 52, .2) + group(
        path(DROP, "#8ED0EE", INK, 20), 32, 45, .2) + cloud(0, -10, 1, "#F4FAFF") + group(face(0, 13), -2, -10), "key": lambda: group(
            ellipse(0, -34, 18, 18, "none", INK, 24) + stroke("M0 -14 L0 52 M2 28 L22 28 M2 48 L18 48", INK, 22) + ellipse(
                0, -34, 18, 18, "none", "#B5A15C", 10) + stroke("M0 -14 L0 52 M2 28 L22 28 M2 48 L18 48", "#B5A15C", 8) + path(
                    smooth([(-8, -16), (8, -18), (9, 4), (2, 14),
                            (-7, 6)]), LEAF, "none") + circle(-18, -46, 7, LEAF) + circle(-8, -53, 6, shade(LEAF, .2)), 0, 2, 1, 28),
    "dream": lambda: solid(smooth([(-6, -36, 0), (-40, -6), (-38, 34), (0, 52), (38, 34),
                                   (40, -6)]), LILAC, ellipse(0, 42, 30, 20, shade(LILAC, .4)), gloss=(-24, -2, 11)) + face(12, 14) + leaf(
                                       -4, -34, 26, 13, -40, w=6, vein=False) + leaf(-4, -34, 28, 14, 40, w=6, vein=False) + stroke(
                                           "M30 -52 L44 -52 L30 -36 L44 -36 M50 -28 L58 -28 L50 -19 L58 -19", INK, 5),
}

ITEMS = {
    "can": can_drops, "umbrella": umbrella, "hat": hat, "crown": crown_flower, "melon": watermelon, "cake": cake, "snowman": snowman, "photo": photo,
    "doll": doll, "bottle": letter_bottle, "crystal": crystal, "scissors": scissors, "picnic": picnic, "watch": watch, "hourglass": hourglass,
    "boots": lambda: "".join(
        group(
            solid("M-16 -46 L18 -46 L18 4 C40 6 48 18 46 34 L-18 34 Z", c, rect(-30, -50, 60, 15, shade(c, .45))) + solid(
                "M-20 32 L48 32 L48 44 L-20 44 Z", "#8A5F45", dark=0), x, y) for x, y, c in ((-30, -6, shade(CORAL, -.15)), (0, 10, CORAL))),
    "badge_ticket": lambda: ticket(ROSE, star(-14, 0, 19, HONEY, 5)), "ampoule": lambda: group(
        solid("M-9 -58 L9 -58 L7 -34 L-7 -34 Z", "#F7C6D2", dark=0) + glass(
            "M-8 -36 L8 -36 C14 -24 28 -18 28 2 L28 38 C28 50 20 56 0 56 C-20 56 -28 50 -28 38 L-28 2 C-28 -18 -14 -24 -8 -36 Z", BERRY, 0,
            star(0, 26, 15, "#FFE08A", 0)), r=14) + sparkle(42, -34, 15, HONEY) + sparkle(-40, 8, 10, HONEY), "map": lambda: solid(
                "M-54 -34 L-18 -44 L18 -34 L54 -44 L54 34 L18 44 L-18 34 L-54 44 Z", "#F3DDAE",
                path("M-18 -50 L18 -38 L18 50 L-18 38 Z", "#E6C98F", "none") + stroke("M-38 22 C-26 0 -6 24 8 4", CORAL, 6, stroke_dasharray="2 12")
            ) + stroke("M20 -18 L38 0 M38 -18 L20 0", BERRY, 9), "token_leaf": lambda: token("#D8DFDA", leaf(0, 22, 42, 22, 14, w=5)),
    "token_star": lambda: token(HONEY, star(0, 0, 24, CREAM, 5)), "water": lambda: glass(
        "M-14 -48 L14 -48 L14 -22 C30 -10 48 14 42 36 C38 52 24 54 0 54 C-24 54 -38 52 -42 36 C-48 14 -30 -10 -14 -22 Z", "#8ED0EE", 2,
        circle(-12, 24, 6, WHITE, opacity=.7) + circle(8, 36, 4.5, WHITE, opacity=.7) + circle(14, 16, 4, WHITE, opacity=.7)) + solid(
            "M-17 -58 L17 -58 L17 -44 L-17 -44 Z", LEAF, dark=0),
    "compost": lambda: solid("M-38 -30 C-50 10 -48 40 -42 54 L42 54 C48 40 50 10 38 -30 Z", "#D9BC8F",
                             path(blob(0, 18, 22, 20), CREAM, "none") + group(leaf(0, 16, 26, 13, 22, w=4, vein=False), 0, 14)) + solid(
                                 smooth([(-40, -30), (-22, -46), (0, -52), (24, -44), (40, -30), (0, -22)]), SOIL,
                                 circle(-12, -38, 4, "#A9794F") + circle(12, -36, 4, "#A9794F"), dark=0),
    "shovel": lambda: group(
        cord("M0 -14 L0 -38", "#D9E3E6", 5, 5) + solid("M-11 -60 L11 -60 L9 -32 L-9 -32 Z", CORAL, dark=0) + solid(
            "M-24 -14 L24 -14 L22 26 C18 44 8 54 0 60 C-8 54 -18 44 -22 26 Z", "#C9D6DA", stroke("M0 -6 L0 30", "#93A5AD", 6)), r=38),
    "letter": lambda: group(
        solid("M-54 -34 L54 -34 L54 38 L-54 38 Z", CREAM, stroke("M-54 38 L-12 4 M54 38 L12 4", "#DCC7A4", THIN)) + path(
            "M-54 -34 L0 14 L54 -34", CREAM) + group(heart(0, 0, 15, BERRY, 5), 0, 10), r=-7),
    "bundle": lambda: parcel("#A9C47A", "#93AE64", (
        (-22, 30, 7), (14, 40, 6), (22, 14, 6), (-4, 12, 5))), "silk": lambda: parcel(LILAC, HONEY, (
            (-20, 34, 6), (10, 24, 7),
            (24, 42, 5))), "starbox": lambda: chest("#6A77B8", HONEY, star(0, -10, 19, HONEY, 6)) + sparkle(50, -46, 12, HONEY),
    "giftbox": lambda: solid("M-44 -12 L44 -12 L40 54 L-40 54 Z", MINT, rect(-10, -14, 20, 80, BERRY)) + "".join(
        group(solid(smooth([(0, 0), (12, -26), (38, -24), (32, 0)]), BERRY, dark=0), 0, -28, (k, 1))
        for k in (1, -1)) + solid("M-52 -32 L52 -32 L52 -10 L-52 -10 Z", shade(MINT, .3), rect(-10, -40, 20, 40, BERRY)),
    "coral": lambda: stroke(
        "M0 54 C-2 26 4 6 0 -20 M0 26 C-24 18 -36 0 -36 -26 M-30 2 L-52 -8 M2 14 C22 6 34 -10 32 -38 M30 -12 L52 -22 M0 -20 L-14 -50 M0 -20 L12 -54",
        INK, 22
    ) + stroke(
        "M0 54 C-2 26 4 6 0 -20 M0 26 C-24 18 -36 0 -36 -26 M-30 2 L-52 -8 M2 14 C22 6 34 -10 32 -38 M30 -12 L52 -22 M0 -20 L-14 -50 M0 -20 L12 -54",
        "#F2827A", 9) + solid(smooth([(-34, 52), (-10, 44), (12, 44), (36, 52), (26, 60), (-26, 60)]), "#E9D3A5", dark=0),
    "pearl": lambda: solid(smooth([(-14, 18, 0), (-46, -8), (-42, -42), (0, -56), (42, -42), (46, -8), (14, 18, 0)]), "#CDBBEA", "".join(
        stroke("M0 20 L%s %s" % p, shade(LILAC, -.12), THIN) for p in
        ((-34, -36), (-12, -50), (12, -50),
         (34, -36))), dark=.12) + solid(smooth([(-54, 14, 0), (-40, 44), (0, 54), (40, 44), (54, 14, 0), (20, 24),
                                                (-20, 24)]), LILAC, stroke("M-28 26 L-22 46 M0 28 L0 50 M28 26 L22 46", shade(LILAC, -.25), THIN)
                                        ) + solid(blob(0, 8, 19, 19), "#FFFDF8", gloss=(-7, 2, 6)),
    "fossil": lambda: solid(smooth([(-54, 20), (-44, -30), (-6, -50), (42, -36), (54, 14), (28, 48), (-28, 48)]), "#C9B79B",
                            stroke("M2 6 C-6 2 -2 -10 8 -8 C22 -4 20 18 2 20 C-22 20 -26 -12 -8 -24 C18 -38 42 -12 34 12", "#8A7355", 8)),
    "teacup": lambda: stroke("M36 -8 C62 -12 60 28 30 26", INK, 19) + stroke("M36 -8 C62 -12 60 28 30 26", CREAM, 6) + solid(
        blob(0, 46, 48, 10), CREAM, dark=.1) + solid(
            "M-42 -18 L42 -18 C42 22 26 44 0 44 C-26 44 -42 22 -42 -18 Z", CREAM, "".join(
                group("".join(group(ellipse(0, -7, 4, 6, ROSE), r=a) for a in range(0, 360, 72)) + circle(0, 0, 3.5, HONEY), x, y) for x, y in
                ((-20, 4), (8, 18),
                 (22, -2)))) + path(blob(0, -18, 42, 9), "#C98A5B") + stroke("M-12 -34 q -8 -10 0 -18 M10 -34 q -8 -10 0 -18", INK, 5, opacity=.5),
    "compass": lambda: solid(blob(0, 4, 50, 50), "#B98A5E", circle(0, 4, 37, CREAM), dark=.15) + circle(0, 4, 37, "none", INK, 4) + group(
        path("M0 -30 L9 0 L-9 0 Z", BERRY, INK, 4) + path("M0 30 L9 0 L-9 0 Z", "#8FB8D0", INK, 4), 0, 4, 1, 34) + circle(0, -54, 7, "none", INK, 6),
    "balloon": lambda: stroke("M2 24 C-10 38 14 46 2 62", INK, 5) + solid(mirrored([(0, -58), (34, -44), (36, -6), (10, 20),
                                                                                    (0, 22)]), "#EE6A6A", gloss=(-16, -30, 12)) + path(
                                                                                        "M-8 28 L0 18 L8 28 Z", "#EE6A6A", INK, 5),
    "kite": lambda: stroke("M-14 30 C-34 34 -20 52 -44 56", INK, 5) + group(
        solid("M0 -52 L34 -8 L0 46 L-34 -8 Z", HONEY, path("M0 -52 L34 -8 L0 -8 Z M0 46 L-34 -8 L0 -8 Z", LAGOON, "none"), dark=0) +
        stroke("M0 -48 L0 42 M-30 -8 L30 -8", INK, 4), 6, -8, 1, 22) + "".join(
            group(path("M0 0 L-9 -7 L-9 7 Z M0 0 L9 -7 L9 7 Z", BERRY, INK, 4), x, y, 1, r) for x, y, r in
            ((-26, 38, 20),
             (-38, 55, -10))), "pumpkin": lambda: cord("M0 -26 C0 -40 6 -46 14 -50", LEAF, 7, 5) + solid(blob(-26, 12, 30, 36), "#EE9348") + solid(
                 blob(26, 12, 30, 36), "#E6863A") + solid(blob(0, 12, 25, 40), "#F5A259", gloss=(-10, -6, 9)) + leaf(-2, -24, 30, 15, -66, w=5),
    "cookie": lambda: group(
        star(0, 0, 58, "#E0AA66", 7, inner=.62) + star(0, 0, 43, "#EFC389", 0, inner=.64) + "".join(
            circle(x, y, 5, "#7A4E38") for x, y in ((-14, -8), (10, -16), (4, 12), (22, 2), (-18, 16), (-2, -30))), 0, 4, 1, 12),
    "candle": lambda: path("M0 -58 C12 -44 12 -30 0 -26 C-12 -30 -12 -44 0 -58 Z", HONEY, INK, 5) + stroke("M0 -28 L0 -18", INK, 5) + solid(
        "M-30 -16 L30 -16 L30 48 C20 56 -20 56 -30 48 Z", LILAC,
        path("M-32 -18 L32 -18 L32 -2 C24 8 20 -4 12 0 C4 14 -4 8 -8 0 C-16 -4 -24 12 -32 0 Z", shade(LILAC, .5), "none")) + path(
            blob(0, -16, 30, 8), shade(LILAC, .6), INK, 5), "egg": lambda: solid(
                mirrored([(0, -54), (28, -30), (42, 14), (28, 46), (0, 54)]), "#FBEBD3", "".join(
                    ellipse(x, y, r, r * .8, c) for x, y, r, c in ((-20, -14, 8, MINT), (16, -24, 7, PEACH), (22, 12, 10, MINT), (-14, 22, 11, PEACH),
                                                                   (6, 42, 7, MINT), (-2, -4, 5, MINT))), gloss=(-20, -4, 11)),
}


def icon(art):
    return svg(144, 144, art, box=(-72, -72, 144, 144))


def pictures():
    for name, art in MATERIALS.items():
        yield "icons", "mate_" + name, icon(art())
    for name, art in ITEMS.items():
        yield "icons", "item_" + name, icon(art())
