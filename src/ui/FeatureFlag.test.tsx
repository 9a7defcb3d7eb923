import { screen } from '@testing-library/react-native';
import { createTestStore, renderInApp, setInstitution } from 'testing/renderApp';
import { FeatureFlag } from './FeatureFlag';
import { TextComponent } from './text/TextComponent';

const FEATURES = { ach: false, internal_transfers: true, cards: true, zelle: 'fiserv' };

test.each([
  ['a feature that is on', { flag: 'cards' }, 'shown'],
  ['a feature that is off', { flag: 'ach' }, 'hidden'],
  ['one of two', { or: ['ach', 'internal_transfers'] }, 'shown'],
  ['neither of two', { or: ['ach', 'wires'] }, 'hidden'],
  ['both of two', { and: ['cards', 'internal_transfers'] }, 'shown'],
  ['only one of both', { and: ['cards', 'wires'] }, 'hidden'],
  ['a value', { flag: 'zelle', equals: 'fiserv' }, 'shown'],
  ['another value', { flag: 'zelle', equals: 'other' }, 'hidden'],
])('who has %s finds it %s', async (_name, query, expected) => {
  const store = createTestStore();
  setInstitution(store, { features: FEATURES });
  await renderInApp(
    <FeatureFlag {...query} fallback={<TextComponent>hidden</TextComponent>}>
      <TextComponent>shown</TextComponent>
    </FeatureFlag>,
    store,
  );
  expect(screen.getByText(/shown|hidden/)).toHaveTextContent(expected);
});
