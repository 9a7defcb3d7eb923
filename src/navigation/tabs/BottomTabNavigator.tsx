import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslatedMobileNavigation } from '@/l10n';
import { type BottomBarItem, useDeepEqualMemo, useFeature } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { captureException } from '@/platform/captureException';
import { Icon } from '@/ui/icon/Icon';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Routes } from '../routes';
import { filterTabs } from './filterTabs';

const Tab = createBottomTabNavigator();

/** The tabs that the institution gives this member. */
function useTabs(): BottomBarItem[] {
  const { bottomBar } = useTranslatedMobileNavigation();
  const { features } = useFeature();
  const tabs = useDeepEqualMemo(filterTabs(bottomBar, features));
  const isUseless = bottomBar.length > 0 && tabs.length === 0;

  useEffect(() => {
    if (isUseless) {
      captureException('None of the tabs in the institution’s navigation setting can be shown');
    }
  }, [isUseless]);
  return tabs;
}

/** The signed-in member's home. */
export const BottomTabNavigator = memo(function BottomTabNavigator() {
  const tabs = useTabs();
  const { bottom } = useSafeAreaInsets();
  if (tabs.length === 0) {
    return <View style={styles.empty} />;
  }
  const tabBarStyle = { paddingTop: 8, height: 58 + bottom, paddingBottom: Math.max(8, bottom + 4) };
  return (
    <Tab.Navigator screenOptions={{ ...SCREEN_OPTIONS, tabBarStyle }}>
      {tabs.map(({ stack_screen_name, icon_name, display_name }) => {
        const component = Routes.find(({ name }) => name === stack_screen_name)?.component;
        return (
          component && (
            <Tab.Screen
              key={stack_screen_name}
              name={`${stack_screen_name}Tab`}
              getComponent={component}
              options={{
                title: display_name,
                tabBarIcon: ({ color }) => <Icon icon={icon_name} size={24} color={color} />,
                tabBarLabel: ({ focused, color }) => (
                  <TextComponent bold={focused} numberOfLines={1} style={[styles.label, { color }]}>
                    {display_name}
                  </TextComponent>
                ),
                tabBarAccessibilityLabel: buildConfiguration.IS_E2E_TEST
                  ? `${kebabify(stack_screen_name)}-tab-button`
                  : display_name,
              }}
            />
          )
        );
      })}
    </Tab.Navigator>
  );
});

const SCREEN_OPTIONS = {
  headerShown: false,
  tabBarHideOnKeyboard: false,
  tabBarLabelPosition: 'below-icon',
  tabBarActiveTintColor: Colors.PRIMARY,
  tabBarInactiveTintColor: Colors.DARK_GREY,
  // The library leaves more room around an icon than the bar has.
  tabBarIconStyle: { height: 24 },
} as const;

const styles = StyleSheet.create({
  empty: { flex: 1, backgroundColor: Colors.WHITE },
  label: { flexShrink: 0, fontSize: 12 },
});
