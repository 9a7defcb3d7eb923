import { act, render, screen, waitFor } from '@testing-library/react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { ItemCell, type ItemCellProps } from './ItemCell';
import { LongList } from './LongList';
import { RowLoader } from './RowLoader';

const TITLE = 'Face';

test.each<[string, ItemCellProps, string, boolean]>([
  ['a value in place of a chevron', { value: 'On', showDisclosureIndicator: true }, 'FaceOn', true],
  ['a second line', { subtitle: 'When I sign in' }, 'FaceWhen I sign in', false],
  [
    'a second line of its own',
    { subtitle: (style) => <TextComponent style={style}>Own</TextComponent> },
    'FaceOwn',
    false,
  ],
  ['the icon after the text', { rightHandIcon: true, icon: <TextComponent>Icon</TextComponent> }, 'FaceIcon', false],
  ['no left column', { disableLeft: true, icon: <TextComponent>Icon</TextComponent> }, 'Face', false],
])('a cell with %s', async (_name, props, expected, isButton) => {
  await render(<ItemCell {...props}>{TITLE}</ItemCell>);
  expect(screen.getByTestId('item-cell')).toHaveTextContent(expected);
  expect(screen.queryAllByRole('button')).toHaveLength(isButton ? 1 : 0);
});

test('a long wait for a list is explained after ten seconds', async () => {
  jest.useFakeTimers();
  await render(<RowLoader count={3} />);
  expect(screen.queryByText(/working/)).toBeNull();
  await act(() => jest.advanceTimersByTime(10_000));
  expect(screen.getByText("Hang tight, we're still working...")).toBeOnTheScreen();
  jest.useRealTimers();
});

test('a long list begins with a screenful, and soon has every row above what stands below them', async () => {
  const items = Array.from({ length: 300 }, (_, index) => ({ id: String(index) }));
  const renderRow = jest.fn(({ id }: { id: string }) => <TextComponent>Row {id}</TextComponent>);
  await render(
    <LongList items={items} renderRow={renderRow}>
      <TextComponent>Add a row</TextComponent>
    </LongList>,
  );
  expect(screen.getAllByText(/^Row/).length).toBeLessThan(60);
  expect(screen.queryByText('Add a row')).toBeNull();
  await waitFor(() => expect(screen.getByText('Add a row')).toBeOnTheScreen(), { timeout: 5000 });
  expect(screen.getAllByText(/^Row/)).toHaveLength(300);
  // Those that stood already weren't drawn again for each few that came.
  expect(renderRow).toHaveBeenCalledTimes(300);
});
