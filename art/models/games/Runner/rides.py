"""The seven suitcases to ride on, on their wheels. None reaches further than 0.9 from its middle."""
from clips import wave
from paint import *
from shape import *
from vehicles import wheel

LOW_DECK, DECK = .32, .61   # of the free suitcase, and of all others
GOLD = YELLOW.glossy()


def case(width, length, bottom, top, paint, trim, seam=CREAM):
    """A hard case that lies flat: ribs on its lid, a seam round it, latches and a handle at the back and the front."""
    height, middle = top - bottom, (top + bottom) / 2
    whole = box(width, length, height, paint.satin(), .09, 2).at(0, 0, middle)
    whole += join(box(.055, length - .3, .03, trim.satin(), .012).at(x * width, 0, top) for x in (-.28, 0, .28))
    whole += strap(width, length, .09, .045, seam).at(0, 0, middle)
    end = tube([(-.16, 0, 0), (-.14, .13, .02), (.14, .13, .02), (.16, 0, 0)], .028, INK, 5, start_cap=False)
    end += both_sides(box(.09, .04, .11, STEEL.glossy(), 0).at(width * .32, 0, 0))
    end.at(0, length / 2, middle)
    return whole + end + end.copy().turn(z=180)


def on_wheels(ride, shape, x, y, height):
    for number, (side, end) in enumerate(((-1, -1), (1, -1), (-1, 1), (1, 1)), 1):
        ride.add(f'Wheel{number}', (side * x, end * y, height), shape.copy())
    return ride


def castor(radius):
    return lump(radius, radius, radius, INK.glossy(), 8, 5).repaint(lambda p: GREY_DARK if p.x * p.y > 0 else None)


def standard():
    body = case(.92, 1.42, .11, LOW_DECK, YELLOW, ORANGE, ORANGE)
    body += cutout(circle(.085), CORAL).at(.13, .48, LOW_DECK + .003)
    body += cutout(star(.1), TEAL).at(-.13, -.48, LOW_DECK + .003)
    return on_wheels(Assembly(body), castor(.085), .38, .58, .085)


def magnet():
    body = case(.95, 1.4, .2, DECK, BLUE, SKY)
    bend = [(.6 * cos(radians(a)), 0, .6 * sin(radians(a))) for a in range(180, 361, 20)]
    shoe = tube([(-.6, 0, .45)] + bend + [(.6, 0, .45)], .18, RED.glossy(), 8)
    shoe += both_sides(disc_post(.195, .34, WHITE.glossy(), 10, .04).at(.6, 0, .42))
    return on_wheels(Assembly(body + shoe.turn(12).at(0, -.72, 1.2)), castor(.125), .38, .54, .125)


def swarm():
    ride = Assembly(case(.9, 1.36, .36, DECK, VIOLET, VIOLET_DARK))
    places = [(side, y) for y in (-.55, 0, .55) for side in (-1, 1)]
    for i, ((side, y), paint) in enumerate(zip(places, (CORAL, TEAL, GREEN, PINK, ORANGE, SKY))):
        bearer = box(.36, .24, .26, paint.satin(), .05).at(0, 0, .19)
        bearer += tube([(-.08, 0, .31), (0, 0, .38), (.08, 0, .31)], .02, INK, 3, start_cap=False)
        for x in (-.08, .08):
            bearer += box(.08, .14, .06, INK, 0).at(x, -.02, .03)
            bearer += cutout(circle(.05, 6), WHITE).turn(90).at(x, -.123, .22)
            bearer += cutout(circle(.026, 5), INK).turn(90).at(x, -.126, .22)
        tag = cutout([(0, -.03), (.1, -.11), (.36, -.11), (.36, .11), (.1, .11), (0, .03)], CREAM)
        tag += cutout([(.26, -.11), (.32, -.11), (.32, .11), (.26, .11)], paint).at(0, 0, .004)
        ride.add(f'Bearer{i}', (side * .42, y, 0), bearer)
        ride.add(f'Tag{i}', (side * .17, 0, .27), (tag + tag.copy().scale(1, 1, -1)).scale(side, 1, 1),
                 parent=f'Bearer{i}')

    def flutter(t):
        moves = {}
        for i, (side, _) in enumerate(places):
            beat = wave(t + i * .37)
            moves[f'Bearer{i}'] = Move(at=(0, 0, .03 + .03 * beat), turn=(9 * beat, 0, 0))
            moves[f'Tag{i}'] = Move(turn=(0, side * (38 * beat - 12), 0))
        return moves
    return ride.clip('Roll', .5, flutter)


def car():
    paint = RED.glossy()
    body = case(.86, 1.24, .16, DECK, RED, WHITE, WHITE)
    body += plate([(-.5, .14), (-.92, .12), (-.92, .22), (-.5, .5)], .6, paint, .03).turn(90, 0, 90)
    body += box(1.1, .2, .05, WHITE.satin(), .02).at(0, -.83, .13)
    body += box(1.2, .26, .05, WHITE.satin(), .02).turn(14).at(0, .76, .88)
    side = box(.05, .32, .2, paint, .02).at(.6, .76, .88) + box(.05, .08, .4, INK, 0).turn(-22).at(.25, .67, .68)
    side += disc_post(.07, .2, STEEL.glossy(), 7).turn(-90).at(.2, .58, .22)
    side += cutout(circle(.14), WHITE).turn(y=90).at(.446, 0, .4)
    side += join(dome(.13, .27, .2, paint, 8, 2).at(.5, y, .25) for y in (-.42, .42))
    return on_wheels(Assembly(body + both_sides(side)), wheel(.19, .18, 10), .5, .42, .19)


def railcar():
    body = case(.88, 1.16, .3, DECK, GREEN, GREEN_DARK).at(0, .06, 0)
    body += box(1.04, 1.66, .1, WOOD, .025).at(0, 0, .26) + box(1.08, .08, .14, CORAL.satin(), .02).at(0, .82, .25)
    body += box(1.08, .08, .14, CORAL.satin(), .02).at(0, -.82, .25)
    body += both_sides(tube([(.24, -.7, .3), (.02, -.7, 1.1)], .045, GREY_DARK, 5))
    lever = box(1.5, .08, .08, CORAL.satin(), .02) + disc_post(.1, .16, GOLD, 8).turn(90).at(0, .08, 0)
    lever += both_sides(tube([(.75, -.16, 0), (.75, .2, 0)], .055, INK, 6))
    flanged = lathe([(-.05, .17), (-.03, .17), (-.03, .14), (.06, .13)], GREY_DARK.glossy(), 10).turn(y=90)
    ride = on_wheels(Assembly(body), flanged, .46, .5, .17).add('Lever', (0, -.7, 1.12), lever)
    return ride.clip('Roll', 1.1, lambda t: {'Lever': Move(turn=(0, 24 * wave(t), 0))})


def coach():
    body = case(.86, 1.3, .22, DECK, YELLOW, ORANGE, VIOLET_DARK)
    body += box(.66, 1.0, .04, VIOLET_DARK, .015).at(0, 0, DECK)
    lantern = tube([(0, 0, 0), (0, 0, .42)], .025, GOLD, 4) + lump(.09, .09, .11, LAMP, 6, 4).at(0, 0, .5)
    lantern += lathe([(.57, .1), (.7, .01)], GOLD, 6)
    side = join(lantern.copy().turn(y=14).at(.4, y, .55) for y in (-.6, .6))
    side += cutout(star(.11), VIOLET_DARK).turn(90, 0, 90).at(.447, 0, .48)
    crown = lathe([(0, .12), (.16, .17)], GOLD, 6) + join(lump(.04, .04, .06, RED.glossy(), 4, 2).at(x, y, .2)
                                                        for x, y in circle(.16, 6))
    spoked = hoop(.215, .032, VIOLET_DARK, 10, 3)
    spoked += join(box(.42, .035, .03, GOLD, 0).turn(z=a) for a in (0, 45, 90, 135))
    return on_wheels(Assembly(body + both_sides(side) + crown.at(0, -.56, DECK)), spoked.turn(y=90), .49, .42, .24)


def tank():
    body = case(.8, 1.36, .18, DECK, TEAL, TEAL_DARK)
    belt = plate(rounded_outline(1.56, .38, .18, 3), .22, INK, .02).turn(90, 0, 90).at(.5, 0, .19)
    belt += box(.27, 1.3, .05, MINT.satin(), .02).at(.5, 0, .41)
    turret = lump(.3, .24, .24, MINT.satin(), 10, 4) + tube([(0, 0, .08), (0, -.14, .5)], .085, TEAL_DARK.satin(), 7)
    turret += tube([(0, -.14, .5), (.04, -.18, .8)], .022, GREEN_DARK, 4)
    petals = join(cutout(circle(.12, 7), PINK).at(x, y, .002 * i) for i, (x, y) in enumerate(circle(.17, 6)))
    petals += dome(.1, .1, .06, YELLOW, 7, 1).at(0, 0, .012)
    turret += (petals + petals.copy().scale(1, 1, -1)).turn(90).at(.05, -.19, .96)
    roller = disc_post(.13, .25, STEEL, 6).at(0, 0, -.125).turn(y=90)
    ride = on_wheels(Assembly(body + both_sides(belt)), roller, .5, .5, .19).add('Turret', (0, -.6, DECK), turret)
    return ride.clip('Roll', 2.4, lambda t: {'Turret': Move(turn=(0, 42 * wave(t), 0))})


def dizzy_stars():
    """They circle the head after a crash."""
    spark = plate(star(.11), .04, YELLOW.glowing(.3), .01).turn(90).at(0, -.48, 0)
    return join(spark.copy().turn(z=72 * i) for i in range(5))


MODELS = {
    'Standard': standard,
    'Magnet': magnet,
    'Swarm': swarm,
    'Car': car,
    'Railcar': railcar,
    'Coach': coach,
    'Tank': tank,
    'DizzyStars': dizzy_stars,
}
