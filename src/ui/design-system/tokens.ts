/**
 * Defines the colours, sizes, fonts and shadows that components read as `tokens`. `family` pairs
 * eight shades with the numbers in `STEPS` and adds an unnumbered default, and its results are
 * spread into `color.velto`. The position of a shade decides its number, so the order of a list
 * matters. Names of families have to differ, because a later spread would silently overwrite the
 * same keys.
 */
const STEPS = [100, 200, 300, 400, 500, 600, 700, 800] as const;
/**
 * Union of the numbers in `STEPS`, so `everyday` can't name a shade that doesn't exist.
 */
type Step = (typeof STEPS)[number];
/**
 * A tuple of eight, so a family with a missing shade doesn't compile. Extend it together with
 * `STEPS`: a ninth number alone would give each family a shade that is `undefined`.
 */
type Steps = readonly [string, string, string, string, string, string, string, string];

/** Returns the shades of a colour, from `moss100` (dark) to `moss800` (light), and the default shade as `moss`. */
function family<Name extends string>(name: Name, colors: Steps, everyday: Step = 400) {
  // For "moss", index 0 gives `moss100` as #002921 and index 3 gives `moss400` as #006553.
  const shades = Object.fromEntries(STEPS.map((step, index) => [`${name}${step}`, colors[index]]));
  // `moss` then repeats `moss400`, while `sand`, which passes 500, repeats `sand500`, #DCC1A2. The
  // cast is needed because `Object.fromEntries` loses the exact key names. The compiler doesn't
  // compare them, so keep the type in step with the keys built above.
  return { ...shades, [name]: shades[`${name}${everyday}`] } as Readonly<Record<Name | `${Name}${Step}`, string>>;
}

/** Fixed values of the design system. The institution's own colours are in `useTheme` and `Colors`. */
export const tokens = {
  border: {
    color: { primary: '#1A4338', light: '#D9D9D9', default: '#D9D9D9' },
    radius: { s: 4, m: 8, l: 20, default: 4 },
    size: { s: 1, m: 2, default: 1 },
  },
  color: {
    alpha: { 5: 0.05, 10: 0.1, 20: 0.2 },
    background: {
      blueGrey: '#F4F6FA',
      cloudGrey: '#E9E9E9',
      neutralGrey: '#F9F9F9',
      smokeGrey: '#F3F3F3',
      snowGrey: '#FBFBFB',
      white: '#FFFFFF',
      scrimLight: 'rgba(255, 255, 255, 0.85)',
      scrimDark: 'rgba(80, 80, 80, 0.7)',
    },
    velto: {
      ...family('moss', ['#002921', '#0F3C32', '#005242', '#006553', '#3E8373', '#6EA193', '#9DC0B6', '#CDDED9']),
      ...family('pine', ['#041A14', '#062821', '#16362C', '#1A4338', '#44655B', '#708981', '#708981', '#CDD6D3']),
      ...family('cove', ['#002547', '#00376A', '#094895', '#005CB2', '#237CC3', '#66A2D6', '#A6CFF0', '#D4EDFF']),
      ...family('azul', ['#001340', '#00205E', '#002C82', '#003EA0', '#3664B5', '#6B89C7', '#9CB1DE', '#C9D8F2']),
      ...family('pistachio', ['#485E3D', '#6B8C5A', '#90BB78', '#B5E995', '#CCF0B4', '#DAF4C8', '#E9F8DE', '#F7FCF3']),
      ...family('cactus', ['#324C23', '#4B7137', '#63964B', '#7FBC5B', '#99CA7A', '#B3D79A', '#CCE4BA', '#E5F1DC']),
      ...family('sand', ['#423329', '#684D41', '#947564', '#C4A08A', '#DCC1A2', '#EED6C3', '#F4E3D6', '#FCF0E9'], 500),
      amethyst: '#5514B8',
      black: '#333333',
      grey: '#4C4C4C',
      mediumGrey: '#8C8C8C',
      lightGrey: '#D9D9D9',
      white: '#FFFFFF',
    },
    system: {
      successDark: '#027A48',
      successLight: '#ECFDF3',
      warnDark: '#B54708',
      warnLight: '#FFFAEB',
      infoDark: '#195274',
      infoLight: '#E8EEF1',
      errorDark: '#b42318',
      errorLight: '#fef3f2',
    },
    theme: { primary: '#1A4338', secondary: '#006553', tertiary: '#7FBC5B', link: '#006553' },
  },
  font: {
    color: { heading: '#333333', primary: '#4C4C4C', secondary: '#6c6c6c', hint: '#D9D9D9' },
    family: {
      heading: "'Velto Matiere', serif",
      body: 'Mulish, Helvetica, sans-serif',
      default: 'Mulish, Helvetica, sans-serif',
    },
    /** Multiples of the font size. */
    lineHeight: { smallText: 1.6, bodyText: 1.25, bigText: 1.1, default: 1.25 },
    size: { xxs: 10, xs: 12, s: 14, m: 16, l: 20, heading0: 40, heading1: 32, heading2: 28, heading3: 24, default: 16 },
    weight: { thin: '200', normal: '400', semibold: '600', bold: '700', default: '400' },
  },
  layout: { space: { xxs: 4, xs: 8, s: 12, m: 16, l: 20, xl: 40, xxl: 60, default: 20 } },
  shadow: {
    elevation: {
      low: '0 2 12px 0 rgba(80, 80, 80, 0.05)',
      middle: '0 2 12px 0 rgba(0, 0, 0, 0.1)',
      high: '0 2 12px 0 rgba(80, 80, 80, 0.2)',
      default: '0 2 12px 0 rgba(0, 0, 0, 0.1)',
    },
  },
} as const;
