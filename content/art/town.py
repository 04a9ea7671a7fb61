#!/usr/bin/env python3
"""The town around its houses: skies and floors by day and night, and the blocks of the mixed creatures' street."""
import math

from houses import Paint, door, gable, pane, wall
from kit import *
from scenery import DAY, NIGHT, moon, puff, sky, stars, sun, tuft
from things import ITEMS, MATERIALS

# --- the street of mixed creatures: blocks with four places in front ---------------------------------------------------


def block(p, colour, roof, sign, top):
    w = 300
    awning = "".join(
        path("M%s -142 h 38 v 26 a 19 16 0 0 1 -38 0 Z" % x, p(CREAM if i % 2 else roof), INK, 5) for i, x in enumerate(range(-152, 150, 38)))
    front = p.solid(wall(w, 250, 10), colour, rect(-160, -262, 320, 40, p(shade(colour, .3)))) + pane(p, -82, -196, 22, False) + pane(
        p, 82, -196, 22, False) + circle(0, -196, 34, p(CREAM), INK, LINE) + group(sign, 0, -196, .62)
    shop = rect(-132, -104, 116, 78, p.pane, 10, INK, 6) + stroke("M-74 -104 V-26", INK, 5) + door(p, 66, 0, w=70, h=104)
    return svg(340, 430,
               shadow(0, 2, 158, 12) + group(top, 0, -250) + front + rect(-160, -266, 320, 28, p(roof), 10, INK, LINE) + shop + awning,
               box=(-170, -412, 340, 430), pivot=(.5, .95))


def blocks(p):
    clock = p.solid(wall(88, 100, 6), "#D9B98A") + p.solid(gable(120, -92, 54), "#6FA6CC") + circle(0, -52, 28, p(CREAM), INK, 6) + stroke(
        "M0 -52 V-70 M0 -52 L12 -46", INK, 5)
    glass = p.solid("M-110 0 C-110 -130 110 -130 110 0 Z", "#CFEDE4",
                    leaf(-30, 0, 70, 34, -14, p(LEAF)) + leaf(30, 0, 62, 30, 20, p("#9BD087"))) + stroke("M0 -96 V0 M-64 -76 V0 M64 -76 V0", INK, 5)
    round_ = p.solid("M-130 0 L0 -110 L130 0 Z", ROSE, path("M-80 0 L0 -120 L-34 0 Z M34 0 L0 -120 L80 0 Z", p(CREAM), "none")) + circle(
        0, -114, 13, p(HONEY), INK, 6)
    chimney = rect(50, -70, 40, 80, p("#B5714A"), 6, INK, LINE)
    books = rect(-70, -30, 140, 32, p("#5F86B8"), 8, INK, LINE) + rect(-56, -58, 112, 30, p(CORAL), 8, INK, LINE)
    bouquet = "".join(
        group("".join(group(ellipse(0, -14, 10, 13, p(c), INK, 5), r=a) for a in range(0, 360, 72)) + circle(0, 0, 8, p(HONEY), INK, 4), x, y)
        for x, y, c in ((-56, -16, ROSE), (0, -34, LILAC), (56, -16, WHITE)))
    yield block(p, "#F6DDB0", CORAL, ITEMS["cake"](), chimney)
    yield block(p, "#D9CDB8", "#6FA6CC", ITEMS["watch"](), clock)
    yield block(p, "#F9DDE3", LEAF, MATERIALS["bud"](), bouquet)
    yield block(p, "#DCC9A8", "#8F6BA8", ITEMS["letter"](), books)
    yield block(p, "#DDEBCB", "#5FA38A", MATERIALS["clover"](), glass)
    yield block(p, "#FBE9C6", BERRY, ITEMS["balloon"](), round_)


# --- skies and floors: they meet themselves at the sides -----------------------------------------------------------------

W = 1080             # of a floor
SKY, H = 2160, 1600  # of a sky: one sun is enough for a wide screen


def roll(y, waves, colour, w, h):
    """Hills whose right end continues at the left."""
    points = [(x, y + sum(a * math.sin(2 * math.pi * (n * x / w) + f) for n, a, f in waves)) for x in range(-60, w + 61, 60)]
    return path(smooth([(round(a), round(b, 1)) for a, b in points], False) + " L%s %s L-60 %s Z" % (w + 60, h, h), colour, "none")


def skies(light):
    night = light.night
    deep = [(0, "#2B3270"), (.5, "#4A55A6"), (.8, "#8C86CC"), (1, "#C9A9D6")]
    lit = stars(SKY, 1200, 150, 6) + moon(700, 990) if night else ""

    def clouds(colour, *places):
        return "".join(puff(x, y, s, colour) for x, y, s in places)

    drift = ((190, 1090, 1), (1010, 880, 1.15), (1330, 1150, .8), (1700, 990, 1), (560, 720, .9), (1420, 620, 1.1), (180, 440, 1), (900, 330, .8))
    veil = clouds("#6670B4", *drift[:5]) if night else clouds("#FFFFFF", *drift)

    def far(a, b):
        return roll(1270, ((2, 50, 0), (5, 22, 2)), light.of(a, "#6C7CB8"), SKY, H) + roll(1370, ((3, 36, 3), (7, 12, 1)), light.of(b, "#4F7396"), SKY, H)

    yield sky(SKY, H, deep if night else [(0, "#7FC2E8"), (.5, "#B5E0F1"), (.85, "#F1F6E4")]) + (lit or sun(700, 990)) + veil + far(
        "#D5ECC6", "#BFE0A6")
    bow = "".join(
        ellipse(700, 1400, 560 - i * 26, 680 - i * 26, "none", light(c, .3), 27, opacity=.35 if night else .6)
        for i, c in enumerate(("#F59A9A", "#F9C48A", "#FBE79A", "#B5E0A8", "#A3CFF2", "#C3B2EE")))
    yield sky(SKY, H, deep if night else [(0, "#8FC6EE"), (.5, "#CBE6F6"), (.85, "#FFF6E5")]) + lit + bow + veil + far("#CBE8D8", "#AEDCC2")
    dusk = [(0, "#3A2F6B"), (.5, "#7A4F95"), (.8, "#D98BA0"), (1, "#F3B48F")] if night else [(0, "#8FA8DC"), (.5, "#F2B7B5"), (.8, "#FBD49A")]
    yield sky(SKY, H, dusk) + (lit or sun(700, 1180, 130, "#FFE3A0") + clouds("#FBE3DC", *drift)) + far("#E9B58F", "#D49A86")

    def ribbon(colour, f):
        edge = [(x, 640 + 90 * math.sin(4 * math.pi * x / SKY + f)) for x in range(-120, SKY + 121, 120)]
        back = "".join(" L%s %s" % (x, round(1000 + 60 * math.sin(4 * math.pi * x / SKY + f + .6))) for x in range(SKY + 120, -121, -120))
        return path(smooth(edge, False) + back + " Z", colour, "none", opacity=.3)

    yield sky(SKY, H, deep if night else [(0, "#7FA3DC"), (.5, "#BBD3F2"), (.85, "#F0EDF8")]) + lit + ribbon("#8FF0C8", 0) + ribbon(
        "#9BD8F5", 1.6) + ribbon("#D3B0F5", 3.4) + far("#DCE8F5", "#C9DAEE")

    def balloon(x, y, s, a, b):
        d = mirrored([(0, -90), (58, -66), (66, -6), (20, 62), (0, 66)])
        return group(
            clip(d,
                 rect(-80, -100, 160, 180, light(a, .35)) + path("M-24 -100 C-40 -30 -30 30 -8 70 H8 C30 30 40 -30 24 -100 Z", light(b, .35), "none"))
            + stroke("M-14 66 L-12 90 M14 66 L12 90", light(SOIL, .4), 4) + rect(-17, 88, 34, 24, light(WOOD, .4), 6), x, y, s)

    yield sky(SKY, H, deep if night else [(0, "#7FC2E8"), (.5, "#C6E8EE"), (.85, "#FFF3D8")]) + lit + veil + "".join(
        balloon(*q)
        for q in ((420, 930, 1.2, CORAL, CREAM), (760, 1070, .8, LAGOON, HONEY), (880, 760, .7, LILAC, CREAM), (1240, 1030, 1, HONEY, BERRY),
                  (1600, 830, 1.1, MINT, CREAM), (1950, 1060, .8, CORAL, HONEY), (600, 570, .8, HONEY, CREAM))) + far("#D5ECC6", "#B5DA9E")


def floors(light):
    """Lawns on which the houses stand, and before them a lane to stroll along."""
    h, top, end = 1640, 640, 830

    def lane(colour, edge, marks):
        return rect(0, top, W, end - top, colour) + rect(0, top - 4, W, 14, edge) + rect(0, end - 6, W, 14, edge) + marks

    def lawn(i):
        """Evenly scattered over the grass, not on the lane."""
        y = i * .5698 % 1 * 1280
        return round(i * .7549 % 1 * 1000 + 40), round(y + (110 if y < 510 else 360))

    grass, blade = light.of("#B9DF9B", "#4C8C86"), light.of("#98C87C", "#3C7773")
    green = roll(60, ((2, 12, 0), (3, 8, 1)), grass, W, h) + "".join(tuft(*lawn(i), blade, 1.1) for i in range(70))
    dirt, pebble = light.of("#F0DDB4", "#9A92C4"), light.of("#DDC596", "#857DB4")
    daisies = "".join(group(circle(0, 0, 9, light(WHITE, .35)) + circle(0, 0, 4, light(HONEY, .3)), *lawn(i + .5)) for i in range(60) if lawn(i + .5)[1] > end)
    yield green + daisies + lane(dirt, pebble, "".join(
        ellipse(round(i * .7549 % 1 * 1000 + 40), round(i * .5698 % 1 * 130 + top + 32), 13, 6, pebble) for i in range(1, 17)))
    brick, gap = light.of("#DB9C7C", "#8A6798"), light.of("#C5876A", "#785A8C")
    yield green + lane(
        brick, light.of("#B97A5E", "#6F5284"), "".join(stroke("M0 %s H1080" % y, gap, 5) for y in range(top + 56, end - 6, 46)) + "".join(
            stroke("M%s %s v 42" % (x + (i % 2) * 45, top + 12 + i * 46), gap, 5) for i in range(4) for x in range(20, 1080, 90)))
    sand, board = light.of("#FBE7BE", "#9384C2"), light.of("#CFAE78", "#6E60A0")
    yield roll(60, ((2, 12, 0), ), sand, W, h) + lane(light.of("#E7CFA0", "#8274B2"), board, "".join(
        stroke("M%s %s v 172" % (x, top + 12), board, 5) for x in range(30, 1080, 60))) + "".join(
            star(*lawn(i), 17, light(CORAL, .45), 0) for i in range(16))
    snow = light.of("#EEF5FC", "#97AAE6")
    yield roll(60, ((2, 16, 0), (3, 8, 1)), snow, W, h) + lane(
        light.of("#D5E4F2", "#8497DA"), light.of("#C2D5E8", "#7589CE"), "".join(
            ellipse(x, top + 70 + (i % 2) * 44, 13, 18, light.of("#BFD2E6", "#7083C8"))
            for i, x in enumerate(range(30, 1080, 70)))) + "".join(sparkle(*lawn(i), 12, WHITE) for i in range(26))
    petals = (ROSE, HONEY, WHITE, LILAC, CORAL)

    def flower(i):
        bloom = "".join(group(ellipse(0, -9, 7, 9, light(petals[i % 5], .35)), r=a) for a in range(0, 360, 72))
        return group(bloom + circle(0, 0, 5, light(HONEY if i % 5 != 1 else CORAL, .3)), *lawn(i + .5))

    yield green + "".join(flower(i) for i in range(120)) + lane(light.of("#F6D9DE", "#A58CC8"), light.of("#E5B9C2", "#8B72B2"), "".join(
        heart((i * 120) + 60, top + 97, 17, light.of("#EEC3CC", "#957CBA"), 0) for i in range(9)))


def present():
    """What a creature carries over its head, for whoever taps it."""
    box = rect(-40, -28, 80, 70, BERRY, 10, INK, LINE) + rect(-9, -28, 18, 70, HONEY) + rect(-48, -42, 96, 28, shade(BERRY, .2), 9, INK, LINE)
    bow = "".join(path("M0 -42 C%s -86 %s -62 %s -50 Z" % (s * 14, s * 54, s * 36), HONEY, INK, THIN) for s in (-1, 1))
    return svg(120, 130, [circle(0, -8, 56, "#FFF3C4", opacity=.75), box, rect(-9, -42, 18, 28, HONEY), bow, circle(0, -44, 9, HONEY, INK, THIN)],
               box=(-60, -75, 120, 130))


def pictures():
    yield "ui", "town_present", present()
    for word, light in (("day", DAY), ("night", NIGHT)):
        for n, art in enumerate(skies(light)):
            yield "town", "town_bg_%d_%s" % (n + 1, word), svg(SKY, H, art)
            if word == "day": yield "towns", "town_bg_%d" % (n + 1), thumbnail(group(art, -50, -110, .18))
        for n, art in enumerate(floors(light)):
            yield "town", "town_floor_%d_%s" % (n + 1, word), svg(W, 1640, art)
            if word == "day": yield "towns", "town_floor_%d" % (n + 1), thumbnail(rect(0, 0, 150, 150, "#D3ECF5") + group(art, -22, -30, .2))
    for n, art in enumerate(blocks(Paint(DAY))):
        yield "towns", "block_%d" % (n + 1), art
