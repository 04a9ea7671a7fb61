#!/usr/bin/env python3
"""The little theatre that tells stories: curtain, playbill, and the bubbles of stories told as a chat."""
from kit import *

VELVET, FRINGE = "#C9506F", HONEY


def curtain():
    """Half of it, with its folds; it grows as high as the stage."""
    folds = [rect(x, 0, w, 402, shade(VELVET, k)) for x, w, k in
             ((40, 34, -.2), (74, 20, -.1), (150, 40, -.2), (190, 18, -.1), (270, 36, -.2), (306, 22, -.1), (390, 40, -.2), (430, 18, -.1), (510, 30, -.2))]
    gleam = [rect(x, 0, 10, 402, WHITE, opacity=.16) for x in (16, 122, 240, 356, 476)]
    hem = rect(0, 400, 560, 26, FRINGE, 0, INK, 5) + "".join(
        path("M%s 426 h 28 v 14 a14 14 0 0 1 -28 0 Z" % (i * 28), shade(FRINGE, -.08 if i % 2 else .12), INK, 5) for i in range(20))
    return svg(560, 460, [rect(0, 0, 560, 402, VELVET), *folds, *gleam, hem], border=(0, 20, 0, 70))


def valance():
    """What hangs along the top, in swags."""
    out = []
    for i in range(6):
        x = i * 200
        out += [path("M%s 0 H%s V60 C%s 186 %s 186 %s 60 Z" % (x, x + 200, x + 190, x + 10, x), shade(VELVET, -.08), INK, 6),
                stroke("M%s 66 C%s 164 %s 164 %s 66" % (x + 8, x + 22, x + 178, x + 192), FRINGE, 12),
                stroke("M%s 20 C%s 90 %s 90 %s 20" % (x + 40, x + 60, x + 140, x + 160), shade(VELVET, -.25), 6)]
    tassels = [circle(x, 66, 17, FRINGE, INK, 6) + path("M%s 80 h 24 l 6 44 h -36 Z" % (x - 12), FRINGE, INK, 6) for x in range(0, 1201, 200)]
    return svg(1200, 170, [out, tassels, rect(-10, -10, 1220, 34, shade(VELVET, -.3), 0, INK, 6)])


def playbill():
    """A paper in a frame of little lamps."""
    w, h, lamps = 860, 760, []
    xs, ys = [44 + i * 96.5 for i in range(9)], [44 + i * 96 for i in range(8)]
    for i, (x, y) in enumerate([(x, y) for x in xs for y in (ys[0], ys[-1])] + [(x, y) for y in ys[1:-1] for x in (xs[0], xs[-1])]):
        lamps.append(circle(x, y, 22, "#FFF1B8", opacity=.35) + circle(x, y, 13, "#FFF1B8" if i % 3 else "#FFD66B", INK, 5))
    return svg(w, h, [rect(4, 16, w - 8, h - 20, shade(VELVET, -.45), 60, INK, LINE), rect(4, 4, w - 8, h - 20, shade(VELVET, -.14), 60, INK, LINE),
                      rect(82, 82, w - 164, h - 176, PAPER, 34, INK, 6), rect(98, 98, w - 196, h - 208, "none", 24, "#E8CFA4", 5)] + lamps)


def chat(face):
    """Speaks to the left, where the speaker's picture is."""
    return svg(150, 120, [path("M38 46 C24 46 12 40 5 30 C8 52 18 68 38 74 Z", face), rect(32, 4, 114, 112, face, 40, INK, LINE),
                          rect(29, 46, 12, 24, face, 0)], border=(78, 78, 48, 40))


def pictures():
    yield "ui", "curtain", curtain()
    yield "ui", "curtain_top", valance()
    yield "ui", "playbill", playbill()
    for number, face in ((1, "#FFFDF8"), (2, "#DDF1CF"), (3, "#FBE0E8")): yield "ui", "chat_%d" % number, chat(face)
