"""Bodies. Each stands on y = 0 around x = 0, is some 130 to 230 high, and knows where the other parts belong.

A body is an outline plus, where its kind needs it, pieces behind, inside and over it; these are functions of the
body's colour c and its second colour t (`tint` in the recipe).
"""
import math
from dataclasses import dataclass
from typing import Callable, Optional

from kit import *


@dataclass
class Body:
    outline: str
    face: tuple = (0, -66)                # between the eyes
    gap: float = 30                       # from there to each eye
    top: tuple = (0, -170)                # where a hat's brim rests
    hat: float = 1                        # size of hats
    hand: tuple = (76, -62)               # right hand; the left one mirrors it
    feet: Optional[float] = 28            # from the middle to each foot, None for those without
    behind: Optional[Callable] = None
    inside: Optional[Callable] = None
    over: Optional[Callable] = None


def bumps(points, depth):
    """A fluffy outline: one round bump between each point and the next; points run clockwise."""
    d = "M%s %s" % (num(float(points[0][0])), num(float(points[0][1])))
    for i, (x, y) in enumerate(points):
        qx, qy = points[(i + 1) % len(points)]
        dx, dy = qx - x, qy - y
        d += " C" + " ".join(num(float(v)) for v in (x + dx * .05 + dy * depth, y + dy * .05 - dx * depth, qx - dx * .05 +
                                                     dy * depth, qy - dy * .05 - dx * depth, qx, qy))
    return d + " Z"


def ring(n, rx, ry, y, turn=0.0):
    return [(rx * math.sin(2 * math.pi * (i + turn) / n), y - ry * math.cos(2 * math.pi * (i + turn) / n)) for i in range(n)]


def lines(c, *ds, w=5): return [stroke(d, shade(c, -.28), w) for d in ds]


def starfish():
    points = []
    for i in range(10):
        a, r = i * math.pi / 5, (104 if i % 2 == 0 else 62)
        points.append((r * math.sin(a), -92 - r * math.cos(a)))
    return smooth(points, tension=1.15)


def petals(n, rx, ry, y, length, width, colour, other=None):
    """A wreath of petals around a face, drawn behind it."""
    out = []
    for i in range(n):
        a = 360 * i / n
        out.append(group(ellipse(0, -length / 2, width, length / 2 + 8, colour if i % 2 else (other or shade(colour, .25)),
                                 INK, LINE),
                         rx * math.sin(math.radians(a)), y - ry * math.cos(math.radians(a)), 1, a))
    return out


BODIES = {
    # Seeds, still in their husk, and the bag in which several are sold
    "seed": Body(mirrored([(0, -150), (38, -136), (74, -84), (70, -30), (36, -2), (0, 0)]), (0, -80), 25, (0, -140), .9,
                 (72, -70), None,
                 over=lambda c, t: solid("M-78 -44 L-56 -30 L-38 -46 L-18 -30 L0 -46 L18 -30 L38 -46 L56 -30 L78 -44 C84 -10 54 10 0 10 C-54 10 -84 -10 -78 -44 Z", "#B07C52")),
    "bag": Body(smooth([(-46, -140, .3), (46, -140, .3), (34, -114, .5), (80, -66), (84, -14, .5), (0, 0), (-84, -14, .5),
                        (-80, -66), (-34, -114, .5)]), (0, -56), 26, (0, -134), .9, (78, -50), None,
                over=lambda c, t: cord("M-36 -114 Q0 -104 36 -114", t, 7)),
    # Sprouts and roots
    "drop": Body(mirrored([(0, -186, 0), (34, -142), (70, -98), (82, -54), (56, -10), (0, 0)]), top=(0, -181), hand=(74, -58)),
    "egg": Body(mirrored([(0, -172), (56, -144), (78, -74), (54, -10), (0, 0)]), (0, -84), top=(0, -164), hand=(74, -64)),
    "bun": Body(mirrored([(0, -132), (66, -116), (98, -58), (68, -8), (0, 0)]), (0, -60), top=(0, -126), hand=(92, -50)),
    "ball": Body(blob(0, -82, 86, 82), (0, -78), top=(0, -158), hand=(82, -66)),
    "pear": Body(mirrored([(0, -178), (42, -160), (54, -112), (86, -56), (60, -8), (0, 0)]), (0, -66), top=(0, -170),
                 hat=.85, hand=(78, -48)),
    "turnip": Body(mirrored([(0, -142), (62, -136), (98, -88), (66, -30), (22, -6), (0, 12)]), (0, -80), top=(0, -134),
                   hand=(92, -76), feet=34),
    "carrot": Body(mirrored([(0, -196), (52, -190), (70, -146), (48, -54), (20, -4), (0, 2)]), (0, -130), 26, (0, -188), .9,
                   (60, -104), 20,
                   inside=lambda c, t: lines(c, "M-70 -92 Q-50 -84 -34 -90", "M70 -58 Q40 -46 24 -54",
                                             "M-46 -36 Q-30 -30 -16 -34", "M66 -158 Q54 -150 42 -156")),
    "onion": Body(mirrored([(0, -186, 0), (12, -146), (52, -120), (92, -66), (60, -10), (0, 0)]), (0, -60), top=(0, -172),
                  hat=.8, hand=(88, -52),
                  inside=lambda c, t: lines(c, "M0 -180 C-40 -120 -76 -90 -62 -6", "M0 -180 C40 -120 76 -90 62 -6",
                                            "M0 -180 C-12 -140 -22 -120 -26 -100", "M0 -180 C12 -140 22 -120 26 -100")),
    # Mushrooms: a stalk; the cap is a hat
    "stalk": Body(mirrored([(0, -134), (46, -128), (54, -78), (70, -26), (46, 0), (0, 0)]), (0, -60), 27, (0, -118), 1,
                  (62, -44), 26),
    "reed": Body(mirrored([(0, -170), (34, -164), (38, -90), (50, -20), (34, 0), (0, 0)]), (0, -84), 20, (0, -156), .78,
                 (42, -60), 20),
    # Berries
    "strawberry": Body(mirrored([(0, -146), (46, -158), (90, -122), (78, -60), (34, -8), (0, 0)]), (0, -96), top=(0, -146),
                       hand=(86, -84), feet=22,
                       inside=lambda c, t: [group(ellipse(0, 0, 4.5, 7, t), x, y, 1, r) for x, y, r in
                                            ((-64, -128, 20), (64, -128, -20), (-58, -54, -20), (58, -54, 20),
                                             (-30, -32, -10), (30, -32, 10), (0, -14, 0), (-24, -134, 8), (24, -134, -8),
                                             (0, -48, 0), (76, -92, 0), (-76, -92, 0))]),
    "cherries": Body(blob(-50, -58, 58, 58), (-50, -60), 20, (0, -190), .8, (104, -50), None,
                     behind=lambda c, t: [cord("M-46 -106 C-40 -150 -18 -178 0 -194", shade(LEAF, -.3), 5, 5),
                                          cord("M54 -96 C48 -146 22 -176 0 -194", shade(LEAF, -.3), 5, 5),
                                          [ellipse(x, -2, 15, 9, shade(c, -.2), INK, 6) for x in (-68, -32, 38, 72)],
                                          solid(blob(56, -52, 52, 52), shade(c, -.06), gloss=(28, -76, 13)),
                                          [circle(x, -50, 7.5, INK) for x in (40, 74)],
                                          [circle(x - 2, -53, 2.8, WHITE) for x in (40, 74)],
                                          ellipse(57, -33, 6, 7, shade(BERRY, -.35), INK, 4)]),
    # Cacti
    "barrel": Body(mirrored([(0, -136), (54, -128), (90, -76), (74, -14), (40, 0), (0, 0)]), (0, -70), top=(0, -130),
                   hand=(86, -62), feet=34,
                   inside=lambda c, t: lines(c, "M-30 -140 C-66 -100 -66 -40 -36 6", "M30 -140 C66 -100 66 -40 36 6", w=6)),
    "saguaro": Body(mirrored([(0, -214), (46, -194), (54, -120), (54, -16), (36, 0), (0, 0)]), (0, -128), 24, (0, -206),
                    .85, (100, -120), 24,
                    behind=lambda c, t: [cord("M46 -64 C96 -60 98 -84 96 -116", c, 28),
                                         cord("M-46 -88 C-98 -84 -98 -110 -96 -146", c, 28)],
                    inside=lambda c, t: lines(c, "M-28 -220 V10", "M28 -220 V10", w=6)),
    "paddle": Body(mirrored([(0, -142), (58, -126), (80, -72), (50, -8), (0, 0)]), (0, -70), top=(0, -136), hand=(78, -62),
                   behind=lambda c, t: [group(solid(blob(0, -44, 34, 50), shade(c, .08), w=LINE), x, -112, 1, r)
                                        for x, r in ((-42, -30), (44, 24))],
                   inside=lambda c, t: [sparkle(x, y, 8, shade(c, .6))
                                        for x, y in ((-54, -104), (54, -106), (-58, -38), (60, -42), (0, -20), (0, -118))]),
    # The bakery
    "toast": Body(smooth([(0, -158), (62, -160), (96, -132), (80, -98), (80, -20), (62, 0), (0, 0), (-62, 0), (-80, -20),
                          (-80, -98), (-96, -132), (-62, -160)]), (0, -74), top=(0, -152), hand=(80, -56),
                  inside=lambda c, t: path(smooth([(0, -142), (54, -144), (76, -126), (64, -98), (64, -26), (52, -15),
                                                   (0, -15), (-52, -15), (-64, -26), (-64, -98), (-76, -126),
                                                   (-54, -144)]), t, "none")),
    "baguette": Body(mirrored([(0, -232), (34, -218), (50, -150), (50, -66), (34, -10), (0, 0)]), (0, -112), 22, (0, -224),
                     .75, (48, -80), 18,
                     inside=lambda c, t: [path("M%s %s C%s %s %s %s %s %s C%s %s %s %s %s %s Z" % (-34, y + 10, -16, y - 18,
                         14, y - 24, 34, y - 16, 22, y + 8, -8, y + 14, -34, y + 10), t, shade(c, -.3), 4) for y in (-184,
                             -150, -34)]),
    "croissant": Body(mirrored([(0, -146), (52, -132), (96, -84), (116, -22), (100, 2), (74, -14), (46, -34), (0, -40)]),
                      (0, -84), 26, (0, -138), hand=(104, -50), feet=None,
                      inside=lambda c, t: lines(c, "M-40 -150 C-46 -110 -44 -70 -34 -30", "M40 -150 C46 -110 44 -70 34 -30",
                                                "M-84 -110 C-88 -74 -82 -44 -62 -18", "M84 -110 C88 -74 82 -44 62 -18",
                                                w=6)),
    "wholeloaf": Body(mirrored([(0, -128), (76, -116), (108, -60), (88, -10), (50, 0), (0, 0)]), (0, -56), top=(0, -122),
                      hand=(100, -46), feet=40,
                      inside=lambda c, t: [stroke(d, t, 11)
                                           for d in ("M-64 -110 L-40 -86", "M-12 -122 L12 -96", "M40 -116 L62 -92")]),
    # Tea time
    "teapot": Body(blob(0, -74, 84, 74), (0, -66), top=(0, -142), hand=(78, -40), hat=.9,
                   behind=lambda c, t: [cord("M66 -50 C104 -58 100 -108 128 -118", c, 22),
                                        cord("M-70 -104 C-128 -124 -130 -34 -74 -42", c, 10)],
                   inside=lambda c, t: path("M-100 -20 Q0 4 100 -20 V20 H-100 Z", t, "none"),
                   over=lambda c, t: [path("M-44 -134 C-40 -158 40 -158 44 -134 C20 -126 -20 -126 -44 -134 Z",
                                           shade(c, .15)), circle(0, -164, 11, t, INK, LINE)]),
    "cup": Body(smooth([(-82, -116, .3), (0, -122), (82, -116, .3), (76, -52), (44, 0), (0, 2), (-44, 0), (-76, -52)]),
                (0, -58), top=(0, -126), hand=(76, -50),
                behind=lambda c, t: cord("M70 -88 C122 -102 122 -30 62 -34", c, 12),
                inside=lambda c, t: path("M-100 -40 Q0 -16 100 -40 V-30 Q0 -4 -100 -30 Z", WHITE, "none", opacity=.7),
                over=lambda c, t: [ellipse(0, -116, 82, 19, shade(c, .4), INK, LINE), ellipse(0, -113, 66, 12, t)]),
    "teabag": Body(smooth([(-40, -164, .2), (40, -164, .2), (68, -122, .6), (76, -8, .3), (0, 0), (-76, -8, .3),
                           (-68, -122, .6)]), (0, -88), top=(0, -162), hand=(74, -70),
                   inside=lambda c, t: [path("M-90 -48 Q-30 -60 0 -46 Q40 -34 90 -50 V20 H-90 Z", t, "none"),
                                        [circle(x, y, 4, shade(t, -.3))
                                         for x, y in ((-48, -26), (-20, -32), (10, -18), (40, -30), (56, -14), (-60, -10),
                                               (-6, -10))],
                                        stroke("M-70 -130 H70", shade(c, -.18), 4)],
                   over=lambda c, t: [stroke("M0 -164 C0 -206 60 -196 72 -150", INK, 5),
                                      group([rect(-18, 0, 36, 40, t, 7, INK, 6), heart(0, 20, 9, PAPER, 0)], 74, -152, 1,
                                            8), rect(-9, -172, 18, 14, "#C9CDD2", 4, INK, 5)]),
    # Weather
    "cloud": Body(bumps([(-64, -96), (-20, -134), (40, -124), (82, -86), (82, -24), (-84, -22)], .42), (0, -64),
                  top=(8, -160), hand=(102, -50), feet=None),
    "sun": Body(blob(0, -92, 70, 70), (0, -90), 27, (0, -158), .9, (66, -70), 24,
                behind=lambda c, t: [group(path("M-19 4 L0 -32 L19 4 Z", t), 74 * math.sin(a), -92 - 74 * math.cos(a), 1,
                                           math.degrees(a)) for a in [i * math.pi / 5 for i in range(10)]]),
    # The sea
    "jelly": Body(smooth([(0, -166), (62, -146), (92, -78), (84, -44, .4), (58, -54, .5), (30, -40, .5), (0, -52, .5),
                          (-30, -40, .5), (-58, -54, .5), (-84, -44, .4), (-92, -78), (-62, -146)]), (0, -92), top=(0,
                              -158), hand=(88, -70), feet=None,
                  behind=lambda c, t: [cord("M%s -56 C%s -30 %s -22 %s 0" % (x, x - 16, x + 14, x - 2), t, 10)
                                       for x in (-54, -18, 18, 54)]),
    "starfish": Body(starfish(), (0, -88), 25, (0, -184), .6, (96, -118), None,
                     inside=lambda c, t: [circle(x, y, r, t)
                                          for x, y, r in ((0, -168, 7), (0, -148, 5), (72, -112, 7), (-72, -112, 7), (44, -32, 7),
                                                (-44, -32, 7), (54, -104, 5), (-54, -104, 5), (0, -42, 5))]),
    "whale": Body(smooth([(-60, -112), (-4, -118), (50, -92), (84, -86), (108, -116, .4), (126, -84), (104, -44), (52, -4),
                          (-20, 0), (-84, -12), (-104, -62)]), (-34, -64), 30, (-24, -118), hand=(18, -26), feet=None,
                  behind=lambda c, t: path(smooth([(104, -100, .3), (74, -138), (92, -152), (114, -130), (140, -146),
                                                   (150, -122), (124, -96)]), c),
                  inside=lambda c, t: [path("M-130 -34 Q-30 -24 20 -30 Q40 10 60 20 H-130 Z", t, "none"),
                                       [stroke("M%s -22 V10" % x, shade(t, -.2), 4) for x in (-70, -46, -22, 2)]],
                  over=lambda c, t: path("M22 -40 C54 -44 62 -14 44 -2 C28 -10 18 -24 22 -40 Z", shade(c, -.1))),
    # Night
    "moon": Body(smooth([(34, -190, 0), (-40, -176), (-88, -104), (-70, -26), (0, 2), (78, -32), (96, -74, 0), (50, -64),
                         (10, -100), (6, -150)]), (-26, -62), 25, (-26, -176), .8, (84, -44), None,
                 inside=lambda c, t: [ellipse(x, y, r, r * .85, t)
                                      for x, y, r in ((-58, -118, 10), (-32, -150, 7), (44, -26, 9), (-66, -34, 6))]),
    "owl": Body(smooth([(0, -146), (40, -158), (70, -184, 0), (82, -124), (80, -50), (50, -4), (0, 0), (-50, -4),
                        (-80, -50), (-82, -124), (-70, -184, 0), (-40, -158)]), (0, -108), 29, (0, -148), 1, (84, -64), 24,
                inside=lambda c, t: [ellipse(x, -108, 32, 34, t) for x in (-28, 28)] + [ellipse(0, -22, 48, 44, t)] +
                [stroke("M%s %s q8 9 16 0" % (x, y), shade(t, -.35), 4)
                 for x, y in ((-26, -42), (-2, -42), (-36, -24), (-12, -24), (14, -24), (-22, -8), (4, -8))],
                over=lambda c, t: [group(path("M0 -30 C26 -16 24 30 2 44 C-16 30 -14 -14 0 -30 Z", shade(c, -.12)), s * 76,
                                         -66, (s, 1)) for s in (1, -1)]),
    "bat": Body(blob(0, -68, 70, 66), (0, -72), 26, (0, -132), .9, (64, -40), 22,
                behind=lambda c, t: [group([path("M44 -92 C76 -146 118 -144 142 -116 C128 -108 126 -92 130 -74 C112 -80 100 -68 98 -50 C84 -62 66 -58 54 -44 Z", t), path("M18 -122 L44 -178 L62 -104 Z", c), path("M32 -126 L43 -156 L52 -116 Z", t, "none")], 0, 0, (s, 1)) for s in (1, -1)]),
    # Wool
    "sheep": Body(bumps(ring(9, 82, 64, -78, .5), .42), (0, -70), 25, (0, -150), hand=(92, -54), feet=30,
                  behind=lambda c, t: [group(ellipse(0, 0, 30, 15, t, INK, LINE), s * 92, -98, 1, s * 24) for s in (1, -1)],
                  over=lambda c, t: [path(mirrored([(0, -112), (46, -104), (56, -66), (30, -30), (0, -26)]), t, INK, 6)]),
    "bunny": Body(mirrored([(0, -142), (60, -128), (84, -72), (60, -8), (0, 0)]), (0, -78), top=(0, -134), hand=(80, -52),
                  behind=lambda c, t: [group([path("M-20 16 C-30 -44 -18 -100 0 -102 C20 -100 28 -44 20 16 Z", c),
                                              path("M-9 0 C-14 -38 -6 -76 1 -78 C10 -74 14 -36 9 0 Z", t,
                                                   "none")], x, -122, 1, r) for x, r in ((-34, -12), (36, 22))]),
    "alpaca": Body(mirrored([(0, -232), (42, -216), (48, -174), (36, -124), (50, -74), (0, -52)]), (0, -176), 21, (0, -222),
                   .76, (92, -46), None,
                   behind=lambda c, t: [group(path("M-12 12 C-17 -16 -8 -40 5 -44 C17 -32 16 -8 12 12 Z", c), s * 28, -218,
                                              (s, 1), s * 12) for s in (1, -1)],
                   over=lambda c, t: [[ellipse(s * 36, -2, 18, 11, shade(c, -.2), INK, LINE) for s in (1, -1)],
                                      solid(bumps(ring(9, 80, 44, -56, .5), .42), t, gloss=(-62, -78, 11))]),
    # Peppers, which are dragons
    "chili": Body(smooth([(0, -168), (54, -156), (72, -104), (72, -52), (104, -26), (132, -46, 0), (122, 2), (60, 12),
                          (0, 0), (-50, -10), (-74, -64), (-56, -148)]), (0, -100), 27, (0, -158), hand=(70, -76), feet=26,
                  behind=lambda c, t: [group(path("M0 0 C16 -42 50 -52 74 -40 C62 -30 62 -18 66 -6 C50 -12 36 -4 32 8 C20 0 10 0 0 0 Z", t), s * 54, -104, (s, 1)) for s in (1, -1)],
                  inside=lambda c, t: [ellipse(0, -22, 44, 40, t),
                                       [stroke("M-34 %s H34" % y, shade(t, -.2), 4) for y in (-40, -24, -8)]]),
    "flame": Body(smooth([(14, -214, 0), (34, -160), (74, -116), (82, -50), (50, -4), (0, 0), (-50, -4), (-82, -50),
                          (-70, -110), (-58, -150, 0), (-32, -130), (-16, -168)]), (0, -64), top=(4,
                              -186), hat=.7, hand=(80, -54),
                  inside=lambda c, t: path(smooth([(6, -146, 0), (44, -92), (56, -44), (30, 2), (-30, 2), (-56, -44),
                                                   (-34, -94)]), t, "none")),
    "pepper": Body(smooth([(0, -134), (40, -152), (88, -126), (88, -64), (56, -2), (28, 0), (0, -8), (-28, 0), (-56, -2),
                           (-88, -64), (-88, -126), (-40, -152)]), (0, -82), top=(0, -142), hand=(86, -70),
                   behind=lambda c, t: [cord("M60 -22 C98 -16 112 -34 118 -58", c, 20),
                                        [group(path("M-15 4 L0 -26 L15 4 Z", t), x, y, 1, r)
                                         for x, y, r in ((-86, -116, -64), (-94, -80, -84), (-82, -42, -104))]],
                   inside=lambda c, t: lines(c, "M-34 -150 C-50 -110 -46 -40 -28 0", "M34 -150 C50 -110 46 -40 28 0", w=6)),
    # The sewing box
    "button": Body(blob(0, -88, 88, 88), (0, -92), 26, (0, -170), hand=(86, -70), feet=26,
                   inside=lambda c, t: [circle(0, -88, 68, shade(c, .16), shade(c, -.2), 6),
                                        [circle(x, y, 8, shade(c, -.5))
                                         for x, y in ((-22, -134), (22, -134), (-22, -40),
                                               (22, -40))], stroke("M-22 -134 H22 M-22 -40 H22", t, 6)]),
    "spool": Body(smooth([(-74, -178, .2), (74, -178, .2), (76, -150, .2), (54, -144, .3), (56, -92), (54, -34, .3),
                          (76, -28, .2), (74, 0, .2), (-74, 0, .2), (-76, -28, .2), (-54, -34, .3), (-56, -92),
                          (-54, -144, .3), (-76, -150, .2)]), (0, -90), 24, (0, -174), hand=(60, -80), feet=30,
                  inside=lambda c, t: [rect(-70, -146, 140, 114, t),
                                       [stroke("M-64 %s L64 %s" % (y, y + 9), shade(t, -.2), 4)
                                        for y in (-136, -120, -58, -42)], stroke("M-56 -146 H56 M-56 -32 H56", INK, 5)]),
    "cushion": Body(mirrored([(0, -112), (50, -124), (100, -82), (90, -20), (40, 0), (0, -4)]), (0, -58), top=(0, -114),
                    hand=(96, -50), feet=40,
                    inside=lambda c, t: lines(c, "M0 -116 C-50 -100 -60 -50 -40 4", "M0 -116 C50 -100 60 -50 40 4", w=6)),
    # The bandstand
    "bell": Body(smooth([(0, -168), (44, -152), (62, -96), (70, -44), (102, -16, .5), (92, 0, .4), (0, 4), (-92, 0, .4),
                         (-102, -16, .5), (-70, -44), (-62, -96), (-44, -152)]), (0, -84), 25, (0, -160), .9, (68,
                             -66), None,
                 behind=lambda c, t: [circle(0, 6, 19, t, INK, LINE), circle(0, -174, 15, "none", INK, 20),
                                      circle(0, -174, 15, "none", t, 8)],
                 inside=lambda c, t: path("M-110 -44 Q0 -28 110 -44 V-30 Q0 -14 -110 -30 Z", t, "none")),
    "drum": Body(smooth([(-86, -122, .3), (0, -126), (86, -122, .3), (82, -60), (86, -6, .3), (0, 4), (-86, -6, .3),
                         (-82, -60)]), (0, -54), 28, (0, -130), hand=(86, -58), feet=44,
                 inside=lambda c, t: [stroke("M-96 -92 L-52 -4 L-8 -96 M96 -92 L52 -4 L8 -96", t, 5, opacity=.55),
                                      rect(-100, -14, 200, 30, t)],
                 over=lambda c, t: [ellipse(0, -120, 88, 21, PAPER, INK, LINE),
                                    stroke("M-87 -114 C-70 -88 70 -88 87 -114", t, 9),
                                    stroke("M-86 -106 C-70 -82 70 -82 86 -106", INK, 5)]),
    "note": Body(smooth([(0, -118), (58, -108), (82, -60), (54, -8), (0, 0), (-60, -8), (-84, -56), (-58, -106)]), (0, -58),
                 27, (-20, -112), .9, (78, -48), 26,
                 behind=lambda c, t: [path("M54 -70 V-206 C70 -172 118 -170 112 -112 C102 -136 80 -140 76 -138 V-60 Z", c)]),
    # The writing desk
    "letter": Body(smooth([(-96, -126, .2), (96, -126, .2), (98, -8, .2), (-98, -8, .2)]), (0, -42), 28, (0, -126),
                   hand=(94, -50), feet=40,
                   inside=lambda c, t: path("M-98 -128 L0 -62 L98 -128 Z", shade(c, .35), "none"),
                   over=lambda c, t: [stroke("M-90 -120 L0 -64 L90 -120", INK, 6), circle(0, -78, 20, t, INK, 6),
                                      heart(0, -78, 9, shade(t, .5), 0)]),
    "pencil": Body(smooth([(0, -232, 0), (44, -156, .2), (46, -80, .2), (46, -4, .3), (0, 0), (-46, -4, .3), (-46, -80, .2),
                           (-44, -156, .2)]), (0, -96), 21, (0, -216), .6, (48, -74), 18,
                   inside=lambda c, t: [path("M-70 -148 Q-30 -166 -16 -148 Q0 -134 16 -148 Q30 -166 70 -148 V-240 H-70 Z",
                                             "#F6DDB5", "none"), path("M-30 -194 H30 V-240 H-30 Z", t, "none"), rect(-60,
                                                 -30, 120, 12, "#C9CDD2"), rect(-60, -18, 120, 30,
                                                     ROSE), stroke("M-18 -146 V-32 M18 -146 V-32", shade(c, -.14), 4)]),
    "ink": Body(smooth([(-34, -150, .2), (34, -150, .2), (34, -116, .2), (82, -96), (88, -14, .5), (0, 0), (-88, -14, .5),
                        (-82, -96), (-34, -116, .2)]), (0, -58), 28, (0, -150), .8, (86, -54), 30,
                inside=lambda c, t: path("M-110 -78 Q-60 -92 0 -78 Q60 -64 110 -80 V10 H-110 Z", t, "none"),
                over=lambda c, t: rect(-42, -168, 84, 28, shade(t, -.25), 10, INK, LINE)),
    # Sweets
    "pudding": Body(smooth([(-54, -126, .4), (54, -126, .4), (78, -60, .5), (92, -6, .4), (0, 0), (-92, -6, .4),
                            (-78, -60, .5)]), (0, -50), 28, (0, -126), hand=(86, -40), feet=None,
                    inside=lambda c, t: path("M-110 -130 H110 V-90 Q80 -70 60 -92 Q44 -66 24 -90 Q0 -74 -18 -92 Q-40 -58 -58 -90 Q-80 -74 -110 -92 Z", t, "none")),
    "cone": Body(smooth([(0, -206), (52, -188), (70, -136), (62, -112, .3), (30, -46), (8, -2, .6), (-8, -2, .6),
                         (-30, -46), (-62, -112, .3), (-70, -136), (-52, -188)]), (0, -140), 24, (0, -200), .9, (64,
                             -104), None,
                 inside=lambda c, t: [path("M-90 -96 H90 V10 H-90 Z", "#E9B872", "none"),
                                      [stroke(d, "#B97F45", 4)
                                       for d in ("M-60 -70 L20 10", "M-30 -90 L40 -20", "M60 -70 L-20 10",
                                                 "M30 -90 L-40 -20")],
                                      path("M-90 -210 H90 V-96 Q66 -78 46 -96 Q30 -66 10 -94 Q-10 -78 -26 -96 Q-50 -76 -90 -98 Z", c, "none")],
                 over=lambda c, t: stroke("M-64 -100 Q-48 -80 -26 -96 Q-10 -78 10 -94 Q30 -66 46 -96 Q56 -84 64 -100", INK, 5)),
    "macaron": Body(smooth([(0, -130), (62, -122), (94, -92, .6), (88, -66, .3), (94, -40, .6), (70, -4), (0, 0), (-70, -4),
                            (-94, -40, .6), (-88, -66, .3), (-94, -92, .6), (-62, -122)]), (0, -30), 28, (0,
                                -126), hand=(92, -34), feet=34,
                    inside=lambda c, t: [rect(-110, -82, 220, 26, t),
                                         stroke("M-100 -84 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0 q8 9 16 0", shade(c, -.25), 6), stroke("M-100 -55 H100", shade(c, -.25), 5)]),
    # Winter
    "snowman": Body(smooth([(0, -186), (46, -170), (58, -128), (46, -100), (78, -74), (84, -40), (54, -4), (0, 0),
                            (-54, -4), (-84, -40), (-78, -74), (-46, -100), (-58, -128), (-46, -170)]), (0, -134), 21, (0,
                                -180), .85, (78, -62), None,
                    inside=lambda c, t: [circle(0, y, 6, INK) for y in (-64, -40)]),
    "penguin": Body(mirrored([(0, -168), (50, -150), (72, -96), (80, -48), (52, -4), (0, 0)]), (0, -100), 24, (0, -160),
                    hand=(80, -50), feet=None,
                    behind=lambda c, t: [ellipse(x, 0, 24, 11, HONEY, INK, LINE) for x in (-28, 28)] +
                    [group(path("M0 0 C36 10 46 46 34 66 C14 54 0 34 0 0 Z", c), s * 62, -104, (s, 1)) for s in (1, -1)],
                    inside=lambda c, t: [circle(x, -104, 33, t) for x in (-23, 23)] + [ellipse(0, -36, 56, 56, t)]),
    "ginger": Body(smooth([(0, -192), (50, -174), (56, -130), (44, -106), (92, -108), (98, -78), (46, -66), (44, -44),
                           (66, -12), (38, 4), (0, -26), (-38, 4), (-66, -12), (-44, -44), (-46, -66), (-98, -78),
                           (-92, -108), (-44, -106), (-56, -130), (-50, -174)]), (0, -142), 22, (0, -184), .8, (94,
                               -92), None,
                   inside=lambda c, t: [stroke(d, t, 6) for d in ("M72 -104 q4 12 0 22", "M-72 -104 q-4 12 0 22",
                                                                  "M38 -18 q12 2 18 -10",
                                                                  "M-38 -18 q-12 2 -18 -10")] + [circle(0, y, 6, BERRY)
                                                                      for y in (-82, -60)]),
    # The night market
    "pumpkin": Body(mirrored([(0, -124), (36, -134), (92, -106), (108, -60), (82, -8), (36, 0), (0, -4)]), (0, -60), 30,
                    (0, -122), hand=(104, -54), feet=36,
                    inside=lambda c, t: lines(c, "M-24 -130 C-48 -100 -48 -30 -26 2", "M24 -130 C48 -100 48 -30 26 2",
                                              "M-60 -126 C-92 -90 -92 -40 -62 0", "M60 -126 C92 -90 92 -40 62 0", w=6)),
    "ghost": Body(smooth([(0, -182), (58, -160), (76, -96), (84, -30), (92, -2, .3), (60, -16), (38, 4, .4), (10, -16),
                          (-14, 4, .4), (-40, -16), (-72, 4, .4), (-82, -50), (-76, -100), (-56, -162)]), (0, -106), 26, (0,
                              -174), hand=(82, -80), feet=None,
                  behind=lambda c, t: [group(ellipse(0, 0, 26, 15, c, INK, LINE), s * 84, -84, 1, -s * 24) for s in (1, -1)]),
    "cat": Body(smooth([(0, -128), (34, -138), (64, -176, 0), (80, -108), (76, -62), (70, -12), (0, 0), (-70, -12),
                        (-76, -62), (-80, -108), (-64, -176, 0), (-34, -138)]), (0, -88), 30, (0, -132), hand=(76, -46),
                behind=lambda c, t: cord("M58 -18 C112 -6 122 -54 104 -92", c, 14),
                inside=lambda c, t: [path("M%s -128 L%s -156 L%s -118 Z" % (s * 46, s * 60, s * 68), ROSE, "none")
                                     for s in (1, -1)] + [ellipse(0, -6, 40, 30, t)],
                over=lambda c, t: stroke("M-96 -84 L-72 -78 M-96 -62 L-72 -66 M96 -84 L72 -78 M96 -62 L72 -66", INK, 4)),
    # The hive
    "bee": Body(mirrored([(0, -126), (64, -112), (96, -58), (66, -8), (0, 0)]), (0, -72), 29, (0, -118), hand=(90, -44),
                feet=28,
                behind=lambda c, t: [group([ellipse(0, -26, 24, 42, "#E6F4F7", INK, LINE),
                                            ellipse(-5, -34, 7, 18, WHITE,
                                                    opacity=.8)], s * 72, -98, 1, s * 48) for s in (1, -1)],
                inside=lambda c, t: [stroke("M-120 -26 Q0 -4 120 -26", t, 16), stroke("M-120 2 Q0 22 120 2", t, 14),
                                     stroke("M-66 -126 Q0 -100 66 -126", t, 12)]),
    "pot": Body(smooth([(-58, -142, .3), (58, -142, .3), (60, -116, .3), (90, -64), (62, -4), (0, 0), (-62, -4), (-90, -64),
                        (-60, -116, .3)]), (0, -58), 28, (0, -146), .95, (86, -56), 32,
                inside=lambda c, t: path("M-110 -150 H110 V-112 Q60 -100 54 -90 Q44 -66 32 -94 Q14 -112 -6 -98 Q-16 -70 -30 -94 Q-50 -112 -110 -112 Z", t, "none"),
                over=lambda c, t: rect(-70, -154, 140, 26, t, 13, INK, LINE)),
    "bear": Body(mirrored([(0, -150), (56, -138), (78, -92), (84, -46), (58, -6), (0, 0)]), (0, -94), 29, (0, -144),
                 hand=(82, -48),
                 behind=lambda c, t: [[circle(x, -136, 27, c, INK, LINE), circle(x, -136, 13, t)] for x in (-56, 56)],
                 inside=lambda c, t: [ellipse(0, -14, 50, 44, t)], over=lambda c, t: [ellipse(0, -76, 27, 20, shade(t, .3))]),
    # Under the compost
    "snail": Body(smooth([(-58, -126), (-22, -118), (-16, -70), (10, -34), (80, -30), (120, -6, .4), (90, 0), (-40, 0),
                          (-86, -22), (-90, -94)]), (-52, -82), 20, (-54, -122), .7, (-10, -30), None,
                  behind=lambda c, t: [cord("M-74 -116 C-78 -140 -86 -150 -94 -158", c, 6, 5),
                                       cord("M-38 -116 C-34 -140 -28 -150 -20 -158", c, 6, 5),
                                       circle(-95, -160, 9, t, INK, 5), circle(-19, -160, 9, t, INK, 5),
                                       solid(blob(42, -84, 70, 68), t,
                                             [stroke("M42 -84 C56 -98 74 -82 62 -64 C46 -44 14 -56 12 -86 C10 -122 60 -134 86 -108 C104 -88 100 -60 84 -44", shade(t, -.3), 8)], gloss=(6, -122, 15))]),
    "caterpillar": Body(blob(-44, -82, 58, 58), (-46, -80), 22, (-44, -136), .9, (0, -30), None,
                        behind=lambda c, t: [[solid(blob(x, -y, r, r), k), ellipse(x, -2, 10, 8, t, INK, 5)]
                                             for x, y, r, k in ((126, 34, 27, c), (90, 38, 33, t), (42, 42, 39, c),
                                                   (0, 46, 40, t))] + [ellipse(-60, -4, 12, 9, t, INK, 6),
                                                       ellipse(-22, -4, 12, 9, t, INK, 6)]),
    "mole": Body(mirrored([(0, -150), (56, -132), (80, -70), (62, -6), (0, 0)]), (0, -92), 27, (0, -144), hand=(80, -36),
                 inside=lambda c, t: [ellipse(0, -12, 48, 40, t)],
                 over=lambda c, t: [ellipse(0, -72, 17, 12, ROSE, INK, 5)] +
                 [group([path("M-20 0 C-24 -30 24 -30 20 0 L12 16 L5 3 L0 18 L-6 3 L-13 16 Z", ROSE, INK, 6)], s * 78, -36,
                        1, s * -24) for s in (1, -1)]),
    # The lunch box
    "riceball": Body(smooth([(0, -166), (44, -140), (90, -50), (82, -10), (46, 0), (0, 0), (-46, 0), (-82, -10), (-90, -50),
                             (-44, -140)]), (0, -84), 24, (0, -158), .85, (80, -60), 34,
                     inside=lambda c, t: path("M-36 -46 H36 V10 H-36 Z", t, INK, 5)),
    "dumpling": Body(smooth([(0, -122), (36, -116), (60, -120), (88, -86), (118, -38), (92, -4), (0, 0), (-92, -4),
                             (-118, -38), (-88, -86), (-60, -120), (-36, -116)]), (0, -46), 28, (0, -118), hand=(106,
                                 -30), feet=None,
                     inside=lambda c, t: [stroke("M%s -128 Q%s -104 %s -86" % (x, x * .9, x * .8), shade(c, -.25), 6)
                                          for x in (-66, -34, 0, 34, 66)] + [stroke("M-110 -72 Q0 -104 110 -72",
                                              shade(c, -.2), 4)]),
    "roll": Body(smooth([(-78, -122, .4), (78, -122, .4), (82, -60, .3), (78, -6, .4), (0, 4), (-78, -6, .4),
                         (-82, -60, .3)]), (0, -52), 27, (0, -132), hand=(80, -50), feet=36,
                 over=lambda c, t: [ellipse(0, -122, 80, 25, PAPER, INK, LINE), ellipse(-20, -123, 17, 8, HONEY),
                                    ellipse(14, -127, 15, 7, LEAF), ellipse(12, -115, 18, 6, CORAL)]),
    # The sunny field
    "sunflower": Body(blob(0, -94, 64, 64), (0, -92), 25, (0, -160), .8, (62, -60), 22,
                      behind=lambda c, t: petals(13, 58, 58, -94, 50, 17, t),
                      inside=lambda c, t: [circle(0, -94, 50, shade(c, .22))]),
    "hamster": Body(mirrored([(0, -138), (54, -126), (76, -88), (104, -58), (84, -10), (0, 0)]), (0, -78), 26, (0, -132),
                    hand=(84, -26),
                    behind=lambda c, t: [[circle(x, -124, 20, c, INK, LINE), circle(x, -124, 9, ROSE)] for x in (-48, 48)],
                    inside=lambda c, t: [ellipse(0, -34, 96, 48, t), path("M-14 -150 H14 L0 -104 Z", t, "none")]),
    "corn": Body(mirrored([(0, -214), (42, -184), (56, -110), (50, -20), (0, 0)]), (0, -126), 24, (0, -206), .8, (66, -80), 22,
                 inside=lambda c, t: [circle(x + (9 if j % 2 else 0), y, 7, shade(c, .45))
                                      for j, y in enumerate(range(-200, -150, 18)) for x in range(-45, 50, 18)],
                 over=lambda c, t: [group(path("M-6 6 C44 0 62 -52 54 -124 C26 -96 2 -60 -6 6 Z", t), s * 12, 0, (s, 1))
                                    for s in (1, -1)]),
    "lion": Body(blob(0, -84, 64, 62), (0, -84), 26, (0, -150), .9, (60, -40), 26,
                 behind=lambda c, t: [cord("M50 -20 C110 -14 112 -50 120 -70", c, 9), circle(122, -78, 14, t, INK, LINE),
                                      path(bumps(ring(12, 84, 82, -90), .5), t)],
                 over=lambda c, t: [ellipse(0, -66, 24, 16, shade(c, .45))]),
}
