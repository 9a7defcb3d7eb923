/*
 * Checks that an institution's `type` decides on the disclaimer, and that the insurer decides if
 * there is no `type`.
 */
import { screen } from '@testing-library/react-native';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { Disclaimer } from './Disclosure';

test.each([
  ['a bank', { type: 'bank' }, 'Member FDIC'],
  ['a credit union', { type: 'credit_union' }, 'Federally insured by NCUA'],
  ['an institution without a type or insurer', { name: 'Maple River' }, 'Federally insured by NCUA'],
  ['an institution without a type', { deposit_insurer: 'FDIC' }, 'Member FDIC'],
] as const)('the disclaimer for %s (%j) is "%s"', async (_name, institution, disclaimer) => {
  // The institution is in the store before the first render, because the disclaimer would be empty
  // without it.
  const store = createTestStore();
  setInstitution(store, institution);
  await renderInApp(<Disclaimer />, store);
  expect(screen.getByText(disclaimer)).toBeOnTheScreen();
});
