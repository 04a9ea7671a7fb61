#!/usr/bin/env python3
"""Where everything that is won or found steps into the light: a sunny morning above a meadow in flower."""
from effects import bug
from kit import *
from scenery import DAY, bloom, hedge, puff, ridge, tuft, tulip
from wobrin import wobrin

GRASS = "#92C973"
LIGHT = "#FFF3BF"  # of the sun's rays, on the sky that the layout fills


def rays():
    """Of one colour, around the middle; wide ones and narrow ones take turns."""
    r, out = 512, []
    for i in range(16):
        a, half = i * math.pi / 8, (.115, .06)[i % 2]
        out.append(path("M0 0 L%.1f %.1f L%.1f %.1f Z" % (r * 1.2 * math.cos(a - half), r * 1.2 * math.sin(a - half), r * 1.2 * math.cos(a + half),
                                                          r * 1.2 * math.sin(a + half)), LIGHT, "none"))
    return svg(1024, 1024, clip("M%s 0 A%s %s 0 1 1 -%s 0 A%s %s 0 1 1 %s 0 Z" % ((r, ) * 7), out), box=(-512, -512, 1024, 1024))


def halo():
    """The sun itself, right behind the prize."""
    return svg(1000, 1000, [circle(0, 0, 490, WHITE, opacity=.28), circle(0, 0, 420, "#FFF8DC", opacity=.6), circle(0, 0, 350, "#FFFDF3")],
               box=(-500, -500, 1000, 1000))


def meadow():
    """Its lower edge goes on in the colour that the layout fills."""
    w, h = 1600, 1180
    far = ridge(w, h, 130, ((200, 60), (520, 10), (900, 70), (1300, 20)), "#CDE8A8")
    land = ridge(w, h, 190, ((180, 10), (560, 40), (800, 50), (1040, 40), (1420, 10)), "#B0DB8D")
    near = ridge(w, h, 560, ((200, 60), (800, 0), (1400, 60)), GRASS)
    kinds = ((tulip, (CORAL, )), (bloom, (WHITE, HONEY)), (tulip, (ROSE, )), (bloom, ("#FFE08A", CORAL)), (tulip, (LILAC, )))
    beds = ((306, 330, 2.1), (352, 420, 1.7), (286, 470, 1.9), (318, 590, 2.3), (404, 640, 1.8), (500, 690, 2.2), (620, 655, 1.6), (300, 760, 2.5),
            (420, 830, 2.4), (560, 860, 2.6), (730, 800, 2), (800, 900, 2.5),
            (330, 960, 2.6), (470, 1040, 2.8), (640, 1010, 2.4), (760, 1110, 2.9), (300, 1130, 2.8), (580, 1150, 2.7))
    flowers = []
    for i, (x, y, s) in enumerate(beds):
        for at, k in ((x, i), (w - x + 14, i + 2)):
            if at == w - x + 14 and x > 780: continue
            draw, colours = kinds[k % 5]
            flowers.append(draw(at, y, s, *colours, DAY))
    grass = [tuft(x, y, "#7DB961", 1.5) for x, y in ((380, 720), (690, 720), (930, 740), (1180, 700), (660, 930), (1010, 950), (350, 920), (1260, 900),
                                                             (700, 1060), (960, 1130), (390, 1120), (1210, 1060))]
    return svg(w, h, [hedge(w, 150, 60, ("#BFE29C", "#C6E6A3"), 4), far, land, near, grass, flowers])


def guest(art, box):
    """Someone who is glad for the player."""
    x, y, w, h = box
    return svg(w, h, art, box=box, pivot=(.5, 1))


def pictures():
    yield "ui", "find_rays", rays()
    yield "ui", "find_halo", halo()
    yield "ui", "find_meadow", meadow()
    yield "ui", "find_wobrin", guest(wobrin("81", "happy", (150, 150)), (-120, -272, 240, 280))
    yield "ui", "find_ladybug", guest(group(bug("#E5595F", INK), s=(-1, 1)), (-80, -70, 170, 120))
