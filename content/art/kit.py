#!/usr/bin/env python3
"""The drawing kit: the colours and shapes from which every picture of the game is made.

A picture is text. Shapes are functions that return a piece of SVG; pieces are joined with `+` or put in a list
(every `body` takes either); `svg()` makes the finished picture:

    svg(160, 160, solid(blob(80, 90, 60, 50), LEAF) + star(80, 40, 22))

The look in four rules:
- an outline of INK, of even weight: LINE around things, THIN for what lies inside them;
- flat colour with one shade along the lower right and one light at the upper left: `solid` gives both;
- round joins and round corners, no gradients that look like plastic, never pure black or grey;
- one unit is one pixel of the 1080 x 1920 canvas, y runs down.
"""
import hashlib
import math
import re

INK, PAPER, LEAF, BERRY, HONEY, SOIL, SKY = "#4A3728", "#FFF6E5", "#7DBB6A", "#E86A8A", "#F4B942", "#7A5238", "#BFE3F2"
WHITE, CREAM, SAND, WOOD = "#FFFFFF", "#FFFBF2", "#E9DCC6", "#DDAE78"
CORAL, PEACH, LILAC, LAGOON, MINT, ROSE, STEEL = "#E88C6A", "#F0A36B", "#B9A3DC", "#7FB8C9", "#A5DCC0", "#F2A0B4", "#8FB8F0"
# Night has colours of its own: use these in night pictures in place of a dark film over the day's.
NIGHT_SKY, NIGHT_HILL, NIGHT_LEAF, NIGHT_GLOW, MOON = "#39407A", "#4C5A94", "#4F7F82", "#FFD98A", "#FFF1C4"

LINE, THIN = 7, 5
PRIZE = 3  # pixels to a canvas unit, for what stands large when it is won


# Colours

def mix(a, b, k):
    """The colour k of the way from a to b."""
    pair = [(int(a[i:i + 2], 16), int(b[i:i + 2], 16)) for i in (1, 3, 5)]
    return "#%02x%02x%02x" % tuple(round(p + (q - p) * k) for p, q in pair)


def shade(colour, k):
    """k from -1 to 0 darkens towards a warm plum, k from 0 to 1 lightens towards cream."""
    return mix(colour, "#FFF6E5" if k > 0 else "#5C3A3C", abs(k))


# Pieces of SVG

def join(body):
    return body if isinstance(body, str) else "".join(join(b) for b in body)


def num(value):
    return ("%.1f" % value).rstrip("0").rstrip(".") if isinstance(value, float) else str(value)


def tag(name, body=None, **attributes):
    """An element; attribute names are written with _ for -, and with a _ behind where Python reserves the word."""
    text = "".join(' %s="%s"' % (k.rstrip("_").replace("_", "-"), num(v)) for k, v in attributes.items())
    return "<%s%s/>" % (name, text) if body is None else "<%s%s>%s</%s>" % (name, text, join(body), name)


def svg(width, height, body, box=None, scale=None, border=None, pivot=None):
    """A finished picture of width x height canvas units.

    box     (x, y, w, h) of the drawing that fills the picture, when it was drawn at another size
    scale   pixels to a canvas unit, for what is shown enlarged
    border  (left, top, right, bottom) makes it a nine-slice frame: these margins keep their size
    pivot   (x, y) from 0 to 1, y down, when the picture is not held at its centre
    """
    extra = {}
    if scale: extra["data-scale"] = scale
    if border: extra["data-border"] = " ".join(map(str, border))
    if pivot: extra["data-pivot"] = " ".join(map(str, pivot))
    return tag("svg", body, xmlns="http://www.w3.org/2000/svg", width=width, height=height,
               viewBox=" ".join(num(v) for v in (box or (0, 0, width, height))), **extra) + "\n"


def path(d, fill="none", line=INK, w=LINE, **a):
    """Any outline as SVG path data. w=0 or line="none" leaves the outline away."""
    if not w or line == "none": return tag("path", d=d, fill=fill, **a)
    return tag("path", d=d, fill=fill, stroke=line, stroke_width=w, stroke_linejoin="round", stroke_linecap="round", **a)


def stroke(d, colour=INK, w=LINE, **a):
    return path(d, "none", colour, w, **a)


def cord(d, colour, w, rim=LINE, **a):
    """A thick line with an outline of its own: stems, arms, tails, handles."""
    return stroke(d, INK, w + 2 * rim, **a) + stroke(d, colour, w, **a)


def ellipse(x, y, rx, ry, fill, line="none", w=0, **a):
    if w: a.update(stroke=line, stroke_width=w)
    return tag("ellipse", cx=x, cy=y, rx=rx, ry=ry, fill=fill, **a)


def circle(x, y, r, fill, line="none", w=0, **a):
    return ellipse(x, y, r, r, fill, line, w, **a)


def rect(x, y, w, h, fill, r=0, line="none", lw=0, **a):
    if lw: a.update(stroke=line, stroke_width=lw)
    return tag("rect", x=x, y=y, width=w, height=h, rx=r, fill=fill, **a)


def group(body, x=0, y=0, s=1, r=0, **a):
    """Moves the body to x, y, turned by r degrees and scaled by s (a number, or (sx, sy); (-1, 1) mirrors)."""
    sx, sy = s if isinstance(s, tuple) else (s, s)
    steps = (["translate(%s %s)" % (num(x), num(y))] if x or y else []) + (["rotate(%s)" % num(r)] if r else []) + \
            (["scale(%s %s)" % (round(sx, 4), round(sy, 4))] if (sx, sy) != (1, 1) else [])
    if steps: a["transform"] = " ".join(steps)
    return tag("g", body, **a) if a else join(body)


def clip(d, body):
    """The body, cut off at the outline d."""
    name = "c" + hashlib.md5(d.encode()).hexdigest()[:8]
    return tag("clipPath", tag("path", d=d), id=name) + tag("g", body, clip_path="url(#%s)" % name)


# Outlines: functions that return path data

def smooth(points, closed=True, tension=1.0):
    """A soft curve through the points. A point given as (x, y, 0) is a corner."""
    n = len(points)
    def at(i): return points[i % n] if closed else points[max(0, min(n - 1, i))]
    def lean(i):
        a, b, c = at(i - 1), at(i), at(i + 1)
        k = (b[2] if len(b) > 2 else 1) * tension / 6
        return (c[0] - a[0]) * k, (c[1] - a[1]) * k
    d = "M%s %s" % (num(float(points[0][0])), num(float(points[0][1])))
    for i in range(n if closed else n - 1):
        p, q, (ax, ay), (bx, by) = at(i), at(i + 1), lean(i), lean(i + 1)
        d += " C" + " ".join(num(float(v)) for v in (p[0] + ax, p[1] + ay, q[0] - bx, q[1] - by, q[0], q[1]))
    return d + (" Z" if closed else "")


def mirrored(half, **k):
    """A soft outline from its right half: points from the top middle down to the bottom middle."""
    inner = half[1:-1] if half[0][0] == 0 and half[-1][0] == 0 else half
    return smooth(list(half) + [(-p[0],) + tuple(p[1:]) for p in reversed(inner)], **k)


def blob(x, y, rx, ry, square=0.0):
    """An ellipse as path data; square from 0 to 1 fills its corners."""
    k = .5523 + .4 * square
    c = [(x, y - ry), (x + rx * k, y - ry), (x + rx, y - ry * k), (x + rx, y), (x + rx, y + ry * k), (x + rx * k, y + ry),
         (x, y + ry),
         (x - rx * k, y + ry), (x - rx, y + ry * k), (x - rx, y), (x - rx, y - ry * k), (x - rx * k, y - ry), (x, y - ry)]
    t = ["%s %s" % (num(float(a)), num(float(b))) for a, b in c]
    return "M%s C%s Z" % (t[0], " ".join(t[1:]))


def moved(d, dx, dy):
    """Path data shifted by dx, dy. Only for data of absolute points (M L C Q S T Z), as all outlines here give."""
    if re.search(r"[a-zHVA]", d): raise ValueError("not made of absolute points: " + d)
    def step(m): return num(float(m[1]) + dx) + " " + num(float(m[2]) + dy)
    return re.sub(r"(-?[\d.]+)[ ,]+(-?[\d.]+)", step, d)


def starPoints(r, points=5, inner=.47, x=0, y=0):
    out = []
    for i in range(points * 2):
        k, a = (r if i % 2 == 0 else r * inner), i * math.pi / points
        out.append((x + k * math.sin(a), y - k * math.cos(a)))
    return out


# Things

def solid(d, fill, inside="", w=LINE, dark=.2, lean=None, gloss=None, line=INK):
    """A body in the round: flat colour, whatever lies `inside`, the shade along its lower right, the outline.

    lean    how far the light has moved the shade (x, y); bigger for bigger things
    gloss   (x, y, size) of the light's spot
    """
    dx, dy = lean or (11, 8)
    body = [path(d, fill, "none"), inside,
            path(d + " " + moved(d, -dx, -dy), shade(fill, -1), "none", fill_rule="evenodd", opacity=dark) if dark else ""]
    if gloss:
        x, y, s = gloss
        body.append(group(ellipse(0, 0, s * .42, s, WHITE, opacity=.62), x, y, 1, 26))
    return clip(d, body) + stroke(d, line, w)


def box(x, y, w, h, r, fill, line=INK, lw=LINE, lip=0, gloss=True):
    """A rounded piece of the interface; lip is the darker edge underneath that makes it something to press."""
    out = rect(x, y, w, h + lip, shade(fill, -.3) if lip else fill, r, line, lw)
    if lip: out += rect(x + lw / 2, y + lw / 2, w - lw, h - lw / 2, fill, r - lw / 2)
    if gloss:
        g = min(h * .22, 16)
        out += rect(x + r * .45 + 4, y + lw + 3, w - r * .9 - 8, g, WHITE, g / 2, opacity=.38)
    return out


def star(x, y, r, fill=HONEY, w=LINE, points=5, inner=.5, line=INK):
    d = "M" + " L".join("%s %s" % (num(px), num(py)) for px, py in starPoints(r, points, inner, x, y)) + " Z"
    return path(d, fill, line, w)


def heart(x, y, r, fill=BERRY, w=LINE, line=INK):
    c = [(0, 1), (-.36, .68), (-1.05, .24), (-1, -.34), (-.95, -.92), (-.22, -1), (0, -.44), (.22, -1), (.95, -.92),
         (1, -.34), (1.05, .24), (.36, .68), (0, 1)]
    t = ["%s %s" % (num(x + a * r), num(y + b * r)) for a, b in c]
    return path("M%s C%s Z" % (t[0], " ".join(t[1:])), fill, line, w)


def leaf(x, y, length, width, r=0, fill=LEAF, w=LINE, vein=True):
    """A leaf that grows from x, y, upwards when r is 0."""
    d = "M0 0 C%s %s %s %s 0 %s C%s %s %s %s 0 0 Z" % tuple(num(float(v)) for v in (
        width * .75, -length * .15, width * .6, -length * .8, -length, -width * .6, -length * .8, -width * .75, -length * .15))
    rib = stroke("M0 %s L0 %s" % (num(-length * .18), num(-length * .66)), shade(fill, -.3), max(3, w * .6)) if vein else ""
    return group(path(d, fill, INK, w) + rib, x, y, 1, r)


def sparkle(x, y, r, fill=WHITE, **a):
    """A four-pointed glint."""
    k = r * .16
    return path("M{0} {1} Q{2} {3} {4} {5} Q{2} {6} {0} {7} Q{8} {6} {9} {5} Q{8} {3} {0} {1} Z".format(
        *[num(float(v)) for v in (x, y - r, x + k, y - k, x + r, y, y + k, y + r, x - k, x - r)]), fill, "none", **a)


def shadow(x, y, rx, ry=None):
    """What a thing throws on the ground it stands on."""
    return ellipse(x, y, rx, ry or rx * .16, INK, opacity=.16)


def coin(x, y, r, fill=HONEY, mark=""):
    """A coin with a raised rim; `mark` is drawn on it around 0, 0."""
    return circle(x, y, r, fill, INK, max(THIN, r * .16)) + circle(x, y, r * .7, shade(fill, .25), shade(fill, -.25),
                                                                   r * .1) + group(mark, x, y)


def thumbnail(art):
    """150 x 150 of a larger scene, framed: how gardens, shelves and skies are offered."""
    d = "M24 3 L126 3 Q147 3 147 24 L147 126 Q147 147 126 147 L24 147 Q3 147 3 126 L3 24 Q3 3 24 3 Z"
    return svg(150, 150, clip(d, art) + rect(3, 3, 144, 144, "none", 21, INK, 6))
