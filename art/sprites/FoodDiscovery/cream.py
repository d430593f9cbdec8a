"""The ice cream's colours and bumps, smooth and scooped: tiles of noise that repeat."""


def noise(frequency, rows):
    """Each of the three rows makes red, green or blue from the noise's red, its green, and a constant."""
    matrix = ' '.join(f'{red} {green} 0 0 {constant}' for red, green, constant in rows) + ' 0 0 0 0 1'
    return ('<svg xmlns="http://www.w3.org/2000/svg" width="128" height="128" data-repeats="true">'
            '<filter id="n" x="0" y="0" width="1" height="1" color-interpolation-filters="sRGB">'
            f'<feTurbulence type="fractalNoise" baseFrequency="{frequency}" numOctaves="2" stitchTiles="stitch"/>'
            f'<feColorMatrix values="{matrix}"/></filter><rect width="128" height="128" filter="url(#n)"/></svg>')


def bumps(frequency, strength):
    level = .5 - strength / 2
    return noise(frequency, [(strength, 0, level), (0, strength, level), (0, 0, 1)])


SPRITES = {
    'CreamSmooth': noise('.024 .032', [(0, 0, .98), (.2, 0, .54), (.16, 0, .65)]),
    'CreamSmoothBumps': bumps('.03', .35),
    'CreamScooped': noise('.09 .16', [(.06, 0, .94), (.26, 0, .4), (.22, 0, .53)]),
    'CreamScoopedBumps': bumps('.12 .22', 1),
}
