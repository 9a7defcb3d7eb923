import { format } from 'date-fns/format';

/** Loads the styles of a build with these brand colours. */
function loadStyles(colors: Record<string, string>): typeof import('./sharedStyles') {
  jest.resetModules();
  const { buildConfiguration } = require('@/platform/buildConfiguration');
  Object.assign(buildConfiguration, { PRIMARY_COLOR: '', SECONDARY_COLOR: '', ...colors });
  return require('./sharedStyles');
}

test.each([
  ['no colour at all', {}, '#1A4338', '#FFFFFF'],
  ['a light primary colour', { PRIMARY_COLOR: '#FFFFFF' }, '#FFFFFF', '#4C4C4C'],
  ['a primary colour just dark enough for white', { PRIMARY_COLOR: '#EE5555' }, '#EE5555', '#FFFFFF'],
  ['a dark primary colour that hides white', { PRIMARY_COLOR: '#FF6600' }, '#FF6600', '#4C4C4C'],
])('%s keeps the buttons readable', (_name, colors, background, text) => {
  const { sharedStyles, PRIMARY_COLOR } = loadStyles(colors);
  expect([PRIMARY_COLOR, sharedStyles.primaryButtonText.color]).toEqual([background, text]);
});

test('the date patterns write dates as members read them', () => {
  const { DATE_AND_TIME_FORMAT, DATE_FORMAT } = loadStyles({});
  const afternoon = new Date(2024, 0, 5, 15, 7);
  expect(format(afternoon, DATE_FORMAT)).toBe('Jan 5, 2024');
  expect(format(afternoon, DATE_AND_TIME_FORMAT)).toBe('Jan 5 2024, 3:07pm');
});
