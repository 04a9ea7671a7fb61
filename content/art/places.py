#!/usr/bin/env python3
"""Places that stories tell of, as backgrounds of 1440 x 2400: calm below, where people stand and speak."""

from gardens import H, W, heavens
from kit import *
from scenery import DAY, NIGHT, cottage, fireflies, hedge, pine, puff, ridge, scatter, sky, stars, sun, tree, tuft
from houses import Paint, bread_house


def clock(x, y, s=1, colour="#F4E3C3"):
    """A white dandelion clock."""
    return group(
        stroke("M0 0 C4 -40 -2 -60 0 -92", "#8DB26A", 6)
        + "".join(group(stroke("M0 0 V-22", WHITE, 3) + circle(0, -25, 4.5, WHITE), 0, -96, 1, a)
                  for a in range(0, 360, 30)) + circle(0, -96, 6, "#C9B48C"), x, y, s)


def hill(light=DAY):
    out = heavens(light, [(0, "#8FCBEA"), (.22, "#C6E7F3"), (.4, "#F4F6E2")]) + ridge(W, H, 900, (
        (200, 100), (560, 30), (900, 120),
        (1260, 60)), light.of("#CFE8BE", "#5F93A8")) + tree(250, 810, .5, "#9FCF87", light) + tree(340, 830, .4, "#B5DA96", light)
    out += path("M-60 1320 C200 1180 420 900 760 880 C1080 862 1300 1120 1500 1240 L1500 2400 L-60 2400 Z", light.of("#B5DB98", "#43808A"),
                "none") + tree(1000, 936, 1.7, "#93C97E", light)
    out += path(
        "M700 2400 C640 2000 980 1700 860 1400 C790 1230 700 1100 768 884 L800 882 C770 1080 900 1200 980 1380 C1090 1700 880 2000 1000 2400 Z",
        light.of("#F3E4BF", "#9C9CCB"), "none")
    return out + scatter(
        W, 1330, H - 40, 110, 21, lambda x, y, i: tuft(x, y, light.of("#98C87C", "#356F6E"), .9 +
                                                       (y - 1300) / 1800) if i % 4 else clock(x, y, .5 + (y - 1300) / 2200))


def village(light=DAY):
    p = Paint(light)
    out = heavens(light, [(0, "#9AD0EA"), (.24, "#D5EBEF"),
                          (.42, "#FFF0D2")]) + ridge(W, H, 900, ((260, 70), (700, 110), (1180, 60)), light.of("#CFE8BE", "#5F93A8"))
    out += cottage(380, 926, 1.15, "#FBEBD3", LILAC, light) + cottage(1090, 926, 1.2, "#F6E0B8", LAGOON, light) + cottage(
        150, 900, .8, "#F9DDE3", CORAL, light) + cottage(1320, 900, .8, "#E9F0D9", "#8FA86F", light) + hedge(
            W, 950, 46, light.of(("#9CCB86", "#8EC079", "#A9D492"), ("#356E74", "#2F656D", "#3D787B")), 4)
    ground = light.of("#F0DCB8", "#8E7FB6")
    out += rect(0, 980, W, H, ground) + scatter(W, 1030, H - 20, 150, 5,
                                                lambda x, y, i: ellipse(x, y, 32 + y / 120, 12 + y / 260, light.of("#E4CBA0", "#8273AC")))
    return out + group(bread_house(p), 720, 1160, 1.75) + "".join(
        group(
            rect(-7, -190, 14, 190, INK) + circle(0, -210, 64, NIGHT_GLOW, opacity=.3 if light.night else 0)
            + rect(-26, -246, 52, 66, p.pane if light.night else "#FFE9A8", 14, INK, 7), x, 1190) for x in (330, 1110))


def bakery(fire=True, asleep=False):
    """Inside: the oven, shelves of bread, a floor of tiles."""
    wall, tiles = "#F9E2BC", "".join(
        path("M%s %s l 120 0 l 24 60 l -130 0 Z" % (x, y), "#E2B98C", "none") for y in range(1300, 2400, 120)
        for x in range(-120 + (y // 120 % 2) * 130, W, 260))
    out = rect(0, 0, W, 1300, wall) + "".join(rect(x, 0, 60, 1300, "#F6D9AB")
                                              for x in range(0, W, 180)) + rect(0, 1240, W, 70, "#B5825A") + rect(0, 1300, W, H, "#F0CFA2") + tiles
    out += "".join(
        rect(x, y, 400, 26, "#A9764C", 8, INK, 6) + "".join(
            path(
                smooth([(x + 44 + i * 84 - 34, y), (x + 44 + i * 84 - 36, y - 40), (x + 44 + i * 84, y - 58), (x + 44 + i * 84 + 36, y - 40),
                        (x + 44 + i * 84 + 34, y)]), ("#DDA25E", "#E9BB78", "#C98B4E")[i % 3], INK, 6) for i in range(4))
        for x, y in ((230, 700), (230, 880), (830, 700)))
    mouth = path("M-150 60 V-40 C-150 -150 150 -150 150 -40 V60 Z", "#5B3B33", INK, 8)
    glow = path("M-96 56 C-110 -10 -50 -20 -54 -74 C-10 -50 -6 -30 0 -60 C30 -30 56 -40 52 -4 C90 0 100 30 96 56 Z", HONEY, "none") + path(
        "M-50 56 C-56 20 -20 16 -16 -20 C10 0 40 16 46 56 Z", "#FFF0B0", "none") if fire else "".join(
            ellipse(x, 48, 30, 16, "#8D8078") for x in (-70, -10, 50)) + stroke("M20 -30 q 20 -6 10 -24", "#B9ADA4", 6)
    stove = rect(-240, -210, 480, 380, "#C97B5A", 60, INK, 8) + "".join(
        stroke("M%s %s h 90" % q, "#A9614A", 7)
        for q in ((-200, -150), (90, -160), (-210, 110), (110, 100), (-214, -20),
                  (160, 0))) + mouth + glow + rect(-270, 150, 540, 50, "#A9614A", 14, INK, 8) + rect(-60, -700, 120, 500, "#C97B5A", 0, INK, 8)
    return out + (circle(1030, 1110, 420, NIGHT_GLOW, opacity=.22) if fire else "") + group(stove, 1030, 1120)


def wood(light=DAY):
    out = sky(W, H, [(0, "#25346B"), (.3, "#3F5F8E"), (.5, "#5D8FA0")] if light.night else [(0, "#CDE9D2"), (.3, "#E6F4D9"), (.45, "#F9F7DC")])
    for k, (y, c, n) in enumerate(((980, "#C3E0B4", "#4F7F98"), (1030, "#A5CF96", "#3F6F88"), (1090, "#86BB7C", "#325F76"))):
        c = light.of(c, n)
        out += "".join(
            path(
                "M%s %s C%s %s %s 300 %s 0 H%s C%s 300 %s %s %s %s Z"
                % (x - 26, y, x + 2, y - 120, x - 6, x + 4 + lean, x + 34 + 18 * k + lean, x + 30 + 16 * k, x + 26 + 16 * k, y - 120, x + 56 + 18 * k,
                   y), shade(c, -.07), "none") for x, lean in ((40 + k * 64 + i * (236 - k * 12), (i * 37 + k * 11) % 40 - 20)
                                                               for i in range(7))) + hedge(W, y, 60 + k * 14, (c, shade(c, .08)), 3 + k)
    crown = light.of(("#6FA96A", "#7FB877", "#629C60"), ("#28506A", "#2F5C75", "#224860"))
    out += "".join(hedge(W, y, r, crown, s, 1) for y, r, s in ((30, 150, 2), (150, 110, 6))) + ("" if light.night else "".join(
        path("M%s 0 L%s 1300 L%s 1300 L%s 0 Z" % (x, x - 300, x - 120, x + 70), "#FFF8D0", "none", opacity=.2) for x in (520, 900, 1240)))
    out += "".join(
        group(
            path("M-90 0 C-40 -60 -66 -300 -60 -1300 H60 C66 -300 40 -60 110 0 Z", light.of("#9A7350", "#4F5384"), "none")
            + "".join(stroke("M%s %s q 8 40 0 90" % q, light.of("#82603F", "#434878"), 8) for q in ((-20, -300), (20, -460), (-10, -640))), x, 1230)
        for x in (96, 1350))
    out += rect(0, 1170, W, H, light.of("#9CC98A", "#3A6C7C")) + hedge(W, 1175, 40, (light.of("#9CC98A", "#3A6C7C"), ), 6)

    def grows(x, y, i):
        if i % 6 == 0:
            return group(
                path("M-10 0 L-8 -26 H8 L10 0 Z", light(CREAM, .4), "none")
                + path("M-32 -22 C-28 -60 28 -60 32 -22 C14 -16 -14 -16 -32 -22 Z", light(
                    (CORAL, "#B58BC2", "#E9B04E")[i % 3], .4), "none") + circle(-10, -38, 5, light(CREAM, .4)) + circle(12, -34, 4, light(CREAM, .4)),
                x, y, 1 + (y - 1200) / 1600)
        return tuft(x, y, light.of("#7FB673", "#2F5C6C"), 1.2)

    return out + scatter(W, 1230, H - 30, 100, 14, grows) + (fireflies(W, 700, 1900, 30, 8) if light.night else "")


def burrow():
    """The little room behind the bark, where lost things wait."""
    out = rect(0, 0, W, H, "#7A5238") + ellipse(720, 1000, 660, 860, "#B98558") + "".join(
        ellipse(720, 1000, 660 - i * 80, 860 - i * 104, "none", "#A9764C", 9)
        for i in range(1, 6)) + ellipse(720, 1000, 260, 330, "#D9A672", opacity=.5)
    out += path("M60 1400 Q720 1290 1380 1400 L1440 2400 L0 2400 Z", "#D3A06C", "none") + "".join(
        stroke("M%s 1380 L%s 2400" % (720 + x * .7, 720 + x * 1.5), "#BE8B58", 8) for x in range(-780, 800, 195))
    from things import ITEMS, MATERIALS

    def shelf(x, y, things):
        return rect(x, y, 380, 24, "#8A5F42", 8, INK, 6) + "".join(group(t(), x + 56 + i * 90, y - 44, .72) for i, t in enumerate(things))

    out += shelf(250, 820, (MATERIALS["button"], ITEMS["hat"], MATERIALS["key"], MATERIALS["bell"])) + shelf(
        250, 1030, (ITEMS["teacup"], MATERIALS["yarn"], ITEMS["doll"], MATERIALS["acorn"])) + shelf(
            810, 820, (ITEMS["watch"], MATERIALS["marble"], ITEMS["umbrella"], MATERIALS["feather"])) + shelf(
                810, 1030, (ITEMS["photo"], ITEMS["balloon"], MATERIALS["shell"], ITEMS["letter"]))
    return out + stroke("M720 130 V470", INK, 8) + circle(720, 560, 300, NIGHT_GLOW, opacity=.25) + group(MATERIALS["lantern"](), 720, 540, 1.7)


def beach(light=DAY, dusk=False):
    stops = [(0, "#8C8FD0"), (.2, "#F0AFB6"), (.37, "#FFDCA0")] if dusk else [(0, "#7CC7EA"), (.2, "#B5E3F4"), (.37, "#EAF8F4")]
    out = sky(W, H, stops) + (sun(720, 850, 130, "#FFE3A0") if dusk else sun(1040, 480) + puff(330, 560, 1.2)
                              + puff(820, 690, .8)) if not light.night else heavens(light, stops)
    a, b, foam, sand = ("#E79A9E", "#C98FB5", "#FFE9D0", "#F6D3A4") if dusk else light.of(("#8AD3DE", "#6DC0D4", "#E9F8F2", "#FBE7BE"),
                                                                                          ("#4B78C4", "#3C63B2", "#A9B9F0", "#9384C2"))
    out += rect(0, 880, W, 600, b) + path(
        smooth([(-60, 990), (300, 975), (720, 1000), (1100, 978), (1500, 994)], False) + " L1500 1500 L-60 1500 Z", a, "none")
    out += "".join(
        stroke("M%s %s q 22 -14 44 0 t 44 0" % (x, y), foam, 6, opacity=.8)
        for x, y in ((120, 930), (480, 950), (860, 925), (1180, 960), (260, 1060), (700, 1080), (1060, 1050)))
    out += path(
        smooth([(-60, 1190), (220, 1150), (560, 1200), (900, 1150), (1220, 1200),
                (1500, 1160)], False) + " L1500 2400 L-60 2400 Z", foam, "none") + path(
                    smooth([(-60, 1222), (220, 1184), (560, 1234), (900, 1184), (1220, 1234),
                            (1500, 1194)], False) + " L1500 2400 L-60 2400 Z", sand, "none")

    def find(x, y, i):
        return group(star(0, 0, 22, CORAL, 0), x, y, 1, i
                     * 31) if i % 5 == 0 else group(path("M0 18 C-26 8 -24 -18 0 -20 C24 -18 26 8 0 18 Z", ROSE, "none"), x, y, 1, i
                                                    * 23) if i % 5 == 1 else stroke("M%s %s q 20 -10 40 0" % (x - 20, y), shade(sand, -.12), 6)

    return out + scatter(W, 1290, H - 40, 70, 12, find)


def star_hill(light=NIGHT, whole=True):
    out = sky(W, H, [(0, "#222A66"), (.25, "#3D4796"), (.42, "#7C74BE"), (.5, "#B79ACB")]) + stars(W, 1050, 170, 12)
    out += ridge(W, H, 1010, ((200, 70), (640, 30), (1120, 90)), "#4F6FA4") + path(
        "M-60 1420 C240 1340 420 1080 760 1060 C1080 1044 1300 1260 1500 1330 L1500 2400 L-60 2400 Z", "#3F6B8E", "none")
    out += path("M-60 1560 C300 1480 800 1440 1500 1580 L1500 2400 L-60 2400 Z", "#376080", "none")
    piece = circle(0, 0, 200, MOON, opacity=.08) + circle(0, 0, 145, MOON, opacity=.12) + clip(
        "M-120 -120 L60 -120 L30 -50 L72 -14 L120 -34 L120 120 L-120 120 Z",
        circle(0, 0, 98, MOON) + circle(-34, -18, 20, "#EFDCA4") + circle(18, 42, 26, "#EFDCA4") + circle(-40, 46, 12, "#EFDCA4"))
    out += group(piece, 430, 590, 1, 12) if whole else ""  # one piece of it is missing
    out += tree(1080, 1150, 1.25, "#6E9FB0", NIGHT) + group(
        stroke("M0 0 L-34 84 M0 0 L34 84 M0 0 V88", "#2A3C60", 10)
        + group(rect(-60, -16, 120, 32, "#C98F58", 10, INK, 6) + rect(46, -22, 34, 44, HONEY, 8, INK, 6), 0, -8, 1, -34), 560, 1150, 1.1)
    return out + scatter(W, 1420, H - 40, 90, 4, lambda x, y, i: tuft(x, y, "#2D5374", 1.2)
                         if i % 5 else star(x, y, 13, "#FFE9A8", 0, inner=.5)) + fireflies(W, 1300, 2100, 14, 3)


def fair(light=DAY):
    """The snow festival: stalls under garlands of lamps."""
    out = heavens(light, [(0, "#9EBCE6"), (.22, "#CFDDF4"),
                          (.4, "#F9E6EA")]) + ridge(W, H, 930, ((200, 160), (620, 60), (1040, 190)), light.of("#DCE8F5", "#8497DC")) + "".join(
                              pine(x, 960, .9 + (i % 3) * .16, "#8DB8AA", light, WHITE) for i, x in enumerate(range(20, W, 118)))
    out += path(
        smooth([(-60, 1000), (300, 970), (760, 1004), (1180, 972), (1500, 1000)], False) + " L1500 2400 L-60 2400 Z", light.of("#EEF4FB", "#97AAE6"),
        "none")

    def stall(x, y, s, c):
        awning = "".join(path("M%s -210 h 50 v 34 a 25 20 0 0 1 -50 0 Z" % (-150 + i * 50), c if i % 2 else CREAM, INK, 6) for i in range(6))
        return group(
            rect(-140, -190, 14, 190, WOOD, 0, INK, 6) + rect(126, -190, 14, 190, WOOD, 0, INK, 6) + rect(-140, -88, 280, 90, "#C69562", 8, INK, 7)
            + awning + path("M-160 -208 C-120 -250 -60 -236 0 -246 C60 -236 120 -250 160 -208 Z", WHITE, INK, 7)
            + "".join(circle(xx, -106, 17, k, INK, 5) for xx, k in ((-90, BERRY), (-44, HONEY), (4, MINT), (52, ROSE), (98, LAGOON))), x, y, s)

    out += stall(330, 1170, 1.15, BERRY) + stall(1110, 1170, 1.15, LAGOON) + stall(720, 1110, .82, HONEY)
    bulbs = "".join(
        stroke("M%s %s Q%s %s %s %s" % (a, 760, (a + b) / 2, 890, b, 760), INK, 5) + "".join(
            circle(a + (b - a) * t, 760 + 4 * 65 * t * (1 - t), 24, NIGHT_GLOW, opacity=.35)
            + circle(a + (b - a) * t, 766 + 4 * 65 * t * (1 - t), 11, (HONEY, ROSE, MINT)[k % 3], INK, 4)
            for k, t in enumerate((.12, .31, .5, .69, .88))) for a, b in ((-40, 460), (460, 980), (980, 1480)))
    return out + bulbs + scatter(
        W, 1260, H - 40, 60, 9, lambda x, y, i: stroke("M%s %s q 24 -13 48 0" % (x - 24, y), light.of("#D5E2F0", "#8497D8"), 7)
        if i % 3 else sparkle(x, y, 13, WHITE)) + scatter(W, 60, 1500, 60, 19, lambda x, y, i: circle(x, y, 5 + i % 4, WHITE, opacity=.9))


STORIES = {1: hill, 2: village, 3: wood, 4: beach, 5: star_hill, 6: fair}


def pictures():
    for n, place in STORIES.items():
        yield "story_bg", "story_bg_%d" % n, svg(W, H, place())
