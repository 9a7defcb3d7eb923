/*
 * Checks the order in which `useTranslatedFrequency` falls back: from the text for one exact
 * frequency to the text for two days, and then to the English input.
 */
import { renderHook } from '@testing-library/react-native';
import { withTexts } from 'testing/withTexts';
import { useTranslatedFrequency } from './useTranslatedFrequency';

const TEXTS = `
account-label-frequency-1st-and-last-day = El primero y el último
account-label-frequency-two-days = El { $first } y el { $second }
`;

// "1st and last day" also fits the general text, so the first case shows that the specific one
// wins.
test.each([
  ['uses the translation of a specific pair of days', '1st and last day', 'El primero y el último'],
  ['uses a general translation for any other pair of days', '5th and 20th', 'El 5 y el 20'],
  ['leaves a frequency without a translation in English', 'Every 3 months', 'Every 3 months'],
])('useTranslatedFrequency %s', async (_name, frequency, expected) => {
  const { result } = await renderHook(useTranslatedFrequency, { wrapper: withTexts(TEXTS) });
  expect(result.current(frequency)).toBe(expected);
});
