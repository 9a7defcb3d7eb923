/*
 * Checks when the search bar starts a search, which term it passes on and when its clear button is
 * shown. `Payees` logs each callback in `calls` together with the term that `getSearchTerm`
 * returns at that moment, so one comparison covers the order of the calls and the kept term.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { SearchBar, useSearchBar } from '.';

let calls: string[] = [];
beforeEach(() => {
  calls = [];
});

function Payees({ searchOnKey }: { searchOnKey: boolean }) {
  const { searchBarRef, getSearchTerm } = useSearchBar();
  return (
    <SearchBar
      ref={searchBarRef}
      searchOnKey={searchOnKey}
      onSearchTerm={(term) => calls.push(`${term}, kept as ${getSearchTerm()}`)}
      onClearSearch={() => calls.push(`cleared, kept as ${getSearchTerm()}`)}
    />
  );
}

async function renderSearch(searchOnKey: boolean) {
  await openScreen('BillPay', () => <Payees searchOnKey={searchOnKey} />);
  return screen.getByLabelText('Search');
}

const findClear = () => screen.queryByRole('button', { name: 'Clear search' });

test('a search starts on submit, not while the member types, and ends with "Clear search"', async () => {
  const field = await renderSearch(false);
  await fireEvent.changeText(field, 'gym');
  // Typing alone keeps no term, so even the clear button is missing.
  expect([calls, findClear()]).toEqual([[], null]);
  await fireEvent(field, 'submitEditing', { nativeEvent: { text: 'gym' } });
  await userEvent.press(screen.getByRole('button', { name: 'Clear search' }));
  expect([calls, findClear()]).toEqual([['gym, kept as gym', 'cleared, kept as '], null]);
});

test('with `searchOnKey`, every change of the text starts a search', async () => {
  const field = await renderSearch(true);
  await fireEvent.changeText(field, 'g');
  expect(findClear()).toBeOnTheScreen();
  // Keyboards add a space after a suggested word, and iOS replaces ' with ’.
  await fireEvent.changeText(field, 'gina’s ');
  await fireEvent.changeText(field, '');
  // Emptying the text by typing is a search for an empty term. It logs no "cleared", which only
  // the button causes.
  expect([calls, findClear()]).toEqual([['g, kept as g', "gina's, kept as gina's", ', kept as '], null]);
});
