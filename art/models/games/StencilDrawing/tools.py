"""The painter's green tools. Sleeve and paint are white meshes of their own, which the game colours."""
import random

from paint import *
from shape import *

TOOL, WET = GREEN.satin(), Paint('#FFFFFF')
SLEEVE = .36


def roller():
    """About its axle, which lies along x. The handle points to -y."""
    chance = random.Random(2)
    profile = [(-.5, .02), (-.5, .052)] + [(i / 6 - .5 + (.03, 0, 0, 0, 0, 0, -.03)[i], .068) for i in range(7)]
    sleeve = lathe([(z * SLEEVE, r) for z, r in profile + [(.5, .052), (.5, .02)]], WET._replace(roughness=.9), 14, smooth=30)
    for point in sleeve.points:
        if point.xy.length > .06:
            point.xy *= chance.uniform(.9, 1.1)
    end = SLEEVE / 2 + .04
    wire = tube([(-end + .035, 0, 0), (end - .02, 0, 0), (end, -.02, 0), (end, -.1, 0), (end - .025, -.125, 0),
                 (.03, -.14, 0), (0, -.17, 0), (0, -.3, 0)], .015, STEEL.glossy())
    grip = lathe([(0, .025), (.015, .046), (.04, .046), (.055, .034), (.17, .047), (.25, .043), (.285, .02)], TOOL, 12, smooth=60)
    grip.repaint(lambda p: GREEN_DARK if p.z < .05 else None)
    grip += dome(.016, .016, .006, GREEN_DARK).turn(90).at(0, -.043, .235) + dome(.016, .016, .006, GREEN_DARK).turn(-90).at(0, .043, .235)
    return Assembly(grip.scale(1, 1, 1.25).turn(90).at(0, -.26, 0)).add('Head', (0, 0, 0), wire).add('Sleeve', (0, 0, 0), sleeve.turn(y=90), parent='Head')


def bucket():
    pail = lathe([(0, .27), (.02, .295), (.12, .308), (.26, .326), (.36, .338), (.365, .36), (.4, .36), (.41, .345),
                  (.4, .325), (.28, .31)], TOOL, 24, top=False, smooth=40)
    pail.repaint(lambda p: CREAM if .13 < p.z < .25 else GREEN_DARK if .3 < p.z < .35 and p.xy.length < .32 else None)
    bail = hoop(.385, .014, STEEL.glossy(), 12, 5, 180, 360).turn(22).at(0, 0, .33)
    ears = both_sides(lump(.04, .04, .04, GREEN_DARK, 6, 4).at(.36, 0, .33))
    paint = lathe([(.31, .318), (.322, .29), (.325, .001)], WET.glossy(), 24, bottom=False)
    return Assembly(pail + bail + ears).add('Paint', (0, 0, 0), paint)


def palette():
    """With a bay for the hand at its right end, and dabs of paint along the far edge."""
    outline = [(-1.0, -.1), (-.86, -.28), (-.3, -.28), (.3, -.28), (.72, -.28), (.98, -.27), (.98, -.14), (.83, -.1),
               (.85, -.01), (1.0, .02), (.96, .26), (.6, .33), (0, .34), (-.6, .33), (-.96, .24)]
    board = plate(soften(outline, 2), .05, Paint('#F0CF9C').satin(), .014, back=False).at(0, 0, .045)
    board += cutout(circle(.045), WOOD).at(.875, .13, .072)
    for x, y, paint in ((-.89, 0, YELLOW), (-.66, .24, CORAL), (-.35, .26, WHITE), (0, .27, BLUE), (.35, .26, PINK),
                        (.64, .25, YELLOW)):
        board += dome(.075, .05, .026, paint.glossy(), 9).turn(z=40 * x).at(x, y, .072)
    return board


def tile():
    body = rounded_body(.34, .34, .05, [(0, 0), (.055, 0), (.07, .014)], TOOL)
    return body + cutout(rounded_outline(.3, .3, .032), PICTURE).map_flat().at(0, 0, .072)


MODELS = {
    'Roller': roller,
    'Bucket': bucket,
    'Palette': palette,
    'Tile': tile,
}
