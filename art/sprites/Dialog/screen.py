"""What the phone's screen is made of: wallpaper, header and the two bubbles."""
from paint import *
from svg import svg

WIDTH, HEIGHT = 830, 1155
CORNER = 82
TRAY = 405      # the height of the field behind the replies
PLANE = ('M30 0Q30 -5 20 -5H8L-8 -27H-15L-7 -5H-19L-25 -13H-30L-27 0L-30 13H-25L-19 5H-7L-15 27H-8L8 5H20Q30 5 30 0Z')
CLOUD = 'M-24 14A13 13 0 0 1 -22 -11A19 19 0 0 1 14 -13A14 14 0 1 1 22 14Z'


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


def balloon(x, y, size, paint):
    return f'''<g transform="translate({x} {y}) scale({size})">
        <path d="M-12 48-9 68M12 48 9 68" stroke="{CREAM.color}" stroke-width="3"/>
        <rect x="-12" y="64" width="24" height="18" rx="5" fill="{WOOD.color}"/>
        <path d="M-13 52C-72 -4 -42 -50 0 -50S72 -4 13 52Z" fill="{paint.color}"/>
        <path d="M-5 52C-30 -4 -18 -50 0 -50S30 -4 5 52Z" fill="{CREAM.color}"/></g>'''


def holiday():
    """An island under a deep sky, from which the white bubbles stand out."""
    shore = HEIGHT - TRAY
    leaves = ''.join(f'<path d="M0 0Q45 -42 100 4Q48 -8 0 0Z" transform="scale({side} 1) rotate({turn})" fill="{paint.color}"/>'
                     for side in (-1, 1) for turn, paint in ((28, GREEN_DARK), (-8, GREEN), (-48, GREEN)))
    palm = f'<path d="M-12 0Q-16 -80 6 -150H20Q6 -80 14 0Z" fill="{WOOD.color}"/><g transform="translate(13 -150)">{leaves}</g>'
    clouds = ''.join(f'<path d="{CLOUD}" transform="translate({x} {y}) scale({size})"/>'
                     for x, y, size in ((740, 240, 2.2), (330, 330, 1.6), (70, 450, 2.4), (400, 590, 1.7)))
    waves = ''.join(f'<path d="M{x} {shore - y}q12 10 24 0q12 10 24 0"/>' for x, y in ((60, 62), (190, 34), (330, 66), (400, 26)))
    return f'''<linearGradient id="sky" x2="0" y2="1"><stop offset=".15" stop-color="#4FB8EC"/><stop offset=".9" stop-color="#B4ECF8"/>
        </linearGradient><rect width="{WIDTH}" height="{shore}" fill="url(#sky)"/>
        <circle cx="190" cy="{shore - 100}" r="112" fill="#FFF3C4" opacity=".6"/><circle cx="190" cy="{shore - 100}" r="78" fill="#FFD65C"/>
        <g fill="#FFF" opacity=".55">{clouds}</g>{balloon(690, 370, 1, CORAL)}{balloon(270, 450, .7, VIOLET)}
        <rect y="{shore - 92}" width="{WIDTH}" height="92" fill="#2CB9CF"/>
        <g fill="none" stroke="{AQUA.color}" stroke-width="5" stroke-linecap="round">{waves}</g>
        <g transform="translate(690 {shore - 70})">{palm}</g><g transform="translate(590 {shore - 56}) scale(-.66 .66)">{palm}</g>
        <path d="M480 {shore - 34}Q660 {shore - 136} 860 {shore - 40}Q670 {shore - 4} 480 {shore - 34}Z" fill="#FFE2A6"/>'''


def wallpaper():
    return svg(WIDTH, HEIGHT, f'''
        <clipPath id="glass"><rect width="{WIDTH}" height="{HEIGHT}" rx="{CORNER}"/></clipPath>
        <g clip-path="url(#glass)">
          {holiday()}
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
