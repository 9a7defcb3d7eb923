import { act, render, screen } from '@testing-library/react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { ItemCell, type ItemCellProps } from './ItemCell';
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
