"""The arrows, and what the monitor shows: a card with the icon of a profession, or a stamp."""
from paint import CREAM, GREEN, GREEN_DARK, INK, ORANGE, RED, TEAL, TEAL_DARK, VIOLET, VIOLET_DARK, WOOD, WOOD_DARK, \
    YELLOW
from svg import centred


def slab(width, height, corner, style, x=0, y=0):
    return f'<rect x="{x - width / 2}" y="{y - height / 2}" width="{width}" height="{height}" rx="{corner}" {style}/>'


def solid(path, color, swell=6):
    return f'<path d="{path}" fill="{color}" stroke="{color}" stroke-width="{swell}"/>'


def line(path, color, width):
    return f'<path d="{path}" fill="none" stroke="{color}" stroke-width="{width}"/>'


def arrow():
    """Points to the right, and has its pivot on its tip. Flat, with a tail that fades like a swipe, since it is no
    button; white, so that it can be tinted."""
    fade = '<linearGradient id="fade" gradientUnits="userSpaceOnUse" x1="-202" x2="-112">' \
           '<stop stop-color="#000"/><stop offset="1" stop-color="#FFF"/></linearGradient>' \
           '<mask id="tail"><rect x="-202" y="-120" width="404" height="240" fill="url(#fade)"/></mask>'
    outline = 'M-187 -42 H90 V-86 L182 0 L90 86 V42 H-187Z'
    return centred(404, 240, f'{fade}<g mask="url(#tail)">{solid(outline, "#FFF", 30)}</g>',
                   more='data-pivot="0.97 0.5"')


def card():
    """With a rule under its heading."""
    return centred(660, 340, slab(660, 340, 26, 'fill="#31486E"') + line('M-300 -104 H300', TEAL.color, 5)
               + ''.join(f'<circle cx="{x}" cy="-135" r="8" fill="{YELLOW.color}"/>' for x in (244, 268, 292)))


def stamp(paint):
    """A rubber stamp's print on a label; the ink has missed specks and bits of the edge."""
    specks = ''.join(f'<circle cx="{i * 137 % 571 - 285}" cy="{i * i * 53 % 221 - 110}" r="{1.4 + i % 4 * .8}"/>'
                     for i in range(90))
    nicks = ''.join(f'<ellipse cx="{i * 211 % 541 - 270}" cy="{110 if i % 2 else -110}" rx="{4 + i % 5 * 3}" '
                    f'ry="{2 + i % 3 * 2}"/>' for i in range(26))
    nicks += ''.join(f'<ellipse cx="{280 if i % 2 else -280}" cy="{i * 67 % 171 - 85}" rx="{2 + i % 3 * 2}" ry="7"/>'
                     for i in range(8))
    whole = slab(576, 236, 0, 'fill="#FFF"')
    ink = slab(560, 220, 34, f'fill="{paint.color}"') \
        + slab(516, 176, 20, f'fill="none" stroke="{CREAM.color}" stroke-width="9"')
    return centred(576, 236, slab(576, 236, 42, f'fill="{CREAM.color}"') + f'<mask id="worn">{whole}<g opacity=".45">{specks}</g>{nicks}'
                         f'</mask><g mask="url(#worn)">{ink}</g>')


def note():
    heads = ''.join(f'<ellipse cx="{x}" cy="{y}" rx="24" ry="20" fill="{VIOLET.color}"/>' for x, y in ((-39, 44), (27, 32)))
    return centred(160, 160, heads + line('M-22 42 V-40 M44 30 V-52', VIOLET.color, 14)
               + solid('M-24 -44 L46 -58 V-34 L-24 -20Z', VIOLET_DARK.color, 11))


def suitcase():
    straps = ''.join(slab(14, 88, 0, f'fill="{YELLOW.color}"', x, 12) for x in (-34, 34))
    return centred(160, 160, line('M-22 -30 V-50 H22 V-30', TEAL_DARK.color, 14)
               + slab(128, 88, 18, f'fill="{TEAL_DARK.color}"', y=18) + slab(128, 84, 18, f'fill="{TEAL.color}"', y=10)
               + straps)


def helmet():
    star = 'M0 -38 L7 -23 L23 -21 L11 -10 L14 6 L0 -2 L-14 6 L-11 -10 L-23 -21 L-7 -23Z'
    return centred(160, 160, line('M-40 28 Q-36 58 0 58 Q36 58 40 28', WOOD_DARK.color, 11)
               + solid('M-56 20 Q-58 -56 0 -56 Q58 -56 56 20Z', GREEN.color)
               + line('M-62 23 H62', GREEN_DARK.color, 18) + solid(star, YELLOW.color))


def lectern():
    return centred(160, 160, line('M-16 -24 Q-16 -50 8 -54', INK.color, 9) + line('M10 -55 L24 -58', INK.color, 20)
               + solid('M-40 -8 H40 L28 52 H-28Z', WOOD.color) + line('M-50 -16 H50', WOOD_DARK.color, 20)
               + line('M-36 57 H36', WOOD_DARK.color, 14)
               + f'<circle cy="20" r="15" fill="{YELLOW.color}" stroke="{ORANGE.color}" stroke-width="5"/>')


SPRITES = {
    'Arrow': arrow(),
    'Card': card(),
    'Band': centred(420, 92, slab(420, 92, 28, 'fill="#FFF"')),
    'IconDisc': centred(200, 200, f'<circle r="98" fill="{CREAM.color}"/>'),
    'CorrectStamp': stamp(GREEN),
    'WrongStamp': stamp(RED),
    'Note': note(),
    'Suitcase': suitcase(),
    'Helmet': helmet(),
    'Lectern': lectern(),
}
