#!/usr/bin/env python3
"""The player's backpack as a window: its leather and flap, and the bowl in which things are mixed."""
from kit import *

LEATHER = "#E9975C"
SEAM = shade(LEATHER, .5)


def leather():
    """A pocket of leather around cream lining."""
    return svg(260, 268, [rect(4, 16, 252, 248, shade(LEATHER, -.4), 64, INK, LINE), rect(4, 4, 252, 248, LEATHER, 64, INK, LINE),
                          rect(17, 17, 226, 222, "none", 52, SEAM, 4), rect(30, 30, 200, 196, PAPER, 42, INK, 6)], border=(96, 96, 96, 104))


def buckle(x):
    """A strap that comes from under the flap, with its brass."""
    strap = rect(x - 30, 96, 60, 118, shade(LEATHER, -.3), 20, INK, LINE)
    return strap + rect(x - 40, 146, 80, 52, HONEY, 16, INK, LINE) + rect(x - 20, 160, 40, 24, shade(LEATHER, -.3), 8, INK, THIN)


def flap():
    """Hangs over the bag's upper edge and carries the title; above it the loop to carry it by."""
    loop = cord("M334 40 C334 -30 466 -30 466 40", shade(LEATHER, -.25), 26)
    edge = "M40 38 C40 30 52 26 64 26 L736 26 C748 26 760 30 760 38 L768 104 C768 150 738 168 690 168 L110 168 C62 168 32 150 32 104 Z"
    seam = stroke("M54 104 C54 134 78 148 112 148 H688 C722 148 746 134 746 104", SEAM, 5, stroke_dasharray="20 15")
    return svg(800, 250, [loop, solid(edge, LEATHER, lean=(0, 10), dark=.16), path("M70 46 H320", "none", WHITE, 8, opacity=.35), seam,
                          buckle(124), buckle(676)], box=(0, -28, 800, 250))


def bowl():
    """A wooden bowl of something that bubbles, with its spoon."""
    foam = "#CDB6F0"
    spoon = group(cord("M0 0 L0 -118", WOOD, 18) + ellipse(0, -132, 25, 30, WOOD, INK, LINE), 300, 112, 1, 28)
    brew = ellipse(210, 112, 176, 40, foam, INK, LINE) + ellipse(178, 106, 96, 14, WHITE, opacity=.4)
    bubbles = circle(120, 84, 24, shade(foam, .3), INK, 6) + circle(168, 68, 15, shade(foam, .45), INK, 6) + circle(250, 88, 19, shade(foam, .3), INK, 6)
    body = "M26 112 C30 190 90 250 210 250 C330 250 390 190 394 112 C384 166 36 166 26 112 Z"
    grain = stroke("M92 178 C130 204 180 212 226 210 M300 196 C318 188 332 178 342 166", shade(WOOD, -.2), 6)
    return svg(420, 320, [shadow(210, 250, 150, 16), brew, bubbles, spoon, solid(body, WOOD, grain, lean=(16, 12))], box=(0, -50, 420, 320))


def cushion():
    """Where something lies that wants to be opened: a stool with a soft cushion."""
    legs = cord("M134 60 L104 238", WOOD, 26) + cord("M286 60 L316 238", WOOD, 26) + cord("M118 164 H302", WOOD, 18)
    seat = rect(84, 58, 252, 34, WOOD, 16, INK, LINE)
    body = "M56 22 C84 -18 140 -32 210 -32 C280 -32 336 -18 364 22 C342 66 290 76 210 76 C130 76 78 66 56 22 Z"
    dent = ellipse(210, -4, 96, 17, shade(BERRY, -.18))
    seam = stroke("M66 26 C120 52 300 52 354 26", shade(BERRY, -.35), 6)
    tassels = "".join(circle(x, 22, 15, HONEY, INK, 6) for x in (52, 368))
    return svg(420, 320, [shadow(210, 246, 150, 14), legs, seat, tassels, solid(body, BERRY, dent + seam, lean=(14, 10))], box=(0, -50, 420, 320))


def pictures():
    yield "ui", "bag", leather()
    yield "ui", "bag_flap", flap()
    yield "ui", "mix_bowl", bowl()
    yield "ui", "open_cushion", cushion()
