import { screen } from '@testing-library/react-native';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { Disclaimer } from './Disclosure';

test.each([
  ['a bank', { type: 'bank' }, 'Member FDIC'],
  ['a credit union', { type: 'credit_union' }, 'Federally insured by NCUA'],
  ['one that doesn’t say what it is', { name: 'Maple River' }, 'Federally insured by NCUA'],
  ['one that says only who insures it', { deposit_insurer: 'FDIC' }, 'Member FDIC'],
] as const)('%s tells who insures deposits', async (_name, institution, disclaimer) => {
  const store = createTestStore();
  setInstitution(store, institution);
  await renderInApp(<Disclaimer />, store);
  expect(screen.getByText(disclaimer)).toBeOnTheScreen();
});
