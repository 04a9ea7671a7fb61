#!/usr/bin/env python3
"""Pictures that the notice, logo and shop servers hand out, and the figures that lead through the tutorial."""
import gardens
from creatures import creature, rows
from icons import jewel, money
from glyphs import glyph
from interface import TINTS
from kit import *
from maps import chest, palm
from places import beach, hill, star_hill
from scenery import DAY, NIGHT
from things import ITEMS, MATERIALS
from title import plum
from wobrin import wobrin


def card(w, h, body, r=44):
    """A picture with rounded corners and an outline."""
    d = "M%s 4 H%s Q%s 4 %s %s V%s Q%s %s %s %s H%s Q4 %s 4 %s V%s Q4 4 %s 4 Z" % (r, w - r, w - 4, w - 4, r, h - r, w - 4, h - 4, w - r, h - 4, r,
                                                                                   h - 4, h - r, r, r)
    return svg(w, h, clip(d, body) + path(d, "none"))


def scene(place, w, h, top=700, k=1):
    return group(place, -(1440 * k - w) / 2, -top * k, k)


def rays(x, y, colour="#FFF3C4"):
    return group("".join(path("M0 0 L-70 -900 L70 -900 Z", colour, "none", opacity=.5, transform="rotate(%d)" % a) for a in range(0, 360, 24)), x, y)


def notices(looks):
    def who(name, x, y, s=1.3, mood="happy"):
        return group(creature(looks[name], mood), x, y, s)

    w, h = 900, 1080
    yield "notice_welcome", card(
        w, h,
        scene(gardens.spring(DAY), w, h, 190, .64) + who("sprout", 190, 960) + who("toast", 720, 970) + who("jellyfish", 130, 640, .9)
        + who("snowman", 770, 640, .9) + shadow(450, 930, 130) + group(wobrin("81", "happy", (150, 150)), 450, 930, 2.2)
        + sparkle(300, 260, 34, HONEY) + sparkle(640, 330, 26, HONEY))
    yield "notice_treasure", card(
        w, h,
        scene(beach(), w, h, 560, .9) + palm(150, 800, 1.9, -6) + palm(770, 780, 1.6, 8) + rays(450, 730) + group(chest(True), 450, 800, 2)
        + who("starfish", 200, 1000, 1.2) + who("whale", 690, 1000, 1.2))
    boxes = "".join(
        group(
            rect(-70, -70, 140, 140, CREAM if i != 6 else "#FFEDBB", 26, INK, 7) + group(art(), 0, 0, .8), 170 + (i % 4) * 187 if i < 4 else 263
            + (i - 4) * 187, 330 if i < 4 else 520)
        for i, art in enumerate((ITEMS["can"], MATERIALS["clover"], lambda: money("coin", 0, 0, 44), ITEMS["token_leaf"], MATERIALS["bud"],
                                 ITEMS["silk"], lambda: jewel(0, 0, 50))))
    yield "notice_daily", card(
        w, h,
        rect(0, 0, w, h, "#F9C9D5") + rays(450, 430, "#FDE3EA") + boxes + who("strawberry", 450, 960, 1.9) + who("bunny", 170, 980, 1.2)
        + who("bear", 740, 980, 1.2))
    spots = {
        "event_gifts": (TINTS["blue"], ITEMS["giftbox"]),
        "event_newcomer": (LEAF, lambda: group(wobrin("82", "happy",
                                                      (20, 150)), 0, 62, .52)), "event_daily": (ROSE, lambda: group(creature(looks["strawberry"], "happy"), 0, 62, .74)),
        "event_pass": (LILAC, lambda: path("M-46 30 L-52 -26 L-24 -4 L0 -42 L24 -4 L52 -26 L46 30 Z", HONEY) + "".join(
            circle(x, 14, 7, c, INK, 4) for x, c in ((-24, BERRY), (0, LEAF), (24, BERRY)))), "event_trip": (TINTS["orange"], ITEMS["compass"])
    }
    for name, (c, art) in spots.items():
        yield name, svg(
            180, 180,
            rect(6, 12, 168, 164, shade(c, -.36), 46, INK, 7) + rect(6, 4, 168, 160, c, 46, INK, 7) + circle(90, 84, 66, shade(c, .55))
            + group(art(), 90, 84, .95))
    # The server rests: the gardener sleeps, digs, or looks for the way.
    yield "serverInfo_1", card(
        w, 600,
        scene(star_hill(NIGHT), w, 600, 700, .7) + group(wobrin("81", "blink"), 450, 540, 1.7)
        + stroke("M560 170 h 60 l -60 68 h 60 M650 90 h 44 l -44 50 h 44", CREAM, 13))
    yield "serverInfo_2", card(
        w, 600,
        scene(gardens.spring(DAY), w, 600, 330, .64) + group(wobrin("83", "open", (60, 20)), 420, 540, 1.7) + group(ITEMS["shovel"](), 640, 440, 2)
        + group(ITEMS["compost"](), 200, 460, 1.7))
    yield "serverInfo_3", card(w, 600,
                               scene(hill(), w, 600, 330, .64) + group(wobrin("81", "sad"), 450, 540, 1.7) + group(ITEMS["map"](), 680, 460, 1.7))
    yield "permissioninfo_v2", card(
        w, 640,
        scene(gardens.spring(DAY), w, 640, 330, .64) + who("sprout", 190, 560, 1.2) + who("toast", 715, 565, 1.2) + shadow(450, 575, 120)
        + group(wobrin("81", "happy", (150, 20)), 450, 575, 1.8) + sparkle(300, 200, 30, HONEY) + sparkle(830, 90, 24, HONEY))


def goods(looks):
    """Shop banners: a packet of things on a ground that tells them apart."""
    def banner(c, things):
        return card(
            920, 280,
            rect(0, 0, 920, 280, c) + rays(690, 160, shade(c, .3))
            + "".join(group(art() if callable(art) else art, x, y, s) for art, x, y, s in things), 40)

    yield "package_starter", banner("#A9D48D", ((ITEMS["can"], 560, 150, 1.3), (lambda: money("coin", 0, 0, 54), 700, 160, 1),
                                                (ITEMS["bundle"], 830, 150, 1.2), (creature(looks["sprout"], "happy"), 120, 250, 1)))
    yield "package_royal", banner("#C9B4F0", ((lambda: jewel(0, 0, 62), 570, 150, 1), (ITEMS["starbox"], 710, 150, 1.4),
                                              (ITEMS["ampoule"], 840, 150, 1.3), (wobrin("88", "happy"), 120, 255, .95)))
    yield "package_lab", banner("#8FC4E0", ((ITEMS["token_leaf"], 560, 150, 1.2), (ITEMS["token_star"], 700, 150, 1.3),
                                            (MATERIALS["ribbon"], 835, 150, 1.2), (creature(looks["owl"], "happy"), 120, 250, 1)))
    yield "package_trip", banner("#F6C79A", ((ITEMS["boots"], 560, 150, 1.3), (ITEMS["map"], 700, 150, 1.3), (ITEMS["picnic"], 840, 150, 1.3),
                                             (creature(looks["penguin"], "happy"), 120, 250, 1)))


def pictures():
    looks = {row["sprite"]: row["_look"] for row in rows("db_gnar_list_normal")}
    for name, art in notices(looks):
        yield "notice", name, art
    for name, art in goods(looks):
        yield "store", name, art
    yield "logo", "treasure_banner_1", card(
        920, 300,
        scene(beach(), 920, 300, 960, .8) + palm(90, 250, 1.1, -6) + group(chest(True), 700, 250, .95)
        + group(creature(looks["starfish"], "happy"), 430, 262, .9) + group(creature(looks["jellyfish"], "happy"), 250, 262, .9), 40)
    yield "logo", "sample", card(400, 300, rect(0, 0, 400, 300, "#E4D2F0") + plum(200, 170, 1.6))
    # Signs of the collection's quests, for conditions that are no creature.
    for name, c, art in (("quest_skin", MINT, ITEMS["scissors"]), ("quest_badge", HONEY, MATERIALS["star"]), ("quest_seed", LEAF, MATERIALS["dream"]),
                         ("quest_item", TINTS["orange"], ITEMS["bundle"])):
        yield "collections", name, svg(160, 160, rect(5, 5, 150, 150, shade(c, .5), 26, INK, 7) + group(art(), 80, 80, .92))
    unknown = mirrored([(0, -58), (40, -40), (54, 18), (34, 52), (0, 56)])
    yield "micons", "gnarlet_lock", svg(160, 160, path(unknown, "#CFC1AB", "#A8977D", 7) + group(glyph("lock", 0, 4, .9)), box=(-80, -80, 160, 160))
    yield "ui", "tuto_gnar_1", svg(480, 640, shadow(240, 596, 170) + group(wobrin("81", "open", (20, 150)), 240, 596, 2.15), pivot=(.5, .96))
    yield "ui", "tuto_gnar_2", svg(480, 640, shadow(240, 596, 150) + group(creature(looks["sprout"], "happy"), 240, 596, 2.3), pivot=(.5, .96))
