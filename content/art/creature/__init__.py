"""The parts from which the Gnarlets are put together: bodies, faces, what they wear and carry."""
