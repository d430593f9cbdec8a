"""Both sides of the cards, felt, wood and carpet, and the ring in which a pair vanishes."""
from math import cos, pi, sin

from paint import *
from svg import centred

# The pale disc behind each picture, in a colour that the picture stands out from.
DISCS = {
    'WomanCase': '#B4E9E2', 'Cap': '#FFE08F', 'Passport': '#BFE6F7', 'Airliner': '#7FCDF2', 'Tickets': '#FFD0D8',
    'ManCase': '#D9EFA6', 'Camera': '#FFCDB0', 'Coffee': '#CFC6F7', 'Cat': '#B5D8FA', 'Truck': '#D3E2EC',
    'Food': '#B9EBC4', 'People': '#FFE9A0', 'Armchair': '#C4EEF2', 'ConveyorBelt': '#FBD9A5', 'Bottle': '#FFC6C0',
    'Guitar': '#E0BFF2', 'Scales': '#CDEBD9', 'Planet': '#FFDDBB', 'Tower': '#C3CFFA', 'WaitingRoom': '#F9CBE6',
    'Belt': '#DDD6FA', 'WindMeter': '#9FDCE0', 'Dog': '#C6EDB0', 'Radar': '#FFD57E',
}


def rectangle(width, height, radius, style):
    return f'<rect x="{-width / 2}" y="{-height / 2}" width="{width}" height="{height}" rx="{radius}" {style}/>'


def star(x, y, radius, color, turn=0, points=5, inner=.54):
    corners = ' '.join(f'{r * sin(pi * i / points):.1f},{-r * cos(pi * i / points):.1f}'
                       for i, r in enumerate([radius, radius * inner] * points))
    return (f'<polygon points="{corners}" fill="{color}" stroke="{color}" stroke-width="{min(radius / 4, 5)}" '
            f'transform="translate({x:.1f} {y:.1f}) rotate({turn})"/>')


def back(frame, field, disc):
    """The same design as the cards of the offer, in models/offers.py."""
    body = rectangle(300, 380, 0, f'fill="{frame.color}"') + rectangle(260, 340, 20, f'fill="{field.color}"')
    body += f'<circle r="92" fill="{disc.color}" stroke="{frame.color}" stroke-width="10"/>'
    for corners, paint in ('-68,0 -24,16', WHITE), ('-24,16 -16,56 -6,24', STEEL), ('-6,24 32,48', WHITE):
        body += f'<polygon points="{corners} 56,-44" fill="{paint.color}"/>'
    return centred(300, 380, body + ''.join(star(x, y, 18, frame.color) for x in (-86, 86) for y in (-128, 128)))


def face(disc):
    body = rectangle(300, 380, 0, f'fill="{CREAM.color}"') + f'<circle r="128" fill="{disc}"/>'
    return centred(300, 380, body + ''.join(star(x, y, 13, disc) for x in (-112, 112) for y in (-152, 152)), .6)


def island(x, y, width, height, seed):
    """Green land with a beach, in shallow water."""
    def coast(out):
        places = []
        for i in range(72):
            t = pi * i / 36
            reach = 1 + .16 * sin(3 * t + seed) + .1 * sin(5 * t + 2 * seed) + .05 * sin(8 * t + seed)
            places.append(f'{x + (width * reach + out) * cos(t):.0f},{y + (height * reach + out) * sin(t):.0f}')
        return ' '.join(places)
    return ''.join(f'<polygon points="{coast(out)}" fill="{color}"/>'
                   for out, color in ((20, '#35B9CE'), (7, SAND.color), (0, '#4CCB85')))


def airliner(x, y, turn):
    outline = 'M0-27l6 6v12L30 6v8L6 8v12l9 7v5L0 29l-15 3v-5l9-7V8l-24 6V6L-6-9v-12z'
    return ''.join(f'<path d="{outline}" fill="{color}" stroke="{color}" stroke-width="4" '
                   f'transform="translate({x + off} {y + off}) rotate({turn})"/>'
                   for off, color in ((6, TEAL_DARK.color), (0, WHITE.color)))


def felt():
    """Printed as a pilot's chart. The land keeps to the edges, so that the cards lie on calm water."""
    body = rectangle(620, 960, 0, 'fill="#169FBE"') + '<g fill="none" stroke="#2FB0CB" stroke-width="3">'
    body += ''.join(f'<path d="M{x} -480V480"/>' for x in range(-240, 241, 120))
    body += ''.join(f'<path d="M-310 {y}H310"/>' for y in range(-360, 361, 120))
    body += '<circle r="190" stroke-width="9"/></g>' + star(0, 0, 240, '#2FB0CB', 0, 4, .2)
    body += ''.join(island(*place, seed) for seed, place in enumerate((
        (-235, -410, 125, 78), (270, -390, 70, 60), (-290, 60, 58, 105), (295, -70, 52, 80), (215, 410, 135, 72), (-225, 405, 52, 36))))
    body += (f'<path d="M-160-415Q50-475 255-385M-225 400Q-30 330 135 410M-262 100Q-215 250-225 400M268-70Q215-220 255-385" fill="none" '
             f'stroke="{CREAM.color}" stroke-width="5" stroke-dasharray="3 13"/>')
    body += ''.join(f'<circle cx="{x}" cy="{y}" r="9" fill="{YELLOW.color}" stroke="{WHITE.color}" stroke-width="4"/>'
                    for x, y in ((-160, -415), (255, -385), (-225, 400), (135, 410), (-262, 100), (268, -70)))
    return centred(620, 960, body + airliner(60, -428, 96) + airliner(-40, 372, -86))


def grain():
    body = rectangle(256, 256, 0, 'fill="#E2A566"')
    for i in range(12):
        y, swing = -118 + 21 * i + 5 * sin(i * 2.4), 9 * sin(i * 1.7)
        body += (f'<path d="M-128 {y:.0f}q64 {swing:.0f} 128 0t128 0" fill="none" stroke-width="{2 + i % 3 * 1.5}" '
                 f'stroke="{("#D79857", "#E9B277")[i % 2]}"/>')
    return centred(256, 256, body, more='data-repeats="true"')


def carpet():
    body = rectangle(128, 128, 0, f'fill="{TRACK.color}"')
    body += '<path d="M0-64 64 0 0 64-64 0Z" fill="#5882B2"/>' + star(0, 0, 13, '#7099C6', 0, 4, .4)
    return centred(128, 128, body, more='data-repeats="true"')


def star_ring():
    body = ''
    for i in range(16):
        distance, radius = (214, 34) if i % 2 else (190, 18)
        x, y = distance * sin(pi * i / 8), -distance * cos(pi * i / 8)
        body += star(x, y + 5, radius, ORANGE.color, 22.5 * i) + star(x, y, radius, YELLOW.color if i % 2 else '#FFE9A8', 22.5 * i)
    return centred(512, 512, body)


SPRITES = {
    'Back': back(CREAM, CORAL, CORAL_DARK),
    'PremiumBack': back(YELLOW, VIOLET, VIOLET_DARK),
    **{'Face' + name: face(disc) for name, disc in DISCS.items()},
    'Felt': felt(),
    'Grain': grain(),
    'Carpet': carpet(),
    'StarRing': star_ring(),
    'BadgeField': centred(400, 120, rectangle(400, 120, 60, f'fill="{CREAM.color}"')),
}
