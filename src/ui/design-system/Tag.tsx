/*
 * Renders a small label whose look depends on a kind and an optional type. `getStyleForKind`
 * computes the colours, while `containerStyles` and `labelStyles` hold the fixed sizes of a kind.
 * `Tag` layers both over the base styles, then the theme's overrides, then the caller's styles, so
 * a later layer wins. The tag keeps no state: after a press on the close button, the caller has to
 * stop rendering it.
 */
import Color from 'color';
import { memo } from 'react';
import {
  type AccessibilityProps,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { PRIMARY_COLOR } from '@/ui/theme/sharedStyles';
import { type Theme, useTheme } from './theme';
import { tokens } from './tokens';

export const TagKind = { subdued: 'subdued', dismissible: 'dismissible', outline: 'outline' } as const;
export type TagKind = keyof typeof TagKind;

export const TagType = { error: 'error', success: 'success' } as const;
export type TagType = keyof typeof TagType;

interface TagProps
  extends Pick<AccessibilityProps, 'accessible' | 'accessibilityLabel' | 'accessibilityHint' | 'accessibilityRole'> {
  kind: TagKind;
  label: string;
  /** Called by the close button, which only "dismissible" tags have. */
  onDismiss?: () => void;
  /** If undefined, the tag has the institution's primary colour. */
  type?: TagType;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const TYPE_COLORS = { success: '#027a48', error: '#b42318' } as const;

interface KindStyle {
  background: ViewStyle;
  text: TextStyle;
}

export function getStyleForKind(kind: TagKind, theme: Pick<Theme, 'primary'>, type?: TagType): KindStyle {
  // A type that is unknown at run time finds no colour and is treated like a missing one.
  const typeColor = type && TYPE_COLORS[type];
  const color = typeColor || theme.primary;
  // Without a type colour, the tint is based on `PRIMARY_COLOR`, so a theme with another primary
  // changes the text and the outline but not the tint.
  const ground = Color(typeColor || PRIMARY_COLOR);
  // For "success", an opacity of 0.2 turns #027a48 into rgba(2, 122, 72, 0.2).
  const fade = (opacity: number) => ground.alpha(opacity).string();
  const text = { color };
  switch (kind) {
    case 'outline':
      return { background: { borderColor: color, backgroundColor: 'transparent' }, text };
    case 'dismissible':
      return { background: { borderColor: '#FFF', backgroundColor: fade(tokens.color.alpha[20]) }, text };
    case 'subdued':
      return { background: { backgroundColor: fade(tokens.color.alpha[10]) }, text };
    // Reached only by a kind outside `TagKind`, for example from untyped data. The tag then keeps
    // the base styles.
    default:
      return { background: {}, text: {} };
  }
}

export const Tag = memo(function Tag({
  kind,
  label,
  onDismiss,
  type,
  style,
  labelStyle,
  testID = '',
  ...accessibility
}: TagProps) {
  const { theme, styleOverrides } = useTheme();
  const { t } = useL10n();
  const { background, text } = getStyleForKind(kind, theme, type);
  return (
    <View
      {...accessibility}
      testID={testID}
      style={[styles.container, containerStyles[kind], background, styleOverrides.tag?.view, style]}
    >
      <TextComponent style={[styles.label, labelStyles[kind], text, styleOverrides.tag?.label, labelStyle]}>
        {label}
      </TextComponent>
      {kind === 'dismissible' && onDismiss && (
        <Icon
          icon="x"
          size={12}
          color={tokens.color.theme.primary}
          testID="dismiss"
          accessibilityLabel={t('tag-button-remove', `Remove ${label}`, { label })}
          onPress={onDismiss}
          style={styles.dismiss}
        />
      )}
    </View>
  );
});

/**
 * Has to stand before `styles`, which reads it while the module loads. `Tag` reads the styles only
 * when it renders.
 */
const { space } = tokens.layout;

// Minimum heights let a tag grow with the font size.
const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 23,
    paddingHorizontal: space.s,
    borderRadius: space.m,
  },
  label: { flexShrink: 1, fontSize: tokens.font.size.xs },
  dismiss: { marginLeft: space.xs },
});

/**
 * These sizes replace those of `container`: a dismissible tag is at least 25 high instead of 23.
 * Its border width of 0 hides the white border colour from `getStyleForKind` unless a later style
 * sets a width.
 */
const containerStyles = StyleSheet.create({
  subdued: {},
  dismissible: { minHeight: 25, borderWidth: 0, paddingVertical: 5, paddingHorizontal: 12 },
  outline: { borderWidth: 1, minHeight: Platform.OS === 'web' ? 23 : 21 },
});

const labelStyles = StyleSheet.create({
  subdued: {},
  dismissible: {},
  outline: { fontSize: tokens.font.size.xxs },
});
