/*
 * Checks the palette for several institution colours: the derived tints, the contrast of text on
 * them, and the grey that replaces red. The palette is computed while its modules load, so every
 * case goes through `loadColors`, which changes the build configuration before requiring them
 * again.
 */
import Color from 'color';

/** Loads `Colors` for a build with these institution colours. */
function loadColors(primary: string, secondary = ''): typeof import('./Colors').Colors {
  // Without the reset, `require` would return the palette computed for the previous colours. The
  // configuration is required after it too, so that the object changed here is the one that
  // `institutionColors` reads.
  jest.resetModules();
  const { buildConfiguration } = require('@/platform/buildConfiguration');
  Object.assign(buildConfiguration, { PRIMARY_COLOR: primary, SECONDARY_COLOR: secondary });
  return require('./Colors').Colors;
}

/** Rounds the numbers in a colour, which contain floating-point errors. */
function shorten(text: string): string {
  // Only numbers with a decimal part are touched. 0.30000000000000004 becomes "0.30" and then 0.3,
  // because the outer `Number` drops the zeros that `toFixed` adds.
  return text.replace(/\d+\.\d+/g, (number) => String(Number(Number(number).toFixed(2))));
}

test('the tints of a build without its own colours are based on the default primary colour', () => {
  const { PRIMARY, SUBDUED, DARKENED, MIXED, PRIMARY_MIX_WHITE_10, SCRIM_30 } = loadColors('');
  const colors = { ...SUBDUED, ...DARKENED, ...MIXED, PRIMARY_MIX_WHITE_10, SCRIM_30 };
  expect(PRIMARY).toBe('#1A4338');
  // Only the listed tints are compared. Their lightness can be traced through `palette`: mixed
  // half and half with white, the default colour has about 59.1%, and `lighten(0.4)` adds four
  // tenths of that, which gives 82.8%.
  expect(Object.fromEntries(Object.entries(colors).map(([name, color]) => [name, shorten(color)]))).toMatchObject({
    PRIMARY_5: 'rgba(26, 67, 56, 0.05)',
    PRIMARY_DARK_20: 'hsl(163.9, 44.1%, 12.8%)',
    PRIMARY_MIX_WHITE_80: 'hsl(163.9, 9.8%, 82.8%)',
    PRIMARY_MIX_WHITE_10: 'hsl(163.9, 9.8%, 91.6%)',
    PRIMARY_MIX_WHITE_05: 'hsl(163.9, 9.8%, 94.6%)',
    SCRIM_30: 'rgba(80, 80, 80, 0.3)',
  });
});

test('the tints that mix a light primary colour with white are pure white', () => {
  const { PRIMARY_MIX_WHITE_10, MIXED } = loadColors('#7FBC5B');
  // Mixed with white, this green already has a lightness of about 77%, so even the smallest step,
  // `lighten(0.4)`, goes past 100% and ends there. The length of 3 is `PRIMARY_MIX_WHITE_10` plus
  // the two entries of `MIXED`, and must follow if that group grows.
  expect([PRIMARY_MIX_WHITE_10, ...Object.values(MIXED)]).toEqual(Array(3).fill(expect.stringMatching(/100%\)$/)));
});

/** Returns the visible colour of a transparent colour on a background. */
function lay(color: string, ground = Color('#FFFFFF')): Color {
  // The colour is made opaque and its alpha becomes the weight of the mix: at 0.1, one tenth comes
  // from the colour and nine tenths from the ground.
  return ground.mix(Color(color).alpha(1), Color(color).alpha());
}

test.each(['#FFFFFF', '#F5C400', '#A8D65C', '#E87722', '#D0202E', '#0099CC', '#0B0B12'])(
  'text has enough contrast if the institution’s colours are %s and yellow',
  (primary) => {
    const { PRIMARY, SECONDARY, PRIMARY_80, NEVER_RED, PRIMARY_10, PRIMARY_20 } = loadColors(primary, '#F5C400');
    for (const [text, tint] of [
      [PRIMARY, PRIMARY_10],
      [SECONDARY, PRIMARY_10],
      [PRIMARY_80, PRIMARY_10],
      [NEVER_RED, PRIMARY_20],
    ] as const) {
      // The text is laid on the tint as well, because `PRIMARY_80` can be transparent and then
      // loses contrast to what lies behind it.
      const ground = lay(tint);
      expect(lay(text, ground).contrast(ground)).toBeGreaterThanOrEqual(4.5);
    }
  },
);

test('`PRIMARY` is the institution’s colour if readable, and `NEVER_RED` is grey if that colour is red', () => {
  const getShades = ({ PRIMARY, NEVER_RED }: ReturnType<typeof loadColors>) => [PRIMARY, NEVER_RED];
  expect(getShades(loadColors('#12405A'))).toEqual(['#12405A', '#12405A']);
  // This red has a hue of about 355°. Adding 20 and wrapping at 360 gives about 15, which is below
  // the limit of 40 in `palette`.
  expect(getShades(loadColors('#D0202E'))).toEqual(['#D0202E', '#4C4C4C']);
});
