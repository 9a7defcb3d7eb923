/*
 * Builds the bottom tab bar from the institution's navigation setting. `useTabs` reduces the
 * setting to the tabs that can be shown, and the navigator turns each of them into a screen whose
 * component comes from `Routes`. While there are no tabs, a placeholder is rendered instead of the
 * navigator.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { memo, useEffect } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsTransferOffered } from '@/features/transfers';
import { useTranslatedMobileNavigation } from '@/l10n';
import { type BottomBarItem, useDeepEqualMemo, useFeature } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { captureException } from '@/platform/captureException';
import { Icon } from '@/ui/icon/Icon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { Routes } from '../routes';
import { filterTabs } from './filterTabs';
import { TabsPlaceholder } from './TabsPlaceholder';

const Tab = createBottomTabNavigator();

/** Largest font scale for tab labels. The bar has a fixed height, and up to five labels share its width. */
const LARGEST_SCALE = 1.15;

function useTabs(): BottomBarItem[] {
  const { bottomBar } = useTranslatedMobileNavigation();
  const { features } = useFeature();
  const isTransferOffered = useIsTransferOffered();
  // Filtering builds a new array on every render, so identity can't tell whether the tabs have
  // changed; their contents are compared instead. `AnyTransfer` needs a transfer offer in addition
  // to the checks in `filterTabs`.
  const tabs = useDeepEqualMemo(
    filterTabs(bottomBar, features).filter(
      ({ stack_screen_name }) => isTransferOffered || stack_screen_name !== 'AnyTransfer',
    ),
  );
  // An empty setting doesn't count, only one whose items have all been filtered out: three items
  // with none left give true, no items at all give false.
  const isUseless = bottomBar.length > 0 && tabs.length === 0;

  // Depends on the boolean alone, so the problem is reported when it arises and not again on each
  // render.
  useEffect(() => {
    if (isUseless) {
      captureException('None of the tabs in the institution’s navigation setting can be shown');
    }
  }, [isUseless]);
  return tabs;
}

interface TabLabelProps {
  text: string;
  isFocused: boolean;
  color: ColorValue;
}

function TabLabel({ text, isFocused, color }: TabLabelProps) {
  // At the largest scale, the label has a font size of 12 × 1.15 = 13.8.
  const fontSize = useLimitedSize(12, LARGEST_SCALE);
  return (
    <TextComponent bold={isFocused} numberOfLines={1} style={[styles.label, { color, fontSize }]}>
      {text}
    </TextComponent>
  );
}

export const BottomTabNavigator = memo(function BottomTabNavigator() {
  const tabs = useTabs();
  const { bottom } = useSafeAreaInsets();
  // Must stay below the hooks, which React needs to run in the same order on every render. The
  // navigator throws if it has no screens.
  if (tabs.length === 0) {
    return <TabsPlaceholder />;
  }
  // The bar grows with the bottom inset, so the content keeps its room: an inset of 34 gives 92 −
  // 8 − 38 = 46. Without an inset, the minimum padding of 8 leaves 58 − 8 − 8 = 42.
  const tabBarStyle = { paddingTop: 8, height: 58 + bottom, paddingBottom: Math.max(8, bottom + 4) };
  return (
    <Tab.Navigator screenOptions={{ ...SCREEN_OPTIONS, tabBarStyle }}>
      {tabs.map(({ stack_screen_name, icon_name, display_name }) => {
        // `filterTabs` only lets through names that occur in `Routes`. The suffix in the screen's
        // name below keeps it distinct from the route of the same name.
        const component = Routes.find(({ name }) => name === stack_screen_name)?.component;
        return (
          component && (
            <Tab.Screen
              key={stack_screen_name}
              name={`${stack_screen_name}Tab`}
              getComponent={component}
              options={{
                title: display_name,
                // The size matches the height in `tabBarIconStyle`; change both together.
                tabBarIcon: ({ color }) => <Icon icon={icon_name} size={24} color={color} />,
                tabBarLabel: ({ focused, color }) => <TabLabel text={display_name} isFocused={focused} color={color} />,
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

/**
 * Declared below the component that uses it, which works because it is only read during rendering,
 * after the module has been evaluated.
 */
const SCREEN_OPTIONS = {
  headerShown: false,
  tabBarHideOnKeyboard: false,
  tabBarLabelPosition: 'below-icon',
  tabBarActiveTintColor: Colors.PRIMARY,
  tabBarInactiveTintColor: Colors.DARK_GREY,
  // The default icon height of the library is too large for the bar.
  tabBarIconStyle: { height: 24 },
  tabBarBackground: () => <ToastFreeArea style={styles.background} />,
} as const;

const styles = StyleSheet.create({
  label: { flexShrink: 0 },
  background: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
});
