#!/usr/bin/env python3
"""Skies, hills, trees and houses: what gardens, the town, stories and illustrations are built of.

Everything far away has no outline, so that it stays behind what the player touches. Each thing takes a `Light`, which
turns its day colours into those of the night and says what glows.
"""
import random

from kit import *


class Light:
    """Day or night: called, it gives a thing's colour in this light; `of` chooses where night has a colour of its own."""
    def __init__(self, night=False):
        self.night = night
        self.window = NIGHT_GLOW if night else "#CBE6EE"

    def of(self, day, night):
        return night if self.night else day

    def __call__(self, colour, k=.58):
        """k: how deep the night falls on it; what is pale or matters keeps more of its own light."""
        if not self.night: return colour
        lit = [int(colour[i:i + 2], 16) * (1 - loss * k / .58) for i, loss in ((1, .56), (3, .5), (5, .26))]
        grey = sum(lit) / 3
        return "#%02x%02x%02x" % tuple(max(0, min(255, round(grey + (v - grey) * 1.3))) for v in lit)  # moonlight dulls; a picture must not


DAY, NIGHT = Light(), Light(True)


def sky(w, h, stops, name="sky"):
    body = "".join(tag("stop", offset=o, stop_color=c) for o, c in stops)
    return tag("defs", tag("linearGradient", body, id=name, x1=0, y1=0, x2=0, y2=1)) + rect(0, 0, w, h, "url(#%s)" % name)


def sun(x, y, r=84, colour="#FFE9A8"):
    return circle(x, y, r * 1.85, colour, opacity=.22) + circle(x, y, r * 1.4, colour, opacity=.35) + circle(x, y, r, "#FFF0BF")


def moon(x, y, r=78):
    craters = circle(x - r * .3, y - r * .2, r * .2, "#EFDCA4") + circle(x + r * .3, y + r * .25, r * .26, "#EFDCA4") + circle(
        x + r * .2, y - r * .45, r * .11, "#EFDCA4")
    return circle(x, y, r * 2.1, MOON, opacity=.07) + circle(x, y, r * 1.5, MOON, opacity=.12) + circle(x, y, r, MOON) + craters


def stars(w, h, n, seed=3):
    rnd, out = random.Random(seed), []
    for i in range(n):
        x, y, r = rnd.uniform(0, w), rnd.uniform(0, h)**1.0, rnd.uniform(2, 5)
        out.append(
            sparkle(x, y, r * 3.4, "#FFF6D8", opacity=.9) if i % 7 == 0 else circle(x, y, r, "#FFF6D8", opacity=round(rnd.uniform(.35, .95), 2)))
    return "".join(out)


def puff(x, y, s=1, colour=WHITE, opacity=.9, under=None):
    """A cloud far away: round heads over a flat foot."""
    heads = "M-112 30 C-134 30 -138 -4 -108 -8 C-106 -42 -62 -50 -46 -30 C-34 -70 34 -72 44 -32 C66 -48 100 -34 96 -6 C128 -6 130 30 106 30 Z"
    low = path("M-112 30 C-134 30 -134 6 -112 4 C-70 22 60 20 106 2 C128 4 128 30 106 30 Z", under, "none") if under else ""
    return group(path(heads, colour, "none") + low, x, y, s, opacity=opacity)


def ridge(w, h, y, waves, colour):
    """Rolling land from y down: waves are (x, height) crests from left to right."""
    return path(
        smooth([(-60, y)] + [(x, y - up) for x, up in waves] + [(w + 60, y)], closed=False) + " L%s %s L-60 %s Z" % (w + 60, h, h), colour, "none")


def hedge(w, y, r, colours, seed=1, step=.95):
    rnd, out, x, i = random.Random(seed), [], -r, 0
    while x < w + r:
        k = r * rnd.uniform(.85, 1.15)
        out.append(ellipse(round(x), y + rnd.randrange(-8, 9), round(k), round(k * .95), colours[i % len(colours)]))
        x, i = x + r * step, i + 1
    return "".join(out)


def tree(x, y, s, crown, light, fruit=None, trunk="#9A6B4A"):
    c, k = light(crown, .3), light(trunk)
    heads = ((0, -150, 74, 66), (-52, -108, 56, 50), (54, -104, 58, 52), (0, -96, 70, 48))
    body = path("M-13 0 C-10 -40 -12 -70 -8 -100 L10 -100 C12 -70 10 -40 15 0 Z", k, "none") + "".join(
        ellipse(a, b, rx, ry,
                shade(c, -.1) if i == 3 else c) for i, (a, b, rx, ry) in enumerate(heads))
    body += ellipse(-24, -168, 34, 24, shade(c, .28), opacity=.7) + ellipse(-64, -118, 20, 15, shade(c, .28), opacity=.6)
    if fruit: body += "".join(circle(a, b, 8, light(fruit, .35)) for a, b in ((-40, -130), (20, -164), (52, -118), (-8, -108), (-70, -94), (30, -86)))
    return group(body, x, y, s)


def pine(x, y, s, colour, light, snow=None):
    c, out = light(colour), path("M-9 0 L-9 -30 L9 -30 L9 0 Z", light("#8A6347"), "none")
    for i, (b, w, h) in enumerate(((-20, 70, 84), (-68, 56, 74), (-110, 42, 66))):
        out += path("M0 %s L%s %s Q0 %s %s %s Z" % (b - h, w, b, b + 14, -w, b), shade(c, .07 * i), "none")
        if snow:
            out += path(
                "M0 %s L%s %s Q%s %s %s %s Q0 %s %s %s Q%s %s %s %s Z" %
                (b - h, w * .52, b - h * .48, w * .3, b - h * .3, w * .16, b - h * .46, b - h * .2, -w * .16, b - h * .46, -w * .3, b - h * .3,
                 -w * .52, b - h * .48), light(snow, .4), "none")
    return group(out, x, y, s)


def cottage(x, y, s, wall, roof, light, snow=None, chimney=True):
    w, r = light(wall), light(roof)
    body = (path("M34 -106 L34 -150 L58 -150 L58 -86 Z", light("#B98A6E"), "none") if chimney else "") + rect(-62, -76, 124, 78, w, 4) + path(
        "M-84 -66 L-6 -134 Q0 -138 6 -134 L84 -66 Q86 -58 78 -58 L-78 -58 Q-86 -58 -84 -66 Z", r, "none")
    if snow:
        body += path(
            "M-84 -66 L-6 -134 Q0 -138 6 -134 L84 -66 C66 -62 60 -84 44 -80 C28 -92 14 -76 0 -90 C-14 -76 -30 -94 -44 -80 C-60 -84 -66 -62 -84 -66 Z",
            light(snow, .35), "none")
    glow = circle(-30, -34, 40, NIGHT_GLOW, opacity=.22) if light.night else ""
    return group(
        body + glow + rect(-46, -50, 32, 30, light.window, 8) + stroke("M-30 -50 V-20 M-46 -35 H-14", light(CREAM, .4), 4)
        + path("M12 2 V-30 Q12 -46 27 -46 Q42 -46 42 -30 V2 Z", light("#A0714E"), "none") + circle(35, -20, 3, light(HONEY, .2)), x, y, s)


def sails(light):
    """Of a windmill, around their axle."""
    return "".join(
        group(rect(-5, -96, 10, 96, light("#A9805C"), 4) + rect(4, -92, 26, 62, light(CREAM, .45), 4), 0, 0, 1, a) for a in (18, 108, 198, 288))


def windmill(x, y, s, light, still=True):
    """Without its sails where they are a picture of their own that turns."""
    return group(
        path("M-36 0 L-22 -140 Q0 -168 22 -140 L36 0 Z", light("#FBEBD3"), "none") + path("M-28 -134 Q0 -186 28 -134 Z", light(CORAL), "none")
        + rect(-9, -96, 18, 24, light.window, 8) + path("M-12 0 V-26 Q0 -42 12 -26 V0 Z", light("#A0714E"), "none")
        + (group(sails(light), 0, -146) if still else "") + circle(0, -146, 9, light("#A9805C")), x, y, s)


def fence(w, y, colour, light, step=74):
    c = light(colour)
    rails = rect(-20, y - 46, w + 40, 12, shade(c, -.1), 6) + rect(-20, y - 20, w + 40, 12, shade(c, -.1), 6)
    return rails + "".join(path("M%s %s v-62 l13 -15 l13 15 v62 Z" % (x, y), c, "none") for x in range(14, w, step))


def tuft(x, y, colour, s=1):
    return group(stroke("M0 0 q3 -15 10 -19 M0 0 q-1 -14 -2 -22 M0 0 q-4 -11 -11 -14", colour, 5), x, y, s)


def bloom(x, y, s, petal, middle, light, stem=None):
    body = stroke("M0 0 V-30", light(stem or "#7FAF63"), 6) + "".join(
        group(ellipse(0, -10, 7, 9, light(petal, .4)), 0, -36, 1, a) for a in range(0, 360, 72)) + circle(0, -36, 6, light(middle, .25))
    return group(body, x, y, s)


def tulip(x, y, s, colour, light):
    return group(
        stroke("M0 0 V-34", light("#7FAF63"), 6)
        + path("M-14 -54 L-7 -46 L0 -58 L7 -46 L14 -54 C18 -34 10 -26 0 -26 C-10 -26 -18 -34 -14 -54 Z", light(colour, .4), "none")
        + path("M0 -4 C12 -10 16 -20 15 -28 C4 -22 0 -14 0 -4 Z", light("#8CBF6E"), "none"), x, y, s)


def scatter(w, top, bottom, n, seed, draw):
    """Strews n things over the ground, the nearer ones drawn later."""
    rnd = random.Random(seed)
    spots = sorted((rnd.uniform(top, bottom), rnd.uniform(10, w - 10)) for _ in range(n))
    return "".join(draw(round(x), round(y), i) for i, (y, x) in enumerate(spots))


def fireflies(w, top, bottom, n, seed=5):
    return scatter(w, top, bottom, n, seed, lambda x, y, i: circle(x, y, 14, NIGHT_GLOW, opacity=.22) + circle(x, y, 5, "#FFF0B0"))
