import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasModalSheets } from '@/platform/modalSheets';
import { tokens } from '@/ui/design-system/tokens';
import { HEADER_BAR, HEADER_CONTENT_HEIGHT } from '@/ui/header/headerBar';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';

const { s: SMALL, l: LARGE } = tokens.layout.space;
export const HEADER_HEIGHT_MODAL = 2 * LARGE + HEADER_CONTENT_HEIGHT;

/** Minimum space on each side of the title, for an icon. */
const TITLE_MARGIN = 32;

/** Largest font scale at which the longest word of a title fits between the buttons on a small phone. */
const LARGEST_SCALE = 1.5;

/** The header of all screens but the first one. Its buttons therefore always receive `canGoBack: true`. */
export const CustomHeader = memo(function CustomHeader({ options }: { options: NativeStackNavigationOptions }) {
  const { top } = useSafeAreaInsets();
  const { headerShown = true, headerLeft, headerRight, headerStyle, headerTitle, headerTitleStyle, title } = options;
  const { fontSize = 16 } = StyleSheet.flatten(headerTitleStyle) ?? {};
  const titleSize = useLimitedSize(fontSize, LARGEST_SCALE);
  const [leftWidth, setLeftWidth] = useState(0);
  const [rightWidth, setRightWidth] = useState(0);
  if (!headerShown) {
    return null;
  }
  const isSheet = hasModalSheets && options.presentation === 'modal';
  const text = title || '';
  // A button with text is wider than an icon, so the buttons are measured.
  const titleMargin = Math.max(TITLE_MARGIN, SMALL + Math.max(leftWidth, rightWidth));
  return (
    <ToastFreeArea style={[styles.header, headerStyle]}>
      <View style={{ height: isSheet ? 0 : top }} />
      <View style={[styles.bar, isSheet && styles.sheetBar]}>
        <View onLayout={({ nativeEvent }) => setLeftWidth(nativeEvent.layout.width)} style={styles.left}>
          {headerLeft?.({ canGoBack: true })}
        </View>
        {typeof headerTitle === 'function' ? (
          headerTitle({ children: text })
        ) : (
          <TextComponent
            // The height of a modal sheet is calculated for a header with a single line.
            numberOfLines={isSheet ? 1 : 3}
            adjustsFontSizeToFit={isSheet}
            centered
            style={[
              headerTitleStyle,
              { fontSize: titleSize, lineHeight: titleSize * 1.25, marginHorizontal: titleMargin },
            ]}
            accessibilityRole="header"
          >
            {headerTitle ?? text}
          </TextComponent>
        )}
        <View onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)} style={styles.right}>
          {headerRight?.({ canGoBack: true })}
        </View>
      </View>
    </ToastFreeArea>
  );
});

const styles = StyleSheet.create({
  // Keeps the header above the content that scrolls under it.
  header: { backgroundColor: Colors.WHITE, zIndex: 9999 },
  bar: { ...HEADER_BAR, justifyContent: 'center' },
  sheetBar: { paddingVertical: LARGE, minHeight: HEADER_HEIGHT_MODAL },
  left: { position: 'absolute', left: LARGE },
  right: { position: 'absolute', right: LARGE },
});
