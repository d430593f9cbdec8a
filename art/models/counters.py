"""What stands at counters and belts. Some have parts that the game moves."""
from math import cos, pi, sin

from paint import *
from shape import *


def conveyor(length=2.4, width=.82):
    """Runs towards the front. Its bars are 0.3 apart: moved by up to that much along the belt they seem to run on."""
    radius, top = .13, .50
    far, near = length / 2 - radius, -length / 2 + radius
    path = [(near - radius * sin(a), top + radius * cos(a)) for a in (pi - k * pi / 6 for k in range(7))]
    path += [(far + radius * sin(a), top + radius * cos(a)) for a in (k * pi / 6 for k in range(7))]
    belt = sheet([[(x, y, z) for y, z in path] for x in (width / 2, -width / 2)], Paint('#3A4A60'), closed=False,
                 smooth=40)
    frame = box(.09, length + .1, .26, STEEL, .04).at(width / 2 + .05, 0, .54)
    frame += box(.06, length - .06, .05, YELLOW, 0).at(width / 2 + .072, 0, .54)
    for y in (-length / 2 + .35, length / 2 - .35):
        frame += box(.09, .12, .42, GREY_DARK, .02).at(width / 2 + .03, y, .21)
    hood = box(.13, .5, 1.0, TEAL, .04).at(width / 2 + .16, length / 2 - .35, .95)
    whole = belt + both_sides(frame + hood) + box(width + .45, .5, .16, TEAL, .05, 2).at(0, length / 2 - .35, 1.46)
    for i in range(7):
        strip = box(width / 7 - .012, .02, .62, INK, 0).turn((-7, 5, 0, 8, -4, 6, -6)[i])
        whole += strip.at(-width / 2 + width / 7 * (i + .5), length / 2 - .57, 1.08)
    bars = join(box(width - .04, .03, .012, Paint('#5C7089'), 0).at(0, near + .02 + .3 * i, .632)
                for i in range(int((far - near) / .3)))
    return Assembly(whole).add('Bars', (0, 0, 0), bars)


def tray_box(width, depth, height, paint, lining, radius=.07, wall=.045):
    """An open box with round corners and a lined floor at height 0.06."""
    levels = [(0, .03), (.01, .008), (.035, 0), (height - .016, 0), (height - .004, .005), (height, .014),
              (height, wall - .014), (height - .004, wall - .005), (height - .016, wall), (.06, wall)]
    shell = rounded_body(width, depth, radius, levels, paint, top=False, smooth=70)
    return shell \
        + cutout(rounded_outline(width - 2 * wall, depth - 2 * wall, radius - wall + .01), lining).at(0, 0, .062)


def counter():
    """3.6 wide, 0.86 high, its front can be recoloured."""
    return standing_box(3.5, 1.2, .80, TEAL.main(), .03) + box(3.6, 1.3, .10, SAND, .045, 2).at(0, 0, .81)


def collectible_star():
    """Turns about its middle."""
    return plate(soften(star(.27)), .13, YELLOW.satin().glowing(.12), .04).turn(90)


def passport():
    """Lies closed; its emblem is a star, its cover can be recoloured."""
    cover = standing_box(.30, .42, .035, CORAL_DARK.main(), .010)
    return cover + cutout(star(.075), YELLOW).at(0, .04, .036) + box(.15, .022, .002, YELLOW, 0).at(0, -.11, .036)


def ticket():
    """A boarding pass with a stub."""
    paper = standing_box(.50, .22, .012, WHITE, 0) + box(.50, .05, .003, TEAL.main(), 0).at(0, .085, .0125)
    for y, length in ((.025, .20), (-.015, .26), (-.055, .16)):
        paper += box(length, .016, .003, INK, 0).at(-.22 + length / 2, y, .0125)
    for i in range(5):
        paper += box(.008, .022, .003, GREY, 0).at(.10, -.09 + .035 * i, .0125)
    for i in range(5):
        paper += box((.008, .014)[i % 2], .10, .003, INK, 0).at(.145 + i * .018, -.02, .0125)
    return paper


def luggage_tag():
    hole = tube([(.14 + .03 * cos(k * pi / 3), .03 * sin(k * pi / 3), .006) for k in range(6)], .009, YELLOW, 4,
                closed=True)
    tag = plate([(-.17, -.08), (.11, -.08), (.19, -.03), (.19, .03), (.11, .08), (-.17, .08)], .012, SKY.main(),
                .003).at(0, 0, .006)
    return tag + hole.at(0, 0, .006) \
        + join(box(.16, .012, .003, INK, 0).at(-.05, .035 - .035 * k, .013) for k in range(3))


MODELS = {
    'Conveyor': conveyor,
    'Counter': counter,
    'CollectibleStar': collectible_star,
    'Passport': passport,
    'Ticket': ticket,
    'LuggageTag': luggage_tag,
}
