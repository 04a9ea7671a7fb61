#!/usr/bin/env python3
"""Wobrin looks over the upper edge of dialogs: his head, cut off level where the frame begins, and his paws on it."""
from kit import INK, LEAF, LINE, WOOD, clip, leaf, path, rect, shade, shadow, solid, stroke, svg
from wobrin import BODY, FUR, ear, face, wobrin

EDGE = -46  # of the frame, in the figure's own measure


def head(mood):
    above = "M-120 -290 H120 V%s H-120 Z" % EDGE
    figure = ear(-1, 13) + ear(1, 17) + solid(BODY, FUR, lean=(12, 6), gloss=(-40, -128, 15)) + face(mood)
    return svg(230, 222, clip(above, figure), box=(-115, EDGE - 222, 230, 222), pivot=(.5, 1))


def paw():
    return svg(52, 56, path("M5 18 C5 -2 47 -2 47 18 V30 C47 58 5 58 5 30 Z", FUR, INK, LINE) + stroke("M19 38 V45 M33 38 V45", INK, 5))


def sign():
    """A board on its post: here something will grow."""
    board = rect(6, 6, 288, 176, shade(WOOD, -.25), 30, INK, LINE) + rect(6, 6, 288, 162, WOOD, 30, INK, LINE)
    grain = stroke("M34 46 H120 M180 132 H262 M214 40 H258", shade(WOOD, -.14), 6)
    sprout = stroke("M150 136 C150 112 149 104 150 92", shade(LEAF, -.3), 12) + leaf(150, 96, 58, 34, -58) + leaf(150, 96, 58, 34, 58)
    return svg(300, 300, rect(132, 160, 36, 136, shade(WOOD, -.15), 10, INK, LINE) + board + grain + sprout)


def pictures():
    for mood in ("open", "happy", "blink", "sad", "wow"): yield "ui", "peek_" + mood, head(mood)
    yield "ui", "wobrin_love", svg(240, 290, shadow(0, 4, 84, 11) + wobrin("81", "love", (150, 150)), box=(-120, -272, 240, 290))
    yield "ui", "peek_paw", paw()
    yield "ui", "sign_soon", sign()
