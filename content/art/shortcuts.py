#!/usr/bin/env python3
"""What the bars of the main screen show in full colour: the garden's shortcuts, and what the counters count.

The shortcuts lie on the open scenery, by day and by night: each has a rim of paper, like a sticker.
"""
from kit import *

RIM = ('<filter id="rim" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur in="SourceAlpha" stdDeviation="4.2"/>'
       '<feComponentTransfer result="grown"><feFuncA type="linear" slope="24" intercept="-2.4"/></feComponentTransfer>'
       '<feFlood flood-color="{0}"/><feComposite in2="grown" operator="in"/></filter>').format(PAPER)


def sticker(body):
    return svg(132, 132, RIM + tag("g", body, filter="url(#rim)") + join(body), box=(-66, -66, 132, 132))


def quests():
    """A list on its board, half of it done."""
    lines = "".join(stroke("M-22 %s l6 7 l11 -13" % y, LEAF, 7) + stroke("M4 %s H24" % y, SAND, 7) for y in (-8, 12))
    return (rect(-40, -42, 80, 92, WOOD, 14, INK, LINE) + rect(-30, -30, 60, 70, CREAM, 6) + lines
            + stroke("M-20 31 H24", SAND, 7) + rect(-17, -52, 34, 22, HONEY, 8, INK, THIN))


def events():
    """A page of the calendar with a star on its day."""
    return (rect(-44, -36, 88, 84, CREAM, 15, INK, LINE)
            + path("M-44 -12 V-22 C-44 -32 -38 -36 -30 -36 H30 C38 -36 44 -32 44 -22 V-12 Z", LILAC)
            + stroke("M-20 -46 V-28 M20 -46 V-28", INK, 12) + stroke("M-20 -45 V-29 M20 -45 V-29", CREAM, 4) + star(0, 18, 24, HONEY, THIN))


def mail():
    """A letter with a heart for a seal."""
    return (solid("M-50 -30 C-50 -36 -46 -38 -42 -38 L42 -38 C46 -38 50 -36 50 -30 L50 34 C50 40 46 42 42 42 L-42 42 C-46 42 -50 40 -50 34 Z", CREAM,
                  stroke("M-48 40 L-14 6 M48 40 L14 6", SAND, THIN))
            + path("M-48 -34 C-46 -38 -44 -38 -40 -38 L40 -38 C44 -38 46 -38 48 -34 L8 8 C4 12 -4 12 -8 8 Z", ROSE) + heart(0, 9, 16, BERRY, THIN))


def store():
    """A stall under its awning."""
    stripes = "".join(path("M%s -44 H%s V-14 A11 11 0 0 1 %s -14 Z" % (x, x + 22, x), c, INK, THIN)
                      for x, c in ((-55, BERRY), (-33, CREAM), (-11, BERRY), (11, CREAM), (33, BERRY)))
    return (rect(-44, -26, 88, 74, PEACH, 8, INK, LINE) + rect(-30, 0, 28, 30, SKY, 6, INK, THIN) + path("M10 48 V6 C10 -2 32 -2 32 6 V48 Z", SOIL, INK, THIN)
            + circle(25, 26, 3, HONEY) + stripes + rect(-55, -50, 110, 15, CORAL, 6, INK, THIN))


def book():
    """The collection book: a bud on its cover."""
    return (rect(-36, -44, 80, 96, shade(LAGOON, -.3), 12, INK, LINE) + path("M-28 34 H42 V46 H-28 Z", CREAM, "none")
            + path("M-38 34 V-36 C-38 -46 -32 -50 -24 -50 H32 C40 -50 44 -46 44 -38 V34 H-28 C-40 34 -40 50 -28 50", LAGOON)
            + stroke("M-22 -48 V32", shade(LAGOON, -.25), THIN) + circle(12, -8, 22, CREAM, INK, THIN)
            + stroke("M12 6 V-8", shade(LEAF, -.3), 5) + leaf(12, -6, 17, 10, -52, w=4, vein=False) + leaf(12, -6, 17, 10, 52, w=4, vein=False))


def rewards():
    """The cup for a full collection."""
    handles = "M-26 -34 C-60 -36 -54 4 -18 2 M26 -34 C60 -36 54 4 18 2"
    return (stroke(handles, INK, 18) + stroke(handles, HONEY, 6) + rect(-24, 34, 48, 17, SOIL, 6, INK, LINE) + path("M-9 12 H9 L12 34 H-12 Z", shade(HONEY, -.15))
            + solid("M-34 -48 L34 -48 C34 -10 22 18 0 18 C-22 18 -34 -10 -34 -48 Z", HONEY, stroke("M-22 -38 C-21 -24 -18 -12 -13 -4", CREAM, 7))
            + star(2, -22, 14, CREAM, 0))


def bag():
    """The gardener's knapsack."""
    loop = "M-15 -36 C-15 -56 15 -56 15 -36"
    return (stroke(loop, INK, 16) + stroke(loop, SOIL, 4)
            + rect(-50, 2, 20, 38, shade(PEACH, -.25), 9, INK, LINE) + rect(30, 2, 20, 38, shade(PEACH, -.25), 9, INK, LINE)
            + solid("M-40 -8 C-40 -60 40 -60 40 -8 L40 38 C40 46 36 50 28 50 L-28 50 C-36 50 -40 46 -40 38 Z", PEACH)
            + path("M-40 -12 C-40 -58 40 -58 40 -12 C34 6 -34 6 -40 -12 Z", shade(PEACH, .25)) + rect(-24, 16, 48, 24, shade(PEACH, -.15), 9, INK, THIN)
            + rect(-8, -8, 16, 20, HONEY, 5, INK, THIN))


def gnarlet():
    """The first friend of every garden."""
    body = mirrored([(0, -30, 0), (13, -18), (33, 12), (26, 38), (0, 43)])
    cheeks = ellipse(-19, 22, 6, 4, BERRY, opacity=.5) + ellipse(19, 22, 6, 4, BERRY, opacity=.5)
    return (leaf(0, -27, 25, 15, -60, w=THIN, vein=False) + leaf(0, -27, 25, 15, 60, w=THIN, vein=False)
            + solid(body, "#A8DB8B", ellipse(0, 44, 20, 13, "#CDEDB2"), w=6, gloss=(-14, 0, 9)) + circle(-11, 14, 4, INK) + circle(11, 14, 4, INK)
            + stroke("M-5 20 q 2.5 4 5 0 q 2.5 4 5 0", INK, 3.5) + cheeks)


def illustration():
    """A picture in its frame."""
    return (rect(-40, -36, 80, 74, WOOD, 12, INK, 6) + clip("M-28 -24 H28 V26 H-28 Z", rect(-28, -24, 56, 50, SKY) + circle(14, -10, 9, "#FFE9A8")
            + ellipse(-14, 30, 30, 22, LEAF) + ellipse(22, 32, 28, 16, shade(LEAF, .25))) + rect(-28, -24, 56, 50, "none", 4, INK, 4))


def pictures():
    for draw in (quests, events, mail, store, book, rewards, bag): yield "ui", "short_" + draw.__name__, sticker(draw())
    for draw in (gnarlet, illustration): yield "ui", "count_" + draw.__name__, svg(96, 96, draw(), box=(-48, -50, 96, 96))
