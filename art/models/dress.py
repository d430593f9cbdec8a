"""What figures wear and hold."""
from figure import *
from paint import *
from shape import *


def band(width, depth, height, paint, at=0., out=.012, sides=14):
    """A belt round a body part; width and depth are the part's half sizes."""
    return rings([(at, width - .01, depth - .01), (at + .004, width + out, depth + out),
                  (at + height - .004, width + out, depth + out), (at + height, width - .01, depth - .01)], paint,
                  sides, bottom=False, top=False)


def short_hair(f, paint, edge=None, **options):
    f.put('Head', shell(edge or hairline(38, -2, -38), paint, .022, **options))


def hair_under_hat(f, paint, edge=None, levels=3, crown=52):
    f.put('Head', shell(edge or hairline(34, -4, -40), paint, .030, levels=levels, crown=crown))


def moustache(f, paint, width=.045, height=.013, turn=9, rise=-23, roll=12):
    for s in (-1, 1):
        f.put('Head', on_head(dome(width, height, height + .003, paint, 7), s * turn, rise, s * roll, .012))


def sunglasses(f, paint=INK.glossy()):
    for s in (-1, 1):
        f.put('Head', on_head(dome(.074, .062, .014, paint, 10), s * 25, 0, out=.016))
        f.put('Head', line_on_head([(s * 42, 2), (s * 60, 1), (s * 88, 0)], .007, paint, .014, 3))
    f.put('Head', line_on_head([(-12, 3), (12, 3)], .008, paint, .02, 3))


def hold(f, side, thing):
    """Puts an upright thing into a hand: it leans forward in a hanging arm, and the resting figure lifts it, a little
    away from the face."""
    f.put('Held.' + side, thing.turn(y=30 if side == 'L' else -30).turn(60))
    f.pose['LowerArm.' + side] = (-58, 0, 0)


def peaked_cap(f, paint):
    cap = band(.282, .258, .085, INK)
    cap += rings([(.07, .28, .26), (.13, .355, .33, -.02), (.165, .34, .32, -.02), (.195, .18, .17)], paint, 16,
                 bottom=False, smooth=180)
    cap += plate(soften([(-.22, .05), (-.19, -.09), (0, -.14), (.19, -.09), (.22, .05)]), .022, DARK.glossy(),
                 .009).turn(14).at(0, -.265, .005)
    cap += plate(star(.054), .05, YELLOW.glossy(), .006, back=False).turn(115).at(0, -.300, .092)
    f.put('Head', cap.turn(-5).at(0, 0, .12))


def brim(width, depth, paint, inner=.24, sides=18, up=0.):
    """The flat rim of a hat, seen from below too; up bends its sides."""
    rim = rings([(-.014, inner, inner - .02), (-.012, width - .02, depth - .02), (.002, width, depth),
                 (.016, width - .02, depth - .02), (.02, inner, inner - .02)], paint, sides, bottom=False, top=False,
                smooth=180)
    for point in rim.points:
        point.z += up * (point.x / width) ** 2
    return rim


def hard_hat(f, paint):
    helmet = shell(lambda turn: 24 if abs(turn) < 70 else 24 - 14 * min((abs(turn) - 70) / 40, 1), paint, .055, 18,
                   peak=.02)
    helmet += rings([(-.012, .32, .34, -.03), (.002, .345, .375, -.04), (.02, .32, .345, -.04), (.03, .27, .26, -.01)],
                    paint, 16, bottom=False, top=False, smooth=180).turn(-9).at(0, -.02, .135)
    ridge = [head_point(0, a, .07) if a <= 90 else head_point(180, 180 - a, .07) for a in range(38, 150, 18)]
    f.put('Head', helmet + tube(ridge, .030, paint, 5))


def visor_cap(f, paint, peak, turn=0):
    """A soft cap with a peak, as for sports; turned by 180 the peak is at the back."""
    cap = rings([(-.02, .30, .275), (.06, .305, .28), (.13, .26, .24), (.175, .16, .15), (.185, .03, .03)], paint, 16,
                bottom=False, smooth=180)
    shade = rings([(0, .17, .16), (.012, .19, .18), (.026, .16, .15)], peak, 14, smooth=60)
    cap += shade.turn(-8).at(0, -.29, .0) + lump(.028, .028, .018, peak, 6, 4).at(0, 0, .185)
    f.put('Head', cap.turn(-7, 0, turn).at(0, 0, .115))


def neckerchief(f, paint):
    f.put('Torso', rings([(.345, .14, .115), (.365, .165, .14), (.41, .13, .11)], paint, 12, bottom=False, smooth=180))


def scarf(f, paint, stripe=None, side=1):
    """Thick round the neck, one end hanging in front."""
    f.put('Torso', rings([(.335, .16, .14), (.36, .215, .195), (.41, .21, .19), (.43, .14, .12)], paint, 12,
                         bottom=False, top=False, smooth=180))
    end = box(.105, .045, .26, paint, .016)
    for height in (-.09, -.02, .05):
        end += box(.108, .048, .035, stripe or paint, .004).at(0, 0, height) if stripe else Shape()
    f.put('Torso', end.turn(-6, side * 6).at(side * .075, -.185, .235))


def sash(f, paint):
    """A broad ribbon from one shoulder to the other hip, in front and at the back."""
    for front in (-1, 1):
        rows = []
        for i in range(7):
            share, row = i / 6, []
            height, x = .34 - .33 * share, .130 - .275 * share
            for across in (-1, 1):
                z = min(height - .027 * across, .385)
                _, width, depth = f.body_ring(z)
                place = min(abs(x + .036 * across) / (width + .008), .995)
                y = (depth + .008) * (1 - place ** 2.3) ** (1 / 2.3)
                row.append((x + .036 * across, front * y, z))
            rows.append(row if front > 0 else row[::-1])
        f.put('Torso', sheet(rows, paint, closed=False, smooth=180))


def skirt(f, paint, length, width=.25, depth=.215, hem=None):
    """What hangs from the hips: skirts, and the lower part of coats. hem is the paint of its lowest edge."""
    _, hip_width, hip_depth = f.body_ring(0)
    share = min(.75, .20 / length)      # how far down it may bend: above, the fold of somebody who sits hides in the belly

    def bend(hip, lowest):
        return hip + .012 + (lowest - hip - .012) * share
    shape = rings([(-length, width, depth), (-length + .045, width - .004, depth - .004),
                   (-length * share, bend(hip_width, width), bend(hip_depth, depth)),
                   (0, hip_width + .006, hip_depth + .006), (.05, hip_width - .010, hip_depth - .011)], paint, 16,
                  start=.5, top=False, smooth=60)
    f.put('Skirt', shape.repaint(lambda c: hem if 0 < c.z + length < .04 else None) if hem else shape)
    slim_legs(f, length)


def slim_legs(f, length):
    """Under a skirt of that length, or they would come through the cloth."""
    for leg in ('Leg.L', 'Leg.R'):
        joint = f.joint(leg)
        for point in f.shapes[leg].points:
            if point.z > joint.z - length + .02:
                point.xy = joint.xy.lerp(point.xy, .8)


def buttons(f, paint, heights, turns=(0,)):
    for height in heights:
        for turn in turns:
            f.badge(circle(.017, 7), turn, height, paint, .008)


def plait(f, paint, side, band_paint):
    """Hangs from behind the ear."""
    tail = join(lump(.062 - .007 * i, .058, .058, paint, 7, 4).at(side * .03 * i, 0, -.085 * i) for i in range(4))
    tail += lump(.045, .045, .025, band_paint, 7, 4).at(side * .10, 0, -.31) \
        + lump(.04, .04, .05, paint, 6, 4).at(side * .105, 0, -.36)
    f.put('Head', tail.at(side * .285, .06, -.06))
