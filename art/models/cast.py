"""All characters by the names under which the game knows them.

Each has one silhouette on the head, one thing in the hand and two colours, so that one can tell them apart when they are
a finger's breadth high, from behind too.
"""
import children
import staff
import stars
import travellers

CHARACTERS = {**travellers.CHARACTERS, **stars.CHARACTERS, **staff.CHARACTERS, **children.CHARACTERS}
MODELS = {'Figure/' + name: make for name, make in CHARACTERS.items()}
