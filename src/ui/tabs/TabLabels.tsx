import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { useEffect, useRef } from 'react';
import {
  Animated,
  type HostInstance,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useL10n } from '@/l10n';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { COLUMN } from '@/ui/screens/page';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';

interface TabLabelsProps
  extends Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position' | 'jumpTo'> {
  isSmall: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Width of the previous label that stays visible after scrolling to the selected tab. */
const SEEN_BEFORE = 60;

/** Maximum font scale at which a small phone fits the longest label and the start of the next one. */
const LARGEST_SCALE = 1.5;

/** Labels of the tabs at the top of a screen, in a horizontal scroll view. */
export function TabLabels({ state, descriptors, navigation, position, jumpTo, isSmall, style }: TabLabelsProps) {
  const { t } = useL10n();
  const fontSize = useLimitedSize(isSmall ? 12 : 16, LARGEST_SCALE);
  const bar = useRef<ScrollViewInstance>(null);
  const chosenTab = useRef<HostInstance>(null);
  const chosen = state.routes[state.index]?.key;
  const shown = useRef(chosen);
  useEffect(() => {
    const labels = bar.current?.getInnerViewRef();
    if (chosen !== shown.current && labels) {
      shown.current = chosen;
      chosenTab.current?.measureLayout(labels, (left) => bar.current?.scrollTo({ x: left - SEEN_BEFORE }));
    }
  }, [chosen]);
  const press = (key: string) => {
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!defaultPrevented) {
      jumpTo(key);
    }
  };
  return (
    <ToastFreeArea style={[styles.bar, style]}>
      <ScrollView
        ref={bar}
        horizontal
        role="tablist"
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        // Labels that fit don't bounce. A tap on the status bar scrolls the list of the screen, not the labels.
        alwaysBounceHorizontal={false}
        overScrollMode="never"
        scrollsToTop={false}
        style={styles.scroller}
        contentContainerStyle={styles.labels}
      >
        {state.routes.map(({ key, name, params }, index) => {
          const title = descriptors[key]?.options.title ?? name;
          const identifier = getIdentifier(name, params);
          const isChosen = key === chosen;
          return (
            <Pressable
              key={key}
              ref={isChosen ? chosenTab : undefined}
              role="tab"
              aria-selected={isChosen}
              aria-label={t('tab-label', `Tab label: ${identifier}`, { name: title })}
              onPress={() => press(key)}
              style={styles.tab}
              {...testProperties(`tab-label-${identifier}`)}
            >
              <TabLabel text={title} isChosen={isChosen} style={[{ fontSize }, isSmall && styles.smallLabel]} />
              <Animated.View style={[styles.line, { opacity: fadeAround(index, position) }]} />
            </Pressable>
          );
        })}
      </ScrollView>
    </ToastFreeArea>
  );
}

/** Returns the route's name, or its `tab` parameter if the name is a label like "Older (3+ mo)". */
function getIdentifier(name: string, params: object | undefined): string {
  return params && 'tab' in params && typeof params.tab === 'string' ? params.tab : name;
}

/** Returns the opacity of a tab's underline, which follows a swipe between tabs. */
function fadeAround(index: number, position: MaterialTopTabBarProps['position']) {
  return position.interpolate({
    inputRange: [index - 1, index, index + 1],
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
}

interface TabLabelProps {
  text: string;
  isChosen: boolean;
  style: StyleProp<TextStyle>;
}

function TabLabel({ text, isChosen, style }: TabLabelProps) {
  return (
    <>
      <TextComponent numberOfLines={1} bold={isChosen} semiBold={!isChosen} primary={isChosen} style={style}>
        {text}
      </TextComponent>
      {/* Reserves the width of the bold label, so that the layout doesn't change when the tab is selected. */}
      <View aria-hidden style={styles.widthKeeper}>
        <TextComponent numberOfLines={1} bold style={[style, styles.unseen]}>
          {text}
        </TextComponent>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { ...COLUMN, borderBottomWidth: 1, borderBottomColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
  // The underline of the selected tab overlaps the border.
  scroller: { marginBottom: -1 },
  labels: { flexDirection: 'row', gap: 20, paddingHorizontal: 20 },
  tab: { minWidth: 44, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  smallLabel: { textTransform: 'uppercase' },
  widthKeeper: { height: 1, overflow: 'hidden' },
  unseen: { color: 'transparent' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2, backgroundColor: Colors.PRIMARY },
});
