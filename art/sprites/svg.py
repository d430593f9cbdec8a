"""The frames of the sprites that Python files draw. `more` is further attributes, such as data-border."""

ROUND = 'stroke-linejoin="round" stroke-linecap="round"'


def svg(width, height, body, more=''):
    """(0, 0) is its upper left corner."""
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{width:g}" height="{height:g}" {more}>{body}</svg>'


def centred(width, height, body, scale=1, more=''):
    """(0, 0) is its middle, and its lines are round."""
    return svg(width * scale, height * scale, body,
               f'viewBox="{-width / 2} {-height / 2} {width} {height}" {ROUND} {more}')


def tile(size, ground, marks):
    """A square of a texture that repeats."""
    return svg(size, size, f'<rect width="{size}" height="{size}" fill="{ground}"/>{marks}', 'data-repeats="true"')


def staggered(mark):
    """For a tile of 128: a mark, drawn about the origin, twice."""
    return ''.join(f'<g transform="translate({at} {at})">{mark}</g>' for at in (32, 96))
