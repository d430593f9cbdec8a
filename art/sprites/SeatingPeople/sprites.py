"""The cabin's signs, the frame of a post, and the textures of floors and walls."""
import random

from paint import *
from svg import svg

LIP = '#E5D3B3'


def texture(ground, marks, size=256):
    return svg(size, size, f'<rect width="100" height="100" fill="{ground}"/>{marks}',
               'viewBox="0 0 100 100" data-repeats="true"')


def sign(outline, lip=8, face=CREAM.color, edge=LIP):
    """Its face lies over a lip and a soft shadow."""
    return ''.join(f'<path d="{outline}" transform="translate(0 {down})" fill="{colour}" stroke="{colour}" '
                   f'stroke-width="12" stroke-linejoin="round" opacity="{opacity}"/>'
                   for down, colour, opacity in ((2 * lip, INK.color, .25), (lip, edge, 1), (0, face, 1)))


def stains(seed, colour, opacity, count=3):
    dice, marks = random.Random(seed), ''
    for _ in range(count):
        x, y = dice.uniform(18, 82), dice.uniform(18, 82)
        marks += ''.join(f'<circle cx="{x + dice.uniform(-reach, reach):.1f}" '
                         f'cy="{y + dice.uniform(-reach, reach):.1f}" r="{radius}"/>'
                         for radius, reach in ((7, 0), (5, 7), (4, 8), (2, 14), (1.5, 15)))
    return f'<g fill="{colour}" opacity="{opacity}">{marks}</g>'


def carpet(more=''):
    """Apricot, dark enough for the yellow line, with little planes and stars."""
    plane = 'M0 -9 l2 2 v4 l8 5 v2.5 l-8 -2 v4 l3 2.5 v1.5 l-5 -1 l-5 1 v-1.5 l3 -2.5 v-4 l-8 2 v-2.5 l8 -5 v-4z'
    marks = ''.join(f'<path d="{plane}" transform="translate({at} {at}) rotate(35)"/>' for at in (25, 75))
    marks += ''.join(f'<path d="M{x} {y - 4} l1.2 2.8 2.8 1.2 -2.8 1.2 -1.2 2.8 -1.2 -2.8 -2.8 -1.2 2.8 -1.2z"/>'
                     for x, y in ((75, 25), (25, 75)))
    return texture('#EBAE7C', f'<g fill="#F5CBA2" stroke="#F5CBA2" stroke-width="1.5" stroke-linejoin="round">{marks}</g>{more}')


def parquet(more=''):
    tones = ('#A86C3E', '#9A6239', '#B37746', '#A0673B')
    boards = ''.join(f'<rect x="{25 * column}" y="{y + column % 2 * 25}" width="25" height="50" '
                     f'fill="{tones[(column * 3 + y // 50 % 2 * 2) % 4]}" stroke="#7E4D2B" stroke-width="1.2"/>'
                     for column in range(4) for y in (-50, 0, 50))
    return texture(WOOD_DARK.color, boards + more)


def panels(more=''):
    seams = '<path d="M50 0 V100" stroke="#DDD9D6" stroke-width="2.5"/>'
    seams += '<rect y="80" width="100" height="20" fill="#E6E2DF"/>'
    return texture('#FFFFFF', seams + more, 128)


def centre_line(marks):
    """White on nothing: the level tints it."""
    return svg(64, 128, f'<g fill="none" stroke="#FFF" stroke-linecap="round" stroke-linejoin="round">{marks}</g>',
               'data-repeats="true"')


def post():
    return svg(560, 720, '<rect x="12" y="24" width="540" height="690" rx="30" fill="#141D30" opacity=".35"/>'
               f'<rect x="10" y="16" width="540" height="684" rx="28" fill="{LIP}"/>'
               f'<rect x="10" y="6" width="540" height="684" rx="28" fill="{CREAM.color}"/>')


SPRITES = {
    'Bubble': svg(320, 230, sign('M110 12 H246 a60 60 0 0 1 60 60 V132 a60 60 0 0 1 -60 60 H110 a60 60 0 0 1 -54 -36 '
                                 'L10 150 L50 112 V72 a60 60 0 0 1 60 -60 Z', 8, YELLOW.color, ORANGE.color),
                  'data-pivot="0.02 0.35"'),
    'Tag': svg(170, 108, sign('M40 8 H148 a12 12 0 0 1 12 12 V74 a12 12 0 0 1 -12 12 H40 L10 62 V32 Z', 5, WHITE.color, VIOLET_DARK.color)
               + f'<path d="M38 3 H148 a17 17 0 0 1 17 17 V74 a17 17 0 0 1 -17 17 H38 L5 64 V30 Z" fill="none" '
               f'stroke="{VIOLET_DARK.color}" stroke-width="6" stroke-linejoin="round"/>'
               + f'<circle cx="28" cy="47" r="11" fill="{ORANGE.color}"/>'
               f'<circle cx="28" cy="47" r="6" fill="{INK.color}"/>'),
    'Ring': svg(200, 200, f'<circle cx="100" cy="100" r="88" fill="{CREAM.color}" fill-opacity=".9" '
                f'stroke="{YELLOW.color}" stroke-width="20"/>'),
    'PostFrame': post(),
    'Tape': svg(200, 64, '<path d="M4 4 H196 l-10 14 10 14 -10 14 10 14 H4 l10 -14 -10 -14 10 -14z" '
                f'fill="{PINK.color}"/>'),
    'Carpet': carpet(),
    'CarpetStained': carpet(stains(4, '#3D3324', .55, 2)),
    'Parquet': parquet(),
    'ParquetStained': parquet(stains(9, '#3F3A1C', .5, 2)),
    'Panels': panels(),
    'PanelsStained': panels(stains(2, '#6B5226', .5, 4)),
    'Arrows': centre_line('<path d="M12 76 L32 52 L52 76" stroke-width="13"/>'),
    'Dashes': centre_line('<path d="M32 36 V92" stroke-width="18"/>'),
}
