/*
 * Renders a pressable row of icon and label, with an error message below it. A press changes the
 * local state at once, so the icon responds before the parent has rendered again, and then calls
 * `onChange`. A later change of `selected` overwrites the local state. The styles hook receives
 * that state and turns it into the icon, color and styles of the row.
 */
import { type ReactNode, useState } from 'react';
import { type AccessibilityProps, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { triggerHaptic } from '@/platform/haptics';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { TextScaledIcon } from '@/ui/icon/TextScaledIcon';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { FormError } from '../FormError';
import { type CheckboxStyles, useCheckboxStyles } from './useCheckboxStyles';

interface CheckboxProps<Id> extends CheckboxStyles {
  id?: Id;
  label?: ReactNode;
  selected?: boolean;
  /**
   * Receives the `id` and not the new state, so one handler can serve several checkboxes, but it
   * has to work out the new state itself.
   */
  onChange(id?: Id): void;
  error?: string;
  iconSize?: number;
  disabled?: boolean;
  hapticFeedback?: boolean;
  /** Renders a square if true, and a circle if false. */
  isMultiSelect?: boolean;
  /**
   * Spread after the default role, checked state and test properties, so it can replace them.
   */
  accessibilityProps?: AccessibilityProps;
}

/**
 * The right side has no extra touch area.
 */
const HIT_SLOP = { top: 12, bottom: 12, left: 12 };

/** A checkbox with a label. It toggles immediately when pressed, and then follows `selected`. */
export function Checkbox<Id>({
  id,
  label,
  selected = false,
  onChange,
  error = '',
  iconSize = 20,
  disabled = false,
  hapticFeedback = false,
  isMultiSelect = true,
  accessibilityProps,
  ...ownStyles
}: CheckboxProps<Id>) {
  const [isSelected, setIsSelected] = useState(selected);
  // The last `selected` seen, which tells a change by the parent from a local press.
  const [knownSelected, setKnownSelected] = useState(selected);
  // Setting state during rendering makes React render again before it shows the outdated icon. The
  // comparison prevents an endless loop. Example: a press sets `isSelected` to true while
  // `selected` is still false. Both known values are equal, so the press isn't undone. If the
  // parent never changes `selected`, the pressed state stays.
  if (selected !== knownSelected) {
    setKnownSelected(selected);
    setIsSelected(selected);
  }
  const look = useCheckboxStyles({ hasError: error !== '', isSelected, isMultiSelect, ...ownStyles });
  const press = () => {
    setIsSelected(!isSelected);
    if (hapticFeedback) {
      triggerHaptic('selection');
    }
    onChange(id);
  };
  return (
    <View>
      <TouchableOpacity
        accessibilityRole="checkbox"
        aria-checked={isSelected}
        aria-selected={buildConfiguration.IS_E2E_TEST ? isSelected : undefined}
        {...testProperties('checkbox')}
        {...accessibilityProps}
        activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
        hitSlop={HIT_SLOP}
        disabled={disabled}
        onPress={press}
        style={look.row}
      >
        {/* Rendered before the label, so that links in the label can be pressed. */}
        <HitSlopArea hitSlop={HIT_SLOP} />
        <View style={look.iconContainer}>
          <TextScaledIcon icon={look.icon} size={iconSize} color={look.color} />
        </View>
        <View style={look.textContainer}>
          {typeof label === 'string' ? (
            <TextComponent accessibilityRole="none" style={look.label}>
              {label}
            </TextComponent>
          ) : (
            label
          )}
        </View>
      </TouchableOpacity>
      <FormError error={error} expanded />
    </View>
  );
}
