"""The seats' cloths and the carpet: tiles that repeat."""


def tile(ground, pattern):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" data-repeats="true">'
            f'<rect width="128" height="128" fill="{ground}"/>{pattern}</svg>')


def staggered(mark):
    return ''.join(f'<g transform="translate({at} {at})">{mark}</g>' for at in (32, 96))


SPRITES = {
    'ClothDots': tile('#8A74E6', staggered('<circle r="10" fill="#A08DF0"/>')),
    'ClothStripes': tile('#7F68DE', ''.join(f'<rect x="{x}" width="22" height="128" fill="#927DEA"/>' for x in (21, 85))),
    'ClothWaves': tile('#7A74E6', ''.join(
        f'<path d="M-32 {y}q16 16 32 0t32 0t32 0t32 0t32 0t32 0" fill="none" stroke="#928DF0" stroke-width="11"/>'
        for y in (32, 96))),
    'ClothDiamonds': tile('#9870DC', staggered('<path d="M0-19 14 0 0 19-14 0z" fill="#AE8BE8"/>')),
    'Carpet': tile('#3F9CD4', staggered('<rect x="-11" y="-11" width="22" height="22" rx="6" fill="#58B0E0" '
                                        'transform="rotate(45)"/>')),
}
