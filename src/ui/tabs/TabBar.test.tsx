/*
 * Renders `TabBar` inside a navigation container and checks its labels: what screen readers
 * announce, which tab is selected after a press, and that a single tab has none. Each test renders
 * its own navigator, so no selection carries over to the next.
 */
import { NavigationContainer } from '@react-navigation/native';
import { render, screen, userEvent } from '@testing-library/react-native';
import { withTexts } from 'testing/withTexts';
import { TextComponent } from '@/ui/text/TextComponent';
import { TabBar, TabBarScreen } from './TabBar';

/**
 * The contents differ from the tab names, so a text found on the screen is clearly either content
 * or a label.
 */
const Recent = () => <TextComponent>News</TextComponent>;
const Older = () => <TextComponent>History</TextComponent>;

test('the route parameter `tab` replaces a tab’s name in its accessibility label and testID', async () => {
  const tabPress = jest.fn();
  await render(
    <NavigationContainer>
      <TabBar>
        <TabBarScreen name="Recent" component={Recent} />
        <TabBarScreen
          name="Older (3+ mo)"
          component={Older}
          initialParams={{ tab: 'older' }}
          listeners={{ tabPress }}
        />
      </TabBar>
    </NavigationContainer>,
  );
  await userEvent.press(screen.getByRole('tab', { name: 'Tab label: older' }));
  expect(screen.getByTestId('tab-label-older')).toBeSelected();
  // Without the parameter `tab`, the testID contains the route name.
  expect(screen.getByTestId('tab-label-Recent')).not.toBeSelected();
  // The listener of the screen has to run in addition to the change of tabs.
  expect(tabPress).toHaveBeenCalledTimes(1);
});

test('a single tab has no label', async () => {
  await render(
    <NavigationContainer>
      <TabBar>
        <TabBarScreen name="Recent" component={Recent} />
      </TabBar>
    </NavigationContainer>,
  );
  expect(screen.getByText('News')).toBeOnTheScreen();
  // The content is shown, so only the label is missing.
  expect(screen.queryByText('Recent')).toBeNull();
});

test('the accessibility label of a tab contains its translated title', async () => {
  await render(
    <NavigationContainer>
      <TabBar>
        <TabBarScreen name="Recent" component={Recent} options={{ title: 'Recientes' }} />
        <TabBarScreen name="Older" component={Older} options={{ title: 'Anteriores' }} />
      </TabBar>
    </NavigationContainer>,
    { wrapper: withTexts('tab-label = Pestaña: { $name }') },
  );
  // The title takes the place of the name "Older", and the translated pattern surrounds it.
  expect(screen.getByRole('tab', { name: 'Pestaña: Anteriores' })).toBeOnTheScreen();
});
