"""What is printed in a passport, and the marks that the stamps are aimed with."""
from paint import BLUE, CREAM, GREEN, ORANGE, PINK, RED, TEAL, TRACK, VIOLET, WOOD, WOOD_DARK
from svg import centred


def line(path, width=8):
    return f'<path d="{path}" fill="none" stroke-width="{width}"/>'


def solid(path):
    return f'<path d="{path}" stroke-width="4"/>'


def ring(radius, x=0, y=0):
    return f'M{x - radius} {y} a{radius} {radius} 0 1 0 {2 * radius} 0 a{radius} {radius} 0 1 0 {-2 * radius} 0Z'


def square(half, corner):
    side = 2 * (half - corner)
    return f'M{corner - half} {-half} h{side} q{corner} 0 {corner} {corner} v{side} q0 {corner} {-corner} {corner} ' \
           f'h{-side} q{-corner} 0 {-corner} {-corner} v{-side} q0 {-corner} {corner} {-corner}Z'


def inked(color, body, opacity=1.):
    return f'<g fill="{color}" stroke="{color}" opacity="{opacity}">{body}</g>'


OVAL = 'M-72 0 a72 50 0 1 0 144 0 a72 50 0 1 0 -144 0Z'
LABEL = 'M-56 -46 H56 L70 -32 V32 L56 46 H-56 L-70 32 V-32Z'
HEXAGON = 'M-46 -48 H46 L74 0 L46 48 H-46 L-74 0Z'

TRAVELS = {
    'Plane': (BLUE, OVAL, solid('M44 0 Q40 -7 12 -7 L-10 -33 H-19 L-8 -7 L-28 -5 L-37 -16 H-43 L-39 0 L-43 16 H-37 '
                                'L-28 5 L-8 7 L-19 33 H-10 L12 7 Q40 7 44 0Z')),
    'Palm': (TEAL, LABEL, line('M-4 30 Q6 10 2 -16 M2 -16 Q-18 -26 -32 -4 M2 -16 Q22 -26 36 -4 M2 -16 Q-8 -36 -24 -30 '
                               'M2 -16 Q12 -36 28 -30 M-38 33 Q0 22 38 33')),
    'Mountain': (VIOLET, HEXAGON, solid('M-44 26 L-12 -28 L10 8 L22 -8 L44 26Z') + solid(ring(7, 26, -27))),
    'Anchor': (TRACK, OVAL, line('M0 -18 V34 M-15 -7 H15 M-32 8 Q-26 34 0 34 Q26 34 32 8') + line(ring(8, 0, -27), 6)),
    'Sun': (ORANGE, HEXAGON, solid(ring(14)) + line('M0 -27 v-7 M0 27 v7 M-27 0 h-11 M27 0 h11 M19 19 l7 7 '
                                                    'M-19 19 l-7 7 M19 -19 l7 -7 M-19 -19 l-7 -7', 7)),
    'Pyramids': (WOOD, LABEL, solid('M-50 26 L-12 -28 L26 26Z') + line('M16 -2 L26 -12 L52 26 H36', 6)),
    'Boat': (PINK, OVAL, solid('M-36 18 H36 L24 32 H-24Z M4 -36 L32 8 H4Z M-6 -22 V8 H-28Z')),
    'Castle': (WOOD_DARK, HEXAGON, solid('M-34 28 V-26 h12 v12 h14 v-16 h16 v16 h14 v-12 h12 V28 H11 V10 '
                                         'Q0 -6 -11 10 V28Z')),
}


def travel_stamp(paint, frame, picture):
    return centred(160, 112, inked(paint.color, line(frame, 6) + picture, .55))


def verdict(paint, outer, inner, sign):
    """Fresh ink, with a few specks that the rubber missed."""
    specks = ''.join(f'<circle cx="{i * 67 % 171 - 85}" cy="{i * i * 29 % 171 - 85}" r="{1.2 + i % 3 * .6}"/>'
                     for i in range(36))
    return centred(224, 224, inked(paint.color, solid(outer), .16)
               + inked(paint.color, line(outer, 15) + line(inner, 5) + line(sign, 27))
               + f'<g fill="{CREAM.color}" opacity=".7">{specks}</g>')


def slots():
    frames = ''.join(f'<rect x="{x - 120}" y="{y - 70}" width="240" height="140" rx="22"/>'
                     for x in (-135, 135) for y in (-79, 79))
    return centred(540, 320, f'<g fill="none" stroke="#CDB48C" stroke-width="6" stroke-dasharray="14 15">{frames}</g>')


SPRITES = {
    **{name: travel_stamp(*look) for name, look in TRAVELS.items()},
    'Slots': slots(),
    'ConsentPrint': verdict(GREEN, ring(100), ring(80), 'M-42 4 L-13 35 L43 -32'),
    'RejectionPrint': verdict(RED, square(94, 26), square(75, 13), 'M-36 -36 L36 36 M36 -36 L-36 36'),
    'RoundPatch': centred(128, 128, inked('#FFF', solid(ring(56)))),
    'RoundOutline': centred(128, 128, inked('#FFF', line(ring(57), 9) + line('M-12 0 h24 M0 -12 v24', 7))),
    'SquarePatch': centred(128, 128, inked('#FFF', solid(square(53, 16)))),
    'SquareOutline': centred(128, 128, inked('#FFF', line(square(54, 16), 9) + line('M-12 0 h24 M0 -12 v24', 7))),
}
