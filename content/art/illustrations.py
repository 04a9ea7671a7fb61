#!/usr/bin/env python3
"""The illustrations of the collection book: 1080 x 1920, so that one may also greet the player at the title.

Who is in a picture stands in column `_look` of the illustrations' table, behind "with"; where they are, how they feel
and what lies about is told here. A picture's ground begins at about 1250, its people stand around 1500.
"""
import re

import gardens
from creatures import creature, rows
from glyphs import glyph
from kit import *
from places import bakery, beach, burrow, clock, fair, hill, star_hill, village, wood
from pots import pots
from scenery import DAY, NIGHT, fireflies, puff, scatter, tree
from things import DROP, ITEMS, MATERIALS, face
from wobrin import wobrin

W, H = 1080, 1920


def thing(art, x, y, s=1, r=0):
    """Sets something down; what is drawn for an icon and shown large keeps a fine outline."""
    art = art() if callable(art) else art
    if s > 1.7: art = re.sub(r'stroke-width="([\d.]+)"', lambda m: 'stroke-width="%.1f"' % (float(m[1]) * 1.7 / s), art)
    return group(art, x, y, s, r)


def rain(n=70):
    return scatter(W, 60, 1900, n, 31, lambda x, y, i: stroke("M%s %s l -8 34" % (x, y), "#DDF1FA", 6, opacity=.8))


def hat_house():
    door = path("M-40 86 V4 Q-40 -40 0 -40 Q40 -40 40 4 V86 Z", "#8A5F42", INK, 12) + circle(20, 34, 6, HONEY)
    return thing(ITEMS["hat"], 0, 0, 6) + door


def scarecrow():
    body = cord("M0 330 V-60", WOOD, 12, 7) + cord("M-190 30 H190", WOOD, 12, 7) + solid(
        "M-110 0 L110 0 L130 70 L70 74 L76 190 L-76 190 L-70 74 L-130 70 Z", "#D9685F",
        stroke("M-140 40 H140 M-90 110 H90 M-40 0 V200 M40 0 V200", "#F0A08F", 9))
    head = solid(blob(0, -70, 76, 70), "#F3DDAE") + circle(-26, -76, 8, INK) + circle(26, -76, 8, INK) + stroke(
        "M-24 -44 q 24 18 48 0", INK, 6) + ellipse(-48, -54, 19, 12, BERRY, opacity=.6) + ellipse(48, -54, 19, 12, BERRY, opacity=.6)
    return body + head + group(ITEMS["hat"](), 0, -156, 2.1)


def notebook():
    dots = "".join(circle(x, y, 12, WHITE, opacity=.9) for x, y in ((-96, 50), (-72, 30), (-50, 44), (80, -40), (104, -26)))
    return solid("M-150 -96 L-6 -80 L-6 108 L-150 92 Z", CREAM, stroke(
        "M-128 -52 L-28 -42 M-128 -20 L-28 -10 M-128 12 L-60 18", "#C9B28E", 7)) + solid(
            "M6 -80 L150 -96 L150 92 L6 108 Z", CREAM,
            stroke("M30 -42 L128 -52 M30 -10 L100 -17", "#C9B28E", 7) + group(glyph("smile", 0, 0, 1, "#E9A24E"), 76, 40)) + dots


def oak():
    crown = "".join(
        solid(blob(x, y, r, r * .84), c, lean=(14, 10))
        for x, y, r, c in ((-150, -430, 120, "#7FB877"), (150, -430, 124, "#7FB877"), (0, -510, 156, "#93C97E")))
    return crown + solid("M-90 0 C-60 -100 -66 -240 -84 -380 L84 -380 C66 -240 60 -100 100 0 C40 -20 -30 -20 -90 0 Z", "#A9794F") + circle(
        14, -250, 9, INK) + circle(54, -250, 9, INK) + stroke("M24 -206 q 12 -10 24 2", INK, 6) + ellipse(0, -222, 14, 9, BERRY, opacity=.5) + stroke(
            "M96 -270 q 20 -14 34 0 M104 -246 q 14 -8 26 2", INK, 6)


def wooden_door():
    return solid("M-120 0 L-120 -230 C-120 -340 120 -340 120 -230 L120 0 Z", "#B5784C", stroke(
        "M-60 -330 V0 M0 -340 V0 M60 -330 V0", "#96613B", 7)) + stroke("M-120 0 V-230 C-120 -340 120 -340 120 -230 V0", "#7FA357", 16) + circle(
            72, -130, 13, HONEY, INK, 6) + circle(0, -220, 38, "#FFE9A8", INK, 7) + "".join(
                leaf(x, y, 44, 22, r, LEAF) for x, y, r in ((-124, -80, -60), (-118, -220, 40), (112, -240, -30), (126, -120, 60)))


def turtle():
    legs = "".join(solid(blob(x, 6, 34, 20), "#9CC98A", dark=.1) for x in (-120, 110))
    head = solid(smooth([(130, -30), (150, -110), (200, -136), (240, -104), (226, -60), (180, -30),
                         (160, 0)]), "#9CC98A") + circle(206, -100, 7, INK) + ellipse(196, -80, 12, 7, BERRY, opacity=.5) + stroke(
                             "M212 -78 q 10 6 18 -2", INK, 5) + circle(208, -100, 22, "none", INK, 5)
    back = solid(
        "M-170 -10 C-180 -190 150 -200 166 -10 Z", "#6FA67C", "".join(
            path("M%s %s l 34 20 v 40 l -34 20 l -34 -20 v -40 Z" % (x, y), "#86BB8F", "#568A65", 6)
            for x, y in ((-90, -120), (0, -150), (90, -120), (-46, -52), (46, -52))))
    return legs + head + back + group(ITEMS["letter"](), -10, -180, 1) + solid("M-50 -110 L70 -110 L64 -20 L-44 -20 Z", "#D9A05F",
                                                                               stroke("M-60 -84 L10 -56 L80 -84", "#B5814A", 7))


def moon_lady():
    glow = "".join(circle(0, -150, r, MOON, opacity=o) for r, o in ((330, .1), (260, .16), (200, .24)))
    bun = circle(0, -318, 44, "#E9E3F5", INK, 7) + stroke("M-40 -318 H40", HONEY, 8)
    return glow + bun + solid(mirrored([
        (0, -290), (110, -240), (150, -110), (130, -10), (0, 0)
    ]), MOON, path("M-160 -80 C-80 -40 80 -40 160 -80 L160 20 L-160 20 Z", LILAC, "none"), gloss=(-90, -210, 20)) + "".join(
        circle(x, -170, 34, "none", INK, 6) for x in (-48, 48)) + stroke("M-14 -172 Q0 -182 14 -172", INK, 6) + "".join(
            stroke("M%s -166 q 12 -14 24 0" % (x - 12), INK, 6)
            for x in (-48, 48)) + stroke("M-18 -116 q 18 16 36 0", INK, 6) + ellipse(-88, -128, 18, 11, BERRY, opacity=.45) + ellipse(
                88, -128, 18, 11, BERRY, opacity=.45) + group(MATERIALS["lantern"](), 176, -60, 1.25)


def shell_chair():
    return thing(MATERIALS["shell"], 0, -130, 3.4) + solid("M-140 -30 L140 -30 L120 20 L-120 20 Z", "#E9B7C3")


def sledge(load=""):
    return load + rect(-190, -60, 380, 26, WOOD, 12, INK, 7) + stroke("M-190 0 H170 C220 0 226 -50 186 -62 M-120 -36 V0 M110 -36 V0", INK,
                                                                      22) + stroke("M-190 0 H170 C220 0 226 -50 186 -62", CORAL, 8)


def small_sun():
    rays = "".join(group(path("M-16 -96 L0 -132 L16 -96 Z", HONEY, INK, 6), r=a) for a in range(0, 360, 45))
    return circle(0, 0, 200, "#FFE9A8", opacity=.3) + rays + circle(0, 0, 88, "#FFD977", INK, 7) + group(face(-4, 24, 6), 0, 0, 1.3)


def floss():
    return cord("M0 250 L0 40", CREAM, 6, 6) + "".join(
        solid(blob(x, y, r, r * .86), c, lean=(12, 8))
        for x, y, r, c in ((-86, -10, 90, "#F9C9D8"), (86, -10, 92, "#F9C9D8"), (-40, -110, 96, "#FBD9E4"), (52, -116, 90, "#FBD9E4"),
                           (0, -30, 104, "#FCE3EB")))


def ladder(n=7):
    return "".join(cord("M%s 0 L%s -700" % (x, x * .7), WOOD, 11, 7)
                   for x in (-70, 70)) + "".join(cord("M%s %s H%s" % (-66 + i * 3, -60 - i * 96, 66 - i * 3), "#E2BE85", 9, 6) for i in range(n))


def gate():
    bars = "".join(rect(x, -260 - (90 - abs(x + 10) * .7), 22, 270 + (90 - abs(x + 10) * .7), CREAM, 11, INK, 7) for x in range(-150, 150, 40))
    posts = "".join(rect(x, -340, 60, 350, "#C98F6A", 12, INK, 8) + circle(x + 30, -362, 32, HONEY, INK, 8) for x in (-230, 170))
    vine = stroke("M-200 -330 C-160 -560 160 -560 200 -330", INK, 34) + stroke("M-200 -330 C-160 -560 160 -560 200 -330", LEAF, 20)
    roses = "".join(
        group("".join(group(ellipse(0, -17, 13, 17, c, INK, 5), r=a) for a in range(0, 360, 72)) + circle(0, 0, 9, HONEY, INK, 4), x, y)
        for x, y, c in ((-190, -390, ROSE), (-130, -468, WHITE), (-46, -500, ROSE), (46, -500, WHITE), (130, -468, ROSE), (190, -390, WHITE)))
    return vine + rect(-160, -200, 320, 20, CREAM, 8, INK, 6) + bars + posts + roses


def rainbow(x, y, s):
    return group(
        "".join(
            stroke("M%s 0 A%s %s 0 0 1 %s 0" % (-r, r, r, r), c, 27, opacity=.8)
            for r, c in ((330, "#F59A9A"), (304, "#F9C48A"), (278, "#FBE79A"), (252, "#B5E0A8"), (226, "#A3CFF2"), (200, "#C3B2EE"))), x, y, s)


def crumbs(x, y, i):
    return path("M%s %s q 10 -14 22 -2 q 8 14 -8 16 q -16 0 -14 -14 Z" % (x, y), "#D99A55", INK, 4)


def planted(n, x, y, s):
    return group(gardens.inner(dict(pots())[n]), x, y, s)


def spring(light=DAY):
    return gardens.spring(light)


# Each picture: place, moods (one for all or one each), what is behind the people, what is in front.
SCENES = {
    1: (hill, "amazed", lambda: thing(hat_house, 560, 1060), lambda: ""), 2: (hill, "merry", lambda: thing(scarecrow, 760, 990), lambda: ""),
    3: (hill, "glad", lambda: rect(0, 0, W, H, "#7FA3B8", opacity=.34) + rain() + thing(ITEMS["hat"], 540, 1130, 8.2), lambda: ""),
    4: (hill, "happy", lambda: "".join(
        stroke(d, WHITE, 12, opacity=.8) for d in
        ("M60 760 C300 680 560 820 760 730 C860 680 800 600 740 650", "M240 980 C460 900 700 1010 940 930 C1030 890 980 820 930 860")) + thing(
            ITEMS["hat"], 800, 880, 1.3, 18), lambda: thing(clock(0, 0), 130, 1740, 2.2) + thing(clock(0, 0), 960, 1790, 2.4)),
    5: (hill, "happy", lambda: ellipse(540, 1420, 450, 190, "none", "#F3E4BF", 86), lambda: ""),
    6: (lambda: bakery(False), "sad", lambda: "", lambda: ""), 7: (village, "merry", lambda: "", lambda: thing(notebook, 540, 1680, 1.5)),
    8: (lambda: bakery(False), "bored", lambda: thing(ITEMS["watch"], 330, 330, 2.4),
        lambda: stroke("M500 1130 h 4 M540 1130 h 4 M580 1130 h 4", INK, 16)), 9: (bakery, "happy", lambda: "".join(
            group(
                rect(-52, -150, 104, 110, WOOD, 16, INK, 7) + rect(-62, -50, 124, 24, "#E2BE85", 8, INK, 7) + stroke(
                    "M-46 -26 V40 M46 -26 V40", INK, 15), x, 1430)
            for x in (180, 420, 660, 900)), lambda: thing(ITEMS["cake"], 540, 1700, 1.6)), 10: (village, "happy", lambda: "",
                                                                                                lambda: scatter(W, 1560, 1860, 24, 5, crumbs)),
    11: (wood, "amazed", lambda: rain(24) + circle(540, 1000, 230, "#FFF3C4", opacity=.5) + thing(MATERIALS["key"], 540, 1000, 2.9),
         lambda: ""), 12: (wood, "sly", lambda: thing(oak, 700, 1330, 1.35), lambda: ""), 13: (burrow, "amazed", lambda: "",
                                                                                               lambda: thing(ITEMS["picnic"], 900, 1690, 1.5)),
    14: (wood, "glad", lambda: "",
         lambda: thing(ITEMS["giftbox"], 190, 1690, 1.5, -6) + thing(ITEMS["bundle"], 540, 1720, 1.5) + thing(ITEMS["silk"], 880, 1700, 1.4, 7)),
    15: (wood, "sleepy", lambda: "".join(
        thing(MATERIALS["mushroom"], x, y, s, r) + thing(face(0, 13, 5), x, y + 24 * s * .9, s * .9, r)
        for x, y, s, r in ((250, 1130, 3.2, -6),
                           (800, 1100, 3.8, 6))), lambda: ""), 16: (beach, "amazed", lambda: "", lambda: thing(ITEMS["bottle"], 560, 1690, 2.3, 50)),
    17: (beach, "happy", lambda: thing(turtle, 500, 1290, 1.5),
         lambda: ""), 18: (beach, "calm", lambda: thing(shell_chair, 560, 1290, 1.2) + thing(ITEMS["teacup"], 880, 1240, 1.1),
                           lambda: ""), 19: (lambda: beach(DAY, True), "happy", lambda: "", lambda: thing(ITEMS["letter"], 540, 1730, 1.3)),
    20: (beach, "glad", lambda: "",
         lambda: thing(ITEMS["teacup"], 540, 1660, 2) + thing(MATERIALS["conch"], 190, 1730, 1.3) + thing(MATERIALS["shell"], 890, 1740, 1.2)),
    21: (star_hill, "amazed", lambda: "",
         lambda: thing(MATERIALS["moon"], 880, 1720, 1.4)), 22: (star_hill, "brave", lambda: thing(ladder, 640, 1330, 1.25, 4), lambda: ""),
    23: (lambda: star_hill(NIGHT, False), "glad", lambda: thing(moon_lady, 540, 1270, 1.35),
         lambda: ""), 24: (lambda: star_hill(NIGHT, False), "happy", lambda: "".join(
             thing(MATERIALS["star"], x, y, s, r)
             for x, y, s, r in ((200, 420, 1.3, -12), (520, 300, 1.7, 6), (860, 460, 1.4, 14), (350, 700, 1, 20), (700, 690, 1.1, -16),
                                (930, 800, .8, 4), (130, 820, .8, -6))), lambda: ""), 25: (lambda: star_hill(NIGHT, False), "amazed", lambda: "".join(
                                    stroke("M%s %s l %s %s" % (x, y, 330 * k, -230 * k), "#FFE9A8", w * k, opacity=.7) for x, y, k, w in
                                    ((360, 640, 1, 24), (720, 420, .5, 22), (190, 330, .4, 20))) + star(350, 650, 62, HONEY, 8, inner=.54) + star(
                                        712, 424, 30, HONEY, 6, inner=.54) + star(184, 334, 24, HONEY, 5, inner=.54), lambda: ""),
    26: (fair, "proud", lambda: "", lambda: thing(ITEMS["giftbox"], 540, 1690, 2.1) + thing(MATERIALS["snow"], 540, 1716, .9)),
    27: (hill, "brave", lambda: thing(small_sun, 560, 1000, 1.3) + thing(sledge, 560, 1230, 1.4), lambda: thing(ITEMS["umbrella"], 900, 1700, 2)),
    28: (village, "happy", lambda: "",
         lambda: ellipse(540, 1650, 420, 110, WHITE, INK, 7) + ellipse(540, 1650, 330, 76, "#BFE3F2") + puff(470, 1650, .6) + puff(650, 1670, .45)),
    29: (spring, "happy", lambda: tree(200, 1290, 2.5, "#FBE9EE", DAY) + tree(900, 1270, 2.3, "#F9D3DC", DAY),
         lambda: scatter(W, 200, 1880, 80, 7, lambda x, y, i: path("M%s %s q 12 -16 22 0 q -8 16 -22 0 Z" % (x, y), WHITE
                                                                   if i % 3 else "#F7BFCF", "none"))),
    30: (fair, "dazzled", lambda: thing(floss, 540, 1090, 1.45),
         lambda: ""), 31: (hill, "amazed", lambda: group(clock(0, 0), 560, 1400, 8),
                           lambda: ""), 32: (bakery, "asleep", lambda: "",
                                             lambda: stroke("M820 1160 h 44 l -44 50 h 44 M890 1080 h 32 l -32 38 h 32", INK, 10)),
    33: (wood, "happy", lambda: thing(wooden_door, 560, 1290, 1.75),
         lambda: ""), 34: (lambda: beach(DAY, True), "merry", lambda: "",
                           lambda: thing(ITEMS["bottle"], 330, 1690, 2, -40) + thing(ITEMS["bottle"], 760, 1700, 2, 44)),
    35: (star_hill, "happy", lambda: "", lambda: ellipse(540, 1690, 400, 90, "#D9685F", INK, 8) + ellipse(540, 1680, 300, 58, "#E99A90") + thing(
        ITEMS["teacup"], 330, 1620, 1.4) + thing(ITEMS["cake"], 540, 1620, 1.4) + thing(ITEMS["teacup"], 760, 1620, 1.4)),
    36: (fair, "radiant", lambda: thing(ITEMS["giftbox"], 540, 1020, 5),
         lambda: ""), 37: (spring, "", lambda: thing(ITEMS["can"], 540, 1330, 5) + thing(face(0, 14, 4), 508, 1360, 4.4) + stroke(
             "M640 900 h 60 l -60 70 h 60 M740 800 h 44 l -44 52 h 44", INK, 12), lambda: ""),
    38: (spring, "", lambda: rainbow(540, 1400, 1.15) + planted(23, 540, 1400, 1.5) + group(
        leaf(0, 0, 110, 54, 48) + leaf(0, 0, 100, 50, -46, shade(LEAF, .2)), 540, 1396),
         lambda: "".join(group(path(DROP, "#8ED0EE", INK, 14), x, y, .5)
                         for x, y in ((150, 1240), (930, 1180), (860, 1660),
                                      (240, 1700)))), 39: (lambda: spring(NIGHT), "", lambda: "",
                                                           lambda: thing(wobrin("81", "blink"), 540, 1560, 2.2) + fireflies(W, 900, 1800, 26, 4)),
    40: (spring, "", lambda: path("M400 1920 L470 1400 H610 L700 1920 Z", "#F3E4BF", "none") + thing(gate, 540, 1430, 1.35),
         lambda: thing(wobrin("82", "happy", (20, 150)), 850, 1760, 1.3)),
}

# How a company stands: (x, y, size, lean) for each. The picture's words lie over what is below 1580: no face goes there.
ROW = ((220, 1560, 1.5, 0), (540, 1500, 1.5, 0), (860, 1560, 1.5, 0))
NEAR = ((290, 1640, 2, -3), (800, 1650, 2, 3), (550, 1430, 1.3, 0))
TRAIL = ((800, 1320, 1, 4), (590, 1470, 1.4, 4), (250, 1650, 1.7, 4))
LEFT = ((220, 1560, 1.5, 3), (450, 1650, 1.7, 3), (610, 1450, 1.2, 3))
HOP = ((210, 1500, 1.5, -12), (540, 1360, 1.5, 4), (870, 1480, 1.5, 12))
AROUND = ((200, 1440, 1.35, 4), (880, 1440, 1.35, -4), (540, 1650, 1.6, 0))
GUEST = ((230, 1630, 1.75, 3), (560, 1300, 1.15, 0), (870, 1640, 1.75, -3))
PAIR, APART, WALK = ((330, 1600, 1.8, 2), (760, 1620, 1.8, -2)), ((230, 1440, 1.4, 0), (830, 1560, 1.7, 0)), ((700, 1360, 1.2, 4), (360, 1640, 1.9,
                                                                                                                                    4))
STANDING = {
    1: AROUND, 2: LEFT, 4: HOP, 5: APART, 6: LEFT, 8: NEAR, 10: WALK, 11: AROUND, 12: LEFT, 13: NEAR, 15: PAIR, 17: AROUND, 18: GUEST, 19: TRAIL,
    20: ((300, 1500, 1.5, 0), (780, 1500, 1.5, 0)), 21: LEFT, 22: ((250, 1640, 1.7, 3), (632, 960, 1.05, 5), (880, 1680, 1.8, -3)), 23: AROUND,
    24: HOP, 25: WALK, 27: AROUND, 29: HOP, 30: PAIR, 31: AROUND, 32: NEAR, 33: GUEST, 36: AROUND
}
MIRRORED = (2, 5, 8, 12, 14, 17, 20, 22, 25, 27, 30, 33, 35, 38)


def people(ids, mood, looks, spots):
    return "".join(
        shadow(x, y + 4 * s, 78 * s, 11 * s) + group(creature(looks[who], mood), x, y, s, lean)
        for who, (x, y, s, lean) in sorted(zip(ids, spots), key=lambda p: p[1][1]))


def side_by_side(count):
    """Where they stand in a profile, which is too low for anybody behind the others."""
    return [(W * (i + .5) / count, 1590, 1.45, 0) for i in range(count)]


def profile(art):
    """A picture beside a gardener's name, with the corners of its frame."""
    return svg(240, 110, clip("M18 0 H222 Q240 0 240 18 V92 Q240 110 222 110 H18 Q0 110 0 92 V18 Q0 0 18 0 Z", art))


def pictures():
    looks = {row["id"]: row["_look"] for row in rows("db_gnar_list_normal")}
    wanted = {row["sprite_%d" % n] for row in rows("db_collection_reward") for n in (1, 2, 3)}
    for row in rows("db_illust_list_v2"):
        place, moods, behind, front = SCENES[int(row["id"])]
        who = row["_look"].partition("with ")[2].split()
        n = int(row["id"])
        spots = STANDING.get(n, ROW)[:len(who)] or ROW
        ground = group(place(), W + 180 if n in MIRRORED else -180, -240, (-1, 1) if n in MIRRORED else 1) + behind()
        art = ground + people(who, moods, looks, spots) + front()
        if row["type"] == "2":  # the rare ones have a golden edge
            art += rect(15, 15, W - 30, H - 30, "none", 46, "#D9952A", 26) + rect(15, 15, W - 30, H - 30, "none", 46, "#FFD977", 12) + "".join(
                star(x, y, 50, HONEY, 7, inner=.54) for x in (52, W - 52) for y in (52, H - 52))
        yield "collections", "illust_%02d" % n, svg(W, H, art)
        corner = "M30 5 L130 5 Q155 5 155 30 L155 130 Q155 155 130 155 L30 155 Q5 155 5 130 L5 30 Q5 5 30 5 Z"
        icon = svg(160, 160, clip(corner, group(art, 0, -107, .1482)) + path(corner, "none", HONEY if row["type"] == "2" else INK, 7))
        yield "iicons", "illust_%02d" % n, icon
        if "trip_%02d" % n in wanted: yield "collections", "trip_%02d" % n, icon   # shown among what a collector's quest asks for
        yield "collections", "illust_avata_%d" % n, profile(
            group(ground + people(who, moods, looks, side_by_side(len(who))), 0, -1150 * .2223, .2223))
    yield "collections", "illust_avata_0", profile(
        rect(0, 0, 240, 110, "#BFE3F2") + puff(46, 34, .4) + puff(200, 42, .34) + path("M-10 92 Q120 66 250 92 V120 H-10 Z", "#A9D48D", "none")
        + group(wobrin("81", "happy", (150, 20)), 120, 104, .36))
    for n, draw in gardens.THEMES.items():
        yield "collections", "illust_avata_%d" % (1000 + n), profile(group(draw(DAY), 0, -104, .1667))
