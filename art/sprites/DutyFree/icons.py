"""The targets' pictures and their plate, and the signs of garbage."""


def svg(width, height, drawing, more=''):
    return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" stroke-linejoin="round" '
            f'stroke-linecap="round" {more}>{drawing}</svg>')


def sparkle(x, y, size):
    return (f'<path transform="translate({x} {y}) scale({size})" d="M0-10Q2-2 10 0Q2 2 0 10Q-2 2-10 0Q-2-2 0-10z" '
            f'fill="#FFFFFF" stroke="#2DBE78" stroke-width="1.6"/>')


def icon(drawing):
    return svg(128, 128, drawing)


SPRITES = {
    'Bottle': icon('<path d="M54 16h20v18q18 10 18 28v54q0 10-10 10H46q-10 0-10-10V62q0-18 18-28z" fill="#2DBE78"/>'
                   '<rect x="50" y="2" width="28" height="18" rx="6" fill="#1E935F"/>'
                   '<rect x="36" y="72" width="56" height="30" fill="#FFE3AE"/>'),
    'Perfume': icon('<rect x="52" y="28" width="24" height="22" fill="#F29A1F"/>'
                    '<rect x="44" y="4" width="40" height="28" rx="8" fill="#22304A"/>'
                    '<rect x="22" y="44" width="84" height="80" rx="18" fill="#F5649B"/>'
                    '<path d="M64 66l6 12 13 2-9 10 2 13-12-6-12 6 2-13-9-10 13-2z" fill="#FFF" stroke="#FFF" stroke-width="4"/>'),
    'Sunglasses': icon('<path d="M12 66l12-40q4-8 14-4M116 66l-12-40q-4-8-14-4M54 72q10-8 20 0" fill="none" stroke="#5F4BB8" '
                       'stroke-width="10"/><g fill="#22304A" stroke="#8A74E6" stroke-width="10"><circle cx="31" cy="82" r="25"/>'
                       '<circle cx="97" cy="82" r="25"/></g><path d="M22 80l9-9M88 80l9-9" stroke="#FFF" stroke-width="6"/>'),
    'WaterPistol': icon('<g transform="rotate(-35 64 64)"><ellipse cx="54" cy="34" rx="28" ry="17" fill="#4FC0E8"/>'
                        '<circle cx="60" cy="82" r="13" fill="none" stroke="#A9B7C4" stroke-width="8"/>'
                        '<path d="M96 60h22" stroke="#A9B7C4" stroke-width="20"/><path d="M42 66l-10 40" stroke="#D97A12" '
                        'stroke-width="26"/><path d="M30 60h56" stroke="#F29A1F" stroke-width="34"/></g>'),
    'Shirt': icon('<rect x="20" y="14" width="88" height="110" rx="16" fill="#3C82E8"/>'
                  '<path d="M64 34l-8 10-6 48 14 16 14-16-6-48z" fill="#FFC233"/>'
                  '<path d="M46 8h36l10 14-12 24-16-16-16 16-12-24z" fill="#FFF" stroke="#2F4A86" stroke-width="5"/>'),
    'TargetBoard': svg(128, 128, '<rect x="10" y="16" width="108" height="106" rx="34" fill="#22304A" opacity=".2"/>'
                       '<rect x="10" y="10" width="108" height="104" rx="34" fill="#E5D3B3"/>'
                       '<rect x="10" y="10" width="108" height="97" rx="34" fill="#FFF3DC"/>',
                       'data-border="46 52 46 46"'),
    # Twice the size at which they are shown.
    'TargetPlate': svg(200, 224, '<circle cx="100" cy="94" r="90" fill="#EBD6B0"/>'
                       '<circle cx="100" cy="94" r="82" fill="#FFF"/>'
                       '<rect x="22" y="158" width="156" height="64" rx="32" fill="#5F4BB8"/>'),
    'TargetShine': svg(200, 224, '<circle cx="100" cy="94" r="85" fill="none" stroke="#2DBE78" stroke-width="12"/>'
                       '<rect x="22" y="158" width="156" height="64" rx="32" fill="#1E935F"/>'
                       + sparkle(168, 34, 3) + sparkle(26, 50, 2)),
    'ExclamationMark': svg(96, 96, '<circle cx="48" cy="48" r="42" fill="#E23B3F" stroke="#FFF" stroke-width="8"/>'
                           '<path d="M48 26v24M48 70v.1" stroke="#FFF" stroke-width="14"/>'),
    'Stink': svg(64, 96, '<path d="M32 86q-22-13 0-26t0-26t0-24" fill="none" stroke="#FFF" stroke-width="13"/>'),
    'QueasyFace': svg(96, 96, '<circle cx="48" cy="48" r="44" fill="#9AD65B" stroke="#FFF" stroke-width="6"/>'
                      '<path d="M26 32l12 7-12 7M70 32l-12 7 12 7M28 68q5-9 10 0t10 0t10 0t10 0" fill="none" '
                      'stroke="#22304A" stroke-width="6"/>'),
}
