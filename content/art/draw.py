#!/usr/bin/env python3
"""Draws every picture of the game: draw.py OUTDIR writes OUTDIR/<group>/<name>.svg.

Each module beside this file that has a function `pictures()` takes part; it yields (group, name, svg text).
Only files whose text has changed are touched, and pictures that are no longer drawn are removed, so that whoever
renders them can go by the files' times.
"""
import importlib
import sys
from pathlib import Path


def main(out):
    here = Path(__file__).resolve().parent
    sys.path.insert(0, str(here))
    drawn, written = {}, 0
    for file in sorted(here.glob("*.py")):
        if file.stem == "draw": continue
        module = importlib.import_module(file.stem)
        for group, name, text in getattr(module, "pictures", lambda: ())():
            target = out / group / (name + ".svg")
            if target in drawn: sys.exit("%s/%s is drawn by %s and by %s" % (group, name, drawn[target], file.name))
            drawn[target] = file.name
            if target.exists() and target.read_text(encoding="utf-8") == text: continue
            target.parent.mkdir(parents=True, exist_ok=True)
            target.write_text(text, encoding="utf-8")
            written += 1
    stale = [f for folder in {t.parent for t in drawn} for f in folder.glob("*.svg") if f not in drawn]
    for file in stale: file.unlink()
    if written or stale:
        print("%d pictures, %d written, %d removed" % (len(drawn), written, len(stale)))


if __name__ == "__main__":
    if len(sys.argv) != 2: sys.exit("usage: draw.py OUTDIR")
    main(Path(sys.argv[1]))
