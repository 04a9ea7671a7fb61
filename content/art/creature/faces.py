"""Faces: eyes, mouth and blush around the middle between the eyes; `gap` reaches from there to each eye.

A mood is a pair of eyes and a mouth. A recipe may also name `eyes` and `mouth` by themselves.
"""
from kit import *

LIP, TONGUE = shade(BERRY, -.35), shade(BERRY, .25)


def glossy(x, y, side, size=1.0):
    return [ellipse(x, y, 9.5 * size, 12.5 * size, INK), ellipse(x - 3 * size, y - 4.5 * size, 3.8 * size, 4.4 * size,
                                                                 WHITE), circle(x + 3.2 * size, y + 5 * size, 1.9 * size,
                                                                     WHITE, opacity=.75)]


def shiny(x, y, side): return [ellipse(x, y, 12, 14.5, INK), sparkle(x - 2, y - 3, 9, WHITE), circle(x + 5, y + 7, 2.3, WHITE)]


EYES = {
    "open": glossy,
    "big": lambda x, y, s: glossy(x, y, s, 1.3),
    "small": lambda x, y, s: [circle(x, y, 7, INK), circle(x - 2, y - 2.6, 2.5, WHITE)],
    "shiny": shiny,
    "happy": lambda x, y, s: stroke("M%s %s q9 -15 18 0" % (x - 9, y + 4), INK, 6),
    "closed": lambda x, y, s: stroke("M%s %s q9 9 18 0" % (x - 9, y), INK, 6),
    "wink": lambda x, y, s: glossy(x, y, s) if s < 0 else stroke("M%s %s l-16 7 l15 8" % (x + 8, y - 7), INK, 6),
    "sly": lambda x, y, s: [clip("M%s %s H%s V%s H%s Z" % (x - 14, y - 3, x + 14, y + 16, x - 14), glossy(x, y, s)),
                            stroke("M%s %s H%s" % (x - 12, y - 3, x + 12), INK, 6)],
    "brave": lambda x, y, s: [glossy(x, y, s), stroke("M%s %s L%s %s" % (x - 10 * s, y - 17, x + 10 * s, y - 22), INK, 6)],
    "worried": lambda x, y, s: [glossy(x, y, s), stroke("M%s %s L%s %s" % (x - 8 * s, y - 24, x + 9 * s, y - 18), INK, 5)],
    "tearful": lambda x, y, s: [glossy(x, y, s, 1.2), path("M%s %s C%s %s %s %s %s %s C%s %s %s %s %s %s Z" % (x + 9 * s, y +
        11, x + 18 * s, y + 22, x + 17 * s, y + 32, x + 9 * s, y + 32, x + 2 * s, y + 32, x + 1 * s, y + 22, x + 9 * s, y + 11), "#9ED3EE", INK, 3)],
    "star": lambda x, y, s: star(x, y, 15, HONEY, 5),
    "heart": lambda x, y, s: heart(x, y, 11, BERRY, 5),
    "round": lambda x, y, s: [circle(x, y, 12, WHITE, INK, 5), circle(x + 1, y + 1, 5.5, INK)],
}
MOUTHS = {
    "cat": lambda y: stroke("M-10 %s q5 9 10 0 q5 9 10 0" % (y + 14), INK, 5),
    "smile": lambda y: stroke("M-11 %s q11 13 22 0" % (y + 14), INK, 5),
    "laugh": lambda y: [clip("M-15 {0} C-13 {1} 13 {1} 15 {0} Z".format(y + 13, y + 41),
                             [rect(-20, y, 40, 50, LIP), ellipse(0, y + 38, 11, 10,
                                                                 TONGUE)]), path("M-15 {0} C-13 {1} 13 {1} 15 {0} Z".format(y + 13, y + 41), "none", INK, 5)],
    "oh": lambda y: ellipse(0, y + 21, 6.5, 8, LIP, INK, 5),
    "tongue": lambda y: [path("M-1 {0} V{1} C0 {2} 13 {2} 13 {1} V{0} Z".format(y + 18, y + 25, y + 36), TONGUE, INK, 4),
                         stroke("M-12 %s q12 10 24 0" % (y + 15), INK, 5)],
    "fang": lambda y: [path("M4 %s l9 -1 l-4 11 Z" % (y + 19), WHITE, INK, 4),
                       stroke("M-13 %s q13 12 26 0" % (y + 14), INK, 5)],
    "flat": lambda y: stroke("M-9 %s H9" % (y + 18), INK, 5),
    "pout": lambda y: stroke("M-8 %s q8 -9 16 0" % (y + 22), INK, 5),
    "wave": lambda y: stroke("M-14 %s q5 -8 10 0 q4 8 9 0 q5 -8 10 0" % (y + 19), INK, 5),
    "beak": lambda y: path("M-13 %s Q0 %s 13 %s Q6 %s 0 %s Q-6 %s -13 %s Z" % (y + 12, y + 2, y + 12, y + 27, y + 30, y +
        27, y + 12), HONEY, INK, 5),
    "nose": lambda y: [ellipse(0, y + 11, 9, 6.5, INK), ellipse(-2, y + 9, 3, 1.8, WHITE, opacity=.7),
                       stroke("M-9 %s q5 7 9 0 q4 7 9 0" % (y + 20), INK, 4.5)],
    "pinknose": lambda y: [path("M-7 %s H7 L0 %s Z" % (y + 8, y + 15), shade(BERRY, .1), INK, 4),
                           stroke("M-9 %s q5 7 9 0 q4 7 9 0" % (y + 18), INK, 4.5)],
    "none": lambda y: "",
}
MOODS = {"calm": ("open", "cat"), "glad": ("open", "smile"), "happy": ("happy", "laugh"), "sleepy": ("closed", "oh"),
         "asleep": ("closed", "smile"), "merry": ("open", "laugh"),
         "wink": ("wink", "tongue"), "sly": ("sly", "smile"), "brave": ("brave", "fang"), "shy": ("worried",
             "wave"), "sad": ("tearful", "pout"), "amazed": ("big", "oh"),
         "proud": ("closed", "cat"), "bored": ("sly", "flat"), "dazzled": ("shiny", "laugh"), "radiant": ("shiny",
             "smile"), "cross": ("brave", "pout")}


def face(x, y, gap, eyes, mouth, size=1.0):
    narrow = gap < 25
    blush = [ellipse(s * (gap + (12 if narrow else 17)), 19, 9 if narrow else 11.5, 6.5, "#FB8FA8", opacity=.62)
             for s in (-1, 1)]
    return group([blush, [EYES[eyes](s * gap, 0, s) for s in (-1, 1)], MOUTHS[mouth](0)], x, y, size)
