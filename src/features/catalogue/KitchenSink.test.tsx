/*
 * Opens the component catalogue and visits its tabs one after another, expecting one known heading
 * on each as proof that the page rendered.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { KitchenSink } from './KitchenSink';

// All tabs except Notices, which contains a loader that never stops.
test('the tabs of the component catalogue render their components', async () => {
  await openScreen('KitchenSink', KitchenSink);
  for (const [tab, component] of [
    ['Texts', 'VelMark'],
    ['Buttons', 'ButtonSection'],
    ['Fields', 'SearchBar'],
    ['Choices', 'MultiSelect'],
    ['Selectors', 'Other accounts'],
    ['Forms', 'PickerCollapsable'],
    ['Lists', 'RowLoader'],
    ['Drawers', 'OptionRow'],
    ['Icons', 'Icon'],
  ]) {
    await userEvent.press(screen.getByRole('tab', { name: `Tab label: ${tab}` }));
    const names = (await screen.findAllByRole('heading')).map(({ props }) => String(props.children));
    // Headings contain zero-width spaces where a name may break, such as between "Vel" and "Mark",
    // so these are removed before the comparison.
    expect(names.map((name) => name.replaceAll('\u200b', ''))).toContain(component);
  }
});
