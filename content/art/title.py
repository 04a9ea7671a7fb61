#!/usr/bin/env python3
"""The name of the game, and the picture it opens with: layers that drift against each other.

From the back: sky, hills, meadow, friends. They share a canvas of 1440 x 2400; each layer's pivot and size say where it
lies: the sky at the top, the hills and the meadow at the bottom, the friends in the meadow.
"""
from creatures import creature, rows
from kit import *
from scenery import DAY, NIGHT, bloom, cottage, hedge, moon, ridge, sails, scatter, sky, stars, sun, tree, tuft, tulip, windmill
from things import face
from wobrin import wobrin

PLUM, PLUM_LIGHT = "#A266B8", "#C994D8"


def letters(word, size, spots, colours, patches=()):
    """Each letter stands a little askew; the outlines of all lie behind the faces of all."""
    def layer(colour, w, dy=0):
        return "".join(
            tag("text", c, x=0, y=0, font_size=size, font_family="NanumSquareRound", font_weight=800, text_anchor="middle", fill=colour,
                transform="translate(%s %s) rotate(%s)"
                % (x, y + dy, r), **({"stroke": colour, "stroke_width": w, "stroke_linejoin": "round"} if w else {}))
            for c, (x, y, r) in zip(word, spots))

    faces = "".join(
        tag("text", c, font_size=size, font_family="NanumSquareRound", font_weight=800, text_anchor="middle", fill=k, stroke=k, stroke_width=size
            * .035, stroke_linejoin="round", transform="translate(%s %s) rotate(%s)" % (x, y, r)) for c, k, (x, y, r) in zip(word, colours, spots))
    return layer(INK, size * .36, 12) + layer(INK, size * .36) + layer(PLUM, size * .27, 8) + layer(PLUM, size * .27) + "".join(
        circle(x, y, r, PLUM) for x, y, r in patches) + faces


def plum(x, y, s):
    """The fruit in the name, asleep."""
    d = mirrored([(0, -40), (34, -54), (62, -10), (40, 44), (0, 54)])
    return group(
        cord("M0 -40 C0 -62 10 -74 22 -80", "#8F6B4A", 6, 6) + leaf(4, -50, 62, 30, 66)
        + solid(d, PLUM_LIGHT, stroke("M0 -42 C-16 -10 -12 24 0 54", shade(PLUM, -.1), 5, opacity=.5), gloss=(-34, -18, 14))
        + group(face(4, 18, 5), 4, 0, 1.15), x, y, s)


def logos():
    kor = letters("플럼윅", 270, ((150, 290, -5), (420, 276, 3), (690, 292, 5)), (CREAM, "#FFF0C9", CREAM),
                  ((672, 134, 22), (682, 178, 40), (660, 226, 20)))
    sprig = leaf(0, 0, 84, 40, 50) + leaf(0, 0, 76, 36, -42, shade(LEAF, .22))
    yield "logo", svg(
        890, 460,
        group(
            kor + group(sprig, 262, 74, .8, -8) + plum(770, 96, .92) + sparkle(54, 92, 24, HONEY) + sparkle(816, 372, 20, HONEY)
            + ribbon("Plumwick", 420, 404), 18))
    xs = (80, 166, 262, 405, 560, 660, 742, 842)
    eng = letters("Plumwick", 180, [(x, 232 + dy, r) for x, dy, r in zip(xs, (0, -4, 2, -4, 2, -4, 2, -2), (-6, -3, 2, -2, 2, 4, 3, 6))],
                  [CREAM, "#FFF0C9"] * 4, ((746, 184, 24), (262, 176, 20)))
    yield "logo_eng", svg(
        940, 400,
        group(eng, 8, 20) + group(sprig, 176, 84, .7, -8) + plum(884, 74, .72) + sparkle(44, 66, 22, HONEY) + sparkle(900, 320, 18, HONEY))


def ribbon(text, x, y):
    end = "M-150 -22 L-214 -22 L-194 2 L-214 26 L-130 26 Z"
    return group(
        path(end, shade(LEAF, -.15)) + group(path(end, shade(LEAF, -.15)), 0, 0, (-1, 1)) + rect(-166, -34, 332, 62, LEAF, 22, INK, 7)
        + tag("text", text, x=0, y=13, font_size=40, font_family="NanumSquareRound", font_weight=800, text_anchor="middle", fill=CREAM,
              letter_spacing=4), x, y)


W, H = 1440, 2400


def heaven(light):
    if light.night:
        return sky(W, 1500, [(0, "#2B3270"), (.45, "#4A55A6"), (.8, "#8C86CC"), (1, "#C9A9D6")]) + stars(W, 1150, 110, 8) + moon(1060, 620, 96)
    return sky(W, 1500, [(0, "#7FC4EC"), (.45, "#BCE2F4"), (.8, "#EAF5E8"), (1, "#FFF0CF")]) + sun(1060, 640, 104)


def hills(light):
    """1440 x 1540, along the bottom."""
    h = 1300  # the mill stands out above
    out = ridge(W, h, 260, ((160, 90), (460, 10), (800, 130), (1200, 190)), light.of("#D5ECC6", "#7C97C0")) + windmill(1130, 78, 1.25, light, still=False)
    out += ridge(W, h, 340, ((240, 130), (640, 30), (1010, 80), (1330, 140)), light.of("#BFE0A6", "#5C8AA4"))
    out += cottage(330, 226, 1.05, "#FBEBD3", CORAL, light) + tree(196, 240, .86, "#9FCF87", light) + tree(470, 262, .72, "#F5BDCB", light) + cottage(
        860, 300, .72, "#F6E0B8", LILAC, light) + tree(960, 304, .6, "#B5DA96", light)
    road = path("M560 1300 C700 900 420 640 640 440 C700 390 600 360 560 330 L600 326 C660 354 780 390 728 452 C560 660 900 900 960 1300 Z",
                light.of("#F6E7C4", "#9C9CCB"), "none")
    return out + ridge(W, h, 440, ((300, 70), (760, 20), (1160, 90)), light.of("#A9D48D", "#43808A")) + road + hedge(
        W, 760, 84, light.of(("#8EC079", "#9CCB86", "#83B76F"), ("#2F656D", "#356E74", "#2B5D68")), 7)


def meadow(light):
    """1440 x 640, along the bottom, before everything but the friends."""
    h = 640
    out = ridge(W, h, 110, (
        (200, 20), (560, 66), (920, 60),
        (1260, 14)), light.of("#B9DF9B", "#4C8C86")) + scatter(W, 120, 600, 90, 3, lambda x, y, i: tuft(x, y, light.of("#98C87C", "#3C7773"), 1.3))

    def flower(x, y, i):
        k = 1.1 + y / 700
        return (tulip, bloom, tulip, bloom)[i % 4](x, y, k, *((ROSE, ), (WHITE, HONEY), (HONEY, ), (LILAC, HONEY))[i % 4], light)

    return out + scatter(W, 90, 610, 44, 11, flower)


def friends(light):
    """Who waits for the player: the mascot and the first creatures of six families."""
    looks = {row["id"]: row["_look"] for row in rows("db_gnar_list_normal")}
    spots = (("28", 190, 150, .9), ("7", 420, 108, .95), ("25", 1010, 110, .98), ("49", 1250, 160, .9), ("1", 300, 330, 1.22), ("16", 1130, 340,
                                                                                                                                1.22))
    for who, x, y, s in spots:
        yield who, x, y, shadow(0, 0, 84) + creature(looks[who], "happy" if who in ("1", "25") else None), s


def pictures():
    for name, art in logos():
        yield "ui", name, art
    for k, light in enumerate((DAY, NIGHT)):
        yield "title", "title_sky_%d" % k, svg(W, 1500, heaven(light), pivot=(.5, 0))
        yield "title", "title_hills_%d" % k, svg(W, 1540, hills(light), box=(0, -240, W, 1540), pivot=(.5, 1))
        yield "title", "title_sails_%d" % k, svg(260, 260, group(sails(light), 130, 130, 1.25) + circle(130, 130, 11, light("#A9805C")))
        yield "title", "title_meadow_%d" % k, svg(W, 640, meadow(light), pivot=(.5, 1))
    for n, (who, x, y, art, s) in enumerate(friends(DAY)):
        yield "title", "title_friend_%d" % (n + 1), svg(320, 380, group(art, 160, 350, s), pivot=(.5, .92))
    yield "title", "title_wobrin", svg(360, 460, group(shadow(0, 0, 84) + wobrin("81", "happy", (20, 150)), 180, 430, 1.5), pivot=(.5, .93))
