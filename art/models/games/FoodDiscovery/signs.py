"""What shows the finger its way. The scene shows it at a tenth of this size."""
from math import cos, pi

from paint import *
from shape import *

from .prints import GRIP


def arrow_outline(length, shaft, head):
    """Along +y, about its middle; shaft and head are half as wide as they look."""
    half, neck = length / 2, length / 2 - head * 1.1
    return [(-shaft, -half), (shaft, -half), (shaft, neck), (head, neck), (0, half), (-head, neck), (-shaft, neck)]


def arrow():
    """Lies flat, and nods the way that it points."""
    sign = plate(arrow_outline(.82, .13, .3), .05, GRIP, .015, back=False)
    sign += cutout(arrow_outline(.62, .065, .185), CORAL_DARK.glowing(.2)).at(0, -.005, .027)
    return Assembly().add('Arrow', (0, 0, 0), sign).clip('Nod', .8, lambda t: {'Arrow': Move((0, .08 * cos(2 * pi * t), 0))})


MODELS = {
    'Arrow': arrow,
}
