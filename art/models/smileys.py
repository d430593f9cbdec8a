"""The two large smileys of the results. The game shows the happy one at 30 times its size, the sad one at 77."""
from math import cos, pi, radians, sin, sqrt

from mathutils import Vector
from paint import *
from shape import *

SKIN = YELLOW.glossy().glowing(.16)
DEPTH = .72     # of a head with radius 1


def on_face(x, z, out=0):
    """The point of the head that is seen at (x, z) from the front, so far before it."""
    return Vector((x, -DEPTH * sqrt(max(1 - x * x - z * z, 0)) - out, z))


def head():
    """Its poles look to the front and the back, so that the outline is one fine ring. Of the back little is needed."""
    profile = [(DEPTH * sin(radians(t)), cos(radians(t))) for t in (-60, -18, 0, 14, 28, 42, 56, 70, 83)]
    return lathe(profile, SKIN, 44, smooth=180).turn(90)


def patch(outline, x, z, paint, out=.012):
    """A flat mark that lies on the face; its outline must be seen whole from its own origin."""
    if sum(a[0] * b[1] - b[0] * a[1] for a, b in zip(outline, outline[1:] + outline[:1])) < 0:
        outline = outline[::-1]
    rows = [[on_face(x + px * share, z + pz * share, out) for px, pz in outline] for share in (1, .55, .1)]
    return sheet(rows, paint, bottom=False, smooth=180)


def oval(width, height, sides=16):
    return [(x * width, z * height) for x, z in circle(1, sides)]


def stroke(points, radius, paint):
    return tube([on_face(x, z, .005) for x, z in points], radius, paint, 6)


def arc(x, z, width, rise, tilt=0, steps=7):
    """Points from left to right that rise so much in their middle."""
    shares = [2 * i / (steps - 1) - 1 for i in range(steps)]
    return [(x + width * s, z + rise * (1 - s * s) + tilt * s) for s in shares]


def star_eye():
    shape = soften(star(.34, .52))
    eye = plate(shape, .12, CORAL.glossy().glowing(.1), .035, back=False)
    eye += cutout(oval(.05, .034, 8), WHITE.glowing(.4)).turn(z=35).at(.07, .07, .064)
    return eye.turn(z=-9).turn(79, 0, 17).at(*on_face(.37, .24, .03))


def happy():
    """Star eyes, and a laugh from cheek to cheek."""
    def bowl(width, depth, top):
        return soften([(width * cos(pi * i / 10), top - depth * sin(pi * i / 10)) for i in range(11)]
                      + [(-width / 2, top - .025), (width / 2, top - .025)])
    smiley = head() + both_sides(star_eye())
    smiley += patch(bowl(.52, .55, .25), 0, -.42, MOUTH, .02)
    smiley += patch([(.41 * bulge(x, 5), .06 * bulge(z, 5)) for x, z in circle(1, 28)], 0, -.265,
                    WHITE.glowing(.25), .05)
    smiley += patch(oval(.24, .115), 0, -.575, CHEEK.glowing(.1), .035)
    smiley += both_sides(patch(oval(.125, .085), .72, -.17, CHEEK.glowing(.15)))
    return smiley.scale(.19)


def sad():
    """Raised brows, large eyes, a small crooked mouth, and a bead of sweat."""
    smiley = head()
    smiley += both_sides(patch(oval(.14, .20, 20), .33, .06, INK.glossy(), .02)
                         + stroke(arc(.38, .44, .17, -.03, -.085), .042, WOOD_DARK)
                         + patch(oval(.16, .10), .58, -.25, CHEEK.glowing(.15)))
    for x in (-.33, .33):
        smiley += patch(oval(.052, .062, 10), x - .04, .14, WHITE.glowing(.5), .035)
        smiley += patch(oval(.026, .026, 8), x + .05, -.04, WHITE.glowing(.5), .035)
    smiley += stroke(arc(0, -.47, .22, .085, .025, 9), .046, MOUTH)
    bead = lathe([(-.14, .03), (-.11, .09), (-.04, .13), (.04, .12), (.14, .06), (.25, .008)], SKY.glossy().glowing(.25),
                 12, smooth=180)
    return (smiley + bead.turn(y=-16).at(*on_face(.76, .47, .09))).scale(.072)


MODELS = {
    'Smiley/Happy': happy,
    'Smiley/Sad': sad,
}
