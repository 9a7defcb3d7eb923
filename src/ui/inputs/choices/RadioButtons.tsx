import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Platform, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useReferenceTo } from '@/library';
import { triggerHaptic } from '@/platform/haptics';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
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
  /** Called once after each new selection, including the initial `selected` and its changes. */
  onChange: (id: Id) => void;
  error?: string;
  showDescriptionWhenSelected?: boolean;
  Separator?: ReactNode;
  /** Style of every option except the last one. */
  separatorStyle?: StyleProp<ViewStyle>;
  rowStyle?: StyleProp<ViewStyle>;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Animates the rows below an option when its content appears or disappears. */
export const LAYOUT_ANIMATION = LinearTransition.duration(200);

/** No animation in browsers. They hide moving rows, which stay hidden if the layout changes during the animation. */
const layoutAnimation = Platform.OS === 'web' ? undefined : LAYOUT_ANIMATION;

const HIT_SLOP = { top: 10, bottom: 10 };

/** A list of radio buttons. A pressed option is selected immediately, and then follows `selected`. */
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
                  <HitSlopArea hitSlop={HIT_SLOP} />
                </TouchableOpacity>
                {/* Outside the button, because screen readers can't reach fields inside a button. */}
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
  // Space for the touch area below the last option. Without it, browsers could scroll and cut off the first option.
  list: { flexGrow: 0, marginBottom: -HIT_SLOP.bottom },
  options: { paddingBottom: HIT_SLOP.bottom },
  separated: { marginBottom: 16 },
  error: { marginBottom: 8 },
});
