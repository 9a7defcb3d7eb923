/*
 * Runs the hook with two Spanish messages and compares its result with the expected sentence. The
 * ids in the bundle must equal those that the hook derives from the English text: "Your limit is
 * $1,234.50." loses its amount and becomes `sentence-your-limit-is`.
 */
import { renderHook } from '@testing-library/react-native';
import { withTexts } from 'testing/withTexts';
import { useTranslatedSentence } from './useTranslatedSentence';

test.each([
  ['the message of a validation rule is translated', 'Please enter a number.', 'Ingrese un número.'],
  ['the amount in a message is kept', 'Your limit is $1,234.50.', 'Su límite es de $1,234.50.'],
  ['a message without a translation stays in English', 'Your branch is closed.', 'Your branch is closed.'],
])('for a member who reads Spanish, %s', async (_name, english, expected) => {
  const wrapper = withTexts(
    'sentence-please-enter-a-number = Ingrese un número.\nsentence-your-limit-is = Su límite es de { $amount }.',
  );
  const { result } = await renderHook(useTranslatedSentence, { wrapper });
  expect(result.current(english)).toBe(expected);
});
