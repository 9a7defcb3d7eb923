/*
 * Turns the state of a checkbox into an icon name, a colour and styles for its parts. Styles from
 * the caller follow the defaults in each list and so override them. The objects built here are new
 * on every render, so the result goes through `useDeepEqualMemo`.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useDeepEqualMemo } from '@/library';
import { Colors } from '@/ui/theme/Colors';
import { ICON_GRAY } from '@/ui/theme/sharedStyles';

export interface CheckboxStyles {
  labelStyles?: StyleProp<TextStyle>;
  rowContainerStyles?: StyleProp<ViewStyle>;
  iconContainerStyles?: StyleProp<ViewStyle>;
  textContainerStyles?: StyleProp<ViewStyle>;
}

interface CheckboxState extends CheckboxStyles {
  hasError: boolean;
  isSelected: boolean;
  /** True for a square icon (any number of choices), false for a circle (one choice). */
  isMultiSelect: boolean;
}

/** Returns the icon, colour and styles of a checkbox. */
export function useCheckboxStyles({
  hasError,
  isSelected,
  isMultiSelect,
  labelStyles,
  rowContainerStyles,
  iconContainerStyles,
  textContainerStyles,
}: CheckboxState) {
  const shape = isMultiSelect ? 'square' : 'circle';
  // Selection takes priority over an error: a selected checkbox with an error has the primary
  // colour, and only an unselected one turns red. The icon is `check-square` or `check-circle` if
  // selected, otherwise `square` or `circle`.
  return useDeepEqualMemo({
    icon: isSelected ? `check-${shape}` : shape,
    color: isSelected ? Colors.PRIMARY : hasError ? Colors.RED : ICON_GRAY,
    label: [{ flexShrink: 1, fontSize: 16, lineHeight: 20, color: Colors.DARK_GREY }, labelStyles],
    row: [{ flexDirection: 'row', alignItems: 'flex-start', paddingRight: 20 } as const, rowContainerStyles],
    iconContainer: iconContainerStyles,
    textContainer: [{ flexShrink: 1, marginLeft: 8 }, textContainerStyles],
  });
}
