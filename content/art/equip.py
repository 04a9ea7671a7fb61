#!/usr/bin/env python3
"""Badges and emoticons. A clip's pictures are named after it: `name`, `name_2`, `name_3`..., shown in turn."""
import math

from creatures import creature, extent, rows
from effects import BUGS, bug
from icons import money, sprout
from glyphs import glyph
from interface import scallop
from kit import *
from things import ITEMS, MATERIALS, DROP, boat, cloud
from wobrin import wobrin

# --- badges: a rim that tells the kind, a picture that tells the skill --------------------------------------------------

HARVEST, WATER, CRAFT, TRIP, TREASURE, BUG, FREE = "#F4B942", "#6FB2DE", "#B397DE", "#F2A267", "#C98F58", "#E5707A", "#7DBB6A"


def rim(kind, c):
    if kind == "round": return circle(0, 4, 56, shade(c, -.38), INK, 7) + circle(0, -2, 56, c, INK, 7)
    if kind == "flower": return path(scallop(49, 9, 0), shade(c, -.38), INK, 7, transform="translate(0 5)") + path(scallop(49, 9, 0), c, INK, 7)
    if kind == "shield":
        d = "M0 -60 C18 -50 38 -48 54 -48 C60 0 44 40 0 60 C-44 40 -60 0 -54 -48 C-38 -48 -18 -50 0 -60 Z"
        return path(d, shade(c, -.38), INK, 7, transform="translate(0 5)") + path(d, c, INK, 7)
    if kind == "star":
        d = "M" + " L".join("%.1f %.1f" % (
            (62 if i % 2 == 0 else 50) * math.sin(math.pi * i / 8), -(62 if i % 2 == 0 else 50) * math.cos(math.pi * i / 8))
                            for i in range(16)) + " Z"
        return path(d, shade(c, -.38), INK, 7, transform="translate(0 5)") + path(d, c, INK, 7)
    ribbon = "".join(path("M%s 20 L%s 66 L%s 56 L%s 66 L%s 20 Z" % (x - 15, x - 20, x - 2, x + 14, x + 15), shade(c, -.2), INK, 6) for x in (-20, 22))
    return ribbon + circle(0, -6, 50, c, INK, 7)


def badge(kind, c, art, scale=.62, dy=0):
    y = -6 if kind == "medal" else -2
    r = {"medal": 36, "shield": 39}.get(kind, 41)
    field = circle(0, y, r, shade(c, .66)) + circle(0, y, r, "none", shade(c, -.18), 4)
    return svg(
        144, 144,
        rim(kind, c) + field + group(art, 0, y + dy, scale)
        + stroke("M-43 -18 C-38 -32 -30 -39 -20 -43", WHITE, 5, opacity=.65 if kind in ("round", "medal") else 0), box=(-72, -72, 144, 144),
        scale=PRIZE)


def sickle():
    return stroke("M-30 34 L-6 8", INK, 20) + stroke("M-30 34 L-6 8", WOOD, 8) + path("M-10 10 C-40 -30 10 -66 46 -30 C14 -42 -8 -20 4 2 Z", HONEY)


def crop():
    return "".join(
        group(
            stroke("M0 50 V-20", "#B98A3C", 7)
            + "".join(ellipse(x, y, 8, 12, "#F9D36B", INK, 4) for x, y in ((0, -38), (-11, -18), (11, -18), (-11, 2), (11, 2))), 24 * k, 0, 1, 20 * k)
        for k in (-1, 1, 0)) + rect(-22, 14, 44, 14, BERRY, 6, INK, 5)


def crownlet():
    return path("M-46 30 L-52 -26 L-24 -4 L0 -42 L24 -4 L52 -26 L46 30 Z", HONEY) + leaf(0, -38, 28, 14, 30, w=5, vein=False) + "".join(
        circle(x, 14, 7, c, INK, 4) for x, c in ((-24, BERRY), (0, LEAF), (24, BERRY)))


def fountain():
    return "".join(stroke("M0 -6 C%s -50 %s -50 %s -10" % (8 * k, 36 * k, 40 * k), "#8ED0EE", 9)
                   for k in (1, -1)) + stroke("M0 20 V-40", "#8ED0EE", 9) + path("M-50 14 H50 C46 40 26 48 0 48 C-26 48 -46 40 -50 14 Z", "#A9BACB")


def rainbow():
    return "".join(
        stroke("M%s 26 A%s %s 0 0 1 %s 26" % (-r, r, r, r), c, 11)
        for r, c in ((46, "#EE7F7F"), (35, HONEY), (24, LEAF), (13, "#6FB2DE"))) + cloud(-42, 30, .4) + cloud(42, 30, .4)


def frog():
    return "".join(circle(x, -26, 18, "#8CCB74", INK, 6) + circle(x, -27, 7, INK) for x in (-26, 26)) + solid(blob(0, 8, 52, 36), "#8CCB74") + stroke(
        "M-24 10 Q0 32 24 10", INK, 6) + "".join(ellipse(x, 12, 9, 6, BERRY, opacity=.45) for x in (-36, 36))


def whale():
    return stroke("M-12 -26 C-12 -52 -36 -52 -34 -36 M-12 -26 C-12 -52 12 -52 10 -36", "#8ED0EE", 7) + solid(
        smooth([(-52, 10), (-34, -22), (14, -20), (34, 0), (48, -20, 0), (56, 6), (34, 24), (-10, 36),
                (-40, 30)]), "#5FA3D0") + circle(-26, 4, 5, INK) + stroke("M-22 18 q 8 6 14 0", INK, 4)


def squirrel():
    return solid(smooth([(18, 44), (54, 20), (52, -30), (20, -40), (28, -14), (14, 4)]), "#C98050", dark=.1) + solid(
        mirrored([(0, -26), (30, -14), (32, 30), (0, 46)]), "#DE9A66", ellipse(0, 34, 20, 20, CREAM)) + "".join(
            path("M%s -20 L%s -46 L%s -24 Z" % (x - 9, x, x + 9), "#DE9A66", INK, 6) for x in (-18, 18)) + circle(-11, -2, 4.5, INK) + circle(
                11, -2, 4.5, INK) + stroke("M-5 9 q 5 5 10 0", INK, 4) + group(MATERIALS["acorn"](), -28, 30, .36)


def cog():
    return "".join(group(rect(-8, -50, 16, 22, "#B9C4CE", 4, INK, 5), r=a)
                   for a in range(0, 360, 45)) + circle(0, 0, 36, "#B9C4CE", INK, 6) + circle(0, 0, 13, PAPER, INK, 6)


def shoe():
    return group(
        solid("M-48 -26 L-12 -30 C-4 -10 14 -2 44 6 C54 10 54 28 50 34 L-48 34 Z", "#E5707A", path("M-60 24 H60 V40 H-60 Z", WHITE, "none"))
        + stroke("M-8 -14 l 14 -6 M2 -4 l 14 -6 M14 4 l 12 -6", CREAM, 6), 0, 0)


def dandelion():
    return stroke("M-10 56 C-2 30 2 10 0 -8", "#7FAF63", 8) + "".join(
        group(stroke("M0 0 V-36", "#CFC6B4", 4) + circle(0, -39, 7, WHITE, INK, 3), 0, -14, 1, a)
        for a in range(0, 360, 40)) + circle(0, -14, 8, "#B9A27E", INK, 4)


def lunch():
    return solid("M-50 -22 L50 -22 L44 38 L-44 38 Z", "#D9685F") + group(
        path("M-20 18 L0 -22 L20 18 Z", WHITE, INK, 5) + rect(-8, 4, 16, 14, INK), -20, -16) + circle(22, -16, 17, HONEY, INK, 5) + rect(
            -56, -10, 112, 20, CREAM, 8, INK, 6)


def brush():
    return group(
        solid(blob(0, 6, 50, 40), WOOD, "".join(
            circle(x, y, 8, c)
            for x, y, c in ((-28, 2, BERRY), (-12, -16, HONEY), (12, -18, LEAF), (30, -2, "#6FB2DE")))) + circle(4, 20, 9, PAPER, INK, 5), 0, 0)


def hotair():
    return path(mirrored([(0, -54), (40, -40), (40, 0), (12, 24),
                          (0, 26)]), CORAL) + path("M-12 -50 C-22 -20 -16 10 -6 26 H6 C16 10 22 -20 12 -50 Z", CREAM, INK, 5) + rect(
                              -12, 36, 24, 18, WOOD, 5, INK, 5) + stroke("M-10 26 V36 M10 26 V36", INK, 4)


def paw():
    return solid(smooth([(-28, 24), (-16, -4), (0, -12), (16, -4), (28, 24), (0, 34)]), "#B98A5E", dark=.1) + "".join(
        ellipse(x, y, 10, 13, "#B98A5E", INK, 6) for x, y in ((-36, -8), (-15, -32), (15, -32), (36, -8)))


def spyglass():
    return group(
        rect(-56, -13, 44, 26, "#8A6242", 6, INK, 6) + rect(-16, -17, 36, 34, HONEY, 6, INK, 6) + rect(16, -22, 38, 44, "#8A6242", 7, INK, 6)
        + ellipse(54, 0, 7, 20, "#BFE9F5", INK, 5), r=-28)


def pirate():
    return path("M-54 6 C-50 -50 50 -50 54 6 C30 -10 -30 -10 -54 6 Z", "#4B4458") + path(
        "M-60 8 C-30 -12 30 -12 60 8 C40 20 -40 20 -60 8 Z", "#5F5870") + circle(0, -20, 11, CREAM) + circle(-4, -21, 2.5, INK) + circle(
            4, -21, 2.5, INK) + stroke("M-16 -4 L16 -12 M-16 -12 L16 -4", CREAM, 5) + rect(-34, 18, 68, 24, "#F6D2B0", 10, INK, 6) + circle(
                -14, 30, 8, INK) + circle(14, 30, 4.5, INK)


def bugmark(c, s):
    return lambda: group(bug(*BUGS[c]), 0, 2, s)


def kitty():
    return "".join(path("M%s -18 L%s -50 L%s -28 Z" % (x, x * 1.3, x * .3), "#F4B27A") for x in (-40, 40)) + solid(
        blob(0, 6, 46, 38), "#F4B27A", stroke("M-10 -36 V-18 M0 -36 V-16 M10 -36 V-18", "#DB8F52", 6)) + circle(-17, 2, 6, INK) + circle(
            17, 2, 6, INK) + stroke("M-9 16 q 4.5 6 9 0 q 4.5 6 9 0 M-34 8 L-54 4 M-34 16 L-54 18 M34 8 L54 4 M34 16 L54 18", INK, 4)


def comet():
    return "".join(stroke("M%s %s L%s %s" % (x, y, x + 46, y - 38), c, 9)
                   for x, y, c in ((-14, -2, HONEY), (-2, 16, CORAL), (-26, -18, "#FFE9A8"))) + star(-20, 18, 30, HONEY, 6, inner=.54)


def year():
    return circle(0, 4, 40, CREAM, INK, 6) + group(sprout(1.9), 0, 8) + sparkle(32, -32, 14, HONEY)


BADGES = (("round", HARVEST, lambda: group(sprout(2), 0, 6)), ("round", HARVEST, lambda: money("coin", 0, 0, 44)), ("shield", HARVEST, sickle),
          ("flower", HARVEST, crop), ("star", HARVEST, crownlet), ("round", WATER, MATERIALS["dew"]), ("shield", WATER, fountain),
          ("star", WATER, rainbow), ("round", WATER, frog), ("flower", WATER, ITEMS["umbrella"]), ("medal", WATER, whale), ("round", CRAFT, squirrel),
          ("flower", CRAFT, ITEMS["picnic"]), ("star", CRAFT, cog), ("round", CRAFT, MATERIALS["bud"]), ("shield", CRAFT, ITEMS["ampoule"]),
          ("round", TRIP, ITEMS["compass"]), ("round", TRIP, shoe), ("shield", TRIP, boat), ("flower", TRIP, dandelion), ("round", TRIP, lunch),
          ("medal", TRIP, brush), ("star", TRIP, hotair), ("round", TREASURE, MATERIALS["shell"]), ("flower", TREASURE, paw),
          ("shield", TREASURE, spyglass), ("medal", TREASURE, ITEMS["starbox"]), ("star", TREASURE, pirate), ("shield", BUG, bugmark("red", .86)),
          ("flower", BUG, bugmark("blue", .86)), ("star", BUG, bugmark("gold", .86)), ("round", BUG, bugmark("yellow", .62)), ("round", "#8FA7D8",
                                                                                                                               bugmark("blue", .62)),
          ("medal", BUG, bugmark("gold", .62)), ("round", FREE, MATERIALS["clover"]), ("round", ROSE, kitty), ("flower", ROSE,
                                                                                                               lambda: heart(0, 2, 42, BERRY)),
          ("star", "#5D68B0", comet), ("medal", FREE, lambda: group(wobrin("81", "happy"), 0, 62, .56)), ("flower", "#E9A24E", year))

# --- emoticons: ten friends with four feelings, two pictures each -------------------------------------------------------

MOODS = ("hello", "great", "cry", "love")

FRIENDS = ("sprout", "toadstool", "toast", "cloud", "bunny", "penguin", "bear", "ghost", "starfish")


def feeling(mood, step):
    """What a mood throws into the air; the second step is a little further on."""
    up = -7 * step
    if mood == "hello": return stroke("M44 %s l 9 -15 M55 %s l 16 -7" % (-88 + up, -72 + up), HONEY, 8)
    if mood == "great":
        return "".join(
            sparkle(x, y + (up if i % 2 else -up), r, HONEY) for i, (x, y, r) in enumerate(((-56, -96, 15), (57, -104, 18), (62, -48, 10))))
    if mood == "cry":
        return "".join(
            group(path(DROP, "#8ED0EE", INK, 16), x + k * step * 5, y - 2 * up, .24, -24 * k)
            for k, x, y in ((-1, -50, -46), (1, 50, -46), (-1, -62, -22), (1, 62, -22)))
    return heart(-54, -92 + up, 13 + 2 * step, BERRY, 5) + heart(56, -102 - up, 16 - 2 * step, BERRY, 5) + heart(62, -52 + up, 9, ROSE, 5)


def emoticons():
    """Ten friends, each with four moods; in the second picture they have sunk a little, ready for the next hop."""
    looks = {row["sprite"]: row["_look"] for row in rows("db_gnar_list_normal")}
    for who in ("wobrin", ) + FRIENDS:
        for mood in MOODS:
            sink = 0
            if who == "wobrin":
                art, s = wobrin("81", {"hello": "open", "great": "happy", "cry": "sad", "love": "love"}[mood],
                                {"hello": (20, 150), "great": (150, 150)}.get(mood, (20, 20))), .52
            else:
                art = creature(looks[who], {"hello": "glad", "great": "happy", "cry": "sad", "love": "happy"}[mood])
                left, top, right, bottom = extent(art)
                s = min(112 / (right - left), 124 / -top, .72)
                sink = min(0, 11 - bottom * s)
            yield [
                svg(160, 160,
                    group(art, 0, sink, (s * (1 + .05 * k), s * (1 - .07 * k)), (-4, 4)[k] if mood == "hello" else 0) + feeling(mood, k),
                    box=(-80, -146, 160, 160), scale=PRIZE) for k in (0, 1)
            ]


def pictures():
    for n, (kind, colour, art) in enumerate(BADGES):
        yield "equip", "badge_%02d" % (n + 1), badge(kind, colour, art())
    for n, steps in enumerate(emoticons()):
        yield "equip", "Emoti_%d" % (n + 1), steps[0]
        yield "equip", "Emoti_%d_2" % (n + 1), steps[1]
    for k in range(3):  # behind the rarest badges
        shine = "".join(group(sparkle(0, -64, 9 + 5 * ((i + k) % 3), "#FFE9A8"), r=i * 40 + k * 12) for i in range(9))
        yield "equip", "badge_glow" + ("", "_2", "_3")[k], svg(170, 170, circle(0, 0, 62, "#FFE9A8", opacity=.3) + shine, box=(-85, -85, 170, 170))
    yield "equip", "0_add_button", svg(144, 144,
                                       circle(0, 0, 54, PAPER, "#B79C7C", 6, stroke_dasharray="14 12") + group(glyph("plus", 0, 0, .9, "#B79C7C")),
                                       box=(-72, -72, 144, 144))
    for k in range(2):
        yield "equip", "vip_royal" + ("", "_2")[k], badge("star", "#B397DE", royal(k))


def royal(step):
    return group(crownlet(), 0, 4) + sparkle(44, -40, 12 + 8 * step, WHITE) + sparkle(-46, 34, 18 - 8 * step, WHITE)
