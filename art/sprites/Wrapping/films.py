"""The prints of the films. Each is as high as the band, and repeats along it."""
import random
from math import cos, pi, sin

from paint import *

# Plum and apricot: where jam drips from a film it is of the other kind, so that the two are never taken for one.
PLUM, APRICOT = ('#6B2FA0', '#9A55C8'), ('#F07A12', '#FFB347')


def film(ground, marks, opacity=1):
    """Marks that reach over one side come in again on the other."""
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="160" height="160" viewBox="0 0 100 100" data-repeats="true">'
            f'<rect width="100" height="100" fill="{ground}" opacity="{opacity}"/>'
            f'<g id="marks" stroke-linecap="round" stroke-linejoin="round">{marks}</g>'
            f'<use href="#marks" x="-100"/><use href="#marks" x="100"/></svg>')


def put(mark, *places):
    """At each (x, y), or (x, y, degrees, scale)."""
    return ''.join(f'<g transform="translate({x} {y}) rotate({turn}) scale({size})">{mark}</g>'
                   for x, y, turn, size in ((*place, 0, 1)[:4] for place in places))


def dot(radius, colour, more=''):
    return f'<circle r="{radius}" fill="{colour}" {more}/>'


def line(path, colour, width, more=''):
    return f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" {more}/>'


def patch(path, colour, more=''):
    return f'<path d="{path}" fill="{colour}" {more}/>'


def star(radius, colour):
    corners = [(radius * (.54 if i % 2 else 1), pi * i / 5) for i in range(10)]
    return patch('M' + ' '.join(f'{r * sin(t):.1f} {-r * cos(t):.1f}' for r, t in corners) + 'Z', colour)


def hems(colour, width=8):
    return line('M0 0H100M0 100H100', colour, 2 * width)


def clear(marks=''):
    return film('#A8E2FF', marks, .32)


def bubble_wrap():
    bubble = dot(10, '#BFE9FA', 'opacity=".5"') + dot(10, 'none', 'stroke="#fff" stroke-width="1.6" opacity=".85"')
    bubble += line('M7 2A7 7 0 0 1 0 7', '#4FA9D0', 2.4, 'opacity=".7"') + put(dot(2.8, '#fff'), (-3, -4))
    return clear(put(bubble, *((25 * i + 12.5 * (j % 2), 15.5 + 23 * j) for i in range(4) for j in range(4))))


def facets(colour_of):
    """Crumpled: triangles between shaken points, whose colours come from a source of chance."""
    chance = random.Random(4)
    shakes = {(i, j): (chance.uniform(-7, 7), chance.uniform(-7, 7) * (0 < j < 5)) for i in range(5) for j in range(6)}

    def corner(i, j):
        return f'{20 * i + shakes[i % 5, j][0]:.1f} {20 * j + shakes[i % 5, j][1]:.1f}'
    marks = ''
    for i in range(5):
        for j in range(5):
            for third in corner(i + 1, j), corner(i, j + 1):
                colour = colour_of(chance)
                marks += patch(f'M{corner(i, j)} {corner(i + 1, j + 1)} {third}Z', colour, f'stroke="{colour}" stroke-width=".6"')
    return marks


def monogram():
    ring = dot(15, 'none', 'stroke="#F0C27A" stroke-width="2.5"') + line('M-7 6V-6L0 3L7 -6V6', '#F0C27A', 3.4)
    wings = patch('M0 -6L10 0L0 6L-10 0Z', CREAM.color)
    return film('#5B3A5E', put(ring, (25, 28), (75, 72)) + put(wings, (75, 28), (25, 72)))


def money(ground, paper, ink):
    note = f'<rect x="-36" y="-18" width="72" height="36" rx="4" fill="{paper}" stroke="{ink}" stroke-width="3"/>'
    note += dot(13, ink) + star(10, paper) + put(dot(3.5, ink), (-25, 0), (25, 0))
    return film(ground, put(note, (30, 27, -8, 1), (80, 73, 8, 1)))


def unicorn():
    rainbow = ''.join(line(f'M0 {y}H100', colour, 7) for y, colour in ((83, '#FFE08A'), (90, MINT.color), (97, SKY.color)))
    head = line('M-4 -17Q-24 -12 -19 16', VIOLET.color, 11) + patch('M2 -15L15 -33L11 -12Z', YELLOW.color)
    head += patch('M-15 22Q-18 -8 -6 -15L-5 -24L2 -17Q12 -16 25 2Q28 12 17 12L6 9L8 22Z', WHITE.color)
    head += put(dot(2.6, INK.color), (6, -5)) + put(dot(3, CHEEK.color), (6, 3))
    return film('#FFB3D9', rainbow + put(head, (35, 46)) + put(star(9, WHITE.color), (82, 22), (88, 58, 20, .7)))


def lollipops():
    def lolly(colour):
        return (line('M0 0V36', WHITE.color, 5) + dot(17, colour)
                + line('M0 0a3 3 0 0 1 5 3a7 7 0 0 1 -12 1a10 10 0 0 1 17 -11', WHITE.color, 3.4))
    sprinkles = put(dot(3.5, YELLOW.color), (55, 14), (10, 84), (48, 88), (92, 20))
    return film('#6FDCC8', put(lolly('#FF5C8A'), (27, 28, 18, 1)) + put(lolly(VIOLET.color), (74, 56, -18, 1)) + sprinkles)


def smears(jam, light):
    return (line('M8 30Q30 16 56 28', jam, 13) + line('M20 30V50M42 28V42', jam, 6) + line('M16 25Q28 19 38 21', light, 3)
            + line('M56 76Q74 66 92 72', light, 10))


def berries(jam):
    return put(dot(7, jam) + put(dot(2, '#fff', 'opacity=".7"'), (-2, -3)), (18, 24), (30, 34, 0, .7), (70, 20, 0, .8),
               (58, 60, 0, 1.2), (88, 78), (22, 78, 0, .8))


def pool(jam):
    """Along the lower edge."""
    return patch('M0 70Q12 56 25 68T50 70Q62 50 75 66T100 70V100H0Z', jam, 'opacity=".9"')


def gingham():
    stripes = ''.join(f'<rect x="{i * 33.33:.2f}" width="16.67" height="100" fill="#3C82E8" opacity=".55"/>'
                      f'<rect y="{i * 33.33 + 8.33:.2f}" width="100" height="16.67" fill="#3C82E8" opacity=".55"/>' for i in range(3))
    return film(WHITE.color, stripes)


def silk():
    folds = ''.join(line(f'M0 {y}Q25 {y - 14} 50 {y}T100 {y}', colour, width, 'opacity=".6"')
                    for y, colour, width in ((22, '#F4606A', 10), (42, '#A81E34', 6), (62, '#F4606A', 7), (80, '#A81E34', 8)))
    return film('#D62B3F', folds + hems(YELLOW.color, 4))


def stone():
    blocks = [f'<rect x="{x + 2}" y="{2 + 33 * row}" width="{width - 4}" height="29.5" rx="8" fill="{colour}"/>'
              for row, x, width, colour in ((0, 0, 58, '#A9B7C4'), (0, 58, 42, '#93A1B2'), (1, 20, 45, '#BDB8B0'),
                                            (1, 65, 55, '#A9B7C4'), (2, -8, 50, '#93A1B2'), (2, 42, 50, '#BDB8B0'))]
    return film('#5B687C', ''.join(blocks))


def zebra():
    stripe = patch('M-8 -2Q-14 30 -2 48Q4 62 0 80Q14 58 8 42Q2 24 10 -2Z', INK.color)
    return film(WHITE.color, put(stripe, (12, 0), (62, 0), (37, 100, 180, 1), (87, 100, 180, 1)))


def camouflage():
    def blot(colour):
        return patch('M-22 -4Q-22 -18 -6 -13Q6 -22 16 -12Q30 -6 18 5Q14 18 0 11Q-18 18 -22 -4Z', colour)
    return film('#6FAE55', put(blot('#2F7A48'), (20, 22), (72, 66, 150, 1.1), (30, 98, 20, .8))
                + put(blot('#C4D98A'), (72, 18, 200, .85), (22, 62, 40, .8)) + put(blot('#8A7440'), (48, 42, 90, .5), (88, 94, 0, .6)))


def top_hats():
    hat = patch('M-12 9L-14 -16H14L12 9Z', INK.color) + line('M-19 11H19', INK.color, 6) + patch('M-12.4 2H12.4V7H-12.2Z', WHITE.color)
    return film('#F5CF66', put(hat, (25, 32, -12, 1), (75, 70, 12, 1)) + put(star(8, WHITE.color), (75, 28), (25, 74))
                + hems(INK.color, 4))


def wrinkles():
    """Not a print: red and green say how the film leans, along the band and across it."""
    chance = random.Random(2)
    marks = ''
    for i in range(46):
        x, y, length, green = chance.uniform(0, 100), 2 + i * 2.1, chance.uniform(30, 90), chance.choice((60, 90, 170, 200))
        marks += patch(f'M{x:.0f} {y:.1f}q{length / 2:.0f} -3 {length:.0f} 0q-{length / 2:.0f} 2 -{length:.0f} 0',
                       f'rgb({chance.randint(105, 150)},{green},255)')
    return film('#8080FF', marks)


SPRITES = {
    'Film/SimpleFilm': clear(),
    'Film/BubbleWrap': bubble_wrap(),
    'Film/Marvessa': monogram(),
    'Film/Bucks1': money(GREEN_DARK.color, '#BDF0C8', '#157A4C'),
    'Film/Bucks2': money(NAVY.color, '#FFD9A8', '#E0702A'),
    'Film/Unicorn': unicorn(),
    'Film/Loli': lollipops(),
    'Film/Foil': film(STEEL.color, facets(lambda chance: chance.choice(('#E6EDF3', '#C6D2DC', '#B4C1CE', '#D5DEE6')))),
    'Film/SimpleBlooded1': clear(smears(*PLUM)),
    'Film/SimpleBlooded1Puddle': clear(put(smears(*APRICOT), (0, -4)) + pool(APRICOT[0])),
    'Film/SimpleBlooded2': clear(berries(PLUM[0])),
    'Film/SimpleBlooded2Puddle': clear(pool(APRICOT[0]) + berries(APRICOT[1])),
    'Film/Gold': film('#FFBE24', put(star(7, '#FFE9A8'), (25, 32), (75, 68)) + hems('#E08A14', 5)),
    'Film/Kitchen': gingham(),
    'Film/RedSilk': silk(),
    'Film/Stone': stone(),
    'Film/Zebra': zebra(),
    'Film/Army': camouflage(),
    'Film/Caution': film('#FFD52E', put(patch('M0 100L50 0H75L25 100Z', INK.color), (0, 0), (50, 0)) + hems('#FFD52E')),
    'Film/GrendoxGold': top_hats(),
    'Wrinkles': wrinkles(),
    'Crinkles': film('#8080FF', facets(lambda chance: f'rgb({chance.randint(30, 225)},{chance.randint(30, 225)},255)')),
}
