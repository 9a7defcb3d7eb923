/** Loads the colours of a build with this primary colour. */
function loadColors(primary: string): typeof import('./Colors').Colors {
  jest.resetModules();
  Object.assign(require('@/platform/buildConfiguration').buildConfiguration, { PRIMARY_COLOR: primary });
  return require('./Colors').Colors;
}

/** Binary fractions leave long tails in the texts of colours. */
function shorten(text: string): string {
  return text.replace(/\d+\.\d+/g, (number) => String(Number(Number(number).toFixed(2))));
}

test('the colours of the default build follow from its primary colour', () => {
  const { PRIMARY, SUBDUED, DARKENED, MIXED, PRIMARY_MIX_WHITE_10, SCRIM_30 } = loadColors('');
  const colors = { ...SUBDUED, ...DARKENED, ...MIXED, PRIMARY_MIX_WHITE_10, SCRIM_30 };
  expect(PRIMARY).toBe('#1A4338');
  expect(Object.fromEntries(Object.entries(colors).map(([name, color]) => [name, shorten(color)]))).toMatchObject({
    PRIMARY_5: 'rgba(26, 67, 56, 0.05)',
    PRIMARY_DARK_20: 'hsl(163.9, 44.1%, 12.8%)',
    PRIMARY_MIX_WHITE_80: 'hsl(163.9, 9.8%, 82.8%)',
    PRIMARY_MIX_WHITE_10: 'hsl(163.9, 9.8%, 91.6%)',
    PRIMARY_MIX_WHITE_05: 'hsl(163.9, 9.8%, 94.6%)',
    SCRIM_30: 'rgba(80, 80, 80, 0.3)',
  });
});

test('the mixtures of a light primary colour are white', () => {
  const { PRIMARY_MIX_WHITE_10, MIXED } = loadColors('#7FBC5B');
  expect([PRIMARY_MIX_WHITE_10, ...Object.values(MIXED)]).toEqual(Array(3).fill(expect.stringMatching(/100%\)$/)));
});
