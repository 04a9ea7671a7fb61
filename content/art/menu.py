#!/usr/bin/env python3
"""The land behind the menu."""
from kit import *
from scenery import DAY, hedge, puff, ridge, tree

BLOSSOM, GREEN = "#F2B8C6", "#9CCB82"
W, H = 720, 330  # shown at twice this size: nothing far away is sharp


def valley():
    clouds = puff(112, 44, .62) + puff(604, 84, .74) + puff(440, 22, .4)
    far = ridge(W, H, 196, [(70, 30), (210, 62), (380, 18), (540, 56), (680, 24)], "#D5ECC6")
    near = ridge(W, H, 240, [(60, 36), (230, 8), (420, 14), (620, 44)], "#BFE0A6")
    trees = "".join(
        tree(x, y, k, colour, DAY) for x, y, k, colour in ((62, 220, .42, BLOSSOM), (150, 226, .46, GREEN), (216, 230, .3, BLOSSOM),
                                                           (652, 214, .42, GREEN), (556, 222, .46, BLOSSOM)))
    return svg(W, H, [clouds, far, near, trees, hedge(W, 306, 26, ("#B2D998", "#A9D28F"), 4), rect(0, 306, W, 24, "#AED694")])


def pictures():
    yield "ui", "menu_valley", valley()
