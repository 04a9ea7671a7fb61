#!/usr/bin/env python3
"""Draws every picture of the game: draw.py OUTDIR writes OUTDIR/<group>/<name>.svg.

Each module beside this file that has a function `pictures()` takes part; it yields (group, name, svg text).
Only files whose text has changed are touched, and pictures that are no longer drawn are removed, so that whoever
renders them can go by the files' times. Prints what is wrong, a line each: "art/bag.py:12: why".
"""
import importlib
import sys
import traceback
from pathlib import Path
from xml.parsers.expat import ExpatError, ParserCreate

here = Path(__file__).resolve().parent


def place(fault):
    """The innermost line of ours that failed."""
    steps = [(step.filename, step.lineno) for step in traceback.extract_tb(fault.__traceback__)]
    if isinstance(fault, SyntaxError): steps.append((fault.filename, fault.lineno))
    file, line = [step for step in steps if Path(step[0] or "").is_relative_to(here)][-1]
    return "%s:%d" % (Path(file).relative_to(here.parent), line)


def main(out):
    sys.path.insert(0, str(here))
    drawn, written, told, faults = {}, 0, [], []
    for file in sorted(here.glob("*.py")):
        if file.stem == "draw": continue
        try:
            for group, name, text in getattr(importlib.import_module(file.stem), "pictures", lambda: ())():
                target = out / group / (name + ".svg")
                if target in drawn: raise ValueError("%s/%s is drawn by %s already" % (group, name, drawn[target]))
                drawn[target] = file.name
                if target.exists() and target.read_text(encoding="utf-8") == text: continue
                try: ParserCreate().Parse(text, True)
                except ExpatError as fault: raise ValueError("%s/%s is no SVG: %s" % (group, name, fault))
                target.parent.mkdir(parents=True, exist_ok=True)
                target.write_text(text, encoding="utf-8")
                written += 1
        except SystemExit as fault: told.append(str(fault)) # of the tables, where other modules would fail as well
        except Exception as fault: faults.append("%s: %s: %s" % (place(fault), type(fault).__name__, getattr(fault, "msg", fault)))
    if told or faults: sys.exit(print(*dict.fromkeys(told or faults), sep="\n") or 1)
    stale = [f for folder in {t.parent for t in drawn} for f in folder.glob("*.svg") if f not in drawn]
    for file in stale: file.unlink()
    if written or stale:
        print("%d pictures, %d written, %d removed" % (len(drawn), written, len(stale)))


if __name__ == "__main__":
    if len(sys.argv) != 2: sys.exit("usage: draw.py OUTDIR")
    main(Path(sys.argv[1]))
