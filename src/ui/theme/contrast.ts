import Color from 'color';

/** Minimum contrast between a text and its background, according to WCAG level AA. */
export const LEAST_CONTRAST = 4.5;

const WHITE = '#FFFFFF';
const DARK_GREY = '#4C4C4C';

/** Returns the colour, darkened only as far as necessary for sufficient contrast with `ground`. */
export function ensureTextContrast(color: string, ground: Color): string {
  let shade = color;
  for (let part = 0.02; Color(shade).contrast(ground) < LEAST_CONTRAST; part += 0.02) {
    shade = Color(color).darken(part).hex();
  }
  return shade;
}

/**
 * Returns a background colour and the colour of text and icons on it. A light background is unchanged and has dark
 * text. Any other background has white text, and is darkened as far as the contrast requires.
 */
export function getContrastingColors(color: string): { ground: string; label: string } {
  const own = Color(color);
  return own.isLight()
    ? { ground: color, label: ensureTextContrast(DARK_GREY, own) }
    : { ground: ensureTextContrast(color, Color(WHITE)), label: WHITE };
}
