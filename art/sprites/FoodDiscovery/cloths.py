"""The seats' cloths and the carpet: tiles that repeat."""
from svg import staggered, tile


SPRITES = {
    'ClothDots': tile(128, '#8A74E6', staggered('<circle r="10" fill="#A08DF0"/>')),
    'ClothStripes': tile(128, '#7F68DE', ''.join(
        f'<rect x="{x}" width="22" height="128" fill="#927DEA"/>' for x in (21, 85))),
    'ClothWaves': tile(128, '#7A74E6', ''.join(
        f'<path d="M-32 {y}q16 16 32 0t32 0t32 0t32 0t32 0t32 0" fill="none" stroke="#928DF0" stroke-width="11"/>'
        for y in (32, 96))),
    'ClothDiamonds': tile(128, '#9870DC', staggered('<path d="M0-19 14 0 0 19-14 0z" fill="#AE8BE8"/>')),
    'Carpet': tile(128, '#8FD6DE', staggered('<rect x="-11" y="-11" width="22" height="22" rx="6" fill="#B0E6EA" '
                                             'transform="rotate(45)"/>')),
}
