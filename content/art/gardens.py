#!/usr/bin/env python3
"""The garden's backgrounds by day and by night, the shelves that pots stand on, and both as thumbnails.

A background covers the tallest phone and the widest tablet around its centre; the middle 1080 x 1920 is what everybody
sees. The horizon lies a third down, everything below it is calm, for pots stand there.
"""
from kit import *
from pots import pots
from scenery import DAY, NIGHT, bloom, cottage, fence, fireflies, hedge, moon, pine, puff, ridge, scatter, sky, stars, sun, tree, tuft, tulip, windmill

W, H, HORIZON = 1440, 2400, 880
NIGHT_SKY = [(0, "#2B3270"), (.22, "#444F9C"), (.36, "#7C7FC4"), (.42, "#B9A2D0")]


def heavens(light, stops, clouds="#FFFFFF"):
    if light.night:
        return sky(W, H, NIGHT_SKY) + stars(W, 760, 74) + moon(1010, 470) + puff(420, 620, 1.1, "#6670B4", .7) + puff(
            1130, 690, .9, "#6670B4", .6) + puff(130, 470, .7, "#5B65AB", .6)
    return sky(W, H, stops) + sun(1030, 480) + puff(330, 520, 1.15, clouds) + puff(760, 400, .8, clouds, .8) + puff(1210, 640, 1, clouds, .85) + puff(
        90, 690, .8, clouds, .7)


def meadow(light, ground, blade, top=1000):
    return rect(0, top, W, H - top, ground) + scatter(W, top + 40, H - 40, 120, 4, lambda x, y, i: tuft(x, y, blade, .8 + (y - top) / 2600))


def spring(light):
    g = light.of("#C3E0A4", "#41807B")
    petals = ("#FFF6E5", "#F7C6D2", "#FFE9A8", "#DCCBF2")
    out = heavens(light, [(0, "#8FCBEA"), (.2, "#BFE3F2"), (.36, "#E9F4E6"), (.44, "#FFF1D2")])
    out += ridge(W, H, HORIZON,
                 ((180, 130), (470, 40), (800, 110), (1180, 160)), light.of("#CFE8BE", "#5F93A8")) + windmill(1150, 736, .82, light) + cottage(
                     300, 782, .62, "#FBEBD3", CORAL, light) + tree(396, 796, .5, "#9FCF87", light) + tree(210, 792, .44, "#B5DA96", light)
    out += ridge(W, H, 930, ((260, 60), (620, 20), (960, 70), (1290, 50)), light.of("#B3D798", "#4A8690"))
    out += tree(92, 1000, 1.05, "#F5BDCB", light) + tree(1360, 1000, 1.12, "#F5BDCB", light) + tree(1230, 985, .7, "#F9D3DC", light) + tree(
        226, 985, .66, "#F9D3DC", light)
    out += hedge(W, 998, 50, light.of(
        ("#9CCB86", "#8EC079", "#A9D492"),
        ("#356E74", "#2F656D", "#3D787B"))) + fence(W, 1030, "#FFF8EC", light) + meadow(light, g, light.of("#A5CB86", "#356F6E"), 1022)
    out += "".join((tulip if i % 3 else bloom)(x, 1054 + (i % 2) * 8, .8, *((ROSE if i % 2 else HONEY, ) if i % 3 else (WHITE, HONEY)), light)
                   for i, x in enumerate(range(24, W, 62)))
    return out + scatter(W, 1110, H - 60, 46, 9, lambda x, y, i: circle(x, y, 7, light(petals[i % 4], .4)) + circle(x, y, 2.6, light(HONEY, .3)))


def sea(light):
    out = heavens(light, [(0, "#7CC7EA"), (.2, "#B5E3F4"), (.36, "#E6F7F5"), (.4, "#FFF3D8")])
    water, deep = light.of("#8AD3DE", "#4B78C4"), light.of("#6DC0D4", "#3C63B2")
    out += rect(0, 812, W, 300, deep) + path(smooth([(880, 816, 0), (950, 760), (1030, 740), (1120, 770),
                                                     (1200, 816, 0)]), light("#A9D08E", .5), "none")
    tower = path("M-20 0 L-13 -130 L13 -130 L20 0 Z", light(CREAM, .4), "none") + path(
        "M-18 -34 L18 -34 L16 -64 L-16 -64 Z M-15 -92 L15 -92 L13 -118 L-13 -118 Z", light(CORAL, .4), "none") + rect(
            -13, -152, 26, 24, light.window, 4) + path("M-18 -150 L0 -174 L18 -150 Z", light(CORAL, .4), "none")
    out += (path("M1050 620 L300 520 L300 700 Z", "#FFE9A8", "none", opacity=.22) if light.night else "") + group(tower, 1056, 762)
    for x, y, s, c in ((330, 838, 1, CORAL), (620, 824, .62, HONEY)):
        out += group(
            path("M-4 -8 L-4 -98 L-58 -14 Z", light(WHITE, .35), "none") + path("M6 -10 L6 -84 L48 -14 Z", light(c, .35), "none")
            + path("M-62 0 L58 0 L40 26 L-44 26 Z", light("#B5825A", .5), "none"), x, y, s)
    out += path(smooth([(-60, 872), (300, 858), (720, 880), (1100, 862), (1500, 876)], False) + " L1500 1200 L-60 1200 Z", water, "none")
    out += "".join(
        stroke("M%s %s q 18 -12 36 0 t 36 0" % (x, y), light("#D8F3F3", .4), 5)
        for x, y in ((120, 850), (480, 880), (760, 850), (940, 900), (1240, 872), (220, 920), (640, 930)))
    out += path(
        smooth([(-60, 985), (200, 960), (520, 990), (860, 958), (1180, 988), (1500, 962)], False) + " L1500 2400 L-60 2400 Z",
        light.of("#E9F8F2", "#A9B9F0"), "none")
    out += path(
        smooth([(-60, 1006), (200, 982), (520, 1012), (860, 980), (1180, 1010), (1500, 984)], False) + " L1500 2400 L-60 2400 Z",
        light.of("#FBE7BE", "#9384C2"), "none")
    for x, y, r, s in ((74, 1090, -8, 1), (1372, 1090, 10, 1.1)):
        palm = stroke("M0 0 C14 -90 4 -170 24 -240", light("#B98A5E"), 22) + "".join(
            group(path("M0 0 C30 -34 92 -34 122 8 C84 -6 40 0 0 12 Z", light("#7FBF72"), "none"), 24, -240, 1, a)
            for a in (-6, 40, 140, 186, -60, -116)) + circle(12, -226, 12, light("#8A6242")) + circle(34, -222, 12, light("#8A6242"))
        out += group(palm, x, y, s, r)
    speck = light.of("#EBCF9B", "#8274B2")

    def find(x, y, i):
        if i % 4 == 0: return group(star(0, 0, 17, light(CORAL, .45), 0, inner=.5), x, y, 1, i * 31)
        if i % 4 == 1:
            return group(
                path("M0 14 C-20 6 -18 -14 0 -16 C18 -14 20 6 0 14 Z", light(ROSE, .45), "none")
                + stroke("M0 12 V-12 M-2 12 L-10 -8 M2 12 L10 -8", light("#E58DA4", .45), 3), x, y, 1, i * 23 % 60 - 30)
        return stroke("M%s %s q 16 -8 32 0" % (x - 16, y), speck, 5)

    return out + scatter(W, 1120, H - 60, 84, 12, find)


def autumn(light):
    out = heavens(light, [(0, "#9CC9DE"), (.2, "#CFE3DC"), (.36, "#FBE9C6"), (.44, "#FFDDAE")], "#FFFBF2")
    out += ridge(W, H, HORIZON, ((200, 120), (520, 60), (860, 150), (1240, 90)), light.of("#F2C98A", "#8A76BE"))
    out += "".join(tree(x, 800 + (i % 3) * 12, .46, ("#EFA25F", "#E58A55", "#F3C169")[i % 3], light) for i, x in enumerate(range(60, W, 92)))
    out += ridge(W, H, 940, ((260, 60), (640, 30), (1000, 76),
                             (1320, 40)), light.of("#E9B56E", "#7A60A2")) + cottage(1020, 884, .8, "#F8E2BF", "#A5624A", light)
    out += tree(80, 1010, 1.25, "#E8824F", light) + tree(1352, 1008, 1.3, "#EE9D4E", light) + tree(246, 996, .8, "#F3BF5F", light) + tree(
        1190, 990, .74, "#DE7048", light)
    out += hedge(W, 1006, 46, light.of(("#D9A058", "#C98C4C", "#E2B065"),
                                       ("#6B4F8C", "#61477F", "#745797")), 3) + rect(0, 1020, W, H, light.of("#EBCB8E", "#80639F"))

    def litter(x, y, i):
        if i % 9 == 0:
            return group(
                path("M-9 0 L-7 -18 L7 -18 L9 0 Z", light(CREAM, .5), "none")
                + path("M-24 -16 C-22 -44 22 -44 24 -16 C10 -12 -10 -12 -24 -16 Z", light("#D9685F", .45), "none")
                + circle(-8, -28, 4, light(CREAM, .4)) + circle(8, -24, 3, light(CREAM, .4)), x, y)
        if i % 3 == 0: return tuft(x, y, light.of("#D3AC66", "#6E538D"))
        return group(
            path("M0 16 C-14 6 -14 -10 0 -20 C14 -10 14 6 0 16 Z", light(
                ("#E58A55", "#EFA25F", "#D9685F")[i % 3], .5), "none") + stroke("M0 20 V-8", light("#B9683F", .55), 3), x, y, 1, i * 47 % 360)

    return out + scatter(W, 1060, H - 50, 120, 7, litter)


def snow(light):
    out = heavens(light, [(0, "#A6CBE8"), (.2, "#CFE3F4"), (.36, "#EEF3FA"), (.44, "#FBE9E6")])
    out += ridge(W, H, HORIZON, ((160, 200), (420, 60), (760, 230), (1120, 100), (1330, 190)), light.of("#DCE8F5", "#8497DC")) + "".join(
        pine(x, 842 + (i * 37) % 40, .62 + (i * 13 % 10) / 40, "#8DB8AA", light, WHITE) for i, x in enumerate(range(30, W, 78)))
    out += ridge(W, H, 950, ((280, 66), (660, 24), (1000, 70), (1310, 40)), light.of("#F1F6FC", "#A3B5EE"))
    out += cottage(360, 920, .86, "#EBC9A4", "#C96A5A", light, WHITE) + cottage(960, 912, .74, "#F3DDB9", "#7C95B8", light, WHITE) + cottage(
        1120, 924, .62, "#E2B99A", "#8FA86F", light, WHITE)
    out += pine(84, 1030, 1.7, "#7BAA9A", light, WHITE) + pine(1362, 1030, 1.8, "#7BAA9A", light, WHITE) + pine(
        212, 1014, 1.05, "#8DB8AA", light, WHITE) + pine(1246, 1014, 1, "#8DB8AA", light, WHITE)
    out += path(
        smooth([(-60, 1010), (200, 990), (520, 1016), (900, 988), (1200, 1014), (1500, 992)], False) + " L1500 2400 L-60 2400 Z",
        light.of("#E4EEF8", "#8EA2E2"), "none")
    man = circle(0, -34, 40, light(WHITE, .3)) + circle(0, -92, 28, light(WHITE, .3)) + circle(-9, -96, 4, INK) + circle(9, -96, 4, INK) + path(
        "M0 -90 L22 -85 L0 -81 Z", light(PEACH, .3), "none") + rect(-27, -74, 54, 12, light(BERRY, .35), 6) + rect(
            10, -70, 13, 34, light(BERRY, .35), 5) + rect(-20, -146, 40, 30, light("#5B6B8C", .4), 4) + rect(
                -29, -121, 58, 8, light("#5B6B8C", .4), 4)
    out += group(man, 700, 1046, .92)
    return out + scatter(
        W, 1060, H - 50, 90, 5, lambda x, y, i: stroke("M%s %s q 20 -11 40 0" % (x - 20, y), light.of("#CDDDEE", "#7C90D4"), 6) if i % 3 else
        (sparkle(x, y, 12, light(WHITE, .1))))


def clouds(light):
    out = heavens(light, [(0, "#8EB9F0"), (.2, "#B9D3F8"), (.34, "#E4DDF8"), (.42, "#FBDDE8")])
    bow = "".join(
        ellipse(720, 980, 640 - i * 30, 560 - i * 30, "none", light(c, .3), 31, opacity=.55)
        for i, c in enumerate(("#F59A9A", "#F9C48A", "#FBE79A", "#B5E0A8", "#A3CFF2", "#C3B2EE")))
    out += "" if light.night else bow
    for x, y, s in ((300, 760, 1), (1130, 700, .8)):
        isle = path("M-120 0 C-90 70 -30 120 0 130 C30 118 96 66 120 0 Z", light("#C9A58A"), "none") + path(
            "M-132 4 C-120 -34 120 -34 132 4 C100 26 60 8 30 24 C0 36 -30 10 -60 24 C-90 32 -120 20 -132 4 Z", light("#A9D88F"), "none")
        out += group(
            isle +
            (cottage(-10, -16, .7, "#FBEBD3", LILAC, light) if s == 1 else tree(0, -14, .6, "#F5BDCB", light)) + tree(70, -10, .36, "#9FCF87", light),
            x, y, s)
    for k, (y, c, r) in enumerate(((905, "#E9E2FA", 74), (955, "#F6EDFB", 84), (1010, "#FFFFFF", 92))):
        out += hedge(W, y + 30, r, light.of((c, shade(c, -.03)), (("#6569BC", "#5F63B6"), ("#7377C8", "#6C70C2"), ("#8286D4", "#7B7FCE"))[k]), 8 + k,
                     1.1)
    out += rect(0, 1040, W, H, light.of("#F3ECFB", "#8588D8"))
    return out + scatter(
        W, 1130, H - 50, 56, 5, lambda x, y, i: puff(x, y, .32 + (i % 3) * .08, light.of("#FFFFFF", "#9BA0E6"), .85)
        if i % 3 else star(x, y, 13, light("#FBE3A2", .2), 0, inner=.55))


def candy(light):
    out = heavens(light, [(0, "#9FD6E8"), (.18, "#CDE9EC"), (.34, "#FCE3E6"), (.44, "#FFD3DC")], "#FFF3F6")
    out += ridge(W, H, HORIZON,
                 ((180, 150), (500, 50), (860, 130),
                  (1230, 170)), light.of("#F9C9D5", "#A877C2")) + ridge(W, H, 884,
                                                                        ((330, 90), (700, 40), (1060, 100)), light.of("#C9EBDC", "#6C8FC8"))

    def pop(x, y, s, c):
        swirl = circle(0, -150, 56, light(c, .4)) + stroke("M0 -150 C12 -168 32 -146 18 -128 C-4 -108 -36 -130 -30 -160 C-20 -192 28 -196 42 -164",
                                                           light(CREAM, .35), 11)
        return group(stroke("M0 0 V-96", light(WHITE, .4), 13) + swirl, x, y, s)

    out += ridge(W, H, 950, ((280, 60), (640, 26), (1010, 66), (1320, 40)), light.of("#FBE3B8", "#9A86CC"))
    house = rect(-86, -110, 172, 112, light("#D79B62", .5), 10) + path("M-112 -98 L0 -206 L112 -98 Z", light("#8F5B45", .5), light(
        "#8F5B45", .5), 16) + path(
            "M-112 -98 L0 -206 L112 -98 C92 -76 78 -104 56 -88 C36 -70 20 -104 0 -88 C-20 -72 -38 -104 -58 -88 C-78 -74 -92 -78 -112 -98 Z",
            light(WHITE, .32), "none")
    house += rect(-62, -72, 40, 38, light.window, 10) + rect(-62, -72, 40, 38, "none", 10, light(WHITE, .3), 6) + path(
        "M16 2 V-42 Q16 -64 37 -64 Q58 -64 58 -42 V2 Z", light(BERRY, .4), "none") + "".join(
            circle(x, -118, 9, light(c, .35))
            for x, c in ((-72, BERRY), (-36, HONEY), (0, MINT), (36, LILAC), (72, BERRY))) + heart(0, -146, 14, light(BERRY, .35), 0)
    out += group(house, 1010, 960) + pop(330, 962, .9, ROSE) + pop(430, 970, .62, MINT) + pop(74, 1042, 1.6, LILAC) + pop(
        1374, 1042, 1.7, ROSE) + pop(216, 1022, 1, HONEY) + pop(1248, 1022, .95, MINT)
    out += hedge(W, 1016, 44, light.of(("#FFF6F2", "#FDE3EA", "#E3F5EC"),
                                       ("#BCA6E0", "#B394D6", "#A3AEE0")), 6) + rect(0, 1030, W, H, light.of("#FBDCE3", "#A179C0"))
    tints = (BERRY, HONEY, LAGOON, LILAC, LEAF, WHITE)
    return out + scatter(
        W, 1066, H - 50, 130, 8, lambda x, y, i: group(rect(-13, -4, 26, 9, light(tints[i % 6], .42), 4.5), x, y, 1, i * 53 % 180)
        if i % 8 else heart(x, y, 12, light("#F59AB2", .42), 0))


THEMES = {1: spring, 2: sea, 3: autumn, 4: snow, 5: clouds, 6: candy}


def shelf(top, front, marks, lw=LINE):
    """What a row of pots stands on; the middle stretches over any screen, so it shows no pattern that must meet."""
    return svg(
        1440, 96,
        rect(-20, 34, 1480, 46, front, 0, INK, lw) + rect(-20, 8, 1480, 40, top, 0, INK, lw) + rect(-20, 15, 1480, 8, shade(top, .45), opacity=.8)
        + marks)


def shelves():
    w = 1440
    grain = "".join(stroke("M%s 33 h %s" % (x, n), "#C69562", THIN)
                    for x, n in ((40, 190), (300, 120), (520, 260), (860, 150),
                                 (1090, 240))) + "".join(circle(x, 62, 6, "#8F6242") for x in range(60, w, 220))
    yield 11, shelf(WOOD, "#B98556", grain)
    yield 12, shelf(
        "#E7D9C2", "#C5B193",
        "".join(stroke("M%s 34 q 40 -8 80 0 t 80 0" % x, "#CDBB9C", THIN)
                for x in range(30, w, 300)) + "".join(group(star(0, 0, 19, CORAL, 5, inner=.5), x, 62) for x in range(150, w, 380)) + "".join(
                    path("M%s 76 C%s 66 %s 48 %s 48 C%s 48 %s 66 %s 76 Z" % (x, x - 22, x - 18, x, x + 18, x + 22, x), ROSE, INK, 5)
                    for x in range(340, w, 380)))
    yield 13, shelf(
        "#C98F58", "#9C6542", "".join(stroke("M%s 33 h %s" % (x, n), "#AD7544", THIN) for x, n in ((60, 160), (400, 240), (900, 300))) + "".join(
            path("M%s 76 C%s 70 %s 58 %s 50 C%s 58 %s 70 %s 76 Z" % (x, x - 14, x - 12, x, x + 12, x + 14, x), HONEY if i % 2 else CORAL, INK, 4)
            for i, x in enumerate(range(80, w, 130))))
    drips = "".join(path("M%s 52 h 40 v 8 a 20 %s 0 0 1 -40 0 Z" % (x, 12 + (x % 5) * 3), "#EAF6FD", "none") for x in range(30, w, 88))
    yield 14, shelf("#F4FAFF", "#A9CDE6", drips + "".join(sparkle(x, 66, 12, WHITE) for x in range(96, w, 176)))
    yield 15, svg(1440, 96, [ellipse(x, 56, 74, 32 + (i % 2) * 4, WHITE, INK, LINE) for i, x in enumerate(range(-20, 1500, 100))]
                  + [rect(-20, 14, 1480, 44, WHITE), stroke("M-20 12 H1460", INK, LINE)]
                  + [ellipse(x, 62, 40, 14, "#E6E0F5") for x in range(30, 1500, 100)])
    yield 16, shelf(
        "#EBC184", "#C98D58", "".join(stroke("M%s 12 v 32" % x, "#D3A262", 4) for x in range(30, w, 46)) + "".join(
            path("M%s 45 h 52 c 2 26 -12 30 -16 12 c -6 14 -16 12 -18 -2 c -8 14 -20 8 -18 -10 Z" % x, "#FBDCE3", INK, 4) for x in range(56, w, 150)))


def inner(picture):
    return picture[picture.index(">") + 1:picture.rindex("</svg>")]


def pictures():
    thumbs = {}
    for n, draw in THEMES.items():
        for k, light in enumerate((DAY, NIGHT)):
            art = draw(light) + (fireflies(W, 1000, 1900, 16, n) if light.night and n in (1, 3, 5, 6) else "")
            yield "gardens", "Garden_BG_%d_%d" % (n, k), svg(W, H, art)
            if not k: thumbs[n] = art
        scene = thumbnail(group(thumbs[n], -60, -78, .19))
        yield "skins", "skin_garden_%d" % n, scene
        # A set shows its pot in its garden.
        yield "skins", "skin_set_%d" % n, thumbnail(
            group(thumbs[n], -76, -128, .24) + group(inner(dict(pots())[20 + n]), 76, 92, .38)
            + group(leaf(0, 0, 34, 17, 48) + leaf(0, 0, 32, 16, -48, shade(LEAF, .2)), 76, 91))
    for n, picture in shelves():
        yield "gardens", "Garden_BG_Table_%d" % n, picture
        yield "skins", "skin_table_%d" % n, thumbnail(rect(0, 0, 150, 150, "#DCEBCB") + group(inner(picture), -70, 46, .8))
