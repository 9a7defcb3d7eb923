/*
 * Turns the drawer's screen descriptors into a native stack that opens with the first one. The
 * stack's own header is off, because `DrawerScreenWrapper` draws it.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Colors } from '@/ui/theme/Colors';
import type { DrawerScreenDescriptor } from '../protocol';
import { DrawerScreenWrapper } from './DrawerScreenWrapper';

const { Navigator, Screen } = createNativeStackNavigator();

const DRAWER_NAVIGATOR_OPTIONS = {
  headerShown: false,
  animation: 'fade',
  contentStyle: { backgroundColor: Colors.WHITE },
} as const;

/** Navigation stack for the pages of a drawer. Their `initialParams` stay out of the navigation state. */
export function DrawerNavigator({ screens }: { screens: readonly DrawerScreenDescriptor[] }) {
  // Route names must be unique within a drawer, as they are also the React keys. The list can't be
  // empty, because the navigator throws without a screen.
  return (
    <Navigator screenOptions={DRAWER_NAVIGATOR_OPTIONS}>
      {screens.map((screen) => (
        <Screen key={screen.routeName} name={screen.routeName}>
          {({ navigation, route }) => <DrawerScreenWrapper screen={screen} navigation={navigation} route={route} />}
        </Screen>
      ))}
    </Navigator>
  );
}
