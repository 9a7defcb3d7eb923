/*
 * Checks the list components by what a user would find on the screen: the variants of `ItemCell`,
 * the delayed message of `RowLoader`, and the stepwise rendering of `LongList`. The message test
 * moves a fake clock forward, while the `LongList` test waits in real time.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { ItemCell, type ItemCellProps } from './ItemCell';
import { LongList } from './LongList';
import { RowLoader } from './RowLoader';

const TITLE = 'Face';

// Each case holds a name, the props, the complete text of the cell in display order, and whether
// the cell is a button. Texts are joined without a space, so the title "Face" and the value "On"
// give "FaceOn".
test.each<[string, ItemCellProps, string, boolean]>([
  ['shows a value instead of the chevron', { value: 'On', showDisclosureIndicator: true }, 'FaceOn', true],
  ['shows a subtitle', { subtitle: 'When I sign in' }, 'FaceWhen I sign in', false],
  [
    'renders the element that a subtitle function returns',
    { subtitle: (style) => <TextComponent style={style}>Own</TextComponent> },
    'FaceOwn',
    false,
  ],
  [
    'shows the icon after the text with `rightHandIcon`',
    { rightHandIcon: true, icon: <TextComponent>Icon</TextComponent> },
    'FaceIcon',
    false,
  ],
  [
    'hides the icon with `disableLeft`',
    { disableLeft: true, icon: <TextComponent>Icon</TextComponent> },
    'Face',
    false,
  ],
])('ItemCell %s', async (_name, props, expected, isButton) => {
  await render(<ItemCell {...props}>{TITLE}</ItemCell>);
  expect(screen.getByTestId('item-cell')).toHaveTextContent(expected);
  // The query returns an empty array if nothing matches, so one assertion covers both kinds of
  // cell.
  expect(screen.queryAllByRole('button')).toHaveLength(isButton ? 1 : 0);
});

test('the skeleton rows show a message after ten seconds of loading', async () => {
  jest.useFakeTimers();
  await render(<RowLoader count={3} />);
  expect(screen.queryByText(/working/)).toBeNull();
  await act(() => jest.advanceTimersByTime(10_000));
  expect(screen.getByText("Hang tight, we're still working...")).toBeOnTheScreen();
  // The next test needs real timers for `waitFor` to see the rows arrive by themselves.
  jest.useRealTimers();
});

test('LongList first renders enough rows to fill the screen, then the remaining rows and its children', async () => {
  const items = Array.from({ length: 300 }, (_, index) => ({ id: String(index) }));
  const renderRow = jest.fn(({ id }: { id: string }) => <TextComponent>Row {id}</TextComponent>);
  await render(
    <LongList items={items} renderRow={renderRow}>
      <TextComponent>Add a row</TextComponent>
    </LongList>,
  );
  // The limit is loose because the first batch depends on the window height, but it is far below
  // 300.
  expect(screen.getAllByText(/^Row/).length).toBeLessThan(60);
  expect(screen.queryByText('Add a row')).toBeNull();
  // The children come after the last row, so their appearance marks the end of the rendering.
  await waitFor(() => expect(screen.getByText('Add a row')).toBeOnTheScreen(), { timeout: 5000 });
  expect(screen.getAllByText(/^Row/)).toHaveLength(300);
  // Each row was rendered only once, so adding rows didn't re-render the existing rows.
  expect(renderRow).toHaveBeenCalledTimes(300);
});
