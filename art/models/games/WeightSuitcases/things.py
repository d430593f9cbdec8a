"""What travellers pack, by the names of their kinds. The heavier a thing is, the larger."""
from math import cos, radians, sin

from clothes import baseball_cap, sunglasses
from food import burger, perfume
from furniture import framed_picture, mountains
from keepsakes import dynamite, half_mask, money_bag, open_car, painted_drum, red_helmet, shining_disc
from luggage import book, bottle, camera, folded_shirt, guitar, shoe
from paint import *
from shape import *

GOLD = YELLOW.glossy().glowing(.06)
OLD_GOLD = ORANGE.glossy()
LIGHT, MIDDLING, HEAVY = .40, .48, .62
PIVOT_HEIGHT = .15


def packed(shape, size):
    """In one material and so wide, unless that makes it too deep or too high; its pivot lies above its sole."""
    low, high = (Vector([pick(p[axis] for p in shape.points) for axis in range(3)]) for pick in (min, max))
    width, depth, height = high - low
    shape.at(-(low.x + high.x) / 2, -(low.y + high.y) / 2, -low.z)
    shape.scale(min(size / width, min(size, .48) / depth, size * 1.15 / height)).at(0, 0, -PIVOT_HEIGHT)
    for face in shape.faces:
        face.paint = face.paint._replace(slot='Colors')
    return shape


def pair(one, gap):
    return one.copy().turn(z=-28).at(gap, .02, 0) + one.turn(z=-42).at(-gap, -.02, 0)


def shut_eye(size):
    return hoop(size, size * .3, INK, 4, 3, 15, 165).turn(90)


# --- Animals ---

def cat():
    """Fat, ginger and content."""
    fur = HAIR_GINGER
    whole = lump(.25, .20, .19, fur, 10, 6).at(0, .04, .18) + stood_up(dome(.13, .12, .05, CREAM), 0, -.125, .15)
    whole += tube([(.18, .12, .06), (.30, .04, .08), (.31, 0, .22), (.27, 0, .30)], .04, WOOD_DARK, 5)
    head = lump(.19, .15, .145, fur, 10, 6) + stood_up(dome(.07, .045, .03, CREAM), 0, -.135, -.045)
    head += stood_up(dome(.022, .016, .014, CORAL, 5, 1), 0, -.165, -.025)
    side = lathe([(0, .07), (.12, .01)], fur, 5).turn(y=22).at(.10, 0, .09)
    side += stood_up(cutout([(-.03, 0), (.035, -.015), (.03, .07)], PINK), .115, -.058, .12)
    side += shut_eye(.032).at(.075, -.138, .015)
    side += join(box(.11, .008, .008, WHITE, 0).turn(y=tilt).at(.13, -.135, -.04 - tilt / 600) for tilt in (-12, 12))
    whole += (head + both_sides(side)).turn(-28).at(0, -.06, .42)
    return whole + both_sides(lump(.06, .07, .04, CREAM, 6, 4).at(.10, -.16, .04))


def rhino():
    hide = Paint('#8C9BC0')
    whole = lump(.21, .27, .20, hide, 10, 6).at(0, .10, .29)
    whole += join(both_sides(disc_post(.075, .18, hide, 6, top=False).at(.12, y, 0)) for y in (-.03, .24))
    whole += lump(.15, .16, .15, hide, 9, 6).at(0, -.19, .38) + lump(.13, .13, .10, GREY, 8, 5).at(0, -.31, .32)
    whole += tube([(0, -.35, .38), (0, -.39, .49), (0, -.37, .60)], [.06, .04, .01], CREAM, 6)
    whole += lump(.215, .13, .06, CORAL, 8, 4).at(0, .12, .44)
    side = lump(.04, .025, .065, PINK, 5, 4).turn(y=25).at(.11, -.12, .54)
    side += dome(.026, .032, .014, INK, 6, 1).turn(65, 0, 52).at(.105, -.275, .445)
    return (whole + both_sides(side)).scale(1, 1, 1.1).turn(z=-68)


# --- Music ---

def loudspeaker():
    whole = standing_box(.56, .22, .34, INK.satin(), .04) + box(.14, .02, .08, MINT.glowing(.3), 0).at(0, -.108, .27)
    cone = lathe([(0, .115), (.025, .11), (.008, .085)], CORAL, 12, bottom=False) + dome(.05, .05, .035, YELLOW)
    whole += both_sides(stood_up(cone, .145, -.11, .14))
    whole += join(box(.05, .06, .03, paint, 0).at(x, -.04, .345)
                  for x, paint in ((-.08, YELLOW), (0, SKY), (.08, PINK)))
    return (whole + tube([(-.21, .04, .33), (-.19, .04, .44), (.19, .04, .44), (.21, .04, .33)], .02, STEEL)).turn(-14)


def accordion():
    bellows = rings([(.04 * i - .16, *((.17, .11), (.14, .085))[i % 2], 0, 6) for i in range(9)], CREAM, 8, start=.5,
                    smooth=20).repaint(lambda c: INK if round(c.z / .04 + 3.5) % 2 else None)
    whole = bellows.turn(y=90) + both_sides(box(.12, .24, .36, RED.glossy(), .025).at(.21, 0, 0))
    whole += join(box(.08, .02, .04, WHITE, 0).at(-.21, -.122, .05 * i) for i in range(-2, 3))
    return (whole + join(stood_up(dome(.022, .022, .014, YELLOW, 6, 1), .21, -.122, .08 * i)
                         for i in (-1, 0, 1))).turn(-20)


# --- Gold ---

def yacht():
    hull = rings([(0, .26, .06), (.08, .34, .12), (.15, .39, .135)], GOLD, 12, smooth=60)
    hull += rings([(.15, .35, .11), (.156, .35, .11)], WHITE, 12)
    for width, depth, z in ((.40, .17, .155), (.24, .13, .255)):
        hull += standing_box(width, depth, .06, NAVY.glossy(), .015).at(.05, 0, z)
        hull += standing_box(width + .05, depth + .03, .04, GOLD, .015).at(.06, 0, z + .06)
    hull += join(stood_up(dome(.02, .02, .01, NAVY, 6, 1), x, -.124, .10) for x in (-.12, 0, .12))
    hull += tube([(.08, 0, .35), (.08, 0, .56)], .012, OLD_GOLD, 4)
    return (hull + stood_up(plate([(0, 0), (.15, .05), (0, .10)], .014, CORAL, .003), .09, 0, .46)).turn(z=22)


def jet():
    body = lathe([(-.34, .015), (-.2, .06), (0, .085), (.2, .085), (.29, .055), (.33, .015)], GOLD, 9,
                 smooth=180).turn(90)
    side = plate([(.05, -.10), (.36, .08), (.36, .15), (.05, .09)], .03, GOLD, .008)
    side += plate([(.02, .22), (.15, .30), (.15, .34), (.02, .32)], .02, OLD_GOLD, .005).at(0, 0, .02)
    side += disc_post(.04, .13, OLD_GOLD, 7).turn(90).at(.17, .04, -.04)
    body += both_sides(side) + dome(.055, .09, .05, NAVY.glossy()).at(0, -.19, .065)
    body += plate([(.16, .04), (.29, .22), (.35, .22), (.33, 0)], .025, CORAL, .006).turn(90, 0, 90)
    return body.turn(-22).turn(z=-48).at(0, 0, .24) + lathe([(0, .13), (.03, .12), (.05, .03), (.2, .025)], INK, 9)


def golf_bag():
    whole = lathe([(0, .11), (.03, .125), (.36, .125), (.36, .14), (.41, .14), (.41, .11), (.33, .10)], GOLD, 10)
    whole += box(.16, .09, .17, OLD_GOLD, .03).at(0, -.13, .16)
    for x, y, height in ((-.10, 0, .56), (0, .05, .64), (.10, -.01, .58)):
        whole += tube([(x * .4, y, .33), (x, y, height)], .013, STEEL, 4)
        whole += lump(.065, .035, .04, GOLD, 7, 4).at(x + .035, y, height + .01)
    return whole + lump(.06, .06, .06, WHITE, 8, 5).at(.19, -.08, .06)


def safe():
    whole = standing_box(.36, .30, .38, GOLD, .04) + box(.28, .03, .30, OLD_GOLD, .012).at(0, -.15, .19)
    wheel = hoop(.075, .014, INK, 10, 4) + join(box(.20, .02, .02, INK, 0).turn(z=60 * i) for i in range(3))
    return (whole + stood_up(wheel + dome(.03, .03, .03, CREAM), 0, -.185, .19)).scale(1, .7, 1).turn(-58, 0, -8)


def lectern():
    whole = standing_box(.42, .30, .06, OLD_GOLD, .02)
    whole += rounded_body(.40, .26, .04, [(.05, .05), (.42, 0)], GOLD) + box(.50, .30, .05, OLD_GOLD, .02).at(0, 0, .44)
    whole += (disc_post(.10, .015, NAVY, 12) + cutout(star(.08), WHITE).at(0, 0, .017)).turn(97).at(0, -.108, .24)
    microphone = tube([(.09, -.08, .45), (.10, -.07, .56), (.06, -.02, .61)], .011, INK, 4)
    return whole + both_sides(microphone + lump(.035, .035, .035, INK, 7, 4).at(.06, -.02, .62))


def watch(case, band):
    face = disc_post(.15, .06, case, 14, .018) + cutout(circle(.115, 14), WHITE).at(0, 0, .061)
    face += box(.018, .10, .004, INK, 0).at(0, .04, .064) + box(.075, .018, .004, CORAL, 0).at(.03, 0, .066)
    face += box(.04, .04, .03, case, .008).at(.16, 0, .03)
    loop = lathe([(-.065, .13), (-.065, .15), (.065, .15), (.065, .13), (-.065, .13)], band, 12, bottom=False,
                 top=False)
    return (face + loop.turn(y=90).scale(1, 1.35, .6).at(0, 0, -.065)).turn(32)


def phone():
    whole = standing_box(.22, .40, .04, GOLD, .018) + box(.175, .32, .004, NAVY.glowing(.2), 0).at(0, .005, .041)
    apps = (CORAL, MINT, YELLOW, SKY, PINK, WHITE)
    whole += join(box(.055, .06, .004, paint, 0).at(.08 * (i % 2) - .04, .10 - .095 * (i // 2), .044)
                  for i, paint in enumerate(apps))
    return whole.turn(22, 0, -20)


def golden_burger():
    return burger().repaint(lambda c: OLD_GOLD if .055 < c.z < .135 else GOLD)


def ingots():
    bar = rounded_body(.15, .34, .015, [(0, 0), (.08, .022), (.09, .032)], GOLD, 1, smooth=20)
    bar += cutout(star(.03), OLD_GOLD).at(0, 0, .091)
    return (both_sides(bar.copy().at(.082, 0, 0)) + bar.at(0, 0, .09)).turn(z=-30)


def coins():
    coin = disc_post(.085, .04, GOLD, 9, .008, bottom=False)
    whole = Shape()
    for x, y, count in ((-.09, .06, 5), (.10, .05, 3), (0, -.10, 2)):
        whole += join(coin.copy().at(x + .008 * (i % 2), y, .04 * i) for i in range(count))
        whole += cutout(star(.055), OLD_GOLD).at(x, y, .04 * count + .001)
    return whole


def banknotes():
    wad = standing_box(.38, .20, .06, GREEN, .008) + box(.32, .15, .002, MINT, 0).at(0, 0, .061)
    wad += box(.08, .206, .068, CREAM, 0).at(0, 0, .031)
    return join(wad.copy().turn(z=turn).at(0, 0, .064 * i) for i, turn in enumerate((-14, 8, 30)))


# --- Table and kitchen ---

def samovar():
    brass = ORANGE.glossy().glowing(.05)
    whole = lathe([(0, .13), (.03, .12), (.07, .05), (.12, .14), (.22, .20), (.36, .19), (.42, .13), (.45, .07),
                   (.50, .08)], brass, 12, smooth=70)
    whole += lathe([(.24, .203), (.31, .20)], RED, 12, bottom=False, top=False)
    whole += both_sides(hoop(.06, .018, WOOD_DARK, 5, 4, -100, 100).turn(90).at(.20, 0, .32))
    whole += tube([(0, -.16, .18), (0, -.26, .18), (0, -.27, .12)], .022, GOLD, 5)
    whole += lump(.085, .085, .065, WHITE.glossy(), 8, 5).at(0, 0, .55) + dome(.03, .03, .035, BLUE, 6).at(0, 0, .61)
    return whole + tube([(-.07, 0, .54), (-.13, 0, .60)], .016, BLUE, 4)


def pancakes():
    whole = lathe([(0, .14), (.03, .22), (.035, .19)], SKY.glossy(), 14)
    whole += join(disc_post(.165, .035, (WOOD_LIGHT, WOOD)[i % 2], 12, .012, bottom=False).at(.008 * (i % 3), 0,
                                                                                              .03 + .033 * i)
                  for i in range(5))
    return whole + standing_box(.08, .08, .04, YELLOW, .01).turn(z=30).at(-.02, 0, .195) \
        + join(dome(.028, .028, .04, RED, 6).at(x, y, .20) for x, y in ((.08, -.05), (.09, .03)))


def bagel():
    seeds = join(dome(.014, .009, .008, CREAM, 4, 1).at(.115 + .025 * (i % 3 - 1), 0, .062).turn(z=27 * i)
                 for i in range(13))
    return (hoop(.125, .068, HAIR_GINGER.satin(), 14, 8) + seeds).turn(18)


def bottles():
    crate = rounded_body(.42, .18, .03, [(0, 0), (.11, 0)], CORAL, 1)
    return crate \
        + join(dyed(bottle(), paint.glossy()).at(x, 0, .01) for x, paint in ((-.13, GREEN), (0, BLUE), (.13, ORANGE)))


def lying_bottle(paint):
    return dyed(bottle(), paint.glossy()).turn(-62, 0, -35)


def perfumes():
    return dyed(perfume(), YELLOW.glossy()).scale(1.25).at(-.09, .05, 0) + perfume().turn(z=-15).at(.11, -.05, 0)


# --- Wardrobe ---

def boots():
    boot = lump(.075, .14, .07, WOOD_DARK, 8, 5).at(0, -.04, .06)
    boot += rings([(0, .078, .145, -.04), (.03, .078, .145, -.04)], INK, 10)
    boot += lathe([(.04, .068), (.26, .075)], WOOD_DARK, 8).at(0, .03, 0)
    return pair(boot + lathe([(.23, .09), (.29, .09), (.29, .06), (.262, .05)], CREAM, 8, top=False).at(0, .03, 0), .10)


def heels():
    one = tube([(0, -.14, .025), (0, -.05, .035), (0, .04, .11), (0, .11, .15)], [.03, .055, .045, .05], RED.glossy(),
               7)
    one += lathe([(0, .012), (.13, .03)], INK, 5).at(0, .12, 0)
    one += lump(.034, .075, .02, CREAM, 6, 4).turn(36).at(0, .04, .15)
    return pair(one + dome(.03, .025, .025, GOLD, 6).at(0, -.08, .08), .09)


def headdress():
    arc = [(.22 * cos(radians(a)), (.24 + .07 * (a == 90)) * sin(radians(a))) for a in range(-18, 199, 18)]
    crest = plate(arc + [(-.11, -.07), (-.08, .04), (0, .08), (.08, .04), (.11, -.07)], .035, RED, .008)
    crest += join(dome(.02, .02, .02, WHITE, 5, 1).at(x * .88, y * .88, .018) for x, y in arc[1:-1])
    return (crest + cutout(star(.05), GOLD).at(0, .15, .019)).turn(42)


def mittens():
    one = lump(.08, .11, .04, BLUE, 8, 5) + lump(.032, .06, .03, BLUE, 6, 4).turn(z=-40).at(.085, -.01, 0)
    one += box(.15, .06, .07, WHITE, .025).at(0, -.11, 0) + cutout(star(.04, .4, 6), WHITE).at(0, .01, .041)
    return both_sides(one.turn(15, 0, -10).at(.09, 0, 0))


def towel():
    roll = lathe([(.07 * i - .175, .09) for i in range(6)], TEAL, 10)
    roll.repaint(lambda c: WHITE if round(abs(c.z) / .07) == 1 else None)
    return (roll + hoop(.045, .012, WHITE, 8, 3).at(0, 0, .176)).turn(y=90).turn(z=-32)


def ties():
    def tie(paint):
        blade = plate([(0, -.22), (.06, -.15), (.025, .10), (-.025, .10), (-.06, -.15)], .025, paint, .006)
        blade += join(box(.075 - .012 * i, .018, .002, WHITE, 0).turn(z=25).at(0, -.12 + .07 * i, .014)
                      for i in range(3))
        return blade + box(.07, .06, .045, paint, .015).at(0, .125, 0)
    return join(tie(paint).turn(z=22 * i).at(.10 * i, 0, .02 - .02 * abs(i))
                for i, paint in ((-1, BLUE), (0, RED), (1, GREEN))).turn(20)


def studded_belt():
    belt = lathe([(0, .15), (0, .175), (.11, .175), (.11, .15), (0, .15)], DARK, 12, bottom=False, top=False)
    belt += join(stood_up(dome(.022, .022, .025, STEEL, 5, 1), 0, -.172, .055).turn(z=a) for a in range(45, 330, 30))
    buckle = disc_post(.085, .03, GOLD, 10) + cutout(star(.06), CORAL).at(0, 0, .031)
    return belt + buckle.turn(60).at(0, -.165, .075)


# --- Politics and stunts ---

def flags():
    def flag(paint):
        cloth = plate([(-.09, -.085), (.14, 0), (-.09, .085)], .014, paint, .003)
        cloth += cutout(star(.04), CREAM).at(-.03, 0, .008)
        return tube([(0, 0, 0), (0, 0, .36)], .011, WOOD, 4) + stood_up(cloth, .10, 0, .27) \
            + lump(.022, .022, .022, GOLD, 5, 3).at(0, 0, .38)
    both = flag(VIOLET).turn(y=12) + flag(CORAL).turn(y=12).scale(-1, 1, 1)
    return disc_post(.09, .04, WOOD_DARK, 10) + both.turn(-28).at(0, 0, .02)


def bust():
    stone = STEEL
    head = lump(.10, .095, .105, stone, 9, 6) + lump(.022, .03, .028, stone, 5, 4).at(0, -.10, -.01)
    head += both_sides(shut_eye(.018).at(.042, -.088, .015)) + hoop(.092, .02, GREEN, 9, 4).at(0, 0, .055)
    return standing_box(.18, .15, .06, NAVY, .012) \
        + rings([(.06, .05, .04), (.14, .15, .07), (.19, .13, .06), (.22, .04, .04)], stone, 10) \
        + head.turn(-22).at(0, 0, .30)


def bomb():
    """A round stunt prop."""
    ball = lump(.22, .22, .22, DARK.glossy(), 12, 8)
    ball += plate(star(.10), .03, YELLOW, .006, back=False).at(0, 0, .213).turn(58)
    fuse = disc_post(.065, .07, GREY, 8).at(0, 0, .20)
    fuse += tube([(0, 0, .26), (.02, 0, .33), (.08, 0, .35)], .014, CREAM, 4)
    return ball + (fuse + stood_up(plate(star(.055, .45, 7), .03, ORANGE.glowing(.3), .006), .11, 0, .36)).turn(-12, 18)


def canister():
    paint = GREEN_DARK.satin()
    whole = standing_box(.38, .18, .44, paint, .05, 2) + disc_post(.05, .08, YELLOW, 8).turn(y=-25).at(-.12, 0, .41)
    whole += both_sides(box(.36, .03, .04, GREEN, .012).turn(y=48).at(0, -.088, .21))
    return (whole + tube([(-.02, 0, .42), (0, 0, .51), (.13, 0, .51), (.15, 0, .42)], .022, paint)).turn(-14)


THINGS = {
    'Accordion': (accordion, MIDDLING),
    'Alcohol1': (lambda: lying_bottle(MOUTH), LIGHT),
    'Alcohol2': (lambda: lying_bottle(GREEN_DARK), LIGHT),
    'Bagel': (bagel, .34),
    'Belt': (studded_belt, LIGHT),
    'BenchmarkCap': (lambda: dyed(baseball_cap(), VIOLET).turn(z=-40), LIGHT),
    'BenchmarkShoes': (lambda: pair(dyed(shoe(), CORAL), .085), LIGHT),
    'BenchmarkWatch': (lambda: watch(VIOLET.glossy(), PINK), LIGHT),
    'Bomb': (bomb, HEAVY),
    'Boots': (boots, LIGHT),
    'Bottles': (bottles, .54),
    'BurgerGold': (golden_burger, .34),
    'Bust': (bust, .34),
    'CD': (lambda: shining_disc().turn(25), .36),
    'Camera': (lambda: camera().turn(-25, 0, -12), LIGHT),
    'Canister': (canister, .56),
    'Cat': (cat, HEAVY),
    'Constitution': (lambda: dyed(book(), NAVY).scale(1, 1, 1.6).turn(22, 0, -10), MIDDLING),
    'Dastrel_Bag': (money_bag, HEAVY),
    'Dastrel_Coins': (coins, .34),
    'Dastrel_Shirt': (lambda: dyed(folded_shirt(), VIOLET_DARK).turn(z=170), LIGHT),
    'Dastrel_Shoes': (lambda: pair(dyed(shoe(), VIOLET), .085), LIGHT),
    'Drum': (painted_drum, .42),
    'Dynamite': (dynamite, MIDDLING),
    'Flags': (flags, LIGHT),
    'Glasses': (lambda: sunglasses().turn(-25), LIGHT),
    'Gold': (ingots, LIGHT),
    'GolfGold': (golf_bag, .56),
    'GrandstandGold': (lectern, HEAVY),
    'Guitar': (lambda: dyed(guitar(), RED.glossy()).scale(1.25, 1, 1.4).turn(z=-35).turn(58), .68),
    'GuitarSmall': (lambda: dyed(guitar(), ORANGE).turn(z=-45).turn(20), LIGHT),
    'Helmet': (lambda: red_helmet().turn(-18, 0, -20), .36),
    'Kokoshnik': (headdress, LIGHT),
    'Masks': (lambda: half_mask().turn(35), .44),
    'Mitten': (mittens, LIGHT),
    'Money': (banknotes, LIGHT),
    'MusicBox': (loudspeaker, HEAVY),
    'Pancakes': (pancakes, LIGHT),
    'Parfums': (perfumes, MIDDLING),
    'PhoneGold': (phone, .36),
    'PlaneGold': (jet, .66),
    'Portrait': (lambda: framed_picture(mountains()).turn(-52), .44),
    'Rhino': (rhino, .68),
    'SafeGold': (safe, MIDDLING),
    'Samovar': (samovar, HEAVY),
    'Shoes': (heels, LIGHT),
    'Ties': (ties, LIGHT),
    'Towel': (towel, LIGHT),
    'Vantrossi': (lambda: open_car().turn(z=24), .66),
    'WatchGold': (lambda: watch(GOLD, OLD_GOLD), LIGHT),
    'YachtGold': (yacht, .68),
}

MODELS = {'Things/' + name: lambda make=make, size=size: packed(make(), size) for name, (make, size) in THINGS.items()}
