#!/usr/bin/env python3
"""Where everything that is won or found steps into the light: a sunny morning above a meadow in flower."""
import icons
import seeds
import things
from effects import bug
from kit import *
from scenery import DAY, bloom, hedge, ridge, tuft, tulip
from wobrin import wobrin

GRASS = "#92C973"
LIGHT = "#FFF3BF"  # of the sun's rays, on the sky that the layout fills


def rays():
    """Of one colour, around the middle; wide ones and narrow ones take turns."""
    def end(a): return "L%.1f %.1f" % (512 * math.cos(a), 512 * math.sin(a))
    turns = [(i * math.pi / 8, (.115, .06)[i % 2]) for i in range(16)]
    return svg(1024, 1024, [path("M0 0 %s %s Z" % (end(a - half), end(a + half)), LIGHT, "none") for a, half in turns], box=(-512, -512, 1024, 1024))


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
    # How far from the middle, to both sides; how far down; how large.
    beds = ((494, 330, 2.1), (448, 420, 1.7), (514, 470, 1.9), (482, 590, 2.3), (396, 640, 1.8), (300, 690, 2.2), (180, 655, 1.6), (500, 760, 2.5),
            (380, 830, 2.4), (240, 860, 2.6), (70, 800, 2), (0, 900, 2.5), (470, 960, 2.6), (330, 1040, 2.8), (160, 1010, 2.4), (90, 1110, 2.9),
            (500, 1130, 2.8), (220, 1150, 2.7), (670, 380, 2.1), (600, 520, 1.9), (700, 640, 2.3), (610, 800, 2.4), (680, 940, 2.5), (600, 1080, 2.7))
    flowers = []
    for i, (aside, y, s) in enumerate(beds):
        for k, x in enumerate(sorted({w / 2 - aside, w / 2 + aside})):
            draw, colours = kinds[(i + 2 * k) % 5]
            flowers.append(draw(x, y, s, *colours, DAY))
    grass = [tuft(x, y, "#7DB961", 1.5) for x, y in ((380, 720), (690, 720), (930, 740), (1180, 700), (660, 930), (1010, 950), (350, 920), (1260, 900),
                                                             (700, 1060), (960, 1130), (390, 1120), (1210, 1060))]
    return svg(w, h, [hedge(w, 150, 60, ("#BFE29C", "#C6E6A3"), 4), far, land, near, grass, flowers])


def fine(outline):
    """An outline of the width that people have; a cord's is what shows on both sides of it."""
    w = float(outline[1])
    return 'stroke="%s" stroke-width="%.1f"' % (INK, w * .6 if w < 10 else w - 4.5)


def prizes():
    """What lies small in the bag, drawn once more to stand large."""
    for _, name, art in (*things.pictures(), *seeds.pictures(), *icons.pictures()):
        if 'width="144" height="144"' not in art: continue
        if not name.startswith(("seed_", "icon_coin")): art = re.sub('stroke="%s" stroke-width="([0-9.]+)"' % INK, fine, art)
        yield "icons", "prize_" + name, art.replace("<svg ", '<svg data-scale="%s" ' % PRIZE, 1)


def pictures():
    yield from prizes()
    yield "ui", "find_rays", rays()
    yield "ui", "find_halo", halo()
    yield "ui", "find_meadow", meadow()
    yield "ui", "find_wobrin", svg(240, 280, wobrin("81", "happy", (150, 150)), box=(-120, -272, 240, 280))
    yield "ui", "find_ladybug", svg(170, 120, group(bug("#E5595F", INK), s=(-1, 1)), box=(-80, -70, 170, 120))
