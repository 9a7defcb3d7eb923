/*
 * Renders `FeatureFlag` once per table row, with a new store whose institution has a fixed set of
 * features. The row's query is spread into the props, and the word on the screen tells which
 * branch was taken: the children or the fallback.
 */
import { screen } from '@testing-library/react-native';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { FeatureFlag } from './FeatureFlag';
import { TextComponent } from './text/TextComponent';

/**
 * Has no `wires`, so the rows that name it cover a feature that is missing rather than `false`.
 */
const FEATURES = { ach: false, internal_transfers: true, cards: true, zelle: 'fiserv' };

test.each([
  ['shown if its feature is on', { flag: 'cards' }, 'shown'],
  ['hidden if its feature is off', { flag: 'ach' }, 'hidden'],
  ['shown if one feature in `or` is on', { or: ['ach', 'internal_transfers'] }, 'shown'],
  ['hidden if all features in `or` are off', { or: ['ach', 'wires'] }, 'hidden'],
  ['shown if all features in `and` are on', { and: ['cards', 'internal_transfers'] }, 'shown'],
  ['hidden if one feature in `and` is off', { and: ['cards', 'wires'] }, 'hidden'],
  ['shown if its feature has the value `equals`', { flag: 'zelle', equals: 'fiserv' }, 'shown'],
  ['hidden if its feature has a different value than `equals`', { flag: 'zelle', equals: 'other' }, 'hidden'],
])('the content of a FeatureFlag is %s', async (_name, query, expected) => {
  const store = createTestStore();
  setInstitution(store, { features: FEATURES });
  await renderInApp(
    <FeatureFlag {...query} fallback={<TextComponent>hidden</TextComponent>}>
      <TextComponent>shown</TextComponent>
    </FeatureFlag>,
    store,
  );
  // `getByText` throws unless exactly one text matches, so rendering both branches, or neither,
  // also fails.
  expect(screen.getByText(/shown|hidden/)).toHaveTextContent(expected);
});
