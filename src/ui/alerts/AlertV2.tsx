/*
 * Displays a colored box with an icon, a text and an optional link. `kind` selects a row of
 * `LOOKS`, which sets the icon and all colors together. An error is also passed on to be announced
 * to screen readers, while the other kinds are only displayed. The box fades in when it mounts and
 * out when it unmounts, so callers show or hide it by rendering it conditionally.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { TextScaledIcon } from '@/ui/icon/TextScaledIcon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useAnnounceError } from './useAnnounceError';

const { RED, DARK_BLUE, RUST_RED, DARK_GREY, LIGHT_RED, LIGHT_BLUE, LIGHT_YELLOW } = Colors;

/**
 * `iconColor` is separate from `color` so that an icon can stand out while its text stays dark, as
 * in `error` and `warn`.
 */
const LOOKS = {
  error: { icon: 'info', iconColor: RED, color: DARK_GREY, backgroundColor: LIGHT_RED },
  success: { icon: 'check', iconColor: DARK_BLUE, color: DARK_BLUE, backgroundColor: LIGHT_BLUE },
  warn: { icon: 'alert-triangle', iconColor: RUST_RED, color: DARK_GREY, backgroundColor: LIGHT_YELLOW },
  info: { icon: 'info', iconColor: DARK_BLUE, color: DARK_GREY, backgroundColor: LIGHT_BLUE },
} as const;

interface AlertV2Props {
  /** An unknown kind is displayed as "info". */
  kind: keyof typeof LOOKS;
  /**
   * An element is displayed like a string, but only a string is passed to `useAnnounceError`.
   */
  text: ReactNode;
  /** `backgroundColor` has no effect, because it depends on `kind`. */
  style?: StyleProp<ViewStyle>;
  /** Only displayed together with `onLinkPress`. */
  linkText?: string;
  onLinkPress?: () => void;
}

/** Alert that is part of a screen's content, unlike a toast. */
export function AlertV2({ kind, text, style, linkText, onLinkPress }: AlertV2Props) {
  // The types rule out an unknown kind, but a value from untyped data can still get here. Without
  // the fallback, destructuring `undefined` would throw.
  const { icon, iconColor, color, backgroundColor } = LOOKS[kind] ?? LOOKS.info;
  // The hook is called on each render, as React requires, so the condition is in its argument: a
  // "warn" alert passes `false`.
  useAnnounceError(kind === 'error' && typeof text === 'string' && text);
  return (
    <Animated.View
      aria-live={kind === 'error' ? 'polite' : undefined}
      entering={FadeIn}
      exiting={FadeOut}
      style={[styles.box, style, { backgroundColor }]}
    >
      <TextScaledIcon icon={icon} color={iconColor} size={20} />
      <View style={styles.column}>
        <TextComponent shrink style={{ color }}>
          {text}
        </TextComponent>
        {linkText && onLinkPress && (
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={LINK_HIT_SLOP}
            style={styles.link}
            onPress={onLinkPress}
          >
            <TextComponent style={styles.linkText}>{linkText}</TextComponent>
            <HitSlopArea hitSlop={LINK_HIT_SLOP} />
          </TouchableOpacity>
        )}
      </View>
    </Animated.View>
  );
}

/**
 * Shared by the touchable and its `HitSlopArea`, so that both use the same 12 points on each side.
 */
const LINK_HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

/**
 * `style` is applied after `box`, so a caller can replace the bottom margin, for example. `flex:
 * 1` on the column makes long text wrap beside the icon, and `flex-start` keeps the link from
 * stretching across the column.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 8, borderRadius: 4, padding: 12, marginBottom: 20 },
  column: { flex: 1 },
  link: { alignSelf: 'flex-start' },
  linkText: { textDecorationLine: 'underline' },
});
