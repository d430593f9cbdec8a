"""The keepsakes that stand on the shelves of the menu, .35 to .5 high. Their origin is in their middle."""
from math import cos, radians, sin, sqrt

from figure import head_point, shell
from luggage import drum, headphones
from mathutils import Matrix, Vector
from paint import *
from shape import *


def centred(shape):
    """About its middle height, in one material."""
    for face in shape.faces:
        face.paint = face.paint._replace(slot='Colors')
    heights = [point.z for point in shape.points]
    return shape.at(0, 0, -(min(heights) + max(heights)) / 2)


def base(radius, paint=WOOD_DARK, height=.035):
    return disc_post(radius, height, paint.satin(), 14, .012)


class Mask:
    """A face on a little stand."""

    def __init__(self, width, height, paint, low=.06, depth=.09):
        self.size, self.middle = (width, depth, height), low + height
        self.shape = base(.12) + lump(width, depth, height, paint, 14, 8).at(0, 0, self.middle)
        self.shape += tube([(0, .05, 0), (0, .05, self.middle)], .02, WOOD_DARK, 5)

    def put(self, shape, x, z, roll=0., out=0.):
        """Puts a shape on the face, its z axis pointing away from it."""
        width, depth, height = self.size
        y = -depth * sqrt(max(1 - (x / width) ** 2 - (z / height) ** 2, .02))
        normal = Vector((x / width ** 2, y / depth ** 2, z / height ** 2)).normalized()
        turn = normal.to_track_quat('Z', 'Y').to_matrix().to_4x4() @ Matrix.Rotation(radians(roll), 4, 'Z')
        self.shape += shape.by(Matrix.Translation(Vector((x, y, z + self.middle)) + normal * out) @ turn)

    def eye(self, x, z, size):
        """On a patch that is there already."""
        self.put(dome(size, size, .02, WHITE, 10), x, z, out=.008)
        self.put(dome(size * .5, size * .55, .012, INK.glossy(), 8), x, z, out=.025)


def teeth(mask, width, z, paint=WHITE, count=4):
    """A dark grin with pointed teeth."""
    mask.put(dome(width, .042, .012, MOUTH, 12), 0, z)
    for i in range(count):
        x = width * .72 * (2 * i / (count - 1) - 1)
        mask.put(plate([(-.020, .02), (.020, .02), (0, -.028)], .014, paint, .003), x, z + .012, out=.014)


def spiky_mask():
    """A violet grin under coral spikes."""
    mask = Mask(.165, .165, VIOLET)
    for angle in (-62, -31, 0, 31, 62):
        out = Vector((sin(radians(angle)), 0, cos(radians(angle))))
        mask.shape += tube([out * .12, out * .15, out * .245], [.055, .052, .015], CORAL, 6).at(0, 0, mask.middle)
    for x in (-.065, .065):
        mask.put(dome(.062, .055, .014, YELLOW, 10), x, .025)
        mask.eye(x * 1.02, .022, .040)
    teeth(mask, .085, -.085)
    return mask.shape


def horned_mask():
    """A green monster with one large eye and two yellow horns."""
    mask = Mask(.175, .155, GREEN)
    horn = tube([(.10, 0, .10), (.17, 0, .16), (.185, 0, .24)], [.045, .036, .010], YELLOW, 7)
    mask.shape += both_sides(horn).at(0, 0, mask.middle)
    mask.put(dome(.088, .08, .016, GREEN_DARK, 12), 0, .035)
    mask.eye(0, .035, .066)
    teeth(mask, .095, -.075, YELLOW, 3)
    return mask.shape


def carved_mask():
    """Long and of wood, with painted stripes and a crown of coloured leaves."""
    mask = Mask(.125, .185, WOOD, depth=.08)
    for i, paint in enumerate((GREEN, YELLOW, ORANGE, YELLOW, GREEN)):
        angle = radians(25 * (i - 2))
        leaf = plate(soften([(-.038, .13), (-.048, .22), (0, .275), (.048, .22), (.038, .13)]), .03, paint, .008)
        mask.shape += leaf.turn(90).turn(y=25 * (i - 2)).at(.02 * sin(angle), .01, mask.middle - .01 + .02 * cos(angle))
    for height, paint in ((.105, ORANGE), (.135, YELLOW)):
        mask.put(dome(.062 - (height - .105), .011, .010, paint, 8, 1), 0, height)
    mask.put(box(.032, .12, .05, WOOD_DARK, .012), 0, .01)
    for x in (-.055, .055):
        mask.put(dome(.034, .015, .012, INK, 8), x, .035, -x * 200)
        for z, paint in ((-.025, WHITE), (-.050, ORANGE)):
            mask.put(dome(.030, .009, .008, paint, 6, 1), x * 1.15, z, x * 260)
    mask.put(dome(.034, .024, .016, MOUTH, 10), 0, -.105)
    return mask.shape.scale(.92)


def half_mask():
    """Half a face in violet and gold, with feathers on one side. It looks up."""
    outline = [(0, -.02), (.05, -.08), (.14, -.10), (.22, -.03), (.25, .11), (.12, .10), (0, .065), (-.12, .10),
               (-.25, .11), (-.22, -.03), (-.14, -.10), (-.05, -.08)]
    face = plate(soften([(x * 1.09, y * 1.12) for x, y in outline]), .03, YELLOW.satin(), .008).at(0, 0, -.014)
    face += plate(soften(outline), .03, VIOLET, .008)
    for side in (-1, 1):
        eye = [(.06 * cos(radians(a)), .036 * sin(radians(a))) for a in range(0, 360, 36)]
        face += fan([(x * 1.35, y * 1.45) for x, y in eye], YELLOW).turn(z=side * 14).at(side * .115, .01, .016)
        face += fan(eye, INK).turn(z=side * 14).at(side * .115, .01, .019)
    feather = [(0, 0), (.035, .07), (.045, .15), (.02, .22), (-.02, .22), (-.045, .15), (-.035, .07)]
    for i, paint in enumerate((TEAL, PINK, TEAL, PINK)):
        face += plate(feather, .016, paint, .005).turn(z=48 - 24 * i).at(.15, .08, -.012 - .012 * i)
    return face + disc_post(.034, .03, CORAL.glossy(), 8, .01).at(.14, .10, .005)


def carnival_mask():
    """The half mask on a stick."""
    mask = half_mask().turn(90).at(0, -.01, .26)
    return (base(.12) + tube([(0, .012, 0), (0, .012, .26)], .020, YELLOW.satin(), 6) + mask).scale(.84)


def golf_cup():
    """A golden cup with a ball in it, on a green foot."""
    gold = YELLOW.glossy()
    cup = standing_box(.24, .22, .06, GREEN_DARK, .018) + standing_box(.19, .17, .03, GREEN, .012).at(0, 0, .055)
    cup += lathe([(.08, .075), (.10, .04), (.15, .028), (.18, .05), (.23, .115), (.34, .14), (.345, .12), (.30, .10)],
                 gold)
    cup += both_sides(hoop(.058, .016, gold, 8, 5, -100, 100).turn(90).at(.125, 0, .27))
    ball = lump(.105, .105, .105, WHITE, 12, 8)
    for turn, rise in ((-20, 25), (20, 25), (0, 50), (-45, 45), (45, 45)):
        ball += dome(.014, .014, .003, GREY, 6, 1).at(0, 0, .103).turn(90 - rise).turn(z=turn)
    return cup + ball.at(0, 0, .36)


def hat():
    """The lady's hat, leaning on its stand so that one sees its flower."""
    stand = base(.12) + tube([(0, .03, .02), (0, .03, .24)], .022, WOOD_DARK, 6)
    brim = lathe([(0, .12), (-.022, .235), (-.02, .255), (-.006, .255), (.012, .2), (.02, .13)], SAND, 18, smooth=180)
    brim.repaint(lambda c: CORAL if c.xy.length > .24 else None)
    crown = lathe([(.015, .14), (.09, .135), (.13, .115), (.155, .075), (.165, .02)], SAND, 16, smooth=180)
    ribbon = lathe([(.018, .142), (.022, .149), (.07, .145), (.074, .135)], CORAL, 16, bottom=False, top=False)
    petals = join(dome(.034, .04, .022, PINK, 6, 3).at(0, .046, 0).turn(z=72 * i) for i in range(5))
    flower = (petals + dome(.026, .026, .034, YELLOW, 6, 3)).turn(75).at(0, -.15, .07).turn(z=32)
    return stand + (brim + crown + ribbon + flower).turn(24, -8).at(0, 0, .21)


def handbag():
    """Coral, with a yellow clasp and a round handle."""
    bag = rounded_body(.36, .17, .07, [(0, .03), (.02, 0), (.10, .004), (.23, .04), (.25, .06)], CORAL.satin(),
                       smooth=60)
    flap = soften([(-.145, .11), (.145, .11), (.135, -.01), (0, -.07), (-.135, -.01)])
    bag += plate(flap, .03, CREAM, .010).turn(83).at(0, -.078, .135)
    bag += disc_post(.033, .03, YELLOW.glossy(), 10, .008).turn(90).at(0, -.085, .10)
    for y in (-.035, .035):
        bag += hoop(.095, .015, YELLOW.satin(), 10, 5, -10, 190).turn(90).at(0, y, .25)
    return bag


def shining_disc(shine=(SKY, PINK, CREAM, MINT)):
    """Lies flat, with a star on its label."""
    disc = disc_post(.20, .022, STEEL.glossy(), 28, .006)
    for i in range(8):
        sector = [(r * cos(radians(a)), r * sin(radians(a))) for r, angles in ((.188, (0, 15, 30, 45)), (.085, (45, 0)))
                  for a in angles]
        disc += cutout(sector, shine[i % 4].glossy()).turn(z=45 * i + 10).at(0, 0, .0235)
    return disc + disc_post(.085, .010, VIOLET, 16, .003).at(0, 0, .018) + cutout(star(.062), YELLOW).at(0, 0, .029)


def record():
    """A golden disc, upright in its holder."""
    disc = shining_disc((YELLOW, ORANGE, YELLOW, LAMP))
    return standing_box(.24, .15, .06, VIOLET_DARK, .02) + disc.turn(83).at(0, .02, .235)


def microphone():
    """Golden, on a foot with a star."""
    mic = base(.115, VIOLET_DARK, .05) + disc_post(.085, .02, YELLOW.glossy(), 12, .006).at(0, 0, .045)
    mic += lathe([(.06, .034), (.24, .056), (.25, .045)], VIOLET.satin(), 12, smooth=50)
    mic += disc_post(.072, .035, YELLOW.glossy(), 14, .008).at(0, 0, .245)
    mic += lump(.10, .10, .095, STEEL, 14, 8).at(0, 0, .350)
    mic += band_round(.100, .022, YELLOW.glossy()).at(0, 0, .350)
    return mic + plate(star(.036), .014, CORAL, .004, back=False).turn(86).at(0, -.054, .175)


def band_round(radius, height, paint):
    return lathe([(-height / 2, radius - .01), (-height / 2 + .003, radius + .008), (height / 2 - .003, radius + .008),
                  (height / 2, radius - .01)], paint, 14, bottom=False, top=False)


def painted_drum():
    """Orange, with a green and yellow belt."""
    body = drum().scale(1.15)
    body.repaint(lambda c: None if c.z > .34 else GREEN if c.z < .05 else None)
    for face in body.faces:
        if face.paint.slot == 'Main':
            face.paint = ORANGE
    return body + band_round(.118, .05, GREEN).at(0, 0, .135) + band_round(.122, .018, YELLOW).at(0, 0, .135)


def red_helmet(sides=20, levels=5, is_stripe=lambda c: abs(c.x) < .07):
    """Red with a white stripe and a dark visor."""
    def edge(turn):
        a = abs(turn)
        return -44 if a < 50 else -44 - 6 * min((a - 50) / 30, 1)
    helmet = shell(edge, RED.glossy(), .05, sides, levels=levels, tuck=0)
    helmet.repaint(lambda c: WHITE if is_stripe(c) and (c.z > .12 or c.y > 0) else None)
    turns = range(-66, 67, 12)
    visor = sheet([[head_point(u, -4 + rise * (1 - (u / 78) ** 4), out) for u in turns]
                   for rise, out in ((-20, .045), (-18, .068), (0, .074), (24, .068), (26, .045))], INK.glossy(),
                  closed=False, smooth=180)
    helmet += visor + sheet([[head_point(u, rise, .076) for u in (-50, -40, -30)] for rise in (0, 11)], SKY.glossy(),
                            closed=False)
    return helmet + both_sides(dome(.05, .05, .03, YELLOW, 8, 1).turn(y=90).at(.325, 0, .02))


def stunt_helmet():
    helmet = red_helmet(40, 10, lambda c: abs(c.x) < .33 * abs(c.y))
    return base(.14, YELLOW, .03) + helmet.scale(.72).at(0, 0, .185)


def dynamite():
    """Three red sticks with a star and a sparkling fuse; for stunts only."""
    sticks = join(disc_post(.062, .30, RED.satin(), 10, .012).at(x, y, 0) for x, y in ((-.066, 0), (.066, 0), (0, .10)))
    sticks += join(disc_post(.045, .008, CREAM, 8, .002).at(x, y, .298) for x, y in ((-.066, 0), (.066, 0), (0, .10)))
    sticks += strap(.265, .145, .06, .07, INK, .008).at(0, 0, .15)
    sticks += plate(star(.068), .02, YELLOW.glossy(), .005, back=False).turn(90).at(0, -.082, .15)
    fuse = tube([(0, .02, .29), (.01, .01, .35), (.05, 0, .385), (.09, 0, .40)], .012, CREAM, 5)
    return sticks + fuse + plate(star(.055, .45, 7), .03, ORANGE.glowing(.3), .006).turn(90).at(.115, -.01, .41) \
        + plate(star(.032, .5, 7), .04, YELLOW.glowing(.3), .006).turn(90).at(.115, -.012, .41)


def headphones_on_stand():
    """Violet and yellow, as large as they are loud."""
    stand = base(.12, PINK) + tube([(0, 0, .02), (0, 0, .38)], .024, PINK, 6)
    return stand + headphones().scale(1.18).at(0, 0, .02)


def open_car():
    """Pink, with golden wheels; it drives to the left."""
    paint = PINK.glossy()
    car = rounded_body(.46, .22, .08, [(.05, .02), (.07, 0), (.12, 0), (.155, .025)], paint, smooth=60)
    car += box(.17, .17, .03, VIOLET_DARK, .01).at(.035, 0, .155) + box(.05, .17, .09, VIOLET, .02).at(.115, 0, .185)
    car += box(.014, .18, .08, SKY.glossy().glowing(.1), .004).turn(y=28).at(-.055, 0, .19)
    car += box(.022, .24, .02, VIOLET, .006).at(.21, 0, .205) \
        + both_sides(box(.018, .018, .06, VIOLET, .004).at(.08, 0, 0)).turn(z=90).at(.21, 0, .175)
    for x in (-.135, .135):
        for turn in (90, -90):
            wheel = disc_post(.062, .045, INK, 10, .010, bottom=False) \
                + disc_post(.034, .010, YELLOW.glossy(), 7, .003, bottom=False).at(0, 0, .042)
            car += wheel.turn(turn).at(x, -.085 if turn == 90 else .085, .062)
    car += both_sides(dome(.024, .024, .014, LAMP, 7, 1).at(.065, 0, 0)).turn(z=90).turn(y=-90).at(-.228, 0, .105)
    return car + cutout(star(.034), YELLOW).turn(90).at(0, -.112, .10)


def sports_car():
    """The open car on a plinth."""
    plinth = standing_box(.50, .28, .10, VIOLET, .025) + standing_box(.44, .012, .035, YELLOW, .004).at(0, -.14, .035)
    return plinth + open_car().scale(1.08).turn(z=14).at(0, 0, .10)


def trainer():
    """A high one in violet, with a star on its ankle. Its toe points to the left."""
    def body(profile, paint):
        return rings([(z, width, length, shift, 2.4) for z, width, length, shift in profile], paint, 10, smooth=60)
    shoe = body([(0, .066, .16, 0), (.008, .074, .17, 0), (.036, .074, .17, 0), (.042, .066, .16, 0)], WHITE)
    shoe += body([(.04, .068, .162, 0), (.07, .066, .155, .004), (.095, .06, .125, .03), (.125, .056, .085, .066),
                  (.19, .054, .07, .08)], VIOLET)
    shoe += lump(.06, .06, .048, WHITE, 6, 3).at(0, -.106, .045)
    shoe += hoop(.056, .016, YELLOW, 7, 3).scale(1, 1.25, 1).at(0, .08, .19)
    shoe += join(tube([(-.04, y + .012, z - .008), (0, y, z), (.04, y + .012, z - .008)], .008, WHITE, 3)
                 for y, z in ((-.06, .112), (-.025, .132), (-.004, .162)))
    shoe += plate(star(.036), .014, YELLOW, .003).turn(90).turn(z=90).at(.06, .075, .11)
    return shoe.turn(z=-90)


def shoes():
    """A pair in violet and gold on their box."""
    chest = standing_box(.44, .32, .11, VIOLET_DARK, .015) + standing_box(.46, .34, .045, YELLOW, .015).at(0, 0, .10)
    chest += cutout(star(.04), YELLOW).turn(90).at(0, -.162, .05)
    return chest + trainer().at(.04, -.085, .145) + trainer().turn(y=-24).at(-.04, .085, .215)


def money_bag():
    """Full to the brim, with some coins beside it."""
    bag = lathe([(0, .10), (.02, .15), (.10, .175), (.20, .14), (.26, .065), (.30, .085), (.345, .10), (.34, .07),
                 (.31, .05)], WOOD, 14, smooth=180)
    bag += hoop(.068, .020, VIOLET, 10, 5).at(0, 0, .265)
    bag += disc_post(.085, .02, YELLOW.glossy(), 14, .005).turn(76).at(0, -.165, .115)
    bag += cutout(star(.05), ORANGE).turn(76).at(0, -.187, .1205)
    coin = disc_post(.062, .026, YELLOW.glossy(), 10, .006)
    for i, (x, y) in enumerate(((.165, -.10), (.175, -.09), (.162, -.095), (-.17, -.11))):
        bag += coin.copy().at(x, y, .028 * i if i < 3 else 0)
    return bag + coin.turn(78, 0, 20).at(-.10, -.175, .055)


KEEPSAKES = {
    'RockerMask1': spiky_mask,
    'RockerMask2': horned_mask,
    'GolfCup': golf_cup,
    'MorquistMask': carnival_mask,
    'WomensHat': hat,
    'LadiesHandbag': handbag,
    'VelmorCD': record,
    'VelmorMicrophone': microphone,
    'AfricanDrum': painted_drum,
    'AfricanMask': carved_mask,
    'KoreanHelmet': stunt_helmet,
    'KoreanDynamite': dynamite,
    'ZumbricHeadphones': headphones_on_stand,
    'ZumbricVantrossi': sports_car,
    'DastrelShoes': shoes,
    'DastrelBag': money_bag,
}
MODELS = {'Keepsake/' + name: lambda make=make: centred(seen_close(make)) for name, make in KEEPSAKES.items()}
