"""What the phone's screen is made of: wallpaper, header and the two bubbles."""
from paint import *

WIDTH, HEIGHT = 830, 1325
CORNER = 82
TRAY = 405      # the height of the field behind the replies
PLANE = ('M30 0Q30 -5 20 -5H8L-8 -27H-15L-7 -5H-19L-25 -13H-30L-27 0L-30 13H-25L-19 5H-7L-15 27H-8L8 5H20Q30 5 30 0Z')
CLOUD = 'M-24 14A13 13 0 0 1 -22 -11A19 19 0 0 1 14 -13A14 14 0 1 1 22 14Z'


def svg(width, height, body, facts=''):
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" {facts}>{body}</svg>'


def route():
    """A plane's dotted way across the field behind the replies, low enough to show beneath two of them."""
    paint = SAND_DARK.color
    return f'''<g transform="translate(0 {HEIGHT - TRAY})">
        <path d="M95 330C170 290 240 290 320 325S540 375 668 336"
              fill="none" stroke="{paint}" stroke-width="9" stroke-linecap="round" stroke-dasharray="0.1 22"/>
        <circle cx="90" cy="328" r="13" fill="{paint}"/>
        <path d="{PLANE}" transform="translate(716 325) rotate(-14) scale(1.2)" fill="{paint}"/>
        <g fill="{SAND.color}">
          <path d="{CLOUD}" transform="translate(235 120) scale(2.2)"/><path d="{CLOUD}" transform="translate(590 205) scale(1.8)"/>
        </g></g>'''


def wallpaper():
    marks = ''
    for row in range(7):
        for column in range(5):
            place = f'translate({60 + 160 * column + 70 * (row % 2)} {110 + 125 * row})'
            marks += (f'<path d="{PLANE}" transform="{place} rotate(-30)" fill="#BCDFEC"/>' if (row + column) % 2 else
                      f'<path d="{CLOUD}" transform="{place}" fill="#DFF2F8"/>')
    return svg(WIDTH, HEIGHT, f'''
        <clipPath id="glass"><rect width="{WIDTH}" height="{HEIGHT}" rx="{CORNER}"/></clipPath>
        <g clip-path="url(#glass)">
          <rect width="{WIDTH}" height="{HEIGHT}" fill="#CDE9F3"/>{marks}
          <rect y="{HEIGHT - TRAY}" width="{WIDTH}" height="{TRAY}" fill="{CREAM.color}"/>
          <rect y="{HEIGHT - TRAY}" width="{WIDTH}" height="6" fill="{SAND_DARK.color}"/>{route()}
        </g>''')


def header():
    bars = ''.join(f'<rect x="{690 + 24 * i}" y="{86 - 14 * i}" width="16" height="{22 + 14 * i}" rx="7" fill="{AQUA.color}"/>'
                   for i in range(4))
    return svg(WIDTH, 166, f'''
        <path d="M0 166V{CORNER}A{CORNER} {CORNER} 0 0 1 {CORNER} 0H{WIDTH - CORNER}A{CORNER} {CORNER} 0 0 1 {WIDTH} {CORNER}V166Z"
              fill="{TEAL.color}"/>
        <rect y="158" width="{WIDTH}" height="8" fill="{TEAL_DARK.color}"/>{bars}''')


def bubble(face, lip, mirrored):
    """Its tail points to the portrait at its upper corner, and lies in the border, so it is never stretched."""
    outline = 'M3 13Q-2 4 10 4H104A32 32 0 0 1 136 36V62A32 32 0 0 1 104 94H52A32 32 0 0 1 20 62V40Q16 28 3 13Z'
    turn = 'translate(156) scale(-1 1)' if mirrored else ''
    return svg(156, 104, f'<g transform="{turn}"><path d="{outline}" transform="translate(0 6)" fill="{lip}"/>'
                         f'<path d="{outline}" fill="{face}"/></g>', 'data-border="56 46 56 44"')


SPRITES = {
    'Wallpaper': wallpaper(),
    'Header': header(),
    'BubbleIn': bubble('#FFFFFF', '#A9C6D6', False),
    'BubbleOut': bubble('#7A62DE', VIOLET_DARK.color, True),
}
