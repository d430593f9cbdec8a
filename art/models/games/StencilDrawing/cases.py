"""Two closed suitcases. They lie flat, with the middle of the smooth lid at the origin and the handle at +y."""
from paint import *
from shape import *

WIDTH, LENGTH, HEIGHT = 1.54, 1.62, .4


def shell(radius, edge, paint):
    """The part that takes a level's texture."""
    rim = [(edge * (1 - sin(t)), edge * (1 - cos(t))) for t in (pi / 6 * i for i in range(4))]
    levels = [(down - HEIGHT, inset) for down, inset in rim[::-1]] + [(-down, inset) for down, inset in rim]
    return rounded_body(WIDTH, LENGTH, radius, levels, paint.main().satin(), 5).map_sides(.26)


def wheels(paint):
    wheel = disc_post(.085, .1, INK, 12, .025).at(0, 0, -.05) + disc_post(.04, .116, paint, 8).at(0, 0, -.058)
    fork = box(.17, .08, .17, paint, .03).at(0, .035, 0)
    return both_sides((wheel.turn(y=90).at(0, -.025, 0) + fork).at(.56, -LENGTH / 2 - .01, -.27))


def handle(paint, mounts):
    grip = tube([(-.2, 0, 0), (-.19, .07, 0), (-.14, .105, 0), (.14, .105, 0), (.19, .07, 0), (.2, 0, 0)], .03, paint, 8)
    return (grip + both_sides(box(.1, .05, .1, mounts, .02).at(.2, 0, 0))).at(0, LENGTH / 2, -.07)


def straps(paint, metal):
    """Up the near side and the far one, to the lid's rim."""
    belt = box(.11, .03, HEIGHT - .07, paint, .012).at(0, 0, -HEIGHT / 2)
    buckle = tube([(x, -.02, z - .15) for x, z in rounded_outline(.15, .11, .025, 1)], .014, metal, 5, closed=True)
    near = both_sides((belt + buckle).at(.28, -LENGTH / 2, 0))
    return near + both_sides(belt.at(.28, LENGTH / 2, 0))


def corners(piece):
    half = both_sides(piece)
    return half + half.copy().scale(1, -1, 1)


def hard_shell():
    radius, metal = .17, YELLOW.glossy()
    bend = [(WIDTH / 2 - radius + (radius - .025) * cos(t), LENGTH / 2 - radius + (radius - .025) * sin(t), -.035)
            for t in (pi / 8 * i for i in range(5))]
    bumper = tube([(bend[0][0], bend[0][1] - .07, -.035), *bend, (bend[-1][0] - .07, bend[-1][1], -.035)], .04,
                  VIOLET_DARK.satin(), 8)
    zipper = strap(WIDTH, LENGTH, radius, .045, VIOLET_DARK, .008, 5).at(0, 0, -.15)
    trim = zipper + corners(bumper) + straps(INK, metal) + wheels(metal) + handle(INK, metal)
    return Assembly(trim).add('Shell', (0, 0, 0), shell(radius, .06, VIOLET))


def trunk():
    radius, metal = .07, YELLOW.glossy()
    cap = box(.13, .13, HEIGHT + .002, metal, .035, 2).at(WIDTH / 2 - .05, LENGTH / 2 - .05, -HEIGHT / 2 + .001)
    bands = join(strap(WIDTH, LENGTH, radius, height, WOOD_DARK, .012, 3).at(0, 0, z)
                 for z, height in ((-.045, .06), (-.35, .06)))
    lock = box(.14, .04, .16, metal, .018) + box(.025, .01, .06, INK, 0).at(0, -.02, -.01)
    trim = bands + corners(cap) + lock.at(0, -LENGTH / 2, -.14) + straps(WOOD, metal) + wheels(metal)
    return Assembly(trim + handle(WOOD_DARK, metal)).add('Shell', (0, 0, 0), shell(radius, .025, VIOLET_DARK))


MODELS = {
    'HardShell': hard_shell,
    'Trunk': trunk,
}
