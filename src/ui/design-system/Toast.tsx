/*
 * Shows a message box with an icon, an optional link, an optional navigation button and, for some
 * kinds, a close button. `getStyleForType` turns the kind into colours, an icon and a default for
 * the close button, which `forceNotDismissable` can only take away. The toast has no timer and no
 * state of its own: it reports presses through its callbacks, and the caller has to remove it in
 * `onClose`.
 */
import { memo } from 'react';
import {
  type AccessibilityProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useL10n } from '@/l10n';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Icon } from '@/ui/icon/Icon';
import { TextScaledIcon } from '@/ui/icon/TextScaledIcon';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { hitslop } from './hitslop';
import { useTheme } from './theme';
import { tokens } from './tokens';

export const ToastKind = { error: 'error', success: 'success', info: 'info' } as const;
export type ToastKind = keyof typeof ToastKind;

interface ToastProps {
  kind: ToastKind;
  message: string;
  link?: { label: string; onLink: () => void };
  navigation?: { label: string; onNavigate: () => void };
  /** Called after a press on the close button, the link or the navigation button. */
  onClose?: () => void;
  /** Called when a press on the close or navigation button starts. */
  onTouchStart?: () => void;
  /**
   * Counterpart of `onTouchStart`, called when the finger lifts or leaves the button. The link
   * reports neither.
   */
  onTouchStop?: () => void;
  /**
   * Removes the close button from kinds that have one. The link and the navigation button still
   * call `onClose`.
   */
  forceNotDismissable?: boolean;
  /** Set for toasts above a screen. Their font size is limited, and long messages scroll. */
  isFloating?: boolean;
  /** Receives the height of the whole text, even if only a part of it is visible. */
  onTextHeight?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Extra props for three parts of the toast. Those in `close` are applied after the default label
   * and role, so they can replace them.
   */
  accessibility?: { close?: AccessibilityProps; message?: AccessibilityProps; container?: AccessibilityProps };
}

const { system, velto } = tokens.color;

interface ToastLook {
  border?: string;
  background?: string;
  iconColor: string;
  icon: string;
  isDismissable: boolean;
}

/**
 * The `Record` type demands a look for each `ToastKind`, so a new kind doesn't compile without
 * one. Only "success" has no close button by default.
 */
const LOOKS: Record<ToastKind, ToastLook> = {
  success: {
    border: system.successDark,
    background: system.successLight,
    iconColor: system.successDark,
    icon: 'check',
    isDismissable: false,
  },
  error: {
    border: system.errorDark,
    background: system.errorLight,
    iconColor: system.errorDark,
    icon: 'alert-circle',
    isDismissable: true,
  },
  info: {
    border: system.warnDark,
    background: system.warnLight,
    iconColor: system.warnDark,
    icon: 'info',
    isDismissable: true,
  },
};

/**
 * For a kind that `LOOKS` lacks. It has the icon of a success toast, but also a close button.
 */
const UNKNOWN_LOOK: ToastLook = { iconColor: system.successDark, icon: 'check', isDismissable: true };

export function getStyleForType(kind: string): ToastLook {
  // `Object.hasOwn` ignores inherited keys: with a plain lookup, a kind such as "toString" would
  // yield a function instead of a look.
  return Object.hasOwn(LOOKS, kind) ? LOOKS[kind as ToastKind] : UNKNOWN_LOOK;
}

interface ToastActionProps extends TouchableOpacityProps {
  label: string;
}

/**
 * Underlined text that acts as the link or the navigation button. `props` come last, so a caller
 * can replace the default label, hit slop and style.
 */
function ToastAction({ label, ...props }: ToastActionProps) {
  return (
    <TouchableOpacity accessibilityLabel={label} hitSlop={ACTION_HIT_SLOP} style={styles.action} {...props}>
      <TextComponent p2 style={styles.actionText}>
        {label}
      </TextComponent>
      <HitSlopArea hitSlop={ACTION_HIT_SLOP} />
    </TouchableOpacity>
  );
}

export const Toast = memo(function Toast({
  kind,
  message,
  link,
  navigation,
  onClose,
  onTouchStart,
  onTouchStop,
  forceNotDismissable = false,
  isFloating = false,
  onTextHeight,
  style,
  accessibility = {},
}: ToastProps) {
  const { styleOverrides } = useTheme();
  const { t } = useL10n();
  const { border, background, iconColor, icon, isDismissable } = getStyleForType(kind);
  // Both have to agree: an "info" toast has the button until `forceNotDismissable` is set, and a
  // "success" toast never gets one.
  const hasCloseButton = isDismissable && !forceNotDismissable;
  // Infinity is above any font scale, so the text of a toast that doesn't float has no cap.
  const largestScale = isFloating ? LARGEST_SCALE : Number.POSITIVE_INFINITY;
  // Hooks have to run in the same order on every render, so the limit varies here and not the
  // calls. Text and icon share the limit.
  const [textSize, iconSize] = [useLimitedSize(16, largestScale), useLimitedSize(tokens.layout.space.l, largestScale)];
  return (
    <View
      {...accessibility.container}
      style={[
        styles.box,
        isFloating && styles.floating,
        { borderColor: border, backgroundColor: background },
        !hasCloseButton && styles.withoutCloseButton,
        styleOverrides.toast?.view,
        style,
      ]}
    >
      <TextScaledIcon aria-hidden icon={icon} size={iconSize} color={iconColor} />
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={(_width, height) => onTextHeight?.(height)}
        style={[styles.column, isFloating && styles.scrolledColumn]}
      >
        <TextComponent
          {...accessibility.message}
          style={[styles.message, { fontSize: textSize }, styleOverrides.toast?.text]}
        >
          {message}
        </TextComponent>
        {link && (
          <ToastAction
            label={link.label}
            accessibilityRole="link"
            accessibilityHint={t('toast-hint-link', 'Press this link to open')}
            onPress={() => {
              // The link opens first, because `onClose` may unmount the toast. If `onLink` throws,
              // `onClose` isn't called.
              link.onLink();
              onClose?.();
            }}
          />
        )}
        {navigation && (
          <ToastAction
            label={navigation.label}
            accessibilityRole="button"
            accessibilityHint={t('toast-hint-navigate', 'Press this button to navigate')}
            onPressIn={onTouchStart}
            onPressOut={onTouchStop}
            onPress={() => {
              navigation.onNavigate();
              onClose?.();
            }}
          />
        )}
      </ScrollView>
      {hasCloseButton && (
        <TouchableOpacity
          accessible
          accessibilityLabel={t('button-label-close', 'Close')}
          accessibilityRole="button"
          {...accessibility.close}
          hitSlop={hitslop}
          onPress={onClose}
          onPressIn={onTouchStart}
          onPressOut={onTouchStop}
          style={[styles.close, link && styles.closeAtTop]}
        >
          <Icon aria-hidden icon="x" size={18} color={velto.mediumGrey} />
          <HitSlopArea hitSlop={hitslop} />
        </TouchableOpacity>
      )}
    </View>
  );
});

/** Maximum font scale of a floating toast. */
const LARGEST_SCALE = 1.5;

/** Extends the touch target to 44 points, mostly downwards, because the message is above. */
const ACTION_HIT_SLOP = { top: 6, bottom: 20, left: 16, right: 16 };

const { space } = tokens.layout;

/**
 * Without a close button, a right padding of 16 replaces the button's own margin, so the text
 * keeps its distance from the border. `column` can shrink but doesn't grow, so a long message
 * wraps instead of pushing the close button out of the box.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'flex-start',
    borderWidth: 1,
    paddingVertical: space.s,
    paddingLeft: space.m,
    borderRadius: space.xxs,
  },
  floating: { flexShrink: 1 },
  withoutCloseButton: { paddingRight: space.m },
  column: { flexGrow: 0, flexShrink: 1, marginLeft: 12 },
  scrolledColumn: { alignSelf: 'stretch' },
  message: { color: velto.grey },
  action: { alignSelf: 'flex-start' },
  actionText: { textDecorationLine: 'underline' },
  close: { marginHorizontal: 16, alignSelf: 'center' },
  closeAtTop: { alignSelf: 'flex-start' },
});
