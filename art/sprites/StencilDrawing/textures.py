"""The pictures' masks and tiles, the roller's stamp, the suitcases' patterns and the table's wood."""
import random

from games.StencilDrawing.drawings import DRAWINGS, SPAN, TEXELS
from paint import *
from svg import svg


def square(size, x, y, span, content):
    """Shows that much of a drawing, round a point of it."""
    return svg(size, size, f'<g transform="scale(1 -1)">{content}</g>',
               f'viewBox="{x - span / 2} {-y - span / 2} {span} {span}"')


def ground(color, more=''):
    return f'<rect x="-1" y="-1" width="2" height="2" fill="{color}" {more}/>'


def white_on_black(layer):
    return ground('black') + ''.join(
        f'<polygon fill="{"white" if is_added else "black"}" points="{" ".join(f"{x:.4f},{y:.4f}" for x, y in outline)}"/>'
        for outline, is_added in layer.steps)


def tile(picture):
    left, bottom, right, top = picture.bounds(.035)
    layers = ''.join(f'<mask id="{layer.name}">{white_on_black(layer)}</mask>'
                     + ground(layer.color, f'mask="url(#{layer.name})"') for layer in picture.layers)
    return square(192, (left + right) / 2, (bottom + top) / 2, max(right - left, top - bottom),
                  ground(VIOLET_DARK.color) + layers)


def pictures():
    for name, picture in DRAWINGS.items():
        yield f'{name}/Tile', tile(picture)
        for layer in picture.layers:
            yield f'{name}/{layer.name}', square(TEXELS, 0, 0, SPAN, white_on_black(layer))


def stamp():
    """It fades at the sleeve's ends, which the paint's look makes ragged."""
    stops = ''.join(f'<stop offset="{at}" stop-color="white" stop-opacity="{cover}"/>'
                    for at, cover in ((0, .25), (.04, 1), (.96, 1), (1, .25)))
    return svg(92, 38, f'<linearGradient id="ends">{stops}</linearGradient><rect width="92" height="38" fill="url(#ends)"/>')


def pattern(color, marks, size=128):
    return svg(size, size, f'<rect width="{size}" height="{size}" fill="{color}"/>{marks}', 'data-repeats="true"')


def wood():
    """Two boards that run along u."""
    chance, marks = random.Random(7), ''
    for top, tone in (0, '#FFD9A4'), (256, '#FCD199'):
        marks += f'<rect y="{top}" width="512" height="256" fill="{tone}"/>'
        for grain in range(11):
            marks += (f'<path d="M0 {top + 20 + 22 * grain + chance.randint(-5, 5)} q128 {chance.randint(-16, 16)} 256 0 t256 0" '
                      f'fill="none" stroke="#DDA970" opacity=".3" stroke-width="{chance.randint(2, 5)}" stroke-linecap="round" '
                      f'stroke-dasharray="{chance.choice(("200 56", "420 92"))}" stroke-dashoffset="{chance.randrange(512)}"/>')
        marks += f'<rect y="{top}" width="512" height="5" fill="#D09E6A"/>'
    return pattern('#FFD9A4', marks, 512)


SPRITES = dict(pictures()) | {
    'Stamp': stamp(),
    'Wood': wood(),
    'Quilted': pattern('#6A4CB4', '<path d="M0 0 L128 128 M128 0 L0 128" stroke="#7C60C6" stroke-width="7"/>'),
    'Ribbed': pattern('#5560C8', '<path d="M32 0 V128 M96 0 V128" stroke="#6571D6" stroke-width="24"/>'),
    'Tartan': pattern('#74418F', '<path d="M64 0 V128" stroke="#9060AC" stroke-width="52" opacity=".45"/>'
                                 '<path d="M0 64 H128" stroke="#9060AC" stroke-width="52" opacity=".45"/>'),
    'Starry': pattern('#8068E0', ''.join(
        f'<path d="M0 -20 6 -7 19 -6 9 4 12 17 0 10 -12 17 -9 4 -19 -6 -6 -7Z" transform="translate({at} {at}) rotate({turn})" '
        'fill="#9A86EC" stroke="#9A86EC" stroke-width="6" stroke-linejoin="round"/>' for at, turn in ((32, -12), (96, 18)))),
    'Dotted': pattern('#7A62DA', '<g fill="#8C77E4"><circle cx="32" cy="32" r="15"/><circle cx="96" cy="96" r="15"/></g>'),
}
