"""The grid of the suitcase, as it is stitched into the lining and into the cloth."""
from shape import *

CELL = .4
COLUMNS, ROWS = 4, 2


def stitches(width, depth, paint, count=4):
    """A dashed line round a rectangle."""
    def seam(length, distance):
        dashes = join(panel(length / count * .55, .012, paint).at(length * ((i + .5) / count - .5), distance, 0)
                      for i in range(count))
        return dashes + dashes.copy().turn(z=180)
    return seam(width, depth / 2) + seam(depth, width / 2).turn(z=90)


def quilted_column(paint, thread):
    """Two padded squares about their middle; their top is at height 0."""
    pad = rounded_body(CELL - .02, CELL - .02, .045, [(-.012, 0), (-.003, .012), (-.001, .04)], paint, 2, bottom=False)
    pad += stitches(CELL - .11, CELL - .11, thread)
    return join(pad.copy().at(0, CELL * (row - .5), 0) for row in range(ROWS))


def column_middle(column):
    return CELL * (column - (COLUMNS - 1) / 2)
