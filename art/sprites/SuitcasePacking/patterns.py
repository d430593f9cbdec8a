"""The shells' patterns and the table's planks. All repeat."""
import random

from paint import *
from svg import staggered, tile


def scattered(ground, mark):
    """A mark, drawn about the origin, twice in each tile."""
    return tile(128, ground.color, staggered(mark))


def zigzag(y, paint):
    return f'<path d="M-32 {y + 24} l32 -24 32 24 32 -24 32 24 32 -24 32 24" fill="none" stroke="{paint.color}" stroke-width="11"/>'


def planks():
    chance, marks = random.Random(4), ''
    for i, tone in enumerate(('#FFD59E', '#FBCA90', '#FFD9A6', '#FDCF97')):
        left = 128 * i
        marks += f'<rect x="{left}" width="128" height="512" fill="{tone}"/>'
        for grain in range(5):
            x, sway = left + 16 + 24 * grain + chance.uniform(-6, 6), chance.uniform(-14, 14)
            marks += (f'<path d="M{x:.0f} 0 q{sway:.0f} 128 0 256 t0 256" fill="none" stroke="#D99A58" opacity=".3" '
                      f'stroke-width="{chance.choice((2, 3, 4))}" stroke-linecap="round" '
                      f'stroke-dasharray="{chance.choice(("190 66", "90 38", "400 112"))}" '
                      f'stroke-dashoffset="{chance.randrange(512)}"/>')
        marks += f'<rect x="{left}" width="4" height="512" fill="#CF9457"/>'
        marks += f'<rect x="{left + 4}" width="3" height="512" fill="#FFE6BE"/>'
    return tile(512, '#F4CF9D', marks)


SPRITES = {
    'Dots': scattered(CORAL, f'<circle r="11" fill="{CREAM.color}" opacity=".85"/>'),
    'Stripes': tile(128, RED.color, f'<path d="M0 0 H20 L0 20 Z M128 0 V20 L20 128 H0 Z" fill="{WHITE.color}"/>'),
    'Diamonds': scattered(CREAM, f'<path d="M0 -24 L18 0 0 24 -18 0 Z" fill="{YELLOW.color}"/>'),
    'Zigzag': tile(128, GREEN_DARK.color, zigzag(20, ORANGE) + zigzag(84, YELLOW)),
    'Bolts': scattered(NAVY, f'<path d="M8 -24 L-13 3 H-2 L-8 24 13 -4 H2 Z" fill="{CORAL.color}"/>'),
    'Stars': scattered(VIOLET, f'<path d="M0 -20 L6 -9 19 -6 10 3 12 16 0 11 -12 16 -10 3 -19 -6 -6 -9 Z" '
                               f'fill="{YELLOW.color}"/>'),
    'Planks': planks(),
}
