#!/usr/bin/env python3
"""Wobrin, the garden's mascot: white, pear-shaped, rabbit-eared, always on a swing.

The figure stands on 0, 0 and is about 260 high. `wobrin()` gives it whole, in any look and mood; the same parts come
as single pictures, so that a figure can move: each part's pivot is its joint.
"""
from kit import *

FUR, PINK = "#FBF4E8", "#F7BFCB"
BODY = mirrored([(0, -178), (36, -166), (50, -128), (70, -84), (86, -44), (60, -8), (0, 0)])
EAR = "M-15 12 C-27 -34 -20 -88 0 -92 C20 -88 27 -34 15 12 Z"


def ear(side, turn, fur=FUR):
    inner = path("M-4 -2 C-10 -34 -7 -64 0 -68 C7 -64 10 -34 4 -2 Z", PINK, "none")
    return group(solid(EAR, fur, inner, lean=(6, 3)), 24 * side, -160, 1, turn * side)


def face(mood="open", y=-92):
    eye, cheek = 25, "".join(ellipse(x, y + 20, 12, 7, BERRY, opacity=.38) for x in (-44, 44))
    smile = path("M-13 %s C-10 %s 10 %s 13 %s Z" % (y + 12, y + 34, y + 34, y + 12), shade(BERRY, -.3), w=5)
    nose = path("M-5 %s q5 -4 10 0 q-5 7 -10 0 Z" % (y + 6), PINK, INK, 3)
    lips = nose + stroke("M-9 %s q 4.5 7 9 0 q 4.5 7 9 0" % (y + 13), INK, 5)

    def both(draw):
        return "".join(draw(x) for x in (-eye, eye))

    arch = both(lambda x: stroke("M%s %s q 9 -13 18 0" % (x - 9, y + 3), INK, 6))
    dots = both(lambda x: ellipse(x, y, 8.5, 11, INK) + ellipse(x + 3, y - 4, 3.3, 3.8, WHITE))
    return cheek + {
        "open": dots + lips, "happy": arch + smile, "blink": both(lambda x: stroke("M%s %s q 9 7 18 0" % (x - 9, y), INK, 6)) + lips,
        "sad": dots + stroke("M-10 %s q 10 -10 20 0" % (y + 24), INK, 5) + stroke("M-38 %s l 14 -6 M38 %s l -14 -6" % (y - 16, y - 16), INK, 5),
        "wow": both(lambda x: circle(x, y - 2, 11, WHITE, INK, 5) + circle(x, y - 2, 5, INK)) + ellipse(0, y + 24, 8, 10, shade(BERRY, -.3), INK, 5),
        "love": both(lambda x: heart(x, y, 13, BERRY, 4)) + smile
    }[mood]


def arm(side, turn, fur=FUR):
    """A short arm that hangs from its shoulder; turned, it holds a rope or waves."""
    d = "M-11 -3 C-17 18 -16 42 0 44 C16 42 17 18 11 -3"
    return group(path(d, fur, "none") + circle(0, -1, 11, fur) + stroke(d), 62 * side, -66, 1, -turn * side)


def foot(x, fur=FUR):
    return solid(blob(x, -3, 23, 13), fur, lean=(3, 5))


def wings(colour, x=64):
    return "".join(
        group(
            solid(smooth([(0, 0), (40, -52), (82, -40), (76, 4), (30, 16)]), colour, dark=0)
            + solid(smooth([(0, 6), (44, 18), (58, 46), (26, 50)]), shade(colour, .3), dark=0), k * (x - 20), -84, (k, 1)) for k in (1, -1))


def scarf(colour):
    band = path("M-56 -72 C-24 -50 24 -50 56 -72 L62 -50 C28 -28 -28 -28 -62 -50 Z", colour)
    return solid("M20 -48 L44 -54 L50 -6 L26 -2 Z", colour, rect(16, -20, 40, 8, CREAM), dark=.1) + band + stroke(
        "M-34 -54 L-38 -40 M-8 -48 L-8 -34 M20 -50 L22 -36", shade(colour, .5), 6)


def crown(s=1):
    d = "M-34 0 L-40 -36 L-19 -18 L0 -44 L19 -18 L40 -36 L34 0 C14 8 -14 8 -34 0 Z"
    return group(solid(d, HONEY, "", lean=(5, 4)) + "".join(circle(x, y, 6, BERRY, INK, 4) for x, y in ((-40, -38), (0, -46), (40, -38))), 0, -168, s)


def hat(colour, band, brim=74):
    return solid(blob(0, -158, brim, 15), colour, dark=.1) + solid("M-42 -160 C-42 -216 42 -216 42 -160 C20 -150 -20 -150 -42 -160 Z", colour,
                                                                   path("M-46 -178 C-18 -168 18 -168 46 -178 L46 -150 L-46 -150 Z", band, "none"),
                                                                   gloss=(-24, -190, 8))


def flower(x, y, colour):
    return group(
        "".join(group(ellipse(0, -9, 6, 8, colour, INK, 4), r=a) for a in range(0, 360, 72)) + circle(0, 0, 5, HONEY if colour != HONEY else CORAL),
        x, y)


# Looks: (behind the body, fur, on the body inside its outline, in front, ears' lean)
LOOKS = {
    "81": lambda: ("", FUR, "", "", 13), "82": lambda: ("", FUR, "", hat("#F3D48F", CORAL) + flower(38, -168, WHITE), 26),
    "83": lambda: (solid("M-66 -120 L66 -120 L76 -30 L-76 -30 Z", "#8F9F5B", dark=.1), FUR,
                   stroke("M-44 -128 C-52 -84 -44 -40 -48 -10 M44 -128 C52 -84 44 -40 48 -10", "#8A6242", 12), hat("#B5925E", SOIL, 66) + group(
                       circle(-13, 0, 12, "#5B6B8C", INK, 5) + circle(13, 0, 12, "#5B6B8C", INK, 5) + circle(-13, 0, 5, "#BFE3F2") + circle(
                           13, 0, 5, "#BFE3F2"), 0, -40), 26), "84": lambda: ("", FUR, "", scarf("#D9685F"), 13), "85": lambda:
    (wings("#E4F4FA"), "#FFE08A", "".join(stroke("M-110 %s Q0 %s 110 %s" % (y, y + 26, y), "#6B4A3A", 15) for y in (-46, -18)), "".join(
        cord("M%s -172 Q%s -200 %s -206" % (14 * k, 18 * k, 30 * k), "#6B4A3A", 1, 4) + circle(31 * k, -207, 8, HONEY, INK, 5)
        for k in (1, -1)), 22), "86": lambda:
    (wings("#D9C9F4"), FUR, ellipse(0, -20, 70, 34, "#E9DDFA"), flower(0, -172, ROSE) + flower(-20, -166, LILAC) + flower(20, -166, HONEY), 15),
    "87": lambda: ("", "#F5A259", "".join(stroke("M%s -190 Q%s -60 %s 10" % (x * .3, x * 1.7, x * .5), shade("#F5A259", -.25), 7)
                                          for x in (-44, 44)), cord("M0 -172 C0 -188 8 -194 18 -196", LEAF, 8, 5) + leaf(4, -170, 34, 17, -64), 20),
    "88": lambda: (solid("M-50 -126 C-104 -60 -112 -20 -104 2 L104 2 C112 -20 104 -60 50 -126 Z", "#C65B72", dark=.12), FUR, "", crown() + path(
        "M-52 -74 C-22 -54 22 -54 52 -74 L56 -58 C24 -36 -24 -36 -56 -58 Z", WHITE) + "".join(
            circle(x, y, 3.4, INK) for x, y in ((-30, -54), (0, -48), (30, -54))), 24),
}


def wobrin(look="81", mood="open", arms=(20, 20), feet=True):
    behind, fur, inside, front, lean = LOOKS[look]()
    belly = ellipse(0, -20, 52, 36, shade(fur, .55)) if look in ("81", "82", "84", "88") else ""
    return (behind + ear(-1, lean, fur) + ear(1, lean + 4, fur) +
            ("".join(foot(x, fur) for x in (-32, 32)) if feet else "") + solid(BODY, fur, belly + inside, lean=(12, 6), gloss=(-40, -128, 15))
            + face(mood) + front + arm(-1, arms[0], fur) + arm(1, arms[1], fur))


def swinging(look):
    """On the swing: the ropes meet at the top, where the picture hangs from its line."""
    ropes = "M0 8 L-106 330 M0 8 L106 330"
    return svg(
        280, 400,
        stroke(ropes, INK, 12) + stroke(ropes, "#E2BE85", 4) + circle(0, 12, 10, HONEY, INK, 6)
        + solid("M-122 322 L122 322 L122 344 L-122 344 Z", WOOD, dark=.15) + group(
            wobrin(look, "happy" if look in ("81", "86") else "open",
                   (142, 142), False) + "".join(group(foot(0), 30 * k, 20, 1.05) for k in (-1, 1)), 0, 322, .98), box=(-140, 0, 280, 400),
        pivot=(.5, 0))


def line():
    """The vine it all hangs from."""
    d = "M20 0 C12 90 28 170 20 260 C12 350 28 430 20 520 C14 600 24 660 20 720"
    leaves = "".join(
        leaf(20, y, 26, 13, r, c, 5, False) for y, r, c in ((60, 62, LEAF), (150, -62, shade(LEAF, .2)), (250, 62, shade(LEAF, .2)), (340, -62, LEAF),
                                                            (440, 62, LEAF), (530, -62, shade(LEAF, .2)), (640, 62, LEAF)))
    return svg(56, 720, group(cord(d, "#8DB26A", 3, 4) + leaves, 8, 0), pivot=(.5, 1))


def pictures():
    for look in LOOKS:
        yield "icons", look, swinging(look)
        yield "skins", look, swinging(look)
    yield "icons", "Line_01", line()
    for mood in ("open", "happy", "blink", "sad", "wow", "love"):
        yield "icons", "wobrin_face_" + mood, svg(128, 80, face(mood), box=(-64, -132, 128, 80))
    yield "icons", "wobrin_body", svg(196, 196, solid(BODY, FUR, ellipse(0, -20, 52, 36, WHITE), lean=(12, 6), gloss=(-40, -128, 15)),
                                      box=(-98, -188, 196, 196), pivot=(.5, .96))
    yield "icons", "wobrin_ear", svg(60, 120, group(ear(1, 0), -24, 160), box=(-30, -102, 60, 120), pivot=(.5, .86))
    yield "icons", "wobrin_arm", svg(44, 60, group(arm(1, 0), -62, 66), box=(-22, -10, 44, 60), pivot=(.5, .14))
    yield "icons", "wobrin_foot", svg(60, 40, foot(0), box=(-30, -23, 60, 40))
    for mood in ("open", "happy", "sad", "wow"):
        yield "icons", "wobrin_" + mood, svg(220, 290, wobrin("81", mood, (20, 150) if mood in ("happy", "wow") else (20, 20)),
                                             box=(-110, -272, 220, 290), pivot=(.5, .94))
