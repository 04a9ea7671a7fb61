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


# --- skies and floors: 1080 wide, they meet themselves at the sides -----------------------------------------------------

W = 1080


def roll(y, waves, colour, h):
    """Hills whose right end continues at the left."""
    points = [(x, y + sum(a * math.sin(2 * math.pi * (n * x / W) + f) for n, a, f in waves)) for x in range(-60, W + 61, 60)]
    return path(smooth([(round(a), round(b, 1)) for a, b in points], False) + " L%s %s L-60 %s Z" % (W + 60, h, h), colour, "none")


def skies(light):
    h, night = 1920, light.night
    deep = [(0, "#2B3270"), (.5, "#4A55A6"), (.8, "#8C86CC"), (1, "#C9A9D6")]
    lit = stars(W, 1100, 70, 6) + moon(800, 420) + puff(300, 560, 1, "#6670B4", .7) if night else ""

    def far(a, b):
        return roll(1240, ((1, 50, 0), (2, 26, 2)), light.of(a, "#6C7CB8"), h) + roll(1330, ((1, 36, 3), (3, 14, 1)), light.of(b, "#4F7396"), h)

    yield sky(W, h, deep if night else [
        (0, "#8FCBEA"), (.5, "#C6E7F3"), (.75, "#F1F6E4")
    ]) + (lit or sun(800, 430) + puff(290, 380, 1.1) + puff(640, 700, .8) + puff(200, 860, .7)) + far("#D5ECC6", "#BFE0A6")
    bow = "".join(
        ellipse(540, 1300, 470 - i * 24, 640 - i * 24, "none", light(c, .3), 25, opacity=.35 if night else .6)
        for i, c in enumerate(("#F59A9A", "#F9C48A", "#FBE79A", "#B5E0A8", "#A3CFF2", "#C3B2EE")))
    yield sky(W, h, deep if night else [(0, "#A9D3F2"), (.5, "#DCEFF8"),
                                        (.8, "#FFF6E5")]) + lit + bow + puff(140, 1180, 1, light("#FFFFFF", .4)) + puff(
                                            940, 1190, 1, light("#FFFFFF", .4)) + far("#CBE8D8", "#AEDCC2")
    yield sky(W, h, [(0, "#3A2F6B"), (.5, "#7A4F95"), (.8, "#D98BA0"),
                     (1, "#F3B48F")] if night else [(0, "#8FA8DC"), (.4, "#F2B7B5"),
                                                    (.66, "#FBD49A")]) + (lit if night else sun(540, 1130, 120, "#FFE3A0")
                                                                          + puff(250, 620, 1, "#FBE3DC") + puff(790, 470, .8, "#FBE3DC")) + far(
                                                                              "#E9B58F", "#D49A86")
    ribbons = "".join(
        path(
            smooth([(x, 380 + 90 * math.sin(2 * math.pi * x / W + f))
                    for x in range(-120, W + 121, 120)], False) + "".join(" L%s %s" % (x, round(760 + 60 * math.sin(2 * math.pi * x / W + f + .6)))
                                                                          for x in range(W + 120, -121, -120)) + " Z", c, "none", opacity=.3)
        for f, c in ((0, "#8FF0C8"), (1.6, "#9BD8F5"), (3.4, "#D3B0F5")))
    yield sky(W, h, deep if night else [(0, "#7FA3DC"), (.5, "#BBD3F2"),
                                        (.8, "#F0EDF8")]) + (stars(W, 1100, 90, 9) if night else "") + ribbons + far("#DCE8F5", "#C9DAEE")

    def balloon(x, y, s, a, b):
        d = mirrored([(0, -90), (58, -66), (66, -6), (20, 62), (0, 66)])
        return group(
            clip(d,
                 rect(-80, -100, 160, 180, light(a, .35)) + path("M-24 -100 C-40 -30 -30 30 -8 70 H8 C30 30 40 -30 24 -100 Z", light(b, .35), "none"))
            + stroke("M-14 66 L-12 90 M14 66 L12 90", light(SOIL, .4), 4) + rect(-17, 88, 34, 24, light(WOOD, .4), 6), x, y, s)

    yield sky(W, h, deep if night else [(0, "#8FCBEA"), (.5, "#D3EDF0"),
                                        (.8, "#FFF3D8")]) + lit + puff(200, 760, .9, light("#FFFFFF", .45)) + "".join(
                                            balloon(*q)
                                            for q in ((180, 430, 1.2, CORAL, CREAM), (480, 690, .8, LAGOON, HONEY), (600, 300, .7, LILAC, CREAM),
                                                      (870, 800, 1, HONEY, BERRY), (330, 960, .6, MINT, CREAM))) + far("#D5ECC6", "#B5DA9E")


def floors(light):
    h = 800

    def lane(colour, edge, marks):
        return rect(0, 200, W, 230, colour) + rect(0, 196, W, 14, edge) + rect(0, 424, W, 14, edge) + marks

    grass, blade = light.of("#B9DF9B", "#4C8C86"), light.of("#98C87C", "#3C7773")
    green = roll(60, ((2, 12, 0), (3, 8, 1)), grass, h) + "".join(
        tuft((i * 137) % 1040 + 20, 100 + (i * 89) % 90 if i % 2 else 480 + (i * 97) % 280, blade, 1.1) for i in range(44))
    dirt = light.of("#F0DDB4", "#9A92C4")
    yield green + lane(dirt, light.of("#DDC596", "#857DB4"), "".join(
        ellipse((i * 173) % 1040 + 20, 230 + (i * 61) % 180, 13, 6, light.of("#DDC596", "#857DB4")) for i in range(18)))
    brick = light.of("#DB9C7C", "#8A6798")
    yield green + lane(
        brick, light.of("#B97A5E", "#6F5284"), "".join(stroke("M0 %s H1080" % y, light.of("#C5876A", "#785A8C"), 5)
                                                       for y in range(256, 424, 46)) + "".join(
                                                           stroke("M%s %s v 42" % (x + (i % 2) * 45, 212 + i * 46), light.of("#C5876A", "#785A8C"), 5)
                                                           for i in range(5) for x in range(20, 1080, 90)))
    sand = light.of("#FBE7BE", "#9384C2")
    yield roll(60, (
        (2, 12, 0), ), sand, h) + lane(light.of("#E7CFA0", "#8274B2"), light.of("#CFAE78", "#6E60A0"), "".join(
            stroke("M%s 212 v 212" % x, light.of("#CFAE78", "#6E60A0"), 5)
            for x in range(30, 1080, 60))) + "".join(star((i * 211) % 1040 + 20, 480 + (i * 83) % 280, 17, light(CORAL, .45), 0) for i in range(9))
    snow = light.of("#EEF5FC", "#97AAE6")
    yield roll(60, ((2, 16, 0), (3, 8, 1)), snow, h) + lane(
        light.of("#D5E4F2", "#8497DA"), light.of("#C2D5E8", "#7589CE"), "".join(
            ellipse(x, 290 + (i % 2) * 40, 13, 18, light.of("#BFD2E6", "#7083C8")) for i, x in enumerate(range(30, 1080, 70)))) + "".join(
                sparkle((i * 167) % 1040 + 20, 480 + (i * 71) % 290, 12, WHITE) for i in range(14))
    petals = (ROSE, HONEY, WHITE, LILAC, CORAL)
    yield green + "".join(
        group(
            "".join(group(ellipse(0, -9, 7, 9, light(petals[i % 5], .35)), r=a)
                    for a in range(0, 360, 72)) + circle(0, 0, 5, light(HONEY if i % 5 != 1 else CORAL, .3)), (i * 83) % 1040 + 20, 110
            + (i * 37) % 76 if i % 3 == 0 else 460 + (i * 59) % 310)
        for i in range(90)) + lane(light.of("#F6D9DE", "#A58CC8"), light.of("#E5B9C2", "#8B72B2"), "".join(
            heart((i * 120) + 60, 318, 17, light.of("#EEC3CC", "#957CBA"), 0) for i in range(9)))


def pictures():
    for word, light in (("day", DAY), ("night", NIGHT)):
        for n, art in enumerate(skies(light)):
            yield "town", "town_bg_%d_%s" % (n + 1, word), svg(W, 1920, art)
            if word == "day": yield "towns", "town_bg_%d" % (n + 1), thumbnail(group(art, -22, -50, .18))
        for n, art in enumerate(floors(light)):
            yield "town", "town_floor_%d_%s" % (n + 1, word), svg(W, 800, art)
            if word == "day": yield "towns", "town_floor_%d" % (n + 1), thumbnail(rect(0, 0, 150, 150, "#D3ECF5") + group(art, -22, 30, .2))
    for n, art in enumerate(blocks(Paint(DAY))):
        yield "towns", "block_%d" % (n + 1), art
