/*
 * Provides two kinds of row with an icon, a label and a description: one that is pressable as a
 * whole, and one with a switch. Both pass their common props on to ItemIcon and ItemTexts, so a
 * change to either part affects both kinds. Neither row keeps state; the caller supplies it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn, FadingTransition } from 'react-native-reanimated';
import { Icon, type IconProps } from '@/ui/icon/Icon';
import { SwitchPicture } from '@/ui/inputs/choices/SwitchPicture';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface ItemProps {
  icon: string;
  label: string;
  description: string;
  isSeparatorVisible?: boolean;
  /** Background colour of the circle around the icon. No circle if undefined. */
  iconBackgroundColor?: string;
  /** Props that override the icon's defaults. */
  IconProps?: IconProps;
}

/**
 * IconProps is spread last, so a size or colour in it replaces the defaults. With the default
 * size, the circle measures 34 points: 18 for the icon and 8 of padding on each side.
 */
function ItemIcon({ icon, iconBackgroundColor, IconProps }: ItemProps) {
  return (
    <View style={styles.iconColumn}>
      <View style={iconBackgroundColor ? [styles.badge, { backgroundColor: iconBackgroundColor }] : undefined}>
        <Icon aria-hidden icon={icon} size={18} color={Colors.PRIMARY} {...IconProps} />
      </View>
    </View>
  );
}

interface ItemTextsProps extends ItemProps {
  isDimmed?: boolean;
  labelTestID?: string;
  children?: ReactNode;
}

/**
 * The separator is the bottom border of this column, so it runs below the texts and the children
 * but not below the icon. Dimming covers the same area, and the icon keeps its full opacity.
 */
function ItemTexts({ label, description, isSeparatorVisible, isDimmed, labelTestID, children }: ItemTextsProps) {
  return (
    <View style={[styles.textColumn, isSeparatorVisible && styles.separated, isDimmed && styles.dimmed]}>
      <View style={styles.texts}>
        <TextComponent p1 semiBold dark testID={labelTestID}>
          {label}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {description}
        </TextComponent>
      </View>
      {children}
    </View>
  );
}

interface ActionItemRowProps extends ItemProps {
  onPress: () => void;
  disabled?: boolean;
  testID?: string;
}

/**
 * `disabled` both blocks the press and dims the texts. The row fades in when it mounts.
 */
export function ActionItemRow({ onPress, disabled = false, testID, ...item }: ActionItemRowProps) {
  return (
    <Animated.View entering={FadeIn} layout={FadingTransition}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={disabled}
        onPress={onPress}
        {...testProperties(testID)}
        style={styles.row}
      >
        <ItemIcon {...item} />
        <ItemTexts {...item} isDimmed={disabled} />
      </TouchableOpacity>
    </Animated.View>
  );
}

interface ActionItemRowToggleProps extends ItemProps {
  /** Called on press. The switch is controlled: it moves when `isSwitchActive` changes. */
  onPress: () => void;
  isSwitchActive: boolean;
  isSwitchDisabled: boolean;
  accessibilityLabel: string;
  accessibilityHint: string;
  testID: string;
}

/**
 * Only the switch reacts to a press, not the rest of the row. The label lies outside the
 * Pressable, so the switch needs an accessibility label of its own. A testID of 'x' marks the
 * label, and 'x-toggle' the switch. A disabled switch doesn't dim the texts.
 */
export function ActionItemRowToggle({
  onPress,
  isSwitchActive,
  isSwitchDisabled,
  accessibilityLabel,
  accessibilityHint,
  testID,
  ...item
}: ActionItemRowToggleProps) {
  return (
    <View style={styles.row}>
      <ItemIcon {...item} />
      <ItemTexts {...item} labelTestID={testID}>
        <Pressable
          accessibilityRole="switch"
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          aria-checked={isSwitchActive}
          disabled={isSwitchDisabled}
          hitSlop={10}
          onPress={onPress}
          {...testProperties(`${testID}-toggle`)}
        >
          <SwitchPicture isOn={isSwitchActive} disabled={isSwitchDisabled} />
        </Pressable>
      </ItemTexts>
    </View>
  );
}

/**
 * `flex: 1` on the column and on the texts gives the texts the width that the icon and the switch
 * leave free, so long texts wrap instead of pushing the switch out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  iconColumn: { paddingTop: 24, marginRight: 16 },
  badge: { padding: 8, borderRadius: 100 },
  textColumn: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 20 },
  separated: { borderBottomWidth: 1, borderBottomColor: Colors.BORDER_GREY },
  dimmed: { opacity: 0.7 },
  texts: { flex: 1 },
});
