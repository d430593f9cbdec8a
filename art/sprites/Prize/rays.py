"""What shines behind a prize. Gold that fades over blue turns muddy, so only the white fades."""
from math import cos, radians, sin

from svg import centred

RAYS = 12
LIGHT = """<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="254">
<stop offset=".2" stop-color="#FFFFFF" stop-opacity=".8"/><stop offset=".6" stop-color="#A8ECFF" stop-opacity=".45"/>
<stop offset="1" stop-color="#7FD3EA" stop-opacity="0"/></radialGradient>
<radialGradient id="halo"><stop offset=".25" stop-color="#5CCBF5" stop-opacity=".9"/>
<stop offset="1" stop-color="#3FB2E6" stop-opacity="0"/></radialGradient>"""


def point(radius, degrees):
    return f'{radius * sin(radians(degrees)):.1f} {-radius * cos(radians(degrees)):.1f}'


def ray(degrees):
    return f'<path d="M0 0 L{point(256, degrees - 8)} L{point(256, degrees + 8)} Z" fill="url(#ray)"/>'


def spark(degrees, reach):
    """A golden drop that flies outwards."""
    return (f'<path d="M0 {62 - reach} L-4.5 {-reach} a4.5 4.5 0 0 1 9 0 Z" fill="#FFD04D" '
            f'transform="rotate({degrees})"/>')


def rays():
    step = 360 / RAYS
    parts = [ray(step * i) + spark(step * (i + .5), 190 if i % 2 else 168) for i in range(RAYS)]
    return centred(512, 512, f'<defs>{LIGHT}</defs><circle r="250" fill="url(#halo)"/>{"".join(parts)}')


SPRITES = {'Rays': rays()}
