import { renderHook } from '@testing-library/react-native';
import { withTexts } from 'testing/withTexts';
import { useTranslatedFrequency } from './useTranslatedFrequency';

const TEXTS = `
account-label-frequency-1st-and-last-day = El primero y el último
account-label-frequency-two-days = El { $first } y el { $second }
`;

test.each([
  ['two days that have a text of their own', '1st and last day', 'El primero y el último'],
  ['any other two days', '5th and 20th', 'El 5 y el 20'],
  ['what nobody has translated', 'Every 3 months', 'Every 3 months'],
])('the language of %s', async (_name, frequency, expected) => {
  const { result } = await renderHook(useTranslatedFrequency, { wrapper: withTexts(TEXTS) });
  expect(result.current(frequency)).toBe(expected);
});
