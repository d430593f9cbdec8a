"""The printed sheets, the belt's rubber and the two faces."""
import random

from paint import *

# A sheet is drawn 2000 to the unit, its far end at the top.
WIDTH, LENGTH = 560, 1200
LINES = [600 - 2000 * z for z in (.19, .065, -.06, -.186)]
TOLERANCE = 26


def svg(width, height, body, scale=1, more=''):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width * scale:.0f}" height="{height * scale:.0f}" '
            f'viewBox="0 0 {width} {height}" stroke-linejoin="round" {more}>{body}</svg>')


def rect(x, y, width, height, paint, radius=0, more=''):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" rx="{radius}" fill="{paint.color}" {more}/>'


def disc(x, y, radius, paint):
    return f'<circle cx="{x}" cy="{y}" r="{radius}" fill="{paint.color}"/>'


def patch(path, paint, more=''):
    return f'<path d="{path}" fill="{paint.color}" {more}/>'


def line(path, paint, width, more='stroke-linecap="round"'):
    return f'<path d="{path}" fill="none" stroke="{paint.color}" stroke-width="{width}" {more}/>'


def words(text, x, y, size, paint):
    return (f'<text x="{x}" y="{y}" font-family="Comfortaa" font-weight="bold" font-size="{size}" text-anchor="middle" '
            f'fill="{paint.color}" stroke="{paint.color}" stroke-width="{size * .06:.1f}">{text}</text>')


# The destinations' pictures, 200 by 170.

def palm(x, y):
    leaves = ''.join(f'<g transform="translate({x + 14} {y - 84}) rotate({turn})">'
                     f'{patch("M0 0Q26 -26 56 4Q26 -4 0 0", GREEN_DARK)}</g>' for turn in (25, -20, -75, -130, -185, 140))
    return line(f'M{x} {y}q0 -50 14 -84', WOOD_DARK, 11) + leaves


def stars(count):
    chance = random.Random(count)
    return ''.join(disc(chance.randrange(200), chance.randrange(130), chance.choice((2, 3)), CREAM) for _ in range(count))


def beach():
    return (rect(0, 0, 200, 170, SKY) + disc(150, 50, 28, YELLOW) + rect(0, 96, 200, 74, BLUE)
            + line('M120 116q12 -9 24 0t24 0', WHITE, 5) + patch('M0 118Q100 112 170 170H0Z', SAND_DARK) + palm(52, 146))


def mountains():
    return (rect(0, 0, 200, 170, SKY) + disc(38, 36, 17, YELLOW) + patch('M-20 160L52 66L120 160Z', VIOLET)
            + patch('M40 160L126 26L220 160Z', VIOLET_DARK) + patch('M126 26L158 72L138 64L124 80L112 64L96 73Z', WHITE)
            + patch('M0 140Q80 120 200 146V170H0Z', GREEN))


def crown():
    return (rect(0, 0, 200, 170, CORAL_DARK) + patch('M44 122L32 54L72 84L100 38L128 84L168 54L156 122Z', YELLOW)
            + rect(44, 126, 112, 16, CREAM, 6) + ''.join(disc(x, y, 10, CREAM) for x, y in ((32, 52), (100, 34), (168, 52))))


def city():
    picture = rect(0, 0, 200, 170, INK) + stars(14) + disc(162, 32, 17, CREAM)
    for i, top in enumerate((84, 40, 96, 68)):
        picture += rect(6 + 48 * i, top, 44, 170, (VIOLET, BLUE)[i % 2], 3)
        picture += ''.join(rect(14 + 48 * i + x, y, 10, 11, YELLOW) for x in (0, 18) for y in range(top + 10, 160, 22))
    return picture


def jungle():
    parrot = (patch('M112 104L96 164L132 116Z', BLUE) + f'<ellipse cx="128" cy="92" rx="24" ry="36" fill="{RED.color}"/>'
              + disc(134, 54, 21, RED) + patch('M150 44Q178 50 160 78L148 64Z', YELLOW) + disc(138, 50, 8, WHITE)
              + disc(139, 50, 4, INK) + patch('M112 72Q140 96 108 128Q96 96 112 72', YELLOW))
    return (rect(0, 0, 200, 170, MINT) + palm(30, 150) + ''.join(disc(x, 176, 36, GREEN) for x in (10, 64, 130, 190))
            + line('M90 130H200', WOOD_DARK, 9) + parrot)


def moon():
    rocket = (patch('M-20 36L0 0L20 36Z', CORAL) + patch('M-8 30L0 58L8 30Z', YELLOW)
              + patch('M0 -44Q24 -14 12 30H-12Q-24 -14 0 -44', WHITE) + disc(0, -8, 8, BLUE))
    return (rect(0, 0, 200, 170, INK) + stars(22) + disc(146, 132, 70, STEEL) + disc(124, 112, 14, GREY)
            + disc(168, 140, 18, GREY) + disc(164, 90, 8, GREY) + f'<g transform="translate(54 62) rotate(35)">{rocket}</g>')


def ticket(picture, code, seat, ground, lettering):
    """520 by 170: the picture, the destination and the stub with its bar code."""
    plane = patch('M26 0L18 -5H6L-8 -24H-15L-8 -5H-18L-24 -13H-29L-25 0L-29 13H-24L-18 5H-8L-15 24H-8L6 5H18Z', lettering,
                  'transform="translate(368 42)"')
    chance = random.Random(code)
    bars = ''.join(rect(440, y, 66, chance.choice((3, 5, 8)), INK) for y in range(62, 154, 11))
    return (f'<g clip-path="url(#card)">{rect(0, 0, 520, 170, ground)}<svg width="200" height="170">{picture}</svg>'
            + line('M222 42H326', lettering, 6) + plane + words(code, 312, 136, 68, lettering)
            + rect(426, 0, 94, 170, CREAM) + words(seat, 473, 46, 34, INK) + bars + '</g>')


def waste(paper):
    """520 by 170: where the printer's rollers hold the sheet. It is thrown away once the tickets are cut off."""
    stripes = ''.join(patch(f'M{x} 170l80 -170h32l-80 170Z', GREY) for x in range(-96, 520, 64))
    return f'<g clip-path="url(#card)">{rect(0, 0, 520, 170, paper)}{stripes}</g>'


def scissors(x, y):
    """Open towards the right, on a round badge."""
    half = line('M-9 -7L27 13', INK, 7) + f'<circle cx="-17" cy="-13" r="9" fill="none" stroke="{INK.color}" stroke-width="6"/>'
    return f'<g transform="translate({x} {y})">{disc(0, 0, 39, YELLOW)}{half}<g transform="scale(1 -1)">{half}</g></g>'


def cutting_line(y, dash, band):
    mark = rect(0, y - band, WIDTH, 2 * band, YELLOW) if band else ''
    mark += line(f'M30 {y}H{WIDTH - 30}', INK, dash, f'stroke-dasharray="{dash * 2.6} {dash * 1.6}"')
    return mark + scissors(WIDTH / 2, y) + patch(f'M0 {y - 19}l30 19l-30 19Z M{WIDTH} {y - 19}l-30 19l30 19Z', INK)


def sheet(picture, code, ground, dash, band=0, lettering=WHITE, paper=Paint('#FFFDF6'), specks=0):
    """Waste and four tickets, between them the four lines. Specks of the ticket's colour make the lines harder to find."""
    chance = random.Random(specks)
    body = '<clipPath id="card"><rect width="520" height="170" rx="20"/></clipPath>' + rect(0, 0, WIDTH, LENGTH, paper)
    for _ in range(specks):
        body += disc(chance.randrange(WIDTH), chance.randrange(LENGTH), chance.choice((4, 6, 8)),
                     chance.choice((ground, YELLOW, SKY)))
    body += f'<g transform="translate(20 {LINES[0] - 205})">{waste(paper)}</g>'
    for i, y in enumerate(LINES):
        body += f'<g transform="translate(20 {y + 40})">{ticket(picture, code, f"{7 + i}A", ground, lettering)}</g>'
    return svg(WIDTH, LENGTH, body + ''.join(cutting_line(y, dash, band) for y in LINES), .75)


def face(skin, lip, features):
    eyes = ''.join(f'<ellipse cx="{x}" cy="51" rx="6.2" ry="9.4" fill="{INK.color}"/>' for x in (42.8, 77.2))
    return svg(120, 120, disc(60, 60, 59, WHITE) + disc(60, 60, 52, lip) + disc(60, 56.4, 48.4, skin) + eyes + features, 2)


SPRITES = {
    'Beach': sheet(beach(), 'SUN', CORAL, 13, TOLERANCE),
    'Mountains': sheet(mountains(), 'TOP', BLUE, 12, 14),
    'FirstClass': sheet(crown(), 'VIP', YELLOW, 11, lettering=INK, paper=Paint('#FFF3CF')),
    'City': sheet(city(), 'CTY', VIOLET_DARK, 9, specks=150),
    'Jungle': sheet(jungle(), 'JGL', GREEN_DARK, 8, specks=400),
    'Moon': sheet(moon(), 'LUN', NAVY, 7, specks=800),
    'Rubber': svg(256, 64, rect(0, 0, 256, 64, Paint('#3A4660')) + rect(0, 22, 256, 18, GREY_DARK), 1,
                  'data-repeats="true"'),
    'Glad': face(YELLOW, ORANGE, patch('M36 68Q60 104 84 68Z', INK, f'stroke="{INK.color}" stroke-width="6"')
                 + patch('M42 68H78L75 74H45Z', WHITE) + disc(27, 66, 7, CHEEK) + disc(93, 66, 7, CHEEK)),
    'Sad': face(SKY, BLUE, line('M42 85Q60 67 78 85', INK, 7) + line('M32 38L48 31M88 38L72 31', INK, 5)
                + patch('M88 60Q100 78 88 80Q76 78 88 60', WHITE)),
}
