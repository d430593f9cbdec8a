"""The palette. A paint is a colour with its finish; everything in the game is painted with these."""
from typing import NamedTuple


class Paint(NamedTuple):
    color: str              # sRGB, "#RRGGBB"
    roughness: float = .55  # skin, cloth and floors
    emission: float = 0     # share of the colour that glows
    slot: str = 'Colors'    # other slots can be recoloured by the game

    def satin(self):
        """Painted plastic, suitcases, vehicles."""
        return self._replace(roughness=.35)

    def glossy(self):
        """Glass, metal, stars."""
        return self._replace(roughness=.25)

    def glowing(self, share):
        return self._replace(emission=share)

    def main(self):
        """The part of a thing that the game recolours; this colour is its default."""
        return self._replace(slot='Main')

    def in_slot(self, name):
        """A further part with a material of its own, to be recoloured or to show a picture."""
        return self._replace(slot=name)

    def rgb(self):
        return tuple(int(self.color[i:i + 2], 16) for i in (1, 3, 5))


INK = Paint('#22304A')
DARK = Paint('#2B2B3A')
NAVY = Paint('#2F4A86')
BLUE = Paint('#3C82E8')
SKY = Paint('#7FD3EA')
AQUA = Paint('#9FDCE0')
ICE = Paint('#DCEBEE')
TRACK = Paint('#4F78A8')
TEAL = Paint('#12A5B4')
TEAL_DARK = Paint('#0B7F93')
TEAL_WALL = Paint('#3DBAC6')
MINT = Paint('#8BE0B4')
GREEN = Paint('#2DBE78')
GREEN_DARK = Paint('#1E935F')
YELLOW = Paint('#FFC233')
ORANGE = Paint('#F29A1F')
CORAL = Paint('#FF6A55')
CORAL_DARK = Paint('#D94A45')
RED = Paint('#E23B3F')
PINK = Paint('#FF9FB6')
VIOLET = Paint('#8A74E6')
VIOLET_DARK = Paint('#5F4BB8')
CREAM = Paint('#FFF3DC')
WHITE = Paint('#F7FAFB')
SAND = Paint('#F6E2C0')
SAND_DARK = Paint('#F0D2A2')
WOOD_LIGHT = Paint('#E8BC86')
WOOD = Paint('#C98B55')
WOOD_DARK = Paint('#9A6239')
STEEL = Paint('#C6D2DC')
GREY = Paint('#A9B7C4')
GREY_DARK = Paint('#6C7C90')
LAMP = Paint('#FFE9A8', .3, .4)
PICTURE = Paint('#FFFFFF', slot='Picture')     # for faces that show a texture

SKIN_PALE = Paint('#FFD8BE')
SKIN_LIGHT = Paint('#F2B58C')
SKIN_BROWN = Paint('#C68253')
SKIN_DARK = Paint('#8C5738')
CHEEK = Paint('#FF9C8E', .8)
MOUTH = Paint('#8E2F3C')

HAIR_BLACK = Paint('#33211E', .5)
HAIR_BROWN = Paint('#7A4327', .5)
HAIR_GINGER = Paint('#E2893A', .5)
HAIR_BLOND = Paint('#F6CE68', .5)
HAIR_GREY = Paint('#C9CCD6', .5)
