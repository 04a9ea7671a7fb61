#!/usr/bin/env python3
"""What stands on the shelves: pots, the round pot, sprinklers, and what grows before it is a Gnarlet."""

from glyphs import glyph
from kit import *
from things import DROP, face as sleeper

# --- long pots: 480 x 168, soil at the top edge; what grows in them is drawn behind the rim ----------------------------

BODY = "M-206 34 L206 34 L182 132 C179 146 170 150 156 150 L-156 150 C-170 150 -179 146 -182 132 Z"


def dots(colour, y=92, r=13, xs=(-130, -65, 0, 65, 130)):
    return "".join(circle(x, y, r, colour) for x in xs)


def waves(colour, y):
    return stroke("M-230 %s " % y + "q 24 -22 48 0 t 48 0 " * 5, colour, 9)


def pot(colour, marks="", rim=None, over="", body=BODY):
    rim = rim or colour
    edge = rect(-224, 0, 448, 44, rim, 20, INK, LINE) + stroke("M-200 13 H150 M168 13 H176", WHITE, 7, opacity=.5) + stroke(
        "M-204 34 H204", shade(rim, -.2), 6)
    return svg(480, 172, shadow(0, 152, 214, 14) + solid(body, colour, marks, lean=(16, 10)) + edge + over, box=(-240, -8, 480, 172), pivot=(.5, .93))


def scallop_rim(colour, n=10):
    w = 432 / n
    return "".join(
        path("M%s 26 h %s v 14 a %s 20 0 0 1 %s 0 Z" % (-216 + i * w, w, w / 2, -w), colour if i % 2 else shade(colour, .4), INK, 5)
        for i in range(n))


def pots():
    yield 21, pot("#E0865F", dots(shade("#E0865F", .42)))
    yield 22, pot(
        "#F3DDB9",
        waves("#E2BE8C", 74) + "".join(
            path("M%s 126 C%s 112 %s 82 %s 82 C%s 82 %s 112 %s 126 Z" % (x, x - 34, x - 26, x, x + 26, x + 34, x), c, INK, 5)
            + stroke("M%s 122 V92 M%s 120 L%s 96 M%s 120 L%s 96" % (x, x - 3, x - 14, x + 3, x + 14), shade(c, -.25), 4)
            for x, c in ((-110, ROSE), (0, LAGOON), (110, ROSE))), LAGOON)
    yield 23, pot(
        "#B5784C", "".join(
            group(
                path("M0 26 C-24 8 -22 -14 0 -30 C22 -14 24 8 0 26 Z", c, INK, 5)
                + stroke("M0 32 V-14 M0 8 L9 -2 M0 8 L-9 -2", shade(c, -.35), 4), x, 92, 1, r)
            for x, c, r in ((-132, HONEY, -20), (-66, CORAL, 14), (0, "#E9A24E", -8), (66, CORAL, 22), (132, HONEY, -14))), "#8F5B3D")
    snowy = "".join(circle(x, y, 6, "#DDEAF6") for x, y in ((-160, 70), (-120, 118), (120, 120), (162, 74), (-96, 62), (98, 64)))
    yield 24, pot(
        WHITE, snowy, "#D9685F",
        circle(-30, 84, 8, INK) + circle(30, 84, 8, INK) + path("M-4 92 L40 101 L-4 109 Z", PEACH, INK, 5) + stroke("M-22 122 q 22 14 44 0", INK, 6)
        + "".join(ellipse(x, 106, 14, 8, BERRY, opacity=.35)
                  for x in (-62, 62)) + stroke("M-150 6 L-158 36 M-90 6 L-96 36 M90 6 L96 36 M150 6 L158 36", CREAM, 11))
    puffy = smooth([(-196, 44), (-214, 92), (-178, 132), (-120, 148), (-50, 140), (0, 150), (52, 140), (122, 148), (180, 130), (212, 90), (194, 44),
                    (0, 30)])
    yield 25, pot("#F5F2FD", ellipse(-90, 118, 74, 26, "#E4DDF6") + ellipse(90, 120, 66, 24, "#E4DDF6"), "#C9B9EC", group(sleeper(88, 26, 6)), puffy)
    cup = "".join(path("M%s 30 L%s 150 L%s 150 L%s 30 Z" % (x, x * .86, (x + 26) * .86, x + 26), "#F7B5C5", "none") for x in range(-208, 208, 52))
    yield 26, pot(
        ROSE, cup, CREAM, "".join(path("M%s 40 h 44 c 2 24 -14 28 -18 12 c -6 14 -22 12 -26 -12 Z" % x, CREAM, INK, 5)
                                  for x in (-168, -60, 44, 136)) + rect(-216, 24, 432, 16, CREAM, 8) + "".join(
                                      group(rect(-11, -4, 22, 8, c, 4), x, y, 1, r)
                                      for x, y, c, r in ((-180, 18, BERRY, 20), (-128, 26, LAGOON, -30), (-70, 16, HONEY, 50), (-12, 26, MINT, 10),
                                                         (50, 16, BERRY, -40), (104, 26, LILAC, 30), (160, 18, LAGOON, -10))))
    cell = "".join(
        path("M%s %s l 17 10 v 20 l -17 10 l -17 -10 v -20 Z" % (x + (i % 2) * 20, 50 + i * 31), "#FFD977", "#D9952A", 5) for i in range(3)
        for x in range(-180, 190, 40))
    bee = group(
        ellipse(-6, -14, 11, 14, "#E4F4FA", INK, 4) + ellipse(8, -14, 11, 14, "#E4F4FA", INK, 4)
        + solid(blob(0, 4, 23, 16), HONEY, stroke("M-4 -16 V24 M9 -16 V24", INK, 7), dark=0, w=5) + circle(-14, 2, 3, INK), 120, 88, 1.15, -8)
    yield 27, pot(HONEY, cell, "#D9952A", bee)
    yield 28, pot(
        "#6FB2DE", "".join(
            circle(x, y, r, c) for x, y, r, c in ((-158, 78, 17, WHITE), (-104, 116, 13, "#BFE3F2"), (-56, 74, 12, WHITE), (-8, 112, 18, WHITE),
                                                  (46, 76, 14, "#BFE3F2"), (96, 116, 13, WHITE), (148, 78, 17, "#BFE3F2"))), "#FFFDF8")
    paws = "".join(
        path("M%s 6 C%s -12 %s -12 %s 6 L%s 44 C%s 58 %s 58 %s 44 Z"
             % (x - 26, x - 20, x + 20, x + 26, x + 26, x + 20, x - 20, x - 26), "#F4B27A", INK, LINE)
        + stroke("M%s 34 v 14 M%s 34 v 14" % (x - 8, x + 8), INK, 5) for x in (-150, 150))
    yield 29, pot(
        "#F4B27A",
        stroke("M-150 44 L-142 80 M-116 44 L-112 72 M150 44 L142 80 M116 44 L112 72", "#DB8F52", 12) + ellipse(0, 120, 62, 34, CREAM), "#E89C5E",
        paws + circle(-42, 86, 9, INK) + circle(42, 86, 9, INK) + path("M-8 96 h 16 l -8 9 Z", ROSE, INK, 4)
        + stroke("M-15 108 q 7.5 10 15 0 q 7.5 10 15 0 M-62 100 L-98 94 M-62 110 L-98 114 M62 100 L98 94 M62 110 L98 114", INK, 5))
    yield 30, pot(
        "#5D68B0", "".join(star(x, y, r, HONEY, 0, inner=.54) for x, y, r in ((-150, 86, 17), (-76, 118, 12), (70, 74, 13), (146, 112, 17)))
        + "".join(sparkle(x, y, 9, WHITE)
                  for x, y in ((-108, 66), (34, 122), (112, 68))) + path("M14 58 C-22 60 -24 118 14 122 C-4 106 -4 74 14 58 Z", "#FFE9A8", "none"),
        "#46508F")
    yield 31, pot(
        HONEY,
        stroke("M-230 62 H230 M-230 132 H230", "#D9952A", 7) + "".join(
            path("M%s 76 l 18 21 l -18 21 l -18 -21 Z" % x, c, INK, 5)
            for x, c in ((-130, BERRY), (-65, LAGOON), (0, BERRY), (65, LAGOON), (130, BERRY))), "#FFD977",
        "".join(sparkle(x, y, s, WHITE) for x, y, s in ((-196, 22, 18), (188, 60, 14))))


# --- the round pot, which turns over many kinds of seed: 440 x 220 -----------------------------------------------------


def round_pot(colour, marks="", rim=None, base=None):
    rim, bowl = rim or shade(colour, .25), "M-186 -96 L186 -96 C196 -36 150 18 84 26 L-84 26 C-150 18 -196 -36 -186 -96 Z"
    return svg(
        440, 220,
        shadow(0, 52, 150, 12) + solid("M-84 22 L84 22 L108 50 L-108 50 Z", base or shade(colour, -.3), lean=(8, 5))
        + solid(bowl, colour, marks, lean=(15, 9)) + rect(-206, -126, 412, 40, rim, 18, INK, LINE)
        + stroke("M-186 -114 H140 M158 -114 H166", WHITE, 6, opacity=.5)
        + group(stroke("M-15 -6 A17 17 0 1 1 -8 15", PAPER, 7) + path("M-26 -8 L-10 -20 L-6 -1 Z", PAPER, PAPER, 3), 0, -34, 1.15),
        box=(-220, -146, 440, 220), pivot=(.5, .92))


def round_pots():
    yield 35, round_pot("#8DB26A", "".join(circle(x, y, 9, shade("#8DB26A", .45))
                                           for x, y in ((-146, -62), (-92, -36), (-78, -68), (80, -66), (96, -32), (148, -60))))
    yield 36, round_pot("#F6C79A", stroke("M-200 -52 C-130 -78 -60 -34 0 -56 S130 -78 200 -52 M-180 -12 C-110 -38 -60 6 0 -16 S110 -38 180 -12", "#DFA06C", 8),
                        LAGOON, "#E3B885")
    yield 37, round_pot("#E5595F", "".join(circle(x, y, r, CREAM) for x, y, r in (
        (-148, -60, 14), (-96, -30, 17), (-70, -70, 10), (-52, 6, 10), (72, -66, 13), (100, -24, 15), (150, -58, 12))), CREAM, "#FBEBD3")
    yield 38, round_pot(
        "#CFE6F5",
        path("M-200 6 C-90 -30 70 -12 200 2 L200 40 L-200 40 Z", WHITE, "none") + "".join(
            circle(x, y, 6, WHITE) for x, y in ((-150, -66), (-112, -42), (-72, -74), (70, -70), (108, -44), (148, -68), (-148, -28), (146, -26))),
        "#7C95B8", "#7C95B8").replace(PAPER, "#7C95B8")
    yield 39, round_pot(
        CORAL, "".join(
            path("M%s -100 C%s -50 %s 0 %s 30 L%s 30 C%s 0 %s -50 %s -100 Z" % (a, a * 1.05, a * .85, a * .5, b * .5, b * .85, b * 1.05, b), HONEY, "none")
            for a, b in ((-186, -138), (-90, -42), (42, 90), (138, 186))), CREAM, WOOD)
    yield 40, round_pot(
        CREAM, "".join(
            group("".join(group(ellipse(0, -9, 6, 8, c), r=a) for a in range(0, 360, 72)) + circle(0, 0, 4, HONEY), x, y)
            for x, y, c in ((-144, -56, ROSE), (-94, -24, LILAC), (-66, -66, ROSE), (68, -64, LILAC), (98, -22, ROSE), (146, -56, LILAC))), "#F7C6D2",
        "#F7C6D2").replace(PAPER, CORAL)


# --- sprinklers: 220 x 250 ----------------------------------------------------------------------------------------------


def sprinklers():
    def stand(art):
        return svg(220, 250, shadow(0, 4, 70, 10) + art, box=(-110, -236, 220, 250), pivot=(.5, .94))

    foot = solid("M-46 -16 L46 -16 L58 2 L-58 2 Z", "#7E8FA6", dark=.15)
    pipe = cord("M0 -16 L0 -104", "#A9BACB", 11, 6)
    petals = "".join(group(solid(blob(0, -50, 25, 32), ROSE if a % 90 else shade(ROSE, .35), lean=(5, 4)), 0, -148, 1, a) for a in range(0, 360, 45))
    yield 41, stand(foot + pipe + leaf(4, -40, 52, 25, 62) + leaf(-4, -50, 46, 22, -60, shade(LEAF, .2)) + petals
                    + solid(blob(0, -148, 34, 34), HONEY) + sleeper(-152, 12, 4).replace("M-4 ", "M-4 "))
    whale = smooth([(-84, -60), (-70, -112), (-10, -128), (44, -106), (62, -74), (84, -84), (104, -112, 0), (106, -66), (84, -40), (50, -14),
                    (-40, -8)])
    spout = "".join(
        stroke("M-14 -130 C%s -178 %s -186 %s -160" % (-14 + k * 6, -14 + k * 34, -14 + k * 44), c, w) for k in (1, -1)
        for c, w in ((INK, 20), ("#8ED0EE", 8)))
    yield 42, stand(spout + solid(whale, LAGOON, path("M-100 -44 C-40 -20 20 -20 70 -40 L70 10 L-100 10 Z", "#E8F4F4", "none"), gloss=(-50, -100, 10))
                    + circle(-46, -68, 7, INK) + ellipse(-62, -52, 10, 6, BERRY, opacity=.4) + stroke("M-38 -50 q 10 9 20 0", INK, 5))
    cap = "M-84 -96 C-84 -168 -40 -196 0 -196 C40 -196 84 -168 84 -96 C50 -80 -50 -80 -84 -96 Z"
    yield 43, stand(
        solid("M-32 -96 L32 -96 C30 -50 40 -20 42 -6 C20 4 -20 4 -42 -6 C-40 -20 -30 -50 -32 -96 Z", "#FBEBD3")
        + solid(cap, "#E5595F", "".join(circle(x, y, r, CREAM)
                                        for x, y, r in ((-46, -128, 14), (0, -162, 15), (46, -124, 12), (8, -110, 9))), gloss=(-54, -158, 9))
        + group(sleeper(-50, 13, 4)) + solid("M-10 -214 L10 -214 L14 -192 L-14 -192 Z", "#A9BACB", dark=0))
    body = mirrored([(0, -176), (48, -152), (62, -70), (50, -10), (0, 0)])
    yield 44, stand("".join(solid(blob(x, -2, 22, 10), PEACH, dark=0) for x in (-26, 26))
                    + "".join(group(solid("M0 0 C30 20 40 56 30 82 C10 66 0 40 -4 16 Z", "#56688C", dark=0), 52 * k, -110, (k, 1)) for k in (1, -1))
                    + solid(body, "#6B7FA6", path(mirrored([(0, -128), (38, -136), (44, -60), (0, -6)]), CREAM, "none"), gloss=(-34, -146, 8))
                    + circle(-19, -112, 6, INK) + circle(19, -112, 6, INK) + path("M-11 -102 L11 -102 L0 -88 Z", PEACH, INK, 5)
                    + "".join(ellipse(x, -96, 9, 5, BERRY, opacity=.4)
                              for x in (-32, 32)) + cord("M0 -176 L0 -196", "#A9BACB", 7, 5) + solid(blob(0, -204, 26, 11), "#A9BACB", dark=0))
    yield 45, stand(
        foot + pipe + "".join(group(path(DROP, "#8ED0EE", INK, 18), x, y, .22) for x, y in ((-46, -78), (44, -72), (-70, -104), (72, -98)))
        + solid(smooth([(-82, -122), (-92, -152), (-58, -176), (-28, -208), (22, -208), (48, -182), (88, -166), (86, -126), (46, -112),
                        (-46, -112)]), "#DCE9F6", gloss=(-46, -178, 9)) + group(sleeper(-152, 19, 5)))
    yield 46, stand(
        stroke("M-50 -60 C-104 -70 -102 -130 -52 -128", INK, 21) + stroke("M-50 -60 C-104 -70 -102 -130 -52 -128", ROSE, 7)
        + cord("M48 -54 C84 -56 74 -112 98 -130", ROSE, 12, 6)
        + solid(mirrored([(0, -146), (50, -136), (72, -70), (44, -8), (
            0, -4)]), ROSE, group("".join(group(ellipse(0, -15, 10, 13, CREAM), r=a)
                                          for a in range(0, 360, 72)) + circle(0, 0, 8, HONEY), 0, -70), gloss=(-40, -112, 12))
        + solid("M-42 -138 C-30 -166 30 -166 42 -138 Z", shade(ROSE, .4), dark=0) + solid(blob(0, -168, 11, 11), HONEY, dark=0))


# --- what grows: five stages of 130 x 190, rooted at the bottom ---------------------------------------------------------


def growth(c, light, crown, kind):
    """Seedling, leaves, stalk with a bud, swelling bud, and the ripe one with somebody asleep inside."""
    stem = shade(LEAF, -.2)

    def plant(art):
        return svg(130, 190, art, box=(-65, -180, 130, 190), pivot=(.5, .95))

    pair = leaf(0, -14, 44, 22, 58, light) + leaf(0, -14, 40, 20, -58, shade(light, .25))
    yield plant(
        solid(smooth([(-30, 4), (-18, -12), (0, -17), (18, -12), (30, 4)]), SOIL, dark=0) + stroke("M0 -14 C-2 -24 2 -30 0 -38", stem, 8)
        + leaf(0, -34, 25, 13, 50, light, 6, False) + leaf(0, -34, 23, 12, -50, shade(light, .25), 6, False))
    yield plant(cord("M0 2 C-3 -24 3 -40 0 -60", stem, 2, 5) + pair + leaf(0, -54, 38, 18, 32, light) + leaf(0, -54, 34, 17, -36, shade(light, .25)))
    bud = mirrored([(0, -126, 0), (18, -104), (18, -78), (0, -66)])
    yield plant(
        cord("M0 2 C-4 -30 4 -50 0 -74", stem, 3, 5) + pair + leaf(0, -40, 36, 17, 70, light) + solid(bud, shade(c, .25), lean=(5, 3))
        + path("M-19 -84 C-14 -58 14 -58 19 -84 C8 -74 -8 -74 -19 -84 Z", light, INK, 6))
    big = mirrored([(0, -156, 0), (34, -118), (36, -72), (0, -50)])
    yield plant(
        cord("M0 2 C-4 -24 4 -40 0 -58", stem, 4, 5) + pair
        + solid(big, c, path("M0 -160 C-26 -120 -20 -76 0 -50 C14 -76 14 -120 0 -160 Z", shade(c, .3), "none"), lean=(8, 5))
        + path("M-36 -82 C-28 -40 28 -40 36 -82 C22 -66 12 -66 0 -78 C-12 -66 -22 -66 -36 -82 Z", light, INK, 6))
    ripe = mirrored([(0, -138), (40, -120), (50, -66), (32, -22), (0, -14)])
    yield plant(
        cord("M0 2 L0 -16", stem, 4, 5) + pair + solid(ripe, c, ellipse(0, -34, 32, 20, shade(c, .45)), gloss=(-28, -106, 10))
        + group(sleeper(-76, 17, 5)) + crown)


def weed():
    c = "#8FA05A"
    for i, h in enumerate((30, 50, 66, 80, 92)):
        blades = "".join(
            group(
                solid("M-9 0 C-12 %s -4 %s 2 %s C8 %s 12 %s 9 0 Z"
                      % (-h * .5, -h * .8, -h, -h * .7, -h * .4), shade(c, .12 * (k % 2)), dark=0, w=6), x, 2, 1, r)
            for k, (x, r) in enumerate(((-14, -30), (14, 28), (-7, -13), (9, 11), (0, 0))[:3 if i < 2 else 5]))
        mood = stroke("M-18 -42 l 12 5 M18 -42 l -12 5", INK, 5) + circle(-11, -30, 4.5, INK) + circle(11, -30, 4.5, INK) + stroke(
            "M-7 -17 q 7 -6 14 0", INK, 5) if i > 2 else ""
        yield svg(130, 190, blades + (solid(blob(0, -24, 34, 28), c, lean=(6, 4)) if i > 2 else "") + mood, box=(-65, -180, 130, 190),
                  pivot=(.5, .95))


def growing():
    tuft = leaf(0, -134, 34, 17, 38, w=6, vein=False) + leaf(0, -134, 31, 16, -40, shade(LEAF, .25), 6, False)
    kinds = (("normal", "#A9D88A", LEAF, tuft), ("rare", ROSE, LEAF, star(0, -152, 21, HONEY, 6, inner=.54)),
             ("special", LILAC, "#7FB8A0",
              path("M-26 -130 L-31 -160 L-13 -146 L0 -168 L13 -146 L31 -160 L26 -130 C10 -124 -10 -124 -26 -130 Z", HONEY, INK, 6)))
    for name, c, light, crown in kinds:
        for n, art in enumerate(growth(c, light, crown, name)):
            yield "flower_%s_%d" % (name, n), art
    for n, art in enumerate(weed()):
        yield "flower_weed_%d" % n, art

    def sign(c, mark):
        return svg(
            100, 124,
            solid("M0 52 L-14 30 C-38 26 -46 8 -46 -12 C-46 -38 -26 -56 0 -56 C26 -56 46 -38 46 -12 C46 8 38 26 14 30 Z", PAPER, circle(
                0, -12, 32, c), dark=0) + group(glyph(mark, 0, -12, .6)), box=(-50, -62, 100, 124), pivot=(.5, 1))

    yield "pot_ready", sign(LEAF, "check")
    yield "pot_expired", sign(CORAL, "clock")
    yield "pot_locked", sign(HONEY, "lock")


def board():
    """Hangs on two ropes and carries the sprinkler."""
    return svg(290, 62, [rect(7, 7, 276, 44, WOOD, 18, INK, LINE), rect(24, 15, 190, 7, shade(WOOD, .35), 3), stroke("M40 36 H120 M170 36 H250", shade(WOOD, -.2), 5)])


def pictures():
    yield "ui", "hanging_board", board()
    for n, art in pots():
        yield "skins", "pot_%d" % n, art
    for n, art in round_pots():
        yield "skins", "pot_round_%d" % n, art
    for n, art in sprinklers():
        yield "skins", "sprinkler_%d" % n, art
    for name, art in growing():
        yield "ui", name, art
