import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { memo, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CLIPPED } from '@/ui/layers/clipped';
import { TabLabels } from './TabLabels';

const Tab = createMaterialTopTabNavigator();

/** One tab: its `name` is also its label, unless its options give a title. */
export const TabBarScreen = Tab.Screen;

interface TabBarProps {
  children: ReactNode;
  /** Smaller labels, for tabs inside a tab. */
  subTab?: boolean;
  tabBarStyle?: StyleProp<ViewStyle>;
}

/** Tabs at the top of a screen, which a swipe changes too. A single one shows its screen and no label. */
export const TabBar = memo(function TabBar({ children, subTab = false, tabBarStyle }: TabBarProps) {
  return (
    <Tab.Navigator
      style={CLIPPED}
      tabBar={(bar) => bar.state.routes.length > 1 && <TabLabels {...bar} isSmall={subTab} style={tabBarStyle} />}
    >
      {children}
    </Tab.Navigator>
  );
});
