import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs';
import { Children, isValidElement, memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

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
  const hasLabels = Children.toArray(children).length > 1;
  const { t } = useL10n();
  const labelStyle = subTab ? styles.subLabel : styles.label;
  const options: MaterialTopTabNavigationOptions = {
    tabBarActiveTintColor: Colors.PRIMARY,
    tabBarInactiveTintColor: Colors.MEDIUM_GREY,
    tabBarPressColor: 'transparent',
    tabBarAndroidRipple: { borderless: false },
    tabBarIndicatorStyle: styles.indicator,
    tabBarContentContainerStyle: hasLabels && styles.row,
    tabBarItemStyle: hasLabels ? styles.tab : styles.onlyTab,
    tabBarGap: 20,
    // Tabs that don't fit side by side can be pushed along.
    tabBarScrollEnabled: hasLabels,
    tabBarStyle: [styles.bar, hasLabels && styles.border, tabBarStyle],
    tabBarShowLabel: hasLabels,
    tabBarLabelStyle: { fontFamily: Fonts.REGULAR, fontSize: 16, fontWeight: '700', textTransform: 'none' },
    tabBarLabel: ({ focused, children: text }) => <TabLabel text={text} isFocused={focused} style={labelStyle} />,
  };
  return (
    <Tab.Navigator
      screenOptions={({ route }) => {
        const key = getTabKey(route);
        const identifier = `tab-label-${key}`;
        return {
          ...options,
          tabBarButtonTestID: testProperties(identifier).testID ?? identifier,
          tabBarAccessibilityLabel: t('tab-label', `Tab label: ${key}`, { name: getTitle(children, route.name) }),
        };
      }}
    >
      {children}
    </Tab.Navigator>
  );
});

/** A tab's parameter `tab` names it where its label is a text for members. */
function getTabKey({ name, params }: { name: string; params?: object }): string {
  return params && 'tab' in params && typeof params.tab === 'string' ? params.tab : name;
}

/** What a tab shows. */
function getTitle(tabs: ReactNode, name: string): string {
  const tab = Children.toArray(tabs)
    .filter(isValidElement<{ name: string; options?: { title?: string } }>)
    .find(({ props }) => props.name === name);
  return tab?.props.options?.title ?? name;
}

interface TabLabelProps {
  text: string;
  isFocused: boolean;
  style: StyleProp<{ fontSize?: number }>;
}

function TabLabel({ text, isFocused, style }: TabLabelProps) {
  return (
    <View style={styles.labelBox}>
      <TextComponent numberOfLines={1} bold={isFocused} semiBold={!isFocused} primary={isFocused} style={style}>
        {text}
      </TextComponent>
      {/* Gives the tab the width of its bold text, so that it doesn't jump when it is chosen. */}
      <View aria-hidden style={styles.widthKeeper}>
        <TextComponent numberOfLines={1} bold style={[style, styles.unseen]}>
          {text}
        </TextComponent>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { elevation: 0, shadowOpacity: 0, boxShadow: 'none' },
  row: { paddingHorizontal: 20 },
  border: { borderBottomWidth: 1, borderBottomColor: Colors.BORDER_GREY },
  indicator: { bottom: -2, backgroundColor: Colors.PRIMARY },
  tab: { width: 'auto', padding: 0 },
  onlyTab: { width: 'auto', height: 0, minHeight: 0, padding: 0 },
  labelBox: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16 },
  subLabel: { fontSize: 12, textTransform: 'uppercase' },
  widthKeeper: { height: 1, overflow: 'hidden' },
  unseen: { color: 'transparent' },
});
