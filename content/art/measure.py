#!/usr/bin/env python3
"""How much room a drawing takes, so that pictures of many shapes fill their frames alike."""
import math
import re
import xml.etree.ElementTree as xml


def extent(art):
    """(left, top, right, bottom) of a drawing."""
    found = []

    def walk(node, m):
        for kind, values in re.findall(r"(\w+)\(([^)]*)\)", node.get("transform", "")):
            v = [float(n) for n in values.split()]
            if kind == "translate": m = times(m, (1, 0, 0, 1, v[0], v[1]))
            elif kind == "scale": m = times(m, (v[0], 0, 0, v[-1], 0, 0))
            else:
                a, px, py = math.radians(v[0]), *(v[1:] or (0, 0))
                m = times(times(times(m, (1, 0, 0, 1, px, py)),
                                (math.cos(a), math.sin(a), -math.sin(a), math.cos(a), 0, 0)), (1, 0, 0, 1, -px, -py))
        w = float(node.get("stroke-width", 0)) / 2
        at = lambda name: float(node.get(name))
        if node.tag == "ellipse": points = [(at("cx") + i * at("rx"), at("cy") + j * at("ry")) for i, j in ((0, 1), (0, -1), (1, 0), (-1, 0))]
        elif node.tag == "rect": points = [(at("x") + i * at("width"), at("y") + j * at("height")) for i in (0, 1) for j in (0, 1)]
        elif node.tag == "path": points = list(along(node.get("d")))
        else: points = []
        for x, y in points:
            x, y = m[0] * x + m[2] * y + m[4], m[1] * x + m[3] * y + m[5]
            s = w * math.hypot(m[0], m[1])
            found.extend(((x - s, y - s), (x + s, y + s)))
        if node.tag != "clipPath" and not node.get("clip-path"):
            for child in node: walk(child, m)

    def times(m, n):
        return (m[0] * n[0] + m[2] * n[1], m[1] * n[0] + m[3] * n[1], m[0] * n[2] + m[2] * n[3], m[1] * n[2] + m[3] * n[3],
                m[0] * n[4] + m[2] * n[5] + m[4], m[1] * n[4] + m[3] * n[5] + m[5])

    walk(xml.fromstring("<g>" + art + "</g>"), (1, 0, 0, 1, 0, 0))
    xs, ys = zip(*found)
    return min(xs), min(ys), max(xs), max(ys)


def along(d):
    """Points of a path: ends of its pieces, and curves at their quarters."""
    x = y = 0.0
    start = (0, 0)
    for command, values in re.findall(r"([A-Za-z])([^A-Za-z]*)", d):
        v = [float(n) for n in re.findall(r"-?\d*\.?\d+", values)]
        relative, command = command.islower(), command.upper()
        size = {"M": 2, "L": 2, "C": 6, "Q": 4, "H": 1, "V": 1, "Z": 1}[command]
        if command == "Z": x, y = start
        for i in range(0, len(v) - size + 1, size):
            piece = v[i:i + size]
            if command in "HV":
                x, y = (piece[0] + (x if relative else 0), y) if command == "H" else (x, piece[0] + (y if relative else 0))
            else:
                p = [(x, y)] + [(a + (x if relative else 0), b + (y if relative else 0))
                                for a, b in zip(piece[::2], piece[1::2])]
                for k in (.25, .5, .75) if len(p) > 2 else ():
                    q = p
                    while len(q) > 1: q = [(a[0] + (b[0] - a[0]) * k, a[1] + (b[1] - a[1]) * k) for a, b in zip(q, q[1:])]
                    yield q[0]
                x, y = p[-1]
                if command == "M" and i == 0: start = (x, y)
            yield x, y
