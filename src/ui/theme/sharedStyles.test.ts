import Color from 'color';
import { format } from 'date-fns/format';

/** Loads the styles of a build with these brand colours. */
function loadStyles(colors: Record<string, string>): typeof import('./sharedStyles') {
  jest.resetModules();
  const { buildConfiguration } = require('@/platform/buildConfiguration');
  Object.assign(buildConfiguration, { PRIMARY_COLOR: '', SECONDARY_COLOR: '', ...colors });
  return require('./sharedStyles');
}

test.each([
  ['no colour at all', '', '#FFFFFF'],
  ['white', '#FFFFFF', '#4C4C4C'],
  ['a red just dark enough for white', '#D0202E', '#FFFFFF'],
  ['orange', '#E87722', undefined],
  ['green', '#6CB33F', undefined],
  ['blue', '#0099CC', undefined],
  ['a colour that only black can be read on', '#E03A3E', undefined],
])('%s keeps the buttons readable', (_name, color, expected) => {
  const { sharedStyles, PRIMARY_COLOR } = loadStyles({ PRIMARY_COLOR: color });
  const text = String(sharedStyles.primaryButtonText.color);
  expect(PRIMARY_COLOR).toBe(color || '#1A4338');
  expect(text).toBe(expected ?? text);
  expect(Color(text).contrast(Color(PRIMARY_COLOR))).toBeGreaterThanOrEqual(4.5);
});

test('the date patterns write dates as members read them', () => {
  const { DATE_AND_TIME_FORMAT, DATE_FORMAT } = loadStyles({});
  const afternoon = new Date(2024, 0, 5, 15, 7);
  expect(format(afternoon, DATE_FORMAT)).toBe('Jan 5, 2024');
  expect(format(afternoon, DATE_AND_TIME_FORMAT)).toBe('Jan 5 2024, 3:07pm');
});
