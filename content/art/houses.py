#!/usr/bin/env python3
"""The town's houses: one for each family of creatures, in three sizes, and houses that any family may move into.

A house stands on 0, 0. The family's own house is drawn once; a growing family adds flowers, a fence and lanterns.
"""
import re

from kit import *
import kit
from scenery import DAY, NIGHT
from things import DROP


class Paint:
    """Colours of things near by: night dims them less than the far hills, and windows shine."""
    def __init__(self, light):
        self.light, self.night, self.pane = light, light.night, light.window

    def __call__(self, colour):
        return mix(colour, "#5F45A0", .33) if self.night else colour

    def solid(self, d, colour, inside="", **k):
        return kit.solid(spelled(d), self(colour), inside, **k)


def spelled(d):
    """Path data with H and V written as L, for walls are mostly those."""
    x = y = "0"
    out = []
    for step, numbers in re.findall(r"([A-Z])([^A-Z]*)", d):
        n = numbers.split()
        if step == "H": n, step = [n[0], y], "L"
        if step == "V": n, step = [x, n[0]], "L"
        if n: x, y = n[-2:]
        out.append(step + " ".join(n))
    return " ".join(out)


def door(p, x=0, y=0, colour="#A9714A", s=1, w=50, h=78):
    d = "M%s 0 V%s Q%s %s 0 %s Q%s %s %s %s V0 Z" % (-w / 2, -h * .55, -w / 2, -h, -h, w / 2, -h, w / 2, -h * .55)
    return group(
        path(d, p(colour), INK, 6) + stroke("M0 %s V-4" % (-h + 8), p(shade(colour, -.25)), 4) + circle(w * .26, -h * .38, 4, p(HONEY)), x, y, s)


def pane(p, x, y, r=24, round_=True):
    glow = circle(0, 0, r * 2.1, NIGHT_GLOW, opacity=.2) if p.night else ""
    shape = circle(0, 0, r, p.pane, INK, 6) if round_ else rect(-r, -r, 2 * r, 2 * r, p.pane, r * .4, INK, 6)
    return group(glow + shape + stroke("M0 %s V%s M%s 0 H%s" % (-r, r, -r, r), INK, 4), x, y)


def wall(w, h, r=18, x=0):
    return "M%s 0 V%s Q%s %s %s %s H%s Q%s %s %s %s V0 Z" % (x - w / 2, -h + r, x - w / 2, -h, x - w / 2 + r, -h, x + w / 2 - r, x + w / 2, -h,
                                                             x + w / 2, -h + r)


def gable(w, y, h, lift=14):
    return "M%s %s L-10 %s Q0 %s 10 %s L%s %s Q%s %s %s %s L%s %s Q%s %s %s %s Z" % (-w / 2, y, y - h, y - h - lift * .6, y - h, w / 2, y, w / 2 + 4,
                                                                                     y + lift, w / 2 - 10, y + lift, -w / 2 + 10, y + lift,
                                                                                     -w / 2 - 4, y + lift, -w / 2, y)


def sprout_house(p):
    return group(leaf(4, 0, 84, 40, 52, p(LEAF)) + leaf(-4, 0, 76, 38, -50, p(shade(LEAF, .2))), 0, -232) + p.solid(
        "M-104 -190 L104 -190 L80 0 L-80 0 Z", "#E0865F", rect(-120, -130, 240, 14, p("#EDB294"))) + p.solid(
            "M-120 -232 L120 -232 L120 -188 L-120 -188 Z", "#E99B76") + pane(p, 0, -142) + door(p)


def root_house(p):
    greens = "".join(
        group(p.solid("M0 0 C-26 -30 -20 -74 0 -92 C20 -74 26 -30 0 0 Z", c, lean=(5, 4)), 0, -238, 1, r)
        for r, c in ((-42, LEAF), (42, LEAF), (0, shade(LEAF, .2))))
    return greens + p.solid(
        mirrored([(0, -248), (78, -232), (98, -160), (74, -50), (50, 0), (0, 0)]), "#F0964F", "".join(
            stroke("M%s %s h %s" % q, p("#D67C38"), 8)
            for q in ((-96, -190, 40), (50, -170, 50), (-90, -100, 30), (52, -90, 30), (-30, -222, 50)))) + pane(p, 0, -146) + door(p)


def toadstool(p, cap="#E5595F"):
    return p.solid(mirrored([(0, -150), (56, -140), (66, -60), (76, 0), (0, 0)]), "#FBEBD3") + p.solid(
        mirrored([(0, -278), (90, -238), (134, -140), (0, -116)]), cap, "".join(
            circle(x, y, r, p(CREAM))
            for x, y, r in ((-74, -170, 22), (0, -236, 24), (72, -178, 20), (-30, -142, 12), (34, -146, 13)))) + pane(p, 0, -186, 23) + door(p)


def berry_house(p):
    seeds = "".join(
        ellipse(x, y, 5, 8, p("#FBE3A2"))
        for x, y in ((-70, -170), (-36, -206), (36, -206), (70, -170), (-74, -110), (74, -110), (-52, -60), (52, -60)))
    top = "".join(leaf(0, -232, 76, 32, r, p(LEAF), vein=False) for r in (-100, -58, 58, 100, 0))
    return p.solid(mirrored([(0, -244), (88, -222), (108, -130), (66, -26), (46, 0), (0, 0)]), "#E9606C", seeds) + top + pane(p, 0, -144) + door(p)


def cactus_house(p):
    arm = lambda k: group(
        stroke("M0 0 H34 Q52 0 52 -20 V-58", INK, 56) + stroke("M0 0 H34 Q52 0 52 -20 V-58", p("#7FBA82"), 42), 56 * k, -110, (k, 1))
    ribs = "".join(stroke("M%s -270 Q%s -130 %s 0" % (x * .5, x * 1.2, x), p("#5F9D66"), 6) for x in (-48, 48)) + "".join(
        stroke("M%s %s l-7 -7 M%s %s l7 -7" % (x, y, x, y), p(CREAM), 4) for x, y in ((-26, -210), (28, -216), (-56, -80), (58, -76)))
    flower = "".join(group(ellipse(0, -15, 11, 15, p(ROSE), INK, 5), 0, -266, 1, r) for r in (-66, -22, 22, 66))
    return arm(1) + arm(-1) + flower + p.solid(mirrored([(0, -264), (60, -246), (76, -170), (74, 0),
                                                         (0, 0)]), "#7FBA82", ribs) + pane(p, 0, -158) + door(p)


def bread_house(p):
    crust = "M-96 0 V-130 C-146 -150 -130 -236 -66 -228 C-40 -254 40 -254 66 -228 C130 -236 146 -150 96 -130 V0 Z"
    return stroke("M58 -230 V-282", INK, 44) + stroke("M58 -230 V-280", p("#B9714A"), 30) + p.solid(
        crust, "#D99A55", group(path(crust, p("#FBE0AE"), "none"), 0, -9, (.86, .9))) + pane(p, 0, -150) + door(p) + stroke(
            "M-52 -212 l 20 22 M-8 -220 l 16 22 M38 -216 l 16 22", p("#D99A55"), 8)


def teapot_house(p, c=LAGOON):
    return (cord("M94 -78 C134 -84 118 -150 148 -166", p(c), 22, 7) + stroke("M-92 -60 C-152 -66 -148 -176 -84 -166", INK, 32)
            + stroke("M-92 -60 C-152 -66 -148 -176 -84 -166", p(c), 18) + p.solid(mirrored([(0, -212), (86, -190), (116, -100), (70, 0),
                                                                                            (0, 0)]), c, rect(-140, -100, 280, 12, p(shade(c, .5))))
            + p.solid("M-78 -198 C-60 -250 60 -250 78 -198 Z", shade(c, .35)) + circle(0, -256, 17, p(HONEY), INK, LINE) + pane(p, 0, -146) + door(p))


def cloud_house(p):
    top = smooth([(-126, -140), (-138, -190), (-92, -216), (-52, -264), (24, -270), (66, -232), (122, -216), (128, -160), (96, -134)])
    return p.solid(wall(150, 160), "#BFE3F2", rect(-80, -60, 160, 60, p("#D9EFF8"))) + p.solid(top, "#F7FAFF", ellipse(
        -40, -140, 90, 22, p("#DCE8F6"))) + pane(p, 0, -184, 23) + door(p, colour="#6FA6CC") + "".join(
            group(path(DROP, p("#8ED0EE"), INK, 16), x, -108, .26) for x in (-104, 104))


def sea_house(p):
    stripes = "".join(path("M-110 %s H110 V%s H-110 Z" % (y, y + 44), p(CORAL), "none") for y in (-206, -116, -26))
    return p.solid("M-52 -236 L52 -236 L78 0 L-78 0 Z", CREAM, stripes) + rect(-40, -288, 80, 48, p.pane, 8, INK, LINE) + (circle(
        0, -264, 70, NIGHT_GLOW, opacity=.28) if p.night else "") + p.solid("M-56 -286 L0 -340 L56 -286 Z", LAGOON) + rect(
            -68, -246, 136, 18, p(LAGOON), 8, INK, LINE) + pane(p, 0, -138, 20) + door(p, colour="#4F86A6")


def star_house(p):
    dome = "M-100 -136 C-100 -262 100 -262 100 -136 Z"
    scope = group(rect(-18, -112, 36, 110, p(HONEY), 10, INK, LINE) + rect(-24, -126, 48, 26, p(shade(HONEY, .3)), 8, INK, LINE), 26, -190, 1, 34)
    return scope + p.solid(wall(176, 140, 8), "#8E97D0") + p.solid(
        dome, "#5D68B0", "".join(star(x, y, r, p(HONEY), 0, inner=.54) for x, y, r in ((-52, -182, 13), (-10, -212, 10), (56, -166, 11)))) + rect(
            -110, -146, 220, 20, p("#B9BFE6"), 9, INK, LINE) + pane(p, -58, -84, 18) + pane(p, 58, -84, 18) + door(p, colour="#46508F")


def wool_house(p):
    knit = "".join(stroke("M%s %s q 12 14 24 0" % (x, y), p("#C98BA6"), 6) for y in range(-230, -120, 24) for x in range(-120, 120, 28))
    return circle(0, -282, 30, p(CREAM), INK, LINE) + p.solid(wall(168, 150), "#FBF0DF") + p.solid(
        "M-112 -130 C-112 -290 112 -290 112 -130 Z", "#E3A3BC", knit) + rect(-122, -150, 244, 40, p(CREAM), 20, INK, LINE) + "".join(
            stroke("M%s -142 v 24" % x, p("#E0D2C0"), 5)
            for x in range(-100, 110, 20)) + pane(p, -54, -74, 17) + pane(p, 54, -74, 17) + door(p, colour="#B9789A")


def pepper_house(p):
    tower = lambda x: p.solid(wall(54, 190, 6, x), "#B9565A") + p.solid("M%s -184 L%s -252 L%s -184 Z" % (x - 36, x, x + 36), "#5C9A5B")
    return tower(-82) + tower(82) + p.solid(wall(150, 168, 6), "#D9685F") + "".join(
        rect(x, -192, 26, 34, p("#D9685F"), 5, INK, LINE)
        for x in (-70, -13, 44)) + p.solid("M-34 -186 C-44 -260 20 -270 30 -330 C60 -280 54 -216 34 -186 Z", "#E94F4A", gloss=(-8, -226, 12)) + pane(
            p, 0, -118, 21) + door(p, colour="#7A3E3E")


def spool_house(p):
    thread = "".join(stroke("M-90 %s H90" % y, p("#5FA3A0"), 6) for y in range(-176, -20, 20))
    return group(stroke("M-60 60 L40 -60", INK, 15) + stroke("M-60 60 L40 -60", p("#D9E3E6"), 5) + circle(46, -68, 10, "none", INK, 6), 60,
                 -270) + p.solid(wall(150, 200, 6), "#7CC2BD", thread) + rect(-100, -234, 200, 44, p(WOOD), 14, INK, LINE) + rect(
                     -100, -24, 200, 26, p(WOOD), 10, INK, LINE) + circle(0, -142, 27, p(BERRY), INK, LINE) + "".join(
                         circle(x, y, 5, INK) for x in (-8, 8) for y in (-150, -134)) + door(p, y=-2)


def drum_house(p):
    zig = stroke("M-100 -176 L-66 -40 L-33 -176 L0 -40 L33 -176 L66 -40 L100 -176", p(HONEY), 8)
    return group(stroke("M-40 0 L40 -74", INK, 18) + stroke("M-40 0 L40 -74", p(WOOD), 6) + circle(46, -80, 14, p(CREAM), INK, 6), 20,
                 -216) + p.solid(wall(204, 200, 4), BERRY, zig) + ellipse(0, -198, 108, 28, p(CREAM), INK, LINE) + path(
                     "M-108 -198 C-80 -160 80 -160 108 -198 V-176 C80 -138 -80 -138 -108 -176 Z", p(HONEY)) + rect(
                         -108, -26, 216, 28, p(HONEY), 10, INK, LINE) + pane(p, 0, -124, 19) + door(p, y=-2, colour="#8A3B56", h=70)


def book_house(p):
    pages = lambda y: rect(-78, y + 12, 156, 26, p(CREAM), 4) + stroke("M-74 %s H74 M-74 %s H74" % (y + 21, y + 30), p("#E0D2BA"), 4)
    stack = "".join(
        rect(-100 + dx, y, 200, 50, p(c), 10, INK, LINE) + group(pages(y), dx + 12)
        for dx, y, c in ((0, -52, "#6FA67C"), (8, -102, "#D9685F"), (-6, -152, "#5F86B8")))
    roof = path("M-124 -150 L0 -250 L124 -150 L112 -132 L0 -222 L-112 -132 Z", p(HONEY)) + path("M-100 -146 L0 -226 L100 -146 Z", p(CREAM), INK, 6)
    return stack + roof + pane(p, 0, -178, 17) + door(p, colour="#7A5238")


def cupcake_house(p):
    cream = "M-118 -124 C-146 -176 -94 -196 -84 -192 C-92 -236 -40 -244 -34 -238 C-30 -282 34 -282 36 -238 C48 -246 94 -230 84 -192 C100 -196 146 -170 118 -124 Z"
    pleats = "".join(path("M%s -140 L%s 0 H%s L%s -140 Z" % (x, x * .8, (x + 20) * .8, x + 20), p("#F7B5C5"), "none") for x in range(-110, 110, 40))
    return p.solid("M-104 -134 L104 -134 L82 0 L-82 0 Z", ROSE, pleats) + p.solid(
        cream, "#FFF6EA", "".join(
            group(rect(-11, -4, 22, 8, p(c), 4), x, y, 1, r) for x, y, c, r in (
                (-80, -150, BERRY, 20), (-40, -200, LAGOON, -30), (40, -210, HONEY, 40), (82, -156, MINT, -20),
                (0, -246, LILAC, 10)))) + circle(0, -278, 20, p("#E5595F"), INK, LINE) + pane(p, 0, -168, 22) + door(p, colour="#B5657E")


def igloo(p):
    bricks = "".join(stroke("M-130 %s Q0 %s 130 %s" % (y, y - 14, y), p("#BBD3E8"), 6) for y in (-60, -110, -160)) + "".join(
        stroke("M%s %s v 44" % q, p("#BBD3E8"), 6) for q in ((-80, -54), (70, -54), (-46, -112), (52, -112), (-84, -160), (4, -214)))
    return p.solid("M-124 0 C-130 -250 130 -250 124 0 Z", "#EAF4FC", bricks) + pane(p, 0, -138, 21) + p.solid(
        "M-48 0 V-50 C-48 -108 48 -108 48 -50 V0 Z", "#D5E7F5") + path("M-28 0 V-44 C-28 -78 28 -78 28 -44 V0 Z", p("#5F86A8"), INK, 6) + cord(
            "M90 -170 V-222", p("#C96A5A"), 12, 6)


def pumpkin_house(p):
    ribs = "".join(group(p.solid(blob(0, 0, w, 104), c), x, -104) for x, w, c in ((-66, 58, "#E98A3C"), (66, 58, "#E07F33"), (0, 66, "#F29A4A")))
    return cord("M0 -200 C-4 -238 10 -252 30 -262", p("#7FA357"), 17, 7) + ribs + leaf(-8, -204, 56, 28, -62, p(LEAF)) + pane(p, 0, -140, 22) + door(
        p, colour="#7A4A2E")


def hive(p):
    rings = "".join(
        rect(-w / 2, y, w, 50, p(c), 25, INK, LINE)
        for w, y, c in ((110, -246, "#F9C95C"), (168, -202, HONEY), (208, -156, "#F9C95C"), (224, -110, HONEY), (212, -62, "#F9C95C")))
    return rings + rect(-92, -22, 184, 24, p(WOOD), 8, INK, LINE) + pane(p, 0, -150, 22) + door(p, y=-2, colour="#8A5A2B")


def crate(p):
    planks = "".join(stroke("M-120 %s H120" % y, p("#A4764C"), 6)
                     for y in (-40, -80, -120)) + "".join(circle(x, y, 4, INK) for x in (-86, 86) for y in (-20, -60, -100, -140))
    heap = p.solid(smooth([(-104, -150), (-84, -200), (-30, -226), (34, -220), (88, -196), (106, -150)]), "#8A6242",
                   circle(-50, -184, 9, p(CREAM)) + circle(30, -196, 8, p("#A9C47A")))
    core = group(
        path("M-22 -34 C-10 -20 -10 10 -22 26 C-6 36 6 36 22 26 C10 10 10 -20 22 -34 C6 -42 -6 -42 -22 -34 Z", p(CREAM))
        + path("M-22 -34 C-6 -42 6 -42 22 -34 L16 -22 H-16 Z M-22 26 C-6 36 6 36 22 26 L16 14 H-16 Z", p("#E5595F"), INK, 5)
        + stroke("M0 -38 L8 -56", INK, 6), 52, -226, 1, 20)
    return core + heap + group(leaf(0, 0, 52, 24, -20, p(LEAF)), -36, -218) + p.solid(wall(210, 160, 8), "#C69562", planks) + pane(
        p, -64, -92, 18) + pane(p, 64, -92, 18) + door(p)


def lunch_house(p):
    return group(p.solid("M0 -70 L50 16 L-50 16 Z", WHITE, rect(-22, -20, 44, 50, "#4B5A50")), -48, -214, .9) + group(
        circle(0, 0, 28, p("#E5595F"), INK, LINE) + leaf(0, -24, 26, 13, 40, p(LEAF), 5), 20, -204) + group(
            p.solid(blob(0, 0, 34, 22), "#FBE08A", stroke("M-20 -4 q 20 -12 40 0", p("#E0B04A"), 5)), 74, -200) + p.solid(
                wall(230, 186, 20), "#D9685F", rect(-130, -120, 260, 14, p(HONEY))) + rect(-124, -194, 248, 30, p("#B9484A"), 12, INK, LINE) + pane(
                    p, -68, -82, 18) + pane(p, 68, -82, 18) + door(p, colour="#7A3030")


def barn(p):
    hay = "".join(stroke("M%s -206 l %s -36" % (x, d), p("#D9A441"), 7) for x, d in ((-80, -10), (-52, 6), (-20, -4), (14, 8), (48, -6), (80, 10)))
    return hay + p.solid(
        "M-104 0 V-120 L-84 -180 L0 -214 L84 -180 L104 -120 V0 Z", "#E8CB7A", stroke("M-104 -60 H104 M-104 -120 H104", p("#CFAE58"), 6)) + path(
            "M-124 -114 L-96 -190 L0 -232 L96 -190 L124 -114 L104 -110 L82 -172 L0 -206 L-82 -172 L-104 -110 Z", p("#7FA357")) + pane(
                p, 0, -152, 19) + door(p, colour="#9A6B3D", w=66) + stroke("M-28 -14 L28 -60 M28 -14 L-28 -60", p(CREAM), 5)


HOUSES = (sprout_house, root_house, toadstool, berry_house, cactus_house, bread_house, teapot_house, cloud_house, sea_house, star_house, wool_house,
          pepper_house, spool_house, drum_house, book_house, cupcake_house, igloo, pumpkin_house, hive, crate, lunch_house, barn)


def flowers(p, x, colours):
    return "".join(stroke("M%s 0 v -20" % (x + i * 17), p("#6FA45C"), 5) + circle(x + i * 17, -25, 9, p(c), INK, 4) for i, c in enumerate(colours))


def lantern(p, x):
    glow = circle(0, -86, 44, NIGHT_GLOW, opacity=.3) if p.night else ""
    return group(
        stroke("M0 0 V-62", INK, 8) + glow + rect(-15, -104, 30, 38, p.pane if p.night else "#FFE9A8", 10, INK, 6) + stroke("M-18 -106 H18", INK, 8),
        x, 0)


def grown(house, size, p):
    """A family's house at its three sizes: alone; with flowers and a fence; with lanterns."""
    scale, out = (.72, .86, 1)[size - 1], shadow(0, 2, (104, 126, 150)[size - 1], 13)
    if size > 1: out += "".join(path("M%s 2 v-38 l9 -10 l9 10 v38 Z" % x, p(CREAM), INK, 5) for x in (-138, -116, 98, 120))
    out += group(house(p), -10 if "teapot" in house.__name__ else 0, 0, scale)
    if size == 3:
        out += lantern(p, -146) + lantern(p, 146)
    if size > 1: out += flowers(p, -108, (ROSE, HONEY, ROSE)[:size]) + flowers(p, 66, (LILAC, WHITE, HONEY)[:size])
    else: out += flowers(p, 66, (ROSE, ))
    return svg(340, 370, out, box=(-170, -352, 340, 370), pivot=(.5, .95))


# --- houses for any family, bought as skins ----------------------------------------------------------------------------


def cosy(p):
    return rect(46, -262, 34, 80, p("#B98A6E"), 5, INK, LINE) + p.solid(wall(190, 140, 8), "#FBEBD3") + p.solid(gable(250, -126, 120), CORAL) + pane(
        p, -52, -74, 20, False) + pane(p, 0, -172, 19) + door(p, 40)


def treehouse(p):
    crown = "".join(
        p.solid(blob(x, y, r, r * .86), c, lean=(8, 6))
        for x, y, r, c in ((-84, -220, 58, "#86BF72"), (86, -216, 60, "#86BF72"), (0, -262, 76, "#9BD087")))
    return p.solid("M-52 0 C-34 -60 -40 -120 -56 -200 H56 C40 -120 34 -60 52 0 Z", "#A9794F") + crown + group(
        p.solid(wall(124, 74, 8), WOOD, stroke("M-70 -24 H70 M-70 -48 H70", p("#C69562"), 5)) + p.solid(gable(164, -66, 50), CORAL)
        + pane(p, 0, -38, 18), 0, -140) + stroke("M62 -140 V0 M88 -140 V0 M62 -112 H88 M62 -84 H88 M62 -56 H88 M62 -28 H88", INK, 7) + door(
            p, -4, colour="#7A5238")


def cake(p):
    tiers = "".join(
        rect(-w / 2, y, w, 78, p(c), 10, INK, LINE)
        + "".join(path("M%s %s h 28 v 10 a 14 13 0 0 1 -28 0 Z" % (x, y + 3), p(CREAM), "none") for x in range(int(-w / 2 + 8), int(w / 2 - 30), 44))
        for w, y, c in ((220, -76, ROSE), (164, -148, "#FBE3B8"), (108, -220, MINT)))
    return tiers + rect(-7, -262, 14, 42, p(LILAC), 4, INK, 5) + path("M0 -290 C12 -276 10 -264 0 -262 C-10 -264 -12 -276 0 -290 Z", p(HONEY), INK,
                                                                      5) + pane(p, 0, -110, 18) + door(p, h=66, colour="#B5657E")


def rose_teapot(p):
    return teapot_house(p, ROSE)


TOWERS = (cosy, lambda p: toadstool(p, "#8FBF6A"), rose_teapot, sea_house, treehouse, cake)


def towers():
    for n, house in enumerate(TOWERS):
        for size in (1, 2, 3):
            for word, light in (("day", DAY), ("night", NIGHT)):
                yield "%s_tw_%d_%d" % (word, n + 1, size), grown(house, size, Paint(light))


def pictures():
    for word, light in (("day", DAY), ("night", NIGHT)):
        for n, house in enumerate(HOUSES):
            for size in (1, 2, 3): yield "towns", "%s_house_%d_%d" % (word, n + 1, size), grown(house, size, Paint(light))
    for name, art in towers(): yield "towns", name, art
    for n, house in enumerate(TOWERS):
        yield "towns", "tw_%d_3" % (n + 1), thumbnail(rect(0, 0, 150, 150, "#D3ECF5") + group(house(Paint(DAY)), 75, 138, .38))
