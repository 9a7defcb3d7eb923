import Color from 'color';

/** What the guidelines for accessible content ask between a text and its ground. */
export const LEAST_CONTRAST = 4.5;

const WHITE = '#FFFFFF';
const DARK_GREY = '#4C4C4C';

/** The same colour, darkened only as far as it takes to be read on this ground, or for this to be read on it. */
export function ensureTextContrast(color: string, ground: Color): string {
  let shade = color;
  for (let part = 0.02; Color(shade).contrast(ground) < LEAST_CONTRAST; part += 0.02) {
    shade = Color(color).darken(part).hex();
  }
  return shade;
}

/**
 * A colour to put texts and icons on, with the one that they take there. A light colour stays as it is and gets dark ones.
 * On any other they are white, and it darkens only as far as reading them needs.
 */
export function getContrastingColors(color: string): { ground: string; label: string } {
  const own = Color(color);
  return own.isLight()
    ? { ground: color, label: ensureTextContrast(DARK_GREY, own) }
    : { ground: ensureTextContrast(color, Color(WHITE)), label: WHITE };
}
