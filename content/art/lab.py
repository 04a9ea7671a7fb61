#!/usr/bin/env python3
"""The combine lab: its room with the counter on which the machines stand, their plates, and the capsules that they drop."""
from kit import *
from things import MATERIALS, glass

WALL, TRIM = "#EFE3F5", "#D8C4E8"
# Of the three kinds of machine, as the dials have them.
CAPSULES = (CORAL, LILAC, "#8ED0EE")


def flask(x, y, s, liquid):
    """A round flask that stands on y."""
    body = "M-13 -92 L13 -92 L13 -58 C46 -46 54 0 30 0 L-30 0 C-54 0 -46 -46 -13 -58 Z"
    bubbles = circle(-14, -16, 6, WHITE, opacity=.6) + circle(10, -26, 8, WHITE, opacity=.6)
    return group(glass(body, liquid, -36, bubbles) + rect(-19, -102, 38, 15, WOOD, 6, INK, 6), x, y, s)


def jar(x, y, s, material):
    """A jar with something collected in it; stands on y."""
    body = "M-44 -96 L44 -96 C54 -92 56 -84 56 -74 L56 -16 C56 -4 50 0 40 0 L-40 0 C-50 0 -56 -4 -56 -16 L-56 -74 C-56 -84 -54 -92 -44 -96 Z"
    return group(solid(body, "#EAF5F6", group(MATERIALS[material](), 0, -40, .62), gloss=(-40, -66, 16), dark=.12)
                 + rect(-48, -116, 96, 24, CORAL, 9, INK, 6), x, y, s)


def plank(x, y, w):
    return rect(x + 20, y + 20, w - 40, 12, INK, 0, opacity=.1) + rect(x, y, w, 24, WOOD, 9, INK, 6) + rect(x + 14, y + 6, w - 28, 5, shade(WOOD, .4), 2)


def pot_plant(x, y, s=1):
    leaves = "".join(leaf(0, -52, 74 - abs(a) * .3, 30, a, shade(LEAF, .12 if a % 40 else 0)) for a in (-70, 70, -40, 40, 0))
    return group(leaves + solid("M-36 -56 L36 -56 L27 0 L-27 0 Z", CORAL, rect(-40, -56, 80, 14, shade(CORAL, .25))), x, y, s)


def bunting(y):
    """Little flags on a cord along the wall's upper edge."""
    colours = (ROSE, HONEY, LEAF, "#8ED0EE", LILAC)
    cord_ = "".join("M%s %s Q%s %s %s %s " % (x, y, x + 120, y + 64, x + 240, y) for x in range(0, 1440, 240))
    flags = ""
    for x in range(0, 1440, 240):
        for i, t in enumerate((.2, .5, .8)):
            fx, fy = x + 240 * t, y + 128 * t * (1 - t)
            c = colours[(x // 240 * 3 + i) % 5]
            flags += group(path("M-20 0 L20 0 L0 36 Z", c, shade(c, -.35), 5), fx, fy, 1, (.5 - t) * 46)
    return stroke(cord_, shade(SOIL, .35), 5) + flags


def window(x, y):
    """Round, with the garden behind."""
    view = rect(-130, -130, 260, 260, SKY) + circle(54, -44, 24, "#FFE9A8") + path("M-140 40 C-60 -10 20 20 140 30 L140 140 L-140 140 Z", "#A9D894", "none")
    return group(circle(0, 0, 118, WOOD, INK, 7) + clip(blob(0, 0, 92, 92), view) + circle(0, 0, 92, "none", INK, 6)
                 + stroke("M0 -92 V92 M-92 0 H92", INK, 20) + stroke("M0 -92 V92 M-92 0 H92", shade(WOOD, .2), 9), x, y)


def room():
    """Calm in the middle, where the machines stand."""
    stripes = "".join(rect(x, 0, 60, 800, shade(WALL, .45)) for x in range(0, 1440, 120))
    left = plank(190, 390, 300) + jar(262, 390, .92, "acorn") + flask(360, 390, .95, "#9AD8C0") + jar(444, 390, .74, "feather")
    right = plank(950, 390, 300) + flask(1010, 390, .86, "#F2A0B4") + pot_plant(1096, 390, .9) + jar(1192, 390, .92, "shell")
    far = window(90, 330) + window(1350, 330)
    panel = rect(0, 640, 1440, 160, TRIM) + "".join(stroke("M%s 652 V800" % x, shade(TRIM, -.16), 5) for x in range(0, 1440, 90))
    return svg(1440, 800, [rect(0, 0, 1440, 800, WALL), stripes, panel, rect(-10, 630, 1460, 18, shade(TRIM, .3), 0, shade(TRIM, -.3), 5),
                           bunting(130), far, left, right])


def counter():
    """As wide as the screen: the top, and the front with room for prices."""
    return svg(120, 190, [rect(-20, 4, 160, 44, shade(WOOD, .25), 0, INK, 7), rect(-20, 46, 160, 200, WOOD, 0, INK, 7),
                          rect(-20, 52, 160, 14, INK, opacity=.14)], border=(20, 70, 20, 20))


def plate(colour):
    """The maker's plate on a machine's collar."""
    return svg(220, 84, [rect(4, 10, 212, 70, shade(colour, -.35), 26, INK, 6), rect(4, 4, 212, 68, colour, 26, INK, 6),
                         circle(24, 38, 5, shade(colour, -.35)), circle(196, 38, 5, shade(colour, -.35)),
                         rect(32, 12, 156, 7, WHITE, 3, opacity=.5)], border=(40, 38, 40, 40))


def capsule(colour, top):
    """One half; both are drawn about the capsule's middle, so that they close when laid over each other."""
    if top: art = path("M-92 0 A92 92 0 0 1 92 0 Z", colour, "none") + path("M92 0 A92 92 0 0 0 24 -89 C58 -64 66 -34 66 0 Z", shade(colour, -.22), "none")
    else: art = path("M-92 0 A92 92 0 0 0 92 0 Z", CREAM, "none") + path("M92 0 A92 92 0 0 1 -40 83 C14 84 62 50 66 0 Z", shade(CREAM, -.14), "none")
    gloss = group(ellipse(0, 0, 13, 24, WHITE, opacity=.75), -46, -46, 1, 42) if top else ""
    outline = "M-92 0 A92 92 0 0 %d 92 0 Z" % (1 if top else 0)
    return svg(204, 204, art + gloss + stroke(outline, INK, 8), box=(-102, -102, 204, 204))


def pictures():
    yield "ui", "lab_room", room()
    yield "ui", "lab_counter", counter()
    yield "ui", "lab_plate", plate(CREAM)
    yield "ui", "lab_plate_high", plate(HONEY)
    for n, colour in enumerate(CAPSULES):
        yield "fx", "fx_capsule_top_%d" % n, capsule(colour, True)
        yield "fx", "fx_capsule_bottom_%d" % n, capsule(colour, False)
