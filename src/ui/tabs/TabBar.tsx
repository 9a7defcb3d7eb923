import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { memo, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { CLIPPED } from '@/ui/layers/clipped';
import { TabLabels } from './TabLabels';

const Tab = createMaterialTopTabNavigator();

/** A tab. Its label is `name`, unless `options.title` is set. */
export const TabBarScreen = Tab.Screen;

interface TabBarProps {
  children: ReactNode;
  /** Renders smaller labels, for tabs inside another tab. */
  subTab?: boolean;
  tabBarStyle?: StyleProp<ViewStyle>;
}

/** Tabs at the top of a screen, which can be swiped. A single tab has no label. */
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
