#!/usr/bin/env python3
"""The Gnarlets' pictures, drawn by the recipe in column `_look` of the creature tables.

A recipe is a line of key=value pairs:

    body=drop colour=#9CCF7E mood=glad skin=belly top=sprout

body, colour, tint    the body, its colour, and a second colour for what belongs to the body
skin                  patterns on the body
mood (or eyes, mouth) the face
top, back, front, look, left, right
                      what is worn on the head, on the back, over the chest, before the eyes, and held in either hand
All but the colours may name several parts, joined by commas; a part's own colours follow it after colons:
`top=cap:berry:paper,bird`. `cap*1.2@10/-20:berry` is a larger one, moved right and up. A colour is #RRGGBB or a
name of the kit.
"""
import re
from pathlib import Path

import kit
from kit import *
from creature.bodies import BODIES
from creature.faces import MOODS, face
from creature.wear import BACKS, FRONTS, HANDS, LOOKS, TOPS
from measure import along, extent

TABLES = Path(__file__).resolve().parent.parent / "tables"
KEYS = "body colour tint skin mood eyes mouth top back front look left right".split()


def colour(name):
    """#RRGGBB, or a colour of the kit by name."""
    if re.fullmatch("#[0-9A-Fa-f]{6}", name): return name
    if re.fullmatch("[a-z]+", name) and str(getattr(kit, name.upper(), "")).startswith("#"): return getattr(kit, name.upper())
    raise ValueError("no colour " + name)


SKINS = {
    "belly": lambda c, t, b: ellipse(b.face[0], -12, 50, 46, t or shade(c, .5)),
    "dots": lambda c, t, b: [ellipse(x, y, r, r * .88, t or shade(c, .42))
                             for x, y, r in ((-54, -30, 11), (46, -24, 14), (8, -14, 9), (54, -112, 11), (-46, -122, 9),
                                   (4, -150, 10))],
    "stripes": lambda c, t, b: [stroke("M-130 %s Q0 %s 130 %s" % (y, y + 24, y), t or shade(c, -.18), 13)
                                for y in (-188, -160, -34, -8)],
    "dip": lambda c, t, b: path("M-140 -46 Q-100 -26 -70 -44 Q-35 -62 0 -42 Q35 -24 70 -44 Q100 -60 140 -40 V20 H-140 Z",
                                t or shade(c, -.25), "none"),
    "drip": lambda c, t, b: path("M-140 -260 H140 V{0} Q100 {0} 78 {1} Q62 {2} 46 {1} Q30 {0} 14 {1} Q-4 {3} -20 {1} Q-40 {0} -54 {1} Q-70 {2} -84 {1} Q-110 {0} -140 {1} Z".format(
        *[b.face[1] + d for d in (-42, -34, -8, -14)]), t or shade(c, .4), "none"),
    "stars": lambda c, t, b: [star(x, y, r, t or HONEY, 0)
                              for x, y, r in ((-56, -30, 13), (50, -26, 16), (2, -14, 10), (52, -116, 12), (-48, -122, 10),
                                    (2, -146, 11))],
    "hearts": lambda c, t, b: [heart(x, y, r, t or BERRY, 0)
                               for x, y, r in ((-56, -28, 10), (50, -24, 12), (0, -14, 8), (54, -114, 9), (-48, -120, 8))],
    "checks": lambda c, t, b: [stroke("M-130 %s H130" % y, t or shade(c, .35), 9, opacity=.7)
                               for y in range(-220, 10, 34)] + [stroke("M%s -240 V10" % x, t or shade(c, .35), 9,
                                   opacity=.7) for x in range(-102, 110, 34)],
    "rainbow": lambda c, t, b: [stroke("M-130 {0} Q0 {1} 130 {0}".format(b.face[1] + 90 - i * 12, b.face[1] + 108 - i * 12),
                                       k, 13) for i, k in enumerate(("#F2A0B4", "#F7C58A", "#FBE79A", "#B5DDA0",
                                                                     "#A6D3E8"))],
}


def parts(text, table, what, size=1):
    """The parts named in a recipe's value, drawn: (picture, how far to the right, how far down)."""
    for word in filter(None, (text or "").split(",")):
        word, *colours = word.split(":")
        name, scale, dx, dy = re.fullmatch(r"(\w+)(?:\*([\d.]+))?(?:@(-?\d+)/(-?\d+))?", word).groups()
        if name not in table: raise ValueError("no %s called %s" % (what, name))
        yield group(table[name](*[colour(k) for k in colours]), 0, 0, size * float(scale or 1)), int(dx or 0), int(dy or 0)


def creature(look, mood=None):
    """The figure, standing on y = 0. A mood given here takes the place of the recipe's own."""
    recipe = dict(pair.split("=", 1) for pair in look.split())
    for key in recipe:
        if key not in KEYS: raise ValueError("'%s' is none of: %s" % (key, " ".join(KEYS)))
    body = BODIES[recipe.get("body", "drop")]
    c = colour(recipe.get("colour", "leaf"))
    t = colour(recipe["tint"]) if "tint" in recipe else shade(c, .5)
    eyes, mouth = MOODS[mood or recipe.get("mood", "calm")]
    if mood is None: eyes = recipe.get("eyes", eyes)
    if mood is None or recipe.get("mouth") in ("beak", "nose", "pinknose", "none"): mouth = recipe.get("mouth", mouth)

    (fx, fy), (tx, ty), (hx, hy) = body.face, body.top, body.hand
    edge = list(along(body.outline))
    ground = max(y for x, y in edge) - 30
    feet = [x for x, y in edge if y > ground]
    out = [shadow((min(feet) + max(feet)) / 2, 4, (max(feet) - min(feet)) / 2 + 14, 12)]

    def worn(key, table, what, x, y, size=1):
        return [group(art, x + dx, y + dy) for art, dx, dy in parts(recipe.get(key), table, what, size)]

    out += worn("back", BACKS, "back", fx * .5, fy)
    if body.behind: out.append(body.behind(c, t))
    if body.feet is not None: out += [ellipse(s * body.feet, -2, 18, 11, shade(c, -.2), INK, LINE) for s in (-1, 1)]
    inside = [body.inside(c, t)] if body.inside else []
    for word in filter(None, recipe.get("skin", "").split(",")):
        name, _, k = word.partition(":")
        inside.append(SKINS[name](c, colour(k) if k else None, body))
    out.append(solid(body.outline, c, inside, gloss=(fx - body.gap - 18, fy - 34, 17)))
    if body.over: out.append(body.over(c, t))
    out += worn("front", FRONTS, "front", fx, fy + 46)
    out.append(face(fx, fy, body.gap, eyes, mouth))
    out += worn("look", LOOKS, "look", fx, fy, body.gap / 29)
    out += worn("top", TOPS, "top", tx, ty, body.hat)
    for key, side in (("left", -1), ("right", 1)):
        x = hx if side > 0 else 2 * fx - hx
        for art, dx, dy in parts(recipe.get(key), HANDS, "thing to hold"):
            out += [group(art, x + side * 12 + dx, hy + dy, (side, 1)),
                    ellipse(x + side * 8, hy, 13, 12, shade(c, -.06), INK, 6)]
    return join(out)


def glow(rank, size):
    """What a rare creature stands before: glints, and for the rarest a wreath of light as well."""
    if not rank: return ""
    k = size / 160
    out = [group([sparkle(x, y, r, HONEY, stroke=INK, stroke_width=3, stroke_linejoin="round")
                  for x, y, r in ((15, 22, 13), (146, 15, 11), (149, 142, 9))], 0, 0, k)]
    if rank == "plus":
        rays = [group(path("M-9 -58 L0 %s L9 -58 Z" % (-78 if i % 2 else -72), "#FFD56B", "#FFD56B", 4), 80, 80, 1,
                      i * 22.5) for i in range(16)]
        out.insert(0, group([rays, circle(80, 80, 66, "#FFE491"), circle(80, 80, 58, "#FFF3C4")], 0, 0, k))
    return out


def framed(art, box, size, margin, rank="", ground=False):
    """The figure in a square picture: as large as it goes, or standing on the picture's lower edge."""
    left, top, right, bottom = box
    room = size - 2 * margin
    s = min(room / (right - left), room / (bottom - top))
    y = size - margin - bottom * s if ground else (size - (top + bottom) * s) / 2
    return svg(size, size, [glow(rank, size), group(art, (size - (left + right) * s) / 2, y, s)], pivot=(.5, .94) if ground else None)


# Pictures

def rows(table):
    """The rows of a table and of its parts, each a dict of cells; "" says where it is written."""
    for file in sorted(TABLES.glob(table + ".tsv")) + sorted(TABLES.glob(table + ".*.tsv")):
        head, *lines = file.read_text(encoding="utf-8").splitlines()
        for number, line in enumerate(lines, 2):
            yield {"": "tables/%s:%d" % (file.name, number), **dict(zip(head.split("\t"), line.split("\t")))}


def everyone():
    """(row, rank) of every creature; rank is "", "rare" or "plus"."""
    for row in rows("db_gnar_list_normal"): yield row, ""
    for row in rows("db_gnar_list_rare"): yield row, "rare" if row["check_rare_id"] == "0" else "plus"
    for row in rows("db_gnar_list_mix"): yield row, ""


def unknown():
    """Who has not been met yet: somebody who wonders when you will come. The rare one wears a crown, the organic one leaves."""
    for name, fill, top in (("empty_n", "#E3D0AE", TOPS["sprout"]("#B9CC93", "#B9CC93")),
                            ("empty_r", "#DCC3E2", TOPS["crown"]("#F0D08A", "#F0D08A")),
                            ("empty_r_organic", "#CBD8AC", TOPS["clover"]("#A9C288", "#A9C288"))):
        line = shade(fill, -.34)
        art = (group(top, 0, -166) + path(BODIES["egg"].outline, fill)).replace(INK, line)
        art += group(stroke("M-22 -100 C-22 -132 24 -132 24 -102 C24 -82 0 -82 0 -60", PAPER, 19) + circle(0, -30, 12, PAPER), 0, -58, .62)
        for side in (-1, 1):
            art += circle(side * 27, -50, 15, PAPER) + circle(side * 27 + 2, -54, 8.5, line) + ellipse(side * 50, -29, 11, 7, BERRY, opacity=.32)
        yield "micons", name, framed(art, extent(art), 160, 10)


def pictures():
    yield from unknown()
    wanted = {row["sprite_%d" % n] for row in rows("db_collection_reward") for n in (1, 2, 3)}
    faults = []
    for row, rank in everyone():
        sprite, look = row["sprite"], row["_look"]
        try: art = creature(look)
        except (KeyError, ValueError, AttributeError) as e:
            faults.append("%s: _look: %s" % (row[""], e))
            continue
        box = extent(art)
        icon = framed(art, box, 160, 5, rank)
        yield "micons", sprite, icon
        if sprite in wanted: yield "collections", sprite, icon   # shown among what a collector's quest asks for
        yield "gnarlt", sprite, framed(art, box, 640, 24, rank)
        yield "effects", sprite, framed(art, box, 200, 3, rank, ground=True)
        yield "effects", sprite + "_2", framed(creature(look, "happy"), box, 200, 3, rank, ground=True)
    if faults: raise SystemExit("\n".join(faults))
    for row in rows("db_gnar_list_mix"):   # each also has its corner on a block of the town
        art = creature(row["_look"])
        yield "towns", "piece_" + row["sprite"], framed(art, extent(art), 180, 3, ground=True)
