#!/usr/bin/env python3
"""Icons that stand for something: money, hearts, marks on seeds and creatures, gacha machines."""

from glyphs import glyph
from interface import scallop
from kit import *
from things import ITEMS, MATERIALS

GRADES = ("#C9BFA9", LEAF, "#6FB2DE", LILAC, HONEY)


def sprout(s=1, colour=None, w=5):
    a = colour or LEAF
    return group(
        stroke("M0 22 L0 2", colour or shade(LEAF, -.35), 6) + leaf(0, 6, 27, 14, 48, a, w, False)
        + leaf(0, 8, 24, 13, -50, a if colour else shade(LEAF, .2), w, False), s=s)


def money(kind, x=0, y=0, r=40):
    """A coin bears a sprout, a star coin a star."""
    c, mark = (HONEY, sprout(.85, shade(HONEY, -.35), 0)) if kind == "coin" else (STEEL, star(0, -1, 21, CREAM, 0, inner=.5))
    return group(
        circle(0, 3, 42, shade(c, -.4), INK, 6) + circle(0, -2, 42, c, INK, 6) + circle(0, -2, 29, shade(c, .3), shade(c, -.2), 4)
        + group(mark, 0, -1) + stroke("M-31 -18 C-26 -27 -20 -32 -12 -34", WHITE, 5, opacity=.75), x, y, r / 42)


def jewel(x, y, r, turn=0):
    return group(star(0, 0, r, STEEL, 6, inner=.56) + star(-2, -2, r * .5, shade(STEEL, .55), 0, inner=.56), x, y, 1, turn)


def currencies():
    yield "icon_currency_coin", svg(96, 96, money("coin", 48, 47))
    yield "icon_currency_star", svg(96, 96, money("star", 48, 47))
    yield "icon_currency_cash", svg(
        96, 96,
        group(
            solid("M-42 -24 L42 -24 L42 24 L-42 24 Z", MINT, rect(-34, -17, 68, 34, "none", 6, shade(MINT, -.25), 4), dark=.12)
            + group(heart(0, 0, 12, PAPER, 0), 0, 1), 48, 48, 1, -10))
    heap = ((-34, 34), (34, 34), (0, 38), (-18, 14), (20, 14), (2, -8))
    yield "icon_coin_04", svg(144, 144, [money("coin", 72 + x, 70 + y, 27)
                                         for x, y in heap] + [sparkle(116, 32, 15, HONEY), sparkle(26, 44, 10, HONEY)])
    yield "icon_star_04", svg(
        144, 144, [jewel(42, 98, 34, -12),
                   jewel(104, 98, 34, 14),
                   jewel(72, 62, 42, 0),
                   sparkle(118, 30, 14, WHITE),
                   sparkle(24, 44, 10, STEEL)])
    yield "icon_star_05", svg(144, 144, [
        jewel(46, 46, 26, -16),
        jewel(98, 46, 26, 14),
        jewel(72, 38, 32),
        solid("M22 66 L122 66 L112 126 L32 126 Z", LILAC, rect(60, 60, 24, 70, shade(LILAC, .45))),
        solid("M16 60 L128 60 L126 78 L18 78 Z", shade(LILAC, .25), dark=0),
        group(heart(0, 0, 15, BERRY, 5), 72, 96)
    ])


def hearts():
    d = "M0 36 C-13 24 -38 8 -36 -13 C-34 -34 -8 -36 0 -16 C8 -36 34 -34 36 -13 C38 8 13 24 0 36 Z"
    for n in range(6):  # the rating fills the heart from below
        fill = rect(-50, (0, 17, 5, -7, -19, -50)[n], 100, 100, BERRY) if n else ""
        yield "heart_%d" % n, svg(88, 88, solid(d, "#F3DDD3", fill + (stroke("M-22 -14 C-20 -22 -15 -25 -10 -25", WHITE, 6, opacity=.8)), dark=.14),
                                  box=(-44, -44, 88, 88))
    # White: the score's colour is laid over them. The second is for seeds that many love.
    yield "heart_small_0", svg(44, 44, heart(22, 22, 16, WHITE, 5))
    yield "heart_small_1", svg(44, 44, heart(33, 12, 9, WHITE, 4) + heart(18, 26, 14, WHITE, 5))


def seal(mark, colour):
    """The round marks on goods: new, hot, on sale."""
    return svg(80, 80, [path(scallop(31, 10, 0), colour, INK, 6), *glyph(mark, 0, 0, .6)], box=(-40, -40, 80, 80))


def pennants():
    for n, (mark, colour) in enumerate(
        (("flag", "#B79C7C"), ("sparkle", LEAF), ("fire", CORAL), ("refresh", "#6FB2DE"), ("crown", HONEY), ("gift", LILAC), ("percent", BERRY))):
        yield "sale_%d" % n, seal(mark, colour)
    # Seed grades: as many leaves as the seed is rare, on a lying and on a hanging label.
    labels = [("grade_%d" % n, GRADES[n], n) for n in range(1, 5)] + [("grade_organic", "#8DAA4C", "seed"), ("grade_side", CORAL, "heart")]
    for name, c, what in labels:

        def marks(spots):
            return [group(path("M0 13 C-16 4 -13 -12 0 -15 C13 -12 16 4 0 13 Z", PAPER, "none"), x, y)
                    for x, y in spots] if isinstance(what, int) else None

        count = what if isinstance(what, int) else 1
        lying = marks([((i - (count - 1) / 2) * 27, 0) for i in range(count)]) or glyph(what, 0, 0, .42)
        w = 44 + 27 * count if isinstance(what, int) else 72
        yield name, svg(w + 8, 52, group(rect(-w / 2, -22, w, 44, c, 22, INK, 6) + "".join(lying), w / 2 + 4, 26))
        hanging = marks([(0, (i - (count - 1) / 2) * 29) for i in range(count)]) or glyph(what, 0, 0, .5)
        h = 50 + 29 * count if isinstance(what, int) else 82
        yield name.replace("grade_", "grade_tall_"), svg(
            58, h + 8,
            group(path("M-24 %s H24 V%s L0 %s L-24 %s Z" % (-h / 2, h / 2, h / 2 - 14, h / 2), c, INK, 6) + group(hanging, 0, -7), 29, h / 2 + 4))


def kinds():
    """Marks of a creature's kind."""
    yield "star_normal", svg(64, 64, star(32, 34, 28, HONEY, 6, inner=.54) + star(31, 32, 13, "#FFE08A", 0, inner=.54))
    yield "star_mix", svg(64, 64, star(32, 34, 28, LILAC, 6, inner=.54) + star(31, 32, 13, "#E4D8F7", 0, inner=.54))
    for name, mark, c in (("ui_type_icon_organic", "seed", "#8DAA4C"), ("ui_type_icon_side", "heart", CORAL), ("ui_type_icon_rare", "star", BERRY),
                          ("ui_type_icon_rareplus", "crown", HONEY), ("ui_type_icon_event", "gift", LAGOON),
                          ("ui_type_icon_special", "sparkle", LILAC), ("ui_type_icon_other", "lab", PEACH), ("UI_detail_icon_rare", "star", BERRY),
                          ("UI_detail_icon_special", "sparkle", LILAC), ("UI_event_icon", "gift", LAGOON)):
        yield name, svg(72, 72, [circle(36, 39, 29, shade(c, -.36), INK, 6), circle(36, 33, 29, c, INK, 6), *glyph(mark, 36, 33, .52)])
    yield "icon_1", svg(96, 96, [circle(48, 48, 42, LEAF, INK, 6), *glyph("garden", 48, 46, .78)])
    yield "UI_present_icon", svg(144, 144, ITEMS["giftbox"](), box=(-72, -72, 144, 144))
    land = circle(18, -20, 15, HONEY) + path("M-60 14 C-30 -14 10 -4 60 16 L60 60 L-60 60 Z", LEAF, "none") + path(
        "M-60 34 C-20 14 20 24 60 34 L60 60 L-60 60 Z", shade(LEAF, -.18), "none")
    yield "seed_garden", svg(144, 144, solid(blob(0, 0, 56, 56, .55), "#BFE3F2", land) + group(sprout(1.5), 0, 8), box=(-72, -72, 144, 144))
    plot = solid(blob(0, 26, 58, 26), "#C9E0A6", dark=.14) + stroke("M-34 26 C-34 10 34 10 34 26 C34 42 -34 42 -34 26 Z", PAPER, 6,
                                                                    stroke_dasharray="10 12")
    yield "house_empty", svg(
        144, 144, plot + solid("M-6 -14 L6 -14 L6 26 L-6 26 Z", WOOD, dark=0) + solid("M-34 -46 L34 -46 L34 -12 L-34 -12 Z", CREAM, dark=.1)
        + stroke("M0 -40 L0 -18 M-11 -29 L11 -29", LEAF, 8), box=(-72, -72, 144, 144))
    shape = mirrored([(0, -46), (34, -30), (44, 14), (28, 42), (0, 46)])
    yield "gnarlet_slot", svg(120, 120,
                              path(shape, SAND, "#CDB791", 6, stroke_dasharray="12 12") + "".join(glyph("plus", 0, 2, .6, "#B79C7C")),
                              box=(-60, -60, 120, 120))
    for n, (mark, c) in enumerate((("book", CORAL), ("heart", ROSE), ("moon", "#7B84C4"), ("explore", LAGOON), ("smile", HONEY), ("crown", LILAC))):
        for end, fill in (("", c), ("_off", "#CFC1AB"), ("_go", c)):
            art = solid("M-40 -50 L34 -50 C42 -50 46 -46 46 -38 L46 50 L-40 50 C-46 50 -50 46 -50 40 L-50 -40 C-50 -46 -46 -50 -40 -50 Z", fill,
                        rect(-38, -60, 9, 120, shade(fill, -.2)) + rect(-50, 38, 100, 20, CREAM))
            art += group(glyph("lock" if end == "_off" else mark, 6, -6, .66))
            if end == "_go": art += circle(42, 40, 19, LEAF, INK, 5) + group(glyph("right", 43, 40, .36))
            yield "story_%d%s" % (n, end), svg(128, 128, art, box=(-64, -64, 128, 128))


def machine(c, top, mark, capsules):
    """A gacha machine: a glass ball of capsules over a box with a crank."""
    balls = []
    for i, (x, y) in enumerate(((-70, 62), (-24, 70), (24, 66), (70, 60), (-48, 26), (2, 30), (50, 24), (-74, 12), (78, 6), (-22, -8), (28, -12))):
        k = capsules[i % len(capsules)]
        balls.append(
            group(
                circle(0, 0, 25, CREAM, INK, 5) + path("M-25 0 A25 25 0 0 1 25 0 Z", k, INK, 5) + ellipse(-9, -12, 5, 4, WHITE, opacity=.8), x,
                y - 110, 1, (i * 47) % 90 - 45))
    glassy = solid(blob(0, -96, 122, 112), "#E6F5F7", balls, lean=(16, 12), gloss=(-72, -142, 24))
    box = solid("M-112 0 L112 0 L126 164 C126 178 120 184 108 184 L-108 184 C-120 184 -126 178 -126 164 Z", c, rect(-140, 16, 280, 10, shade(c, .4)),
                lean=(16, 10))
    crank = circle(-46, 78, 36, PAPER, INK, 7) + group(rect(-30, -8, 60, 16, HONEY, 8, INK, 6), -46, 78, 1, -24) + circle(-46, 78, 8, INK)
    slot = rect(22, 52, 74, 84, INK, 20) + path("M30 128 V84 Q30 60 59 60 Q88 60 88 84 V128 Z", shade(c, -.6), "none") + circle(
        59, 116, 20, CREAM, INK, 5) + path("M39 116 A20 20 0 0 1 79 116 Z", capsules[0], INK, 5)
    feet = "".join(solid(blob(x, 184, 30, 14), shade(c, -.3), dark=0) for x in (-78, 78))
    collar = solid("M-104 -22 L104 -22 L118 8 L-118 8 Z", shade(c, .25), lean=(12, 6))
    return svg(320, 470, feet + box + crank + slot + glassy + collar + top + group(mark, 0, 156), box=(-160, -262, 320, 470))


def machines():
    bow = "".join(group(leaf(0, 0, 60, 28, 60 * k, LEAF if k > 0 else shade(LEAF, .2)), 0, -200)
                  for k in (1, -1)) + group(MATERIALS["acorn"](), 0, -222, .5)
    yield "Gacha_machine1", machine(LEAF, bow, "", (CORAL, HONEY, LEAF, ROSE))
    yield "Gacha_machine2", machine("#6A77B8",
                                    group(star(0, 0, 44, HONEY, 7, inner=.54), 0, -212, 1, 8) + sparkle(58, -226, 16, HONEY), "",
                                    (HONEY, LILAC, "#8FA3E8", STEEL))
    yield "Gacha_machine3", machine(LAGOON, group(MATERIALS["shell"](), 0, -214, .8), "", (ROSE, MINT, "#F6C79A", "#8ED0EE"))


def pictures():
    for part in (currencies, hearts, pennants, kinds, machines):
        for name, art in part():
            yield "icons", name, art
