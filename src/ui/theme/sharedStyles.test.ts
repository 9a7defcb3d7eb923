/*
 * Checks that button texts and the status bar suit a range of institution colours, and that the
 * date patterns print the intended text. The styles are computed while their module loads, so each
 * case calls `loadStyles` to change the configuration and load them afresh.
 */
import Color from 'color';
import { format } from 'date-fns/format';

/** Loads `sharedStyles` for a build with these institution colours. */
function loadStyles(colors: Record<string, string>): typeof import('./sharedStyles') {
  jest.resetModules();
  const { buildConfiguration } = require('@/platform/buildConfiguration');
  Object.assign(buildConfiguration, { PRIMARY_COLOR: '', SECONDARY_COLOR: '', ...colors });
  return require('./sharedStyles');
}

test.each([
  ['the default colour', '', 'white'],
  ['a red that is dark enough', '#D0202E', 'white'],
  ['a red that has to be darkened', '#ED1C24', 'white'],
  ['a blue that has to be darkened', '#0085CA', 'white'],
  ['a green that has to be darkened', '#00A651', 'white'],
  ['white', '#FFFFFF', 'dark'],
  ['yellow', '#FFD100', 'dark'],
  ['lime', '#A4D233', 'dark'],
  ['orange', '#F58220', 'dark'],
])('the text of buttons and of the status bar is readable on %s', (_name, color, expected) => {
  const { sharedStyles, PRIMARY_COLOR } = loadStyles({ PRIMARY_COLOR: color });
  // Required after `loadStyles` and without another reset, so this is the same palette instance
  // that the styles were built from.
  const { CLOCK_ON_PRIMARY } = require('./palette');
  const ground = Color(String(sharedStyles.primaryButton.backgroundColor));
  const text = Color(String(sharedStyles.primaryButtonText.color));
  const contrast = text.contrast(ground);
  // `PRIMARY_COLOR` keeps the configured value even where the button's background had to be
  // darkened.
  expect(PRIMARY_COLOR).toBe(color || '#1A4338');
  // On a light background the label starts as #4C4C4C and may be darkened further, so anything but
  // pure white counts as dark.
  expect(text.hex() === '#FFFFFF' ? 'white' : 'dark').toBe(expected);
  expect(CLOCK_ON_PRIMARY).toBe(expected === 'white' ? 'light' : 'dark');
  expect(contrast).toBeGreaterThanOrEqual(4.5);
  // The background is unchanged, or darkened only as far as necessary.
  expect(ground.hex() === PRIMARY_COLOR || (expected === 'white' && contrast < 4.7)).toBe(true);
});

test('the date patterns produce "Jan 5, 2024" and "Jan 5 2024, 3:07pm"', () => {
  const { DATE_AND_TIME_FORMAT, DATE_FORMAT } = loadStyles({});
  // Months count from zero in `Date`, so 0 is January. The hour 15 shows that the pattern uses a
  // 12-hour clock.
  const afternoon = new Date(2024, 0, 5, 15, 7);
  expect(format(afternoon, DATE_FORMAT)).toBe('Jan 5, 2024');
  expect(format(afternoon, DATE_AND_TIME_FORMAT)).toBe('Jan 5 2024, 3:07pm');
});
