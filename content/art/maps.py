#!/usr/bin/env python3
"""The map of the explorations, the island of the treasure hunt and its board."""

from kit import *
from places import clock
from scenery import DAY, hedge, pine, puff, scatter, tree, tuft
from icons import jewel, money
from things import ITEMS, MATERIALS
from houses import Paint, bread_house, sea_house, star_house

W, H = 1440, 2400  # drawn in canvas units, the middle of the map at the picture's middle

# Where the areas lie; the game places their signs by the map's table.
HILL, WOOD_, BEACH, STARS, SNOW = (500, 1620), (960, 1420), (470, 1160), (930, 920), (530, 720)


def biome(points, colour):
    return path(smooth(points), colour, "none")


def world():
    sea = rect(0, 0, W, H, "#8AD3DE") + scatter(W, 60, H - 60, 60, 6, lambda x, y, i: stroke("M%s %s q 20 -13 40 0 t 40 0" %
                                                                                             (x - 40, y), "#B5E6EA", 7))
    coast = [(720, 430), (1010, 500), (1180, 700), (1240, 960), (1210, 1210), (1290, 1450), (1190, 1720), (900, 1900), (600, 1960), (300, 1850),
             (190, 1600), (250, 1360), (180, 1130), (270, 900), (250, 690), (420, 480)]

    def grown(k):
        return [(720 + (x - 720) * k, 1190 + (y - 1190) * k) for x, y in coast]

    land = path(smooth(grown(1.1)), "#B5E6EA", "none") + path(smooth([(x, y + 34) for x, y in grown(1.02)]), "#D9B47C", INK, 9) + path(
        smooth(grown(1.02)), "#FBE7BE", INK, 9) + path(smooth(grown(.95)), "#BFE0A0", "none")
    land += biome([(230, 1500), (480, 1420), (740, 1540), (760, 1760), (560, 1900), (320, 1810)], "#CDE9AE") + biome([(760, 1340), (960, 1250),
                                                                                                                      (1180, 1330), (1240, 1520),
                                                                                                                      (1120, 1690),
                                                                                                                      (860, 1640)], "#93C98A")
    land += biome([(186, 1150), (260, 1000), (470, 1010), (660, 1110),
                   (620, 1290), (400, 1370), (230, 1310)], "#FBE7BE") + biome([(720, 900), (860, 760), (1100, 750), (1190, 920), (1130, 1090),
                                                                               (900, 1110)], "#8E97D0") + biome([(290, 720), (420, 520), (640, 480),
                                                                                                                 (780, 620), (740, 810), (520, 880),
                                                                                                                 (340, 840)], "#F1F6FC")
    route = "M520 1640 C640 1560 820 1560 930 1450 C1010 1330 640 1330 500 1200 C420 1060 760 1060 900 950 C980 840 700 840 560 740"
    roads = stroke(route, "#C9A46B", 34) + stroke(route, "#F6E7C4", 22)
    p = Paint(DAY)

    def prop(items):
        return "".join(art for _, art in sorted(items, key=lambda i: i[0]))

    out = prop([(1500, tree(330, 1530, .8, "#9FCF87", DAY)), (1560, tree(650, 1590, .7, "#B5DA96", DAY)),
                (1720, group(ITEMS["hat"](), 610, 1740, 1.5)), (1760, tree(350, 1800, .86, "#93C97E", DAY)),
                (1790, group(bread_house(p), 730, 1800, .55)), (1850, clock(480, 1850, .9)), (1851, clock(540, 1870, .7))])
    out += prop([(y, tree(x, y, s, c, DAY))
                 for x, y, s, c in ((800, 1380, .8, "#6FA96A"), (890, 1330, .9, "#7FB877"), (1010, 1310, .95, "#6FA96A"), (1110, 1370, .9, "#7FB877"),
                                    (1170, 1480, .85, "#6FA96A"), (860, 1570, .8, "#7FB877"), (1080, 1620, .95, "#6FA96A"),
                                    (1170, 1600, .8, "#88C07F"))] + [(1650, group(MATERIALS["mushroom"](), 950, 1620, 1.1))])
    out += group(sea_house(p), 300, 1160, .56) + group(MATERIALS["shell"](), 560, 1270, .9) + group(star(0, 0, 34, CORAL, 7), 400, 1320) + group(
        boat(), 170, 1400, 1)
    out += group(star_house(p), 1080, 930, .6) + "".join(
        star(x, y, r, HONEY, 6, inner=.54)
        for x, y, r in ((800, 870, 22), (860, 1050, 18),
                        (1010, 1060, 24))) + tree(820, 1000, .6, "#6F78B8", DAY) + tree(1130, 1040, .66, "#6F78B8", DAY)
    out += prop([(y, pine(x, y, s, "#8DB8AA", DAY, WHITE))
                 for x, y, s in ((370, 650, .8), (440, 590, .9), (640, 580, .9), (710, 670, .8), (400, 800, .8),
                                 (690, 790, .9))]) + group(ITEMS["snowman"](), 620, 810, 1.05)
    far = puff(210, 420, 1.3) + puff(1260, 560, 1.2) + puff(1300, 1900, 1.4) + puff(140, 2060, 1.2) + puff(820, 2180, 1.3) + puff(1010, 340, .9)
    return sea + land + roads + out + far


def boat():
    return shadow(0, 34, 80, 12) + solid("M-70 0 L70 0 L48 36 L-48 36 Z", WOOD, dark=.15) + path("M-6 -10 L-6 -120 L-64 -10 Z", CREAM) + path(
        "M6 -10 L6 -104 L56 -10 Z", CORAL)


def palm(x, y, s=1, lean=0):
    leaves = "".join(
        group(solid("M0 0 C26 -36 86 -34 116 10 C80 -6 36 2 0 14 Z", LEAF, dark=.12), 20, -190, 1, a) for a in (-10, 34, 146, 190, -64, -118))
    return group(
        shadow(0, 0, 40, 9) + cord("M0 0 C14 -70 4 -130 20 -190", "#B98A5E", 13, 6) + leaves + circle(8, -176, 12, "#8A6242", INK, 5)
        + circle(30, -172, 12, "#8A6242", INK, 5), x, y, s, lean)


def island():
    """The way to the treasure hunt."""
    ground = solid(smooth([(-200, 20), (-120, -50), (40, -66), (170, -30), (216, 30), (120, 86), (-80, 92)]), "#FBE7BE",
                   path(smooth([(-150, 10), (-90, -40), (30, -52), (140, -24), (160, 20), (70, 50), (-80, 50)]), "#BFE0A0", "none"))
    flowers = "".join(
        group("".join(group(ellipse(0, -11, 9, 11, c, INK, 4), r=a) for a in range(0, 360, 72)) + circle(0, 0, 6, HONEY, INK, 3), x, y)
        for x, y, c in ((-110, 24, ROSE), (-60, -6, LILAC), (110, 16, WHITE), (20, 34, ROSE)))
    return svg(460, 430,
               ellipse(0, 40, 222, 92, "#C9EFF0") + ground + palm(-70, 0, .9, -6) + palm(110, 0, .72, 8) + flowers + group(chest(False), 20, 10, .62),
               box=(-230, -290, 460, 430))


# --- the board: 15 x 15 cells, seen from a little above ------------------------------------------------------


def chest(open_):
    box = solid("M-84 -70 L84 -70 L84 4 C84 14 78 18 70 18 L-70 18 C-78 18 -84 14 -84 4 Z", "#C98B4F",
                rect(-56, -80, 20, 110, HONEY) + rect(36, -80, 20, 110, HONEY) + stroke("M-90 -28 H90", "#A9703C", 6))
    if not open_:
        return shadow(0, 18, 96) + box + solid("M-90 -70 L-90 -96 C-90 -150 90 -150 90 -96 L90 -70 Z", "#DDA25E",
                                               rect(-56, -160, 20, 100, HONEY) + rect(36, -160, 20, 100, HONEY), gloss=None) + rect(
                                                   -20, -90, 40, 46, HONEY, 10, INK, 7) + circle(0, -70, 7, INK) + stroke("M0 -70 V-58", INK, 6)
    glow = ellipse(0, -110, 108, 100, "#FFF3C4", opacity=.5)
    gold = "".join(money("coin", x, y, 22)
                   for x, y in ((-50, -80), (50, -82), (0, -96), (-24, -76),
                                (26, -74))) + jewel(0, -118, 30) + sparkle(-70, -140, 20, HONEY) + sparkle(72, -150, 16, WHITE)
    return shadow(0, 18, 96) + solid("M-94 -104 L-84 -170 C-80 -204 80 -204 84 -170 L94 -104 Z", "#A9703C") + glow + gold + box + rect(
        -18, -62, 36, 34, HONEY, 8, INK, 7)


def board():
    sand, edge = "#F9E1B0", "#E7C88D"
    cells = "".join(rect(x * 40, y * 32, 40, 32, "#F6D9A2") for y in range(15) for x in range(15) if (x + y) % 2)
    marks = scatter(600, 20, 470, 34, 8, lambda x, y, i: stroke("M%s %s q 9 -6 18 0" % (x - 9, y), edge, 4) if i % 3 else circle(x, y, 4, edge))
    yield "TR_Tile_island", svg(600, 480, rect(0, 0, 600, 480, sand) + cells + marks)
    yield "TR_TileMoved_island", svg(60, 60, rect(3, 3, 54, 54, "#D9AE73", 15) + ellipse(21, 24, 7, 10, "#C2945A") + ellipse(40, 36, 7, 10, "#C2945A"))
    shore = "M29 232 C20 190 12 140 60 108 C150 70 240 112 350 88 C480 62 590 106 720 84 C850 66 960 70 1006 108 C1048 140 1040 190 1031 232"
    bushes = clip(shore + " Z",
                  hedge(980, 140, 42, ("#7FBF72", "#93CD84", "#6FAF66"), 3).replace("<ellipse", '<ellipse transform="translate(40 0)"'))
    back = path(shore + " Z", sand, "none") + bushes + rect(44, 158, 972, 74, sand) + stroke(shore, INK)
    yield "TR_FrameBack_island", svg(1060, 320, [
        back,
        palm(126, 208, .74, 4),
        palm(920, 204, .8, -4),
        palm(300, 176, .5, 8),
        group(solid(smooth([(-60, 10), (-50, -40), (-6, -60), (44, -40), (62, 10)]), "#B3ADA6"), 640, 178)
    ], box=(0, -88, 1060, 320), pivot=(.5, 0))
    for side, k in (("Left", 1), ("Right", -1)):
        coast = "M29 -4 C38 90 44 220 24 350 C6 500 46 610 24 760 C14 840 16 870 10 904"
        shore = path(coast + " H84 V-4 Z", sand, "none") + stroke(coast)
        things = group(MATERIALS["shell"](), 56, 170, .36) + group(star(0, 0, 17, CORAL, 5), 50, 420) + tuft(58, 640, "#8CC07A", 1.3) + tuft(
            50, 800, "#8CC07A", 1.1)
        yield "TR_Frame%s_island" % side, svg(80, 900, group(shore + things, 0 if k > 0 else 80, 0, (k, 1)))
    front = "C4 20 14 40 50 54 C160 84 330 54 480 72 C640 90 780 52 920 60 C1000 64 1060 40 1050 0"
    yield "TR_FrameFront_island", svg(
        1060, 130, path("M10 0 " + front + " Z", sand, "none") + stroke("M10 0 " + front, INK, LINE) + group(MATERIALS["conch"](), 170, 30, .5)
        + group(star(0, 0, 20, CORAL, 5), 830, 30) + group(boat(), 560, 104, .5),
        pivot=(.5, 1))
    yield "TR_box_close_island", svg(230, 200, chest(False), box=(-115, -160, 230, 200), pivot=(.5, .88))
    yield "TR_box_open_island", svg(230, 260, chest(True), box=(-115, -220, 230, 260), pivot=(.5, .91))
    # What shows on the board: first a bump in the sand, then what was found.
    bump = shadow(0, 24, 26, 6) + solid(smooth([(-26, 22), (-20, 0), (0, -10), (20, 0),
                                                (26, 22)]), "#E9C588", dark=.14, w=5) + stroke("M-8 -22 L8 -6 M8 -22 L-8 -6", BERRY, 7)
    found = {
        "Default": bump, "coin": money("coin", 0, 0, 26), "star": money("star", 0, 0, 26), "mate": group(MATERIALS["clover"](), 0, 0, .5),
        "bag": group(ITEMS["bundle"](), 0, -2, .5), "crown": group(ITEMS["crown"](), 0, 0, .55), "chest": group(chest(False), 0, 18, .34)
    }
    for name, art in found.items():
        yield "TR_Target_" + name, svg(68, 68, art, box=(-34, -34, 68, 68))


def waves():
    """The open sea, to be tiled over its colour."""
    return svg(600, 600, "".join(stroke("M%s %s q 20 -13 40 0 t 40 0" % at, "#8FD0DA", 7)
                                 for at in ((60, 60), (390, 110), (200, 210), (480, 310), (40, 390), (290, 440), (430, 540))))


def pictures():
    yield "ui", "sea", waves()
    yield "icons", "Vezezu_WorldMap1", svg(W / 2, H / 2, world(), box=(0, 0, W, H), scale=1.5)
    yield "icons", "Vezezu_Flowerisland", island()
    for name, art in board():
        yield "treasure", name, art
