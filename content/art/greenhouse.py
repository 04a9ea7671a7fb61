#!/usr/bin/env python3
"""Where organic seeds sleep: the roof of the greenhouse, and the glass bells over them."""
from kit import *

GLASS = "#CFEAF0"


def leaf(x, y, r, s=1):
    return group(path("M0 0 C 16 -12 34 -8 42 6 C 28 20 10 16 0 0 Z", LEAF, INK, 5) + stroke("M6 2 L 28 5", shade(LEAF, -.25), 4), x, y, s, r)


def roof():
    """Panes between white bars, and a vine along the gutter."""
    w, panes = 984, 8
    step = (w - 24) / panes
    glass = [path("M%s 12 H %s V 66 H %s Z" % (num(12 + i * step), num(12 + (i + 1) * step), num(12 + i * step)), GLASS, "none") +
             path("M%s 60 L %s 18 H %s L %s 60 Z" % tuple(num(12 + i * step + v) for v in (22, 52, 72, 42)), WHITE, "none", opacity=.6)
             for i in range(panes)]
    bars = [rect(12 + i * step - 7, 8, 14, 62, CREAM, 4, INK, 5) for i in range(1, panes)]
    vine = stroke(smooth([(10, 72), (130, 82), (260, 70), (400, 84), (540, 70), (690, 84), (830, 70), (974, 78)], closed=False), shade(LEAF, -.3), 7)
    leaves = [leaf(40 + i * 66, 74 + (i % 2) * 6, 70 + (i * 47) % 60 - 30, .62 + (i % 3) * .08) for i in range(14)]
    flowers = [group(flower, 110 + i * 252, 80) for i, flower in enumerate([blossom(ROSE), blossom(WHITE), blossom(HONEY), blossom(ROSE)])]
    return svg(w, 116, [rect(4, 4, w - 8, 70, GLASS, 20, INK, 7)] + glass + bars +
               [rect(4, 4, w - 8, 70, "none", 20, INK, 7), vine] + leaves + flowers)


def blossom(colour):
    return [group(ellipse(0, -11, 7, 9, colour, INK, 4), 0, 0, 1, i * 72) for i in range(5)] + [circle(0, 0, 6, HONEY if colour != HONEY else CORAL, INK, 4)]


def bell():
    """Light enough to see through; stands on its lower edge."""
    dome = "M22 262 V 128 C 22 62 66 34 120 34 C 174 34 218 62 218 128 V 262 Z"
    return svg(240, 280, [
        path(dome, GLASS, "none", opacity=.2),
        path(dome, "none", INK, LINE),
        path("M46 226 V 132 C 46 96 62 74 84 64", "none", WHITE, 12, opacity=.85),
        path("M196 232 V 196", "none", WHITE, 9, opacity=.7),
        circle(120, 20, 15, shade(GLASS, .3), INK, LINE),
        rect(10, 254, 220, 20, CREAM, 10, INK, LINE)
    ], pivot=(.5, .97))


def pictures():
    yield "ui", "greenhouse", roof()
    yield "ui", "bell", bell()
