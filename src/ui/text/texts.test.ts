/*
 * Checks string helpers that decide where a line may break and how a text becomes an identifier.
 * Each table row pairs an input with its exact output, and the invisible characters are written as
 * escapes so that they can be seen. One test also changes the shared base text props, which the
 * other tests depend on, so it puts them back at the end.
 */
import { getBaseTextStyle, setBaseText } from './baseText';
import { kebabify } from './kebabify';
import { noOrphanWords } from './noOrphanWords';
import { preventBreakAfterDash } from './preventBreakAfterDash';

test.each([
  ['How much would you like to send?', 'How much would you like to\u00a0send?'],
  ['Add payee', 'Add payee'],
  ['Fees apply:\n- wires', 'Fees apply:\n- wires'],
  ['Fees apply:\n1. domestic wires', 'Fees apply:\n1. domestic\u00a0wires'],
  ['', ''],
])('the last two words of "%s" are joined if another word comes before them', (text, expected) => {
  expect(noOrphanWords(text)).toBe(expected);
});

test('the last two words aren’t joined if a large font size makes them longer than a line', () => {
  // Read before the multiplier changes, because the last line of the test hands these props back
  // to `setBaseText`.
  const { props } = getBaseTextStyle();
  setBaseText({ maxFontSizeMultiplier: 2 });
  expect(noOrphanWords('To an external account')).toBe('To an external account');
  setBaseText(props);
});

test.each([
  ['Everyday Checking - 3817', 'Everyday Checking -\ufeff\u00a03817'],
  ['Checking - *0046', 'Checking -\ufeff\u00a0*0046'],
  ['Savings - for a boat', 'Savings - for a boat'],
])('the dash in "%s" is joined to the next word only if that has digits', (text, expected) => {
  expect(preventBreakAfterDash(text)).toBe(expected);
});

test.each([
  ['BillPay', 'bill-pay'],
  ['ACHPayments', 'ach-payments'],
  ["What's your goal?", 'whats-your-goal'],
  ['  move_money ', 'move-money'],
])('the kebab-case form of "%s" is "%s"', (text, expected) => {
  expect(kebabify(text)).toBe(expected);
});
