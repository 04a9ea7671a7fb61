"""What Gnarlets wear and carry. Each is a function of up to two colours.

TOPS sit on the head: 0, 0 is the middle of the brim, a head is some 100 wide there.
BACKS lie behind the body, around the middle of its back.
FRONTS lie over the body: around the middle between the chin and the feet.
HANDS are held: 0, 0 is the hand.
"""
import math

from kit import *
from creature.bodies import bumps, ring, petals

GOLD, SILVER = "#F6C552", "#D5DCE2"
STEM = shade(LEAF, -.3)


def flower(c, r=20, n=5, heart_=HONEY, x=0, y=0):
    return group([[ellipse(r * math.sin(a), -r * math.cos(a), r * .62, r * .62, c, INK, 6)
                   for a in [2 * math.pi * i / n for i in range(n)]],
                  [ellipse(r * math.sin(a), -r * math.cos(a), r * .55, r * .55, c)
                   for a in [2 * math.pi * i / n for i in range(n)]], circle(0, 0, r * .52, heart_, INK, 5)], x, y)


def pair(part, x, y=0, r=0): return [group(part, s * x, y, (s, 1), s * r if r else 0) for s in (-1, 1)]


def sprout(c=LEAF, t=None):
    return [cord("M0 12 C-2 -8 4 -18 2 -30", shade(c, -.25), 5, 4), leaf(3, -28, 62, 36, 62, c),
            leaf(1, -28, 54, 32, -64, t or shade(c, .25))]


def clover(c=LEAF, t=None):
    one = path("M0 0 C-40 -18 -36 -52 -12 -46 Q-2 -44 0 -34 Q2 -44 12 -46 C36 -52 40 -18 0 0 Z", c)
    return [cord("M0 12 C-6 -4 4 -14 0 -34", shade(c, -.25), 5, 4),
            [group([one, stroke("M0 -8 V-24", shade(c, .4), 4)], 0, -46, .9, a) for a in (45, 135, 225, 315)]]


def puff(c=WHITE, t=None):
    seeds = [stroke("M%s %s L%s %s" % tuple(num(float(v))
                                            for v in (14 * math.sin(a), -74 - 14 * math.cos(a), 33 * math.sin(a),
                                                      -74 - 33 * math.cos(a))), "#CBBFA6", 4) for a in [i * math.pi / 7
                                                          for i in range(14)]]
    return [cord("M0 12 C-6 -4 4 -20 0 -40", STEM, 5, 4), path(bumps(ring(13, 42, 42, -74), .45), c), seeds,
            circle(0, -74, 10, shade(HONEY, -.15), INK, 4)]


def greens(c=LEAF, t=None):
    one = path("M0 8 C-8 -16 -22 -22 -18 -42 Q-26 -60 -6 -78 Q12 -90 20 -70 Q34 -52 18 -38 C20 -22 8 -14 0 8 Z", c)
    return [group([one, stroke("M0 -8 L1 -58", shade(c, .5), 5)], 0, 6, s, a) for a, s in ((-46, .85), (46, .85), (0, 1))]


def fern(c=LEAF, t=None):
    one = [cord("M0 8 C-2 -20 4 -40 0 -72", c, 8, 5)] + [cord("M0 %s q%s -4 %s -18" % (y, s * 12, s * 18), c, 7, 5)
                                                         for y in (-18, -40)
                                                         for s in (1, -1)] + [stroke("M0 8 C-2 -20 4 -40 0 -72", c, 8)]
    return [group(one, 0, 6, s, a) for a, s in ((-38, .85), (38, .85), (0, 1.05))]


def tuft(c=LEAF, t=None):
    return [path("M-12 12 C-26 -18 -40 -34 -48 -36 C-28 -44 -12 -30 -6 -16 C-10 -46 -4 -66 6 -78 C12 -56 12 -34 8 -16 C18 -34 34 -40 48 -34 C34 -26 20 -8 12 12 Z", c)]


def cap(c=CORAL, t=PAPER):
    d = "M-94 42 C-98 -20 -48 -54 0 -54 C48 -54 98 -20 94 42 C60 60 -60 60 -94 42 Z"
    return solid(d, c, [ellipse(x, y, rx, ry, t)
                        for x, y, rx, ry in ((-42, -6, 17, 14), (14, -28, 18, 13), (56, 14, 14, 13), (-4, 26, 13, 10), (-80, 30, 9, 10))])


def flatcap(c=SOIL, t=PAPER):
    d = "M-114 20 C-106 -22 -50 -34 0 -34 C50 -34 106 -22 114 20 C104 40 60 30 0 30 C-60 30 -104 40 -114 20 Z"
    return solid(d, c, stroke("M-26 -18 L26 8 M26 -18 L-26 8 M-70 2 l16 8 M70 2 l-16 8", t, 8))


def pointcap(c=LILAC, t=PAPER):
    d = "M-78 34 C-58 -8 -36 -74 10 -116 C24 -96 40 -30 78 34 C50 50 -50 50 -78 34 Z"
    return solid(d, c, [circle(x, y, r, t) for x, y, r in ((-24, 8, 11), (28, 16, 13), (4, -42, 9), (-46, 30, 8))])


def calyx(c=LEAF, t=None):
    return [cord("M0 -2 C0 -18 8 -26 14 -32", shade(c, -.25), 6, 5),
            path("M0 -14 C20 -26 52 -22 66 4 C52 4 44 8 38 20 C28 10 20 12 12 30 C8 22 4 18 0 18 C-4 18 -8 22 -12 30 C-20 12 -28 10 -38 20 C-44 8 -52 4 -66 4 C-52 -22 -20 -26 0 -14 Z", c)]


def rosette(c="#5B6FB0", t=None):
    return [path("M" + " L".join("%s %s" % (num(x), num(y * .62 - 2)) for x, y in starPoints(46, 6, .58)) + " Z", c),
            ellipse(0, -2, 17, 9, shade(c, -.35))]


def blossom(c=BERRY, t=HONEY): return flower(c, 22, 5, t, 0, -14)


def crownbuds(c=BERRY, t=HONEY): return [flower(c, 14, 5, t, x, y) for x, y in ((-40, 8), (40, 8), (0, -8))]


def rose(c=BERRY, t=None):
    return [leaf(8, 4, 40, 26, 78), leaf(-8, 4, 40, 26, -78), circle(0, -22, 32, c, INK, LINE),
            stroke("M-6 -22 C-6 -32 10 -32 10 -20 C10 -6 -18 -6 -18 -24 C-18 -46 22 -46 24 -18", shade(c, -.35), 5)]


def butter(c=HONEY, t=None): return [path("M-34 12 L-28 -16 L26 -20 L34 8 Z", shade(c, .25)),
                                     path("M-34 12 L34 8 V18 Q24 16 20 26 Q12 32 8 22 Q-8 14 -34 22 Z", c)]


def steam(c=WHITE, t=None): return [cord("M%s -16 C%s -30 %s -40 %s -58" % (x, x - 16, x + 14, x), c, 9, 5)
                                    for x in (-26, 2, 30)]


def umbrella(c=BERRY, t=PAPER):
    d = "M-96 -50 C-88 -104 -40 -126 0 -126 C40 -126 88 -104 96 -50 Q80 -64 62 -50 Q46 -64 30 -50 Q16 -64 0 -50 Q-16 -64 -30 -50 Q-46 -64 -62 -50 Q-80 -64 -96 -50 Z"
    return [cord("M0 10 V-60", SOIL, 5, 4), solid(d, c, path("M-30 -50 C-30 -90 -16 -116 0 -126 C16 -116 30 -90 30 -50 Z",
                                                             t, "none")), cord("M0 -126 V-138", SOIL, 5, 4)]


def spout(c="#A8DCEF", t=None): return [path("M-8 12 C-4 -14 -10 -30 -34 -30 C-58 -30 -58 -2 -42 -2 C-66 -6 -70 -60 -30 -58 C-10 -56 -2 -46 0 -36 C2 -46 10 -56 30 -58 C70 -60 66 -6 42 -2 C58 -2 58 -30 34 -30 C10 -30 4 -14 8 12 Z", c)]


def crown(c=GOLD, t=BERRY):
    return [path("M-48 16 L-56 -40 L-28 -16 L0 -54 L28 -16 L56 -40 L48 16 Q0 26 -48 16 Z", c),
            [circle(x, y, 7, t, INK, 4) for x, y in ((-56, -42), (0, -56), (56, -42))], circle(0, 2, 8, t, INK, 4),
            stroke("M-36 6 h16 M20 6 h16", shade(c, .6), 5)]


def tiara(c=SILVER, t="#8FD3E8"):
    return [path("M-56 14 Q0 -14 56 14 L44 -16 L28 -6 L0 -48 L-28 -6 L-44 -16 Z", c),
            path("M0 -32 L11 -16 L0 0 L-11 -16 Z", t, INK, 4), [circle(s * 44, -18, 6, t, INK, 4) for s in (1, -1)]]


def tophat(c="#5A5570", t=BERRY): return [path("M-38 8 L-44 -66 Q0 -78 44 -66 L38 8 Z", c),
                                          path("M-40 -16 Q0 -8 40 -16 L38 8 H-38 Z", t, INK, 5),
                                          path("M-68 6 Q0 -10 68 6 Q72 20 60 20 Q0 30 -60 20 Q-72 20 -68 6 Z", c)]


def chef(c=WHITE, t=None): return [path("M-42 14 L-44 -22 C-82 -34 -68 -82 -34 -70 C-24 -98 24 -98 34 -70 C68 -82 82 -34 44 -22 L42 14 Q0 24 -42 14 Z", c), stroke("M-42 -8 Q0 2 42 -8 M-16 -30 V-44 M16 -30 V-44", "#D8CFC0", 5)]


def cowboy(c="#C08A55", t=BERRY): return [path("M-44 8 C-48 -40 -36 -66 -16 -56 Q0 -46 16 -56 C36 -66 48 -40 44 8 Z", c),
                                          path("M-45 -14 Q0 -4 45 -14 L46 6 H-46 Z", t, INK, 5),
                                          path("M-98 -20 C-80 0 -40 6 0 6 C40 6 80 0 98 -20 C100 18 50 28 0 28 C-50 28 -100 18 -98 -20 Z", c)]


def witch(c="#6B5B95", t=HONEY): return [path("M-48 8 C-34 -36 -22 -70 24 -108 Q46 -112 50 -92 Q32 -92 28 -76 C36 -40 40 -20 48 8 Z", c), path("M-44 -8 Q0 2 44 -8 L48 10 H-48 Z", t, INK, 5), path("M-92 12 Q0 -12 92 12 Q84 32 0 32 Q-84 32 -92 12 Z", c)]


def santa(c="#DB5A5A", t=WHITE): return [path("M-52 4 C-46 -50 10 -88 66 -46 C76 -38 78 -26 76 -14 C62 -30 54 -30 44 -26 C50 -14 52 -8 52 4 Z", c), circle(78, -8, 16, t, INK, LINE), rect(-64, -8, 128, 30, t, 15, INK, LINE)]


def beanie(c=LAGOON, t=PAPER): return [circle(0, -66, 18, t, INK, LINE), path("M-58 6 C-60 -76 60 -76 58 6 Z", c),
                                       stroke("M-22 -52 Q-30 -24 -26 0 M22 -52 Q30 -24 26 0", shade(c, -.22), 5),
                                       rect(-66, -6, 132, 28, t, 13, INK, LINE),
                                       stroke("M-40 0 v14 M-14 0 v14 M14 0 v14 M40 0 v14", shade(t, -.2), 4)]


def nightcap(c=LILAC, t=HONEY): return [path("M-54 8 C-50 -64 34 -94 84 -30 C90 -14 92 2 90 14 C74 -10 62 -16 48 -18 Q54 -6 54 8 Z", c), star(-6, -32, 13, t, 0), star(34, -44, 9, t, 0), star(90, 24, 20, t, 6), rect(-62, -6, 124, 26, PAPER, 13, INK, LINE)]


def mortarboard(c="#4F5D75", t=HONEY): return [path("M-42 -18 V8 Q0 24 42 8 V-18 Z", c),
                                               path("M0 -58 L84 -28 L0 2 L-84 -28 Z", shade(c, .12)),
                                               stroke("M0 -28 L66 -18 V12", t, 6), rect(59, 8, 14, 22, t, 4, INK, 5)]


def beret(c=BERRY, t=None): return [cord("M6 -40 l4 -14", c, 6, 5),
                                    path("M-70 2 C-82 -40 -20 -54 20 -46 C66 -38 80 -12 62 2 C40 16 -48 18 -70 2 Z", c),
                                    stroke("M-46 6 Q0 18 46 6", shade(c, -.3), 6)]


def captain(c=WHITE, t="#4A6FA5"): return [path("M-60 -6 C-88 -46 -40 -66 0 -66 C40 -66 88 -46 60 -6 Z", c),
                                           rect(-56, -14, 112, 24, t, 8, INK, LINE),
                                           path("M-58 8 Q0 -2 58 8 Q40 32 0 30 Q-40 32 -58 8 Z", INK),
                                           star(0, -32, 15, HONEY, 5)]


def straw(c="#EBC97B", t=BERRY): return [path("M-44 8 C-46 -52 46 -52 44 8 Z", c),
                                         path("M-45 -12 Q0 -2 45 -12 L46 8 H-46 Z", t, INK, 5),
                                         path("M-98 14 Q0 -10 98 14 Q84 32 0 30 Q-84 32 -98 14 Z", c),
                                         stroke("M-70 16 Q0 2 70 16", shade(c, -.2), 4)]


def party(c=LAGOON, t=HONEY): return [path("M-38 14 L4 -84 L42 14 Q0 24 -38 14 Z", c),
                                      stroke("M-24 -8 L32 -14 M-10 -40 L20 -44", t, 9), star(4, -90, 18, t, 6)]


def bolt(c=HONEY, t=None): return path("M10 -86 L-34 -26 H-8 L-20 16 L34 -42 H6 L26 -86 Z", c)


def halo(c=GOLD, t=None): return [ellipse(0, -48, 46, 14, "none", INK, 20), ellipse(0, -48, 46, 14, "none", shade(c, .2), 9)]


def cherry(c="#D9485F", t=None): return [stroke("M2 -18 C4 -38 14 -48 26 -52", INK, 7), circle(0, -6, 21, c, INK, LINE),
                                         ellipse(-7, -13, 5, 7, WHITE, opacity=.7)]


def cream(c=WHITE, t="#D9485F"): return [group(cherry(t), 0, -62),
                                         path("M-56 16 C-74 0 -58 -20 -42 -18 C-50 -38 -28 -46 -20 -42 C-20 -62 16 -66 18 -44 C34 -46 50 -32 42 -18 C58 -20 74 0 56 16 Q0 32 -56 16 Z", c), stroke("M-38 -14 Q0 4 40 -16 M-18 -40 Q4 -28 20 -42", "#DCD0BE", 5)]


def antennae(c=INK, t=HONEY): return [cord("M%s 10 C%s -18 %s -36 %s -46" % (s * 14, s * 14, s * 22, s * 38), c, 3, 3)
                                      for s in (-1, 1)] + [circle(s * 40, -50, 11, t, INK, 6) for s in (-1, 1)]


def horns(c=PAPER, t=None): return pair(path("M-14 14 C-12 -16 4 -40 28 -50 C26 -26 26 -4 18 18 Z", c), 32)


def ribbon(c=BERRY, t=None): return [path("M0 -6 C-24 -40 -56 -34 -54 -6 C-54 22 -22 20 0 -6 C22 20 54 22 54 -6 C56 -34 24 -40 0 -6 Z", c), circle(0, -6, 12, shade(c, .2), INK, 6)]


def towel(c=WHITE, t=LAGOON): return [rect(-44, -32, 88, 26, c, 11, INK, LINE), rect(-48, -12, 96, 26, c, 11, INK, LINE),
                                      stroke("M-28 -8 v18 M28 -8 v18", t, 7)]


def goggles(c="#9A6B4B", t="#A8DCEF"): return [stroke("M-84 34 Q0 -14 84 34", INK, 20),
                                               stroke("M-84 34 Q0 -14 84 34", c, 8),
                                               [circle(s * 26, 6, 23, GOLD, INK, LINE) for s in (-1, 1)],
                                               [circle(s * 26, 6, 13, t, INK, 4) for s in (-1, 1)]]


def viking(c=SILVER, t=PAPER): return [pair(path("M30 2 C60 4 76 -24 70 -60 C52 -48 40 -36 26 -30 Z", t), 18),
                                       path("M-60 12 C-60 -66 60 -66 60 12 Q0 28 -60 12 Z", c),
                                       stroke("M0 -46 V14", shade(c, -.25), 8), stroke("M-58 4 Q0 20 58 4", GOLD, 9)]


def leafhat(c=LEAF, t=None): return [path("M-70 14 C-56 -44 30 -66 78 -44 C72 -4 20 36 -70 14 Z", c),
                                     stroke("M-56 8 C-10 0 30 -14 60 -34", shade(c, -.28), 5)]


def laurel(c=LEAF, t=GOLD): return [leaf(s * x, y, 34, 20, s * r, c, 6, False) for s in (-1, 1)
                                    for x, y, r in ((70, 44, 8), (58, 20, -10), (40, 2, -34), (18, -8, -62))]


def icecrown(c="#CDEBF5", t=WHITE): return [path("M-56 16 L-62 -30 L-40 -10 L-26 -58 L-8 -16 L4 -78 L18 -16 L34 -52 L44 -10 L62 -28 L56 16 Q0 28 -56 16 Z", c), stroke("M4 -52 V-8 M-26 -34 L-22 -4 M34 -30 L30 -4", t, 6)]


def pins(c=BERRY, t=HONEY): return [[stroke("M%s 12 L%s %s" % (x * .6, x, y), INK, 6), circle(x, y, 11, k, INK, 5)]
                                    for x, y, k in ((-46, -34, LAGOON), (-10, -52, c), (30, -42, t), (58, -18, WHITE))]


def lure(c="#FFE38A", t=None): return [cord("M0 12 C-4 -40 20 -78 56 -56", SOIL, 5, 4), circle(60, -40, 26, c, opacity=.4),
                                       circle(60, -40, 15, c, INK, 6)]


def stem(c=LEAF, t=None): return [cord("M0 10 C-4 -6 0 -18 12 -26", shade(c, -.2), 13, 6)]


def vine(c=LEAF, t=None): return [cord("M0 10 C-4 -6 0 -18 12 -26", shade(c, -.2), 13, 6), leaf(2, 0, 50, 38, -70, c),
                                  stroke("M14 -4 C40 -20 54 4 38 8 C28 8 32 -6 44 -4", INK, 5)]


def flame(c=CORAL, t=HONEY): return [path("M0 12 C-44 10 -44 -34 -22 -52 C-20 -36 -14 -34 -8 -40 C-10 -66 4 -82 16 -92 C14 -70 44 -52 38 -18 C34 4 20 12 0 12 Z", c), path("M2 10 C-20 8 -20 -14 -4 -26 C0 -16 6 -20 8 -32 C24 -16 22 8 2 10 Z", t, "none")]


def pompom(c=BERRY, t=None): return path(bumps(ring(9, 22, 22, -18), .4), c)


def helmet(c="#EEF3F5", t="#A8DCEF"): return [ellipse(0, 54, 108, 104, t, INK, LINE, fill_opacity=.28),
                                              stroke("M-72 2 C-56 -24 -34 -34 -16 -38", WHITE, 10)]


def moonpin(c=HONEY, t=None): return path("M10 -62 C-30 -58 -38 -4 4 6 C22 10 36 0 40 -12 C16 -6 -6 -30 10 -62 Z", c)


def snowflake(c=WHITE, t="#A8DCEF"): return [[group([stroke("M0 0 V-40 M0 -24 l-12 -10 M0 -24 l12 -10", INK, 16)], 0, -38,
                                                    .8, a) for a in range(0, 360,
                                                        60)], [group([stroke("M0 0 V-40 M0 -24 l-12 -10 M0 -24 l12 -10", t,
                                                            6)], 0, -38, .8, a) for a in range(0, 360, 60)]]


def tower(c=WHITE, t=ROSE): return [path("M-58 16 C-70 -12 58 -24 58 16 Z", c), path("M-44 -6 C-50 -34 44 -42 44 -6 Z", t),
                                    path("M-28 -28 C-34 -54 30 -58 28 -28 Z", c), heart(0, -66, 16, BERRY, 6)]


def bunnyears(c=WHITE, t=ROSE): return [group([path("M-18 18 C-28 -38 -16 -88 0 -90 C18 -88 26 -38 18 18 Z", c),
                                               path("M-8 4 C-12 -32 -5 -66 1 -68 C9 -64 12 -30 8 4 Z", t,
                                                    "none")], x, 0, 1, r) for x, r in ((-30, -12), (32, 20))]


def roundears(c=SOIL, t=ROSE): return [[circle(s * 52, 4, 25, c, INK, LINE), circle(s * 52, 4, 12, t)] for s in (-1, 1)]


def catears(c=SOIL, t=ROSE): return pair([path("M-26 24 L8 -38 L32 22 Z", c), path("M-10 12 L7 -20 L19 12 Z", t, "none")],
                                         52, 0, 8)


def conehorn(c="#E9B872", t=ROSE): return [path("M-30 2 L4 -82 L34 2 Z", c),
                                           stroke("M-18 -20 L26 -8 M-8 -46 L18 -34 M20 -30 L-16 -6", shade(c, -.3), 4),
                                           path("M-44 4 C-48 -14 -20 -22 0 -14 C20 -24 50 -14 46 6 Q34 20 24 8 Q12 24 0 10 Q-14 24 -24 8 Q-34 20 -44 4 Z", t)]


def popcorn(c="#FFF3C9", t=HONEY): return [group([path(bumps(ring(5, 21, 19, 0, a), .42), c, INK, 6),
                                                  stroke("M-7 0 q7 8 14 0", t, 5)], x, y) for x, y, a in ((-46, -12, .1),
                                                      (46, -12, .4), (0, -20, .2), (-24, -46, .5), (26, -48, 0),
                                                      (2, -76, .3))]


TOPS = {f.__name__: f for f in (sprout, clover, puff, greens, fern, tuft, cap, flatcap, pointcap, calyx, rosette, blossom,
                                crownbuds, rose, butter, steam, umbrella, spout, crown, tiara,
                                tophat, chef, cowboy, witch, santa, beanie, nightcap, mortarboard, beret, captain, straw,
                                party, bolt, halo, cherry, cream, antennae, horns,
                                ribbon, towel, goggles, viking, laurel, icecrown, pins, lure, stem, vine, flame, pompom,
                                helmet, moonpin, snowflake, tower,
                                leafhat, bunnyears, roundears, catears, conehorn, popcorn)}


# Behind the body

def birdwings(c=WHITE, t=None): return pair([path("M30 10 C60 -50 112 -76 150 -66 C154 -50 146 -40 138 -36 C148 -28 142 -14 130 -12 C136 0 126 12 112 10 C96 26 60 28 30 10 Z", c), stroke("M132 -36 L104 -24 M126 -12 L98 -6", shade(c, -.2), 5)], 10)


def fairywings(c="#D8EEF5", t=None): return pair([ellipse(100, -46, 32, 56, c, INK, LINE, transform="rotate(46 100 -46)"),
                                                  ellipse(92, 18, 22, 36, t or c, INK, LINE, transform="rotate(118 92 18)"),
                                                  sparkle(110, -54, 14, WHITE)], 0)


def dragonwings(c=CORAL, t=HONEY):
    wing = "M30 14 C44 -66 104 -106 162 -100 C146 -82 142 -64 148 -44 C130 -54 114 -46 110 -24 C94 -36 76 -26 72 0 Z"
    ribs = [stroke(d, c, 8) for d in ("M36 6 C66 -46 112 -78 160 -100", "M36 6 L112 -26", "M36 6 C76 -22 116 -38 150 -44")]
    return pair([clip(wing, path(wing, t, "none") + join(ribs)), path(wing)], 10)


def butterfly(c=PEACH, t=HONEY): return pair([path("M20 0 C40 -96 140 -116 150 -54 C154 -14 110 6 66 6 C130 8 134 62 94 66 C54 66 30 40 20 0 Z", c), circle(110, -52, 20, t), circle(92, 36, 13, t), circle(110, -52, 9, PAPER)], 0)


def leafwings(c=LEAF, t=None): return [leaf(s * 50, y, 84, 44, s * r, c) for s in (-1, 1) for y, r in ((10, 100), (-10, 58))]


def cape(c=BERRY, t=None): return [path("M-46 -40 C-80 0 -104 40 -118 74 Q-84 66 -64 78 Q-30 66 0 78 Q30 66 64 78 Q84 66 118 74 C104 40 80 0 46 -40 Z", c)]


def balloon(c=BERRY, t=None): return [stroke("M70 10 C96 -30 92 -80 108 -106", INK, 5),
                                      solid(smooth([(110, -210), (150, -190), (152, -146), (112, -108), (72, -146),
                                                    (74, -190)]), c, gloss=(92, -176,
                                                        17)), path("M104 -108 L120 -108 L112 -98 Z", c, INK, 5)]


def surfboard(c=LAGOON, t=PAPER): return group([path("M0 -170 C40 -120 44 20 0 96 C-44 20 -40 -120 0 -170 Z", c),
                                                stroke("M0 -150 V76", t, 9)], 62, -30, 1, 18)


def wreath(c=ROSE, t=None): return petals(12, 80, 76, 0, 50, 27, c, t)


def sail(c=PAPER, t=BERRY): return [cord("M0 0 V-196", SOIL, 7, 5), path("M10 -186 C70 -160 92 -110 96 -60 H10 Z", c),
                                    path("M-8 -170 C-50 -130 -70 -96 -78 -60 H-8 Z", t)]


def eggwhite(c=WHITE, t=None): return [path(smooth([(0, -112), (66, -122), (116, -64), (150, -20), (116, 36), (96, 76),
                                                    (30, 72), (-30, 88), (-96, 74), (-110, 20), (-146, -30),
                                                    (-104, -82)]), c)]


def cattail(c=SOIL, t=None): return [cord("M60 40 C124 44 132 -6 112 -44", c, 14)]


def handle(c=PAPER, t=None): return [cord("M92 -30 C146 -34 146 48 88 36", c, 13)]


BACKS = {f.__name__: f for f in (birdwings, fairywings, dragonwings, butterfly, leafwings, cape, balloon, surfboard, wreath,
                                 sail, eggwhite, cattail, handle)}


# Over the body

def scarf(c=BERRY, t=None): return [path("M26 4 L62 8 L70 58 L36 62 Z", c),
                                    stroke("M44 46 l-2 14 M56 44 l2 14", shade(c, -.25), 4),
                                    path("M-72 -10 Q0 18 72 -10 Q80 10 70 18 Q0 40 -70 18 Q-80 10 -72 -10 Z", c),
                                    stroke("M-40 12 l4 14 M-6 16 v14 M28 13 l-3 14", t or shade(c, .5), 7)]


def bow(c=BERRY, t=None): return group(ribbon(c), 0, 8, .62)


def pearls(c=PAPER, t=None): return [circle(x, 12 - x * x / 190, 9, c, INK, 4) for x in range(-48, 49, 16)]


def beard(c=WHITE, t=None): return [path("M-52 -18 C-60 24 -30 54 0 66 C30 54 60 24 52 -18 C34 -4 20 -10 0 -2 C-20 -10 -34 -4 -52 -18 Z", c)]


def lei(c=ROSE, t=HONEY): return [flower(k, 9, 5, PAPER, x, 14 - x * x / 190)
                                  for x, k in zip(range(-56, 57, 28), (c, t, c, t, c))]


FRONTS = {f.__name__: f for f in (scarf, bow, pearls, beard, lei)}


# Over the face; 0, 0 is between the eyes, which stand 28 apart from it

def glasses(c=INK, t=None): return [circle(s * 29, 0, 21, WHITE, c, 6, fill_opacity=.3)
                                    for s in (-1, 1)] + [stroke("M-8 -2 q8 -7 16 0 M-50 -4 l-12 -6 M50 -4 l12 -6", c, 6)]


def monocle(c=GOLD, t=None): return [circle(29, 0, 21, WHITE, INK, 9, fill_opacity=.25), circle(29, 0, 21, "none", c, 4),
                                     stroke("M48 10 C60 30 56 44 60 60", c, 4)]


def shades(c="#4A4A5E", t=None): return [path("M-56 -14 H56 L52 2 C48 20 14 20 8 -2 H-8 C-14 20 -48 20 -52 2 Z", c),
                                         stroke("M-42 -4 l10 8 M18 -4 l10 8", WHITE, 5, opacity=.7)]


def moustache(c=SOIL, t=None): return path("M0 12 C-14 4 -30 12 -44 4 C-40 24 -14 28 0 20 C14 28 40 24 44 4 C30 12 14 4 0 12 Z", c, INK, 5)


LOOKS = {f.__name__: f for f in (glasses, monocle, shades, moustache)}


# In the hand

def staff(top, length=96, c=SOIL): return [cord("M0 40 V%s" % -length, c, 6, 5), group(top, 0, -length)]


def wand(c=HONEY, t=PAPER): return group(staff(star(0, -4, 25, c, 6), 56, t), 0, 0, 1, 16)


def lantern(c=HONEY, t=None): return [cord("M0 0 V-60 Q2 -76 24 -74 V-62", SOIL, 5, 4), circle(24, -40, 34, c, opacity=.35),
                                      rect(8, -60, 32, 38, shade(c, .3), 9, INK, 6), rect(12, -68, 24, 10, SOIL, 4, INK, 5),
                                      ellipse(24, -40, 6, 10, c)]


def spoon(c=SILVER, t=None): return staff(ellipse(0, -12, 17, 24, c, INK, LINE), 46, c)


def book(c=BERRY, t=None): return group([rect(-24, -32, 48, 58, c, 6, INK, LINE), rect(-15, -22, 30, 15, PAPER, 3),
                                         stroke("M-15 -32 V26", shade(c, -.3), 5)], 10, -4, 1, 12)


def flag(c=BERRY, t=PAPER): return [cord("M0 40 V-100", SOIL, 5, 4), path("M4 -98 L66 -78 L4 -54 Z", c),
                                    circle(0, -104, 8, HONEY, INK, 5)]


def sword(c=SILVER, t=GOLD): return group([path("M-8 -12 V-84 L0 -100 L8 -84 V-12 Z", c), cord("M-20 -10 H20", t, 6, 5),
                                           cord("M0 -4 V16", SOIL, 6, 5)], 4, 0, 1, 18)


def guitar(c=CORAL, t=PAPER): return group([cord("M0 -20 V-96", SOIL, 8, 5),
                                            path("M0 -34 C24 -34 24 -12 18 -4 C38 8 32 44 0 44 C-32 44 -38 8 -18 -4 C-24 -12 -24 -34 0 -34 Z", c), circle(0, 10, 10, t, INK, 5), stroke("M0 -90 V30", PAPER, 3)], -2, 4, .95, 28)


def teacup(c=PAPER, t=BERRY):
    return group([cord("M-20 -6 q-15 -2 -8 13 l9 4", c, 5, 4),
                  path("M-22 -14 H24 C24 16 13 25 1 25 C-11 25 -22 16 -22 -14 Z", c), heart(2, 4, 7, t, 0),
                  stroke("M-6 -26 q-6 -8 0 -16 M8 -26 q-6 -8 0 -16", shade(SAND, -.2), 5)], 34, -6)


def cane(c=WHITE, t="#DB5A5A"): return [cord("M0 40 V-40 C0 -70 38 -70 36 -38", c, 11, 6),
                                        stroke("M-5 28 l10 -8 M-5 6 l10 -8 M-5 -16 l10 -8 M0 -46 l10 6 M18 -62 l2 11", t,
                                               7)]


def brush(c=LAGOON, t=None): return group([cord("M0 40 V-40", SOIL, 7, 5), rect(-9, -50, 18, 18, SILVER, 3, INK, 5),
                                           path("M-11 -50 C-16 -72 0 -80 2 -94 C16 -78 14 -62 11 -50 Z", c)], 0, 0, 1, 18)


def lolly(c=BERRY, t=PAPER): return staff([circle(0, -16, 28, c, INK, LINE),
                                           stroke("M0 -16 C10 -24 12 -4 -2 -4 C-20 -4 -18 -34 4 -34", t, 6)], 40, PAPER)


def trident(c=GOLD, t=None): return staff([cord("M-22 -34 V-14 Q-22 0 0 0 Q22 0 22 -14 V-34 M0 0 V-42", c, 7, 5)], 66, c)


def parasol(c=BERRY, t=PAPER): return group(umbrella(c, t), 8, 10, .78, 12)


def flute(c="#E5C07B", t=None): return group([cord("M0 22 V-70", c, 12, 6),
                                              [circle(0, y, 3.5, INK) for y in (-48, -30, -12)]], 0, 0, 1, -38)


def scissors(c=SILVER, t=BERRY): return group([cord("M-10 0 L14 -64", c, 6, 4), cord("M10 0 L-14 -64", c, 6, 4),
                                               circle(-14, 12, 13, "none", INK, 14), circle(14, 12, 13, "none", INK, 14),
                                               circle(-14, 12, 13, "none", t, 6),
                                               circle(14, 12, 13, "none", t, 6)], 4, 0, 1, 20)


HANDS = {f.__name__: f for f in (wand, lantern, spoon, book, flag, sword, guitar, teacup, cane, brush, lolly, trident,
                                 flute, scissors, parasol)}
