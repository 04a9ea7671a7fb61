#!/usr/bin/env python3
"""The collection book: its cover, the index tabs that stand out of its pages, and the frames of pictures not found yet."""
from glyphs import glyph
from kit import *

CHAPTERS = (("all", ROSE, "grid"), ("1", LEAF, 1), ("2", "#79B4DB", 2), ("3", "#B397DE", 3), ("4", HONEY, 4), ("side", CORAL, "heart"),
            ("organic", "#8DAA4C", "seed"), ("mix", "#F2A267", "lab"), ("event", LAGOON, "gift"))


def cover():
    """Blue boards around a pile of pages; the spine lies at the left."""
    pages = [rect(34 + 5 * i, 26 + 5 * i, 188, 190, shade("#E9D5B3", .35 * i), 34, shade(INK, .35), 3) for i in (2, 1)]
    return svg(
        260, 268, [rect(4, 16, 252, 248, shade(LAGOON, -.35), 56, INK, 7), rect(4, 4, 252, 248, LAGOON, 56, INK, 7),
                   stroke("M19 70 V190", shade(LAGOON, -.28), 6), stroke("M70 13 H186", shade(LAGOON, .45), 6)] + pages +
        [rect(34, 22, 190, 196, PAPER, 36, INK, 6)], border=(90, 86, 90, 94))


def pips(count):
    """As many seeds as the chapter's grade."""
    spots = {1: ((0, 0),), 2: ((-13, 0), (13, 0)), 3: ((0, -13), (-14, 12), (14, 12)), 4: ((-13, -14), (13, -14), (-13, 14), (13, 14))}[count]
    size = {1: 1.5, 2: 1.1}.get(count, .9)
    return [group(path("M0 13 C-16 4 -13 -12 0 -15 C13 -12 16 4 0 13 Z", PAPER, "none"), x, y, size) for x, y in spots]


def index_tab(colour, mark, w=100):
    inside = pips(mark) if isinstance(mark, int) else glyph(mark, 0, 0, .62)
    return svg(w, 124, [path("M4 130 V38 Q4 4 38 4 H%s Q%s 4 %s 38 V130" % (w - 38, w - 4, w - 4), colour),
                        path("M18 38 Q19 18 38 17 H%s" % (w - 42), "none", WHITE, 5, opacity=.45), group(inside, 50, 56)])


def unseen(line, edge):
    """A frame whose picture is a pencil sketch so far."""
    mark = stroke("M-18 -22 C-18 -50 20 -50 20 -24 C20 -6 0 -6 0 14", PAPER, 15) + circle(0, 38, 9, PAPER)
    hill = path("M8 122 C40 84 70 92 96 112 C116 94 138 96 152 108 V152 H8 Z", shade(line, .45), "none")
    return svg(160, 160, [rect(5, 5, 150, 150, shade(line, .62), 25), clip("M30 5 H130 Q155 5 155 30 V130 Q155 155 130 155 H30 Q5 155 5 130 V30 Q5 5 30 5 Z", hill),
                          circle(118, 44, 15, shade(line, .3)), group(mark, 80, 78), rect(5, 5, 150, 150, "none", 25, edge, 7)])


def meadow(colour="#F1E6D0"):
    """Pencilled along the lower edge of a page, where no line has come yet."""
    out = []
    for i in range(30):
        x, h = 16 + i * 30, 26 + (i * 37) % 34
        out += [stroke("M%s 190 q -4 -%s %s -%s" % (x, h // 2, (i % 3 - 1) * 9, h), colour, 7)]
    for x, h, kind in ((70, 118, 0), (170, 80, 1), (300, 138, 2), (420, 92, 0), (540, 70, 1), (650, 126, 2), (760, 88, 0), (850, 112, 1)):
        top = 190 - h
        out += [stroke("M%s 190 V%s" % (x, top), colour, 7), leaf(x, 176, 40, 20, 48, colour, 0, False), leaf(x, 164, 36, 18, -48, colour, 0, False)]
        if kind == 0: out += [circle(x + dx, top + dy, 13, colour) for dx, dy in ((0, -17), (16, -5), (10, 14), (-10, 14), (-16, -5))] + [circle(x, top, 9, "#FFFDF8")]
        if kind == 1: out += [path("M%s %s q -26 -18 -20 -44 l 11 11 l 9 -16 l 9 16 l 11 -11 q 6 26 -20 44 Z" % (x, top + 8), colour, "none")]
        if kind == 2: out += [circle(x, top, 25, colour), circle(x, top, 10, "#FFFDF8")]
    return svg(906, 192, out)


def pictures():
    yield "ui", "book", cover()
    yield "ui", "book_meadow", meadow()
    # White, to be tinted with the quest's own colour.
    yield "ui", "quest_band", svg(80, 84, [path("M0 84 V26 Q0 0 26 0 H54 Q80 0 80 26 V84 Z", WHITE, "none"), rect(0, 78, 80, 6, "#000000", opacity=.12)],
                                  border=(30, 30, 30, 14))
    for name, colour, mark in CHAPTERS:
        yield "ui", "chapter_" + name, index_tab(colour, mark)
        yield "ui", "chapter_%s_on" % name, index_tab(colour, mark, 240)
    yield "iicons", "empty_n", unseen("#B79C7C", "#B79C7C")
    yield "iicons", "empty_r", unseen("#C2A04E", "#D9B45E")
