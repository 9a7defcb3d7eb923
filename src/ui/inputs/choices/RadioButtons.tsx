import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Platform, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useReferenceTo } from '@/library';
import { triggerHaptic } from '@/platform/haptics';
import { TouchArea } from '@/ui/buttons/TouchArea';
import { testProperties } from '@/ui/testProperties';
import { FormError } from '../FormError';
import { RadioRow } from './RadioRow';

export interface RadioOption<Id extends string | number = string | number> {
  id: Id;
  label: string;
  description?: string;
  onPress?: () => void;
  /** Shown under the option while it is selected. */
  children?: ReactNode;
}

interface RadioButtonsProps<Id extends string | number> {
  options: readonly RadioOption<Id>[];
  selected?: Id | null;
  /** Told every new selection once, also the one that `selected` brings. */
  onChange: (id: Id) => void;
  error?: string;
  showDescriptionWhenSelected?: boolean;
  /** Drawn between the options. */
  Separator?: ReactNode;
  /** Of every option but the last. */
  separatorStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The rows below an option that opens or closes move along with it. */
export const LAYOUT_ANIMATION = LinearTransition.duration(200);

/** A browser hides the moving rows, and forgets them when something else moves them meanwhile. There they jump. */
const layoutAnimation = Platform.OS === 'web' ? undefined : LAYOUT_ANIMATION;

const HIT_SLOP = { top: 10, bottom: 10 };

/** One choice out of a short list. It shows a pick at once and then follows `selected`. */
export function RadioButtons<Id extends string | number>({
  options,
  selected,
  onChange,
  error,
  showDescriptionWhenSelected,
  Separator,
  separatorStyle = styles.separated,
  rowStyle,
  scrollEnabled = true,
  style,
  testID = 'radio-buttons',
}: RadioButtonsProps<Id>) {
  const [current, setCurrent] = useState(selected);
  const [knownSelected, setKnownSelected] = useState(selected);
  if (selected !== knownSelected) {
    setKnownSelected(selected);
    setCurrent(selected);
  }
  const report = useReferenceTo(onChange);
  useEffect(() => {
    if (current) {
      report.current(current);
    }
  }, [current, report]);

  return (
    <View accessibilityRole="radiogroup" {...testProperties(`${testID}-container`)} style={style}>
      <Animated.ScrollView
        scrollEnabled={scrollEnabled}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.options}
      >
        {options.map(({ id, label, description, onPress, children }, index) => {
          const isLast = index === options.length - 1;
          const isSelected = id === current;
          return (
            <Animated.View key={id} layout={layoutAnimation}>
              <View style={!isLast && separatorStyle}>
                <TouchableOpacity
                  accessibilityRole="radio"
                  accessibilityLabel={label}
                  accessibilityHint={description}
                  aria-checked={isSelected}
                  activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
                  hitSlop={HIT_SLOP}
                  onPress={() => {
                    setCurrent(id);
                    onPress?.();
                    Keyboard.dismiss();
                    triggerHaptic('selection');
                  }}
                  {...testProperties(testID)}
                >
                  <RadioRow
                    label={label}
                    description={description}
                    showDescriptionWhenSelected={showDescriptionWhenSelected}
                    isSelected={isSelected}
                    error={Boolean(error)}
                    style={rowStyle}
                  />
                  <TouchArea hitSlop={HIT_SLOP} />
                </TouchableOpacity>
                {/* Beside the button, so that a screen reader finds the fields in it. */}
                {isSelected && children}
              </View>
              {!isLast && Separator}
            </Animated.View>
          );
        })}
      </Animated.ScrollView>
      <FormError error={error} expanded style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Holds the touch area of the last option too. A browser would scroll to what stands out, and cut the first option off.
  list: { flexGrow: 0, marginBottom: -HIT_SLOP.bottom },
  options: { paddingBottom: HIT_SLOP.bottom },
  separated: { marginBottom: 16 },
  error: { marginBottom: 8 },
});
