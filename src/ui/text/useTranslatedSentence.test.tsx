import { renderHook } from '@testing-library/react-native';
import { withTexts } from 'testing/withTexts';
import { useTranslatedSentence } from './useTranslatedSentence';

test.each([
  ['what a rule says', 'Please enter a number.', 'Ingrese un número.'],
  ['an amount in it', 'Your limit is $1,234.50.', 'Su límite es de $1,234.50.'],
  ['the bank’s own words', 'Your branch is closed.', 'Your branch is closed.'],
])('whoever reads Spanish reads %s', async (_name, english, expected) => {
  const wrapper = withTexts(
    'sentence-please-enter-a-number = Ingrese un número.\nsentence-your-limit-is = Su límite es de { $amount }.',
  );
  const { result } = await renderHook(useTranslatedSentence, { wrapper });
  expect(result.current(english)).toBe(expected);
});
