"""The harbour's whale, who looks up at the player from under a sailor's cap. Its origin lies on the water."""
from paint import *
from shape import *

SKIN, BELLY = Paint('#9C86F2').satin(), Paint('#FFEFE0')
WIDTH, DEPTH, HEIGHT = 3.7, 3.5, 3.2


def on_body(flat, turn, rise, out=.03):
    """Bends something flat onto the body, so many degrees from the front and up."""
    def bent(p):
        u, v, far = radians(turn) + p.x / WIDTH, radians(rise) + p.y / HEIGHT, out + p.z
        return Vector(((WIDTH + far) * sin(u) * cos(v), -(DEPTH + far) * cos(u) * cos(v), (HEIGHT + far) * sin(v)))
    flat.points = [bent(p) for p in flat.points]
    return flat


def face():
    eye = on_body(dome(.48, .66, .16, INK.glossy(), 14, 3), 26, 10)
    eye += on_body(fan(circle(.17, 10), WHITE), 24, 14, .2) + on_body(fan(circle(.5, 12), CHEEK), 44, -7, .06)
    smile = [(1.15 * cos(radians(a)), .25 + 1.05 * sin(radians(a))) for a in range(180, 361, 15)] + [(0, .17)]
    mouth = on_body(fan(smile, MOUTH), 0, -9, .1) + on_body(fan(circle(.42, 10), CHEEK).scale(1.3, .7, 1), 0, -17, .15)
    return both_sides(eye) + mouth


def body():
    whole = lump(WIDTH, DEPTH, HEIGHT, SKIN, 24, 16).repaint(lambda p: BELLY if p.z < -1.25 else None) + face()
    cap = lathe([(0, 1.35), (.55, 1.4)], NAVY, 16) + lathe([(.5, 1.4), (.8, 1.95), (1.1, 1.8), (1.25, .5)], WHITE, 16, smooth=180)
    cap += lump(.4, .4, .36, CORAL, 8, 5).at(0, 0, 1.45)
    return (whole + cap.at(0, 0, 2.8).turn(8, 14)).turn(-38)


def tail():
    stem = tube([(0, 0, -.5), (0, 1.2, .6), (0, 1.9, 2.2)], [1.2, .85, .5], SKIN, 10)
    return stem + both_sides(lump(1.25, .3, .65, SKIN, 10, 6).turn(-35, -28).at(.95, 2.2, 2.9))


def flipper():
    return lump(1.25, .7, .28, SKIN, 10, 6).at(.9, 0, 0)


def whale():
    def bob(t):
        sway = sin(2 * pi * t)
        return {'Body': Move(at=(0, 0, .15 * sin(4 * pi * t)), turn=(0, 4 * sway, 5 * sway)),
                'Tail': Move(turn=(0, 14 * sway, 0)), 'Flipper.L': Move(turn=(0, -35 - 22 * sin(8 * pi * t), 0))}
    foam = fan([(x * (1 + .04 * (-1) ** i), y * (1 + .04 * (-1) ** i)) for i, (x, y) in enumerate(circle(3.9, 28))], WHITE)
    return (Assembly(foam.at(0, 0, .05)).add('Body', (0, 0, 1.7), body()).add('Tail', (-1.9, 4.2, 0), tail())
            .add('Flipper.L', (3.1, -.7, -.4), flipper(), parent='Body')
            .add('Flipper.R', (-3.1, -.9, -.9), flipper().turn(z=205), parent='Body').clip('Bob', 4, bob))


MODELS = {'Whale': whale}
