"""The roulette: a luggage scale. Both pictures have their pivot on the needle's hub."""
from math import cos, radians, sin

WIDTH, HEIGHT, HUB_X, HUB_Y = 1000, 720, 500, 590
# Degrees from the top. The inner ones are those of the class Roulette.
BORDERS = (-58, -35, -14.5, 14.5, 35, 58)
ZONES = ('#12A5B4', '#8A74E6', '#FFC233', '#8A74E6', '#12A5B4')


def point(radius, degrees):
    return f'{radius * sin(radians(degrees)):.1f} {-radius * cos(radians(degrees)):.1f}'


def half_round(radius, below, color, drop=0):
    return (f'<path d="M{-radius} {below} V0 A{radius} {radius} 0 0 1 {radius} 0 V{below} Z" fill="{color}" '
            f'stroke="{color}" stroke-width="60" stroke-linejoin="round" transform="translate(0 {drop})"/>')


def zone(start, end, color, inner=240, outer=418):
    return (f'<path d="M{point(outer, start)} A{outer} {outer} 0 0 1 {point(outer, end)} L{point(inner, end)} '
            f'A{inner} {inner} 0 0 0 {point(inner, start)} Z" fill="{color}" stroke="#FFF3DC" stroke-width="7" '
            'stroke-linejoin="round"/>')


def tick(degrees, inner, outer):
    return f'<path d="M{point(inner, degrees)} L{point(outer, degrees)}" stroke="#6C7C90" stroke-width="9" stroke-linecap="round"/>'


def star(x, y):
    corners = ' L'.join(point(22 if i % 2 else 42, 36 * i) for i in range(10))
    return ''.join(f'<path d="M{corners} Z" fill="{color}" stroke="{color}" stroke-width="14" stroke-linejoin="round" '
                   f'transform="translate({x} {y + drop})"/>' for color, drop in (('#F29A1F', 7), ('#FFC233', 0)))


def dial():
    parts = ['<rect x="-150" y="-566" width="300" height="170" rx="56" fill="none" stroke="#A9B7C4" stroke-width="36"/>',
             '<rect x="-104" y="-589" width="208" height="48" rx="24" fill="#FF6A55"/>',
             half_round(456, 72, '#0B7F93', 22), half_round(456, 72, '#12A5B4'),
             half_round(412, 34, '#E5D3B3'), half_round(408, 30, '#FFF3DC', 6)]
    parts += [zone(start, end, color) for start, end, color in zip(BORDERS, BORDERS[1:], ZONES)]
    parts += [tick(degrees, 180 if degrees % 30 == 0 else 198, 218) for degrees in range(-90, 91, 10)]
    parts += [star(side * 325, -60) for side in (-1, 1)]
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{WIDTH}" height="{HEIGHT}" '
            f'viewBox="{-HUB_X} {-HUB_Y} {WIDTH} {HEIGHT}" data-pivot="0.5 {1 - HUB_Y / HEIGHT:.4f}">{"".join(parts)}</svg>')


NEEDLE = '''<svg xmlns="http://www.w3.org/2000/svg" width="128" height="400" viewBox="-64 -336 128 400" data-pivot="0.5 0.16">
<path d="M0 -296 L27 0 H-27 Z" fill="#FFFFFF" stroke="#FFFFFF" stroke-width="22" stroke-linejoin="round"/>
<path d="M0 -296 L27 0 H-27 Z" fill="#FF6A55" stroke="#FF6A55" stroke-width="10" stroke-linejoin="round"/>
<path d="M0 -296 L31 0 H0 Z" fill="#D94A45"/>
<circle r="56" fill="#D94A45"/><circle r="47" fill="#FF6A55"/><circle r="19" fill="#FFF3DC"/></svg>'''

SPRITES = {'Dial': dial(), 'Needle': NEEDLE}
