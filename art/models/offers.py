"""What stands in the middle of an offer. Cards have their origin in their middle."""
from furniture import belt_post
from paint import *
from shape import *


def premium_card():
    """Seen from its back: violet in a golden frame, with a paper plane on a dark disc."""
    gold = YELLOW.glossy().glowing(.12)
    card = plate(rounded_outline(.72, 1, .09, 4), .05, gold, .016, back=False)
    card += cutout(rounded_outline(.61, .89, .05), VIOLET.satin()).at(0, 0, .027)
    card += fan(circle(.245, 24), gold).at(0, 0, .029) + fan(circle(.22, 24), VIOLET_DARK.satin()).at(0, 0, .031)
    nose = (.14, .11)
    for corners, paint in (([(-.17, .0), (-.06, -.04)], WHITE), ([(-.06, -.04), (-.04, -.14), (-.015, -.06)], STEEL),
                           ([(-.015, -.06), (.08, -.12)], WHITE)):
        card += cutout(corners + [nose], paint.glowing(.2)).at(0, 0, .034)
    for x, y in (-.2, .34), (.2, .34), (-.2, -.34), (.2, -.34):
        card += fan(star(.052), gold).at(x, y, .03)
    return card.turn(90)


def card_fan():
    """Three of them, as a hand holds them."""
    cards = (premium_card().at(0, 0, .95).turn(y=angle).at(0, depth, -.92)
             for angle, depth in ((-22, .08), (22, .08), (0, 0)))
    return join(cards)


def vip_ropes():
    """To both sides of a guest on the carpet, drawn in the stage's perspective: its camera has none."""
    near, far = (.93, -.1, -.2, .72), (.66, .6, .1, .58)
    side = join(belt_post().scale(size).turn(14).at(x, y, z) for x, y, z, size in (near, far))
    ends = [Vector((x, y, z + .77 * size)) for x, y, z, size in (near, far)]
    beyond = ends[0] + Vector((.5, -.3, -.2))
    for start, end in (ends, (ends[0], beyond)):
        side += tube([start.lerp(end, i / 8) - Vector((0, 0, .17 * sin(pi * i / 8))) for i in range(9)], .024, RED, 6)
    last = belt_post().scale(.84).turn(14).at(beyond.x, beyond.y, beyond.z - .77 * .84)
    return both_sides(side + last)


MODELS = {
    'CardFan': card_fan,
    'VipRopes': vip_ropes,
}
