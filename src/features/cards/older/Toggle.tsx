/*
 * Draws an on/off switch that shows the requested position while an asynchronous change is
 * running. The parent's value is the lasting state; the local state exists just for the time
 * between a press and the end of the promise.
 */
import { useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';

interface ToggleProps {
  /** Inverted: the switch is on if this value is false. */
  defaultValue?: boolean;
  /** The switch changes immediately, is disabled until the promise settles, and changes back if it rejects. */
  onChange: () => Promise<unknown>;
  accessibilityLabel?: string;
  testId?: string;
  style?: StyleProp<ViewStyle>;
}

export function Toggle({ defaultValue = false, onChange, accessibilityLabel, testId = 'toggle', style }: ToggleProps) {
  // Undefined means that no change is running. A boolean is the position being requested, and it
  // also disables the switch.
  const [target, setTarget] = useState<boolean>();
  const isOn = target ?? !defaultValue;
  const press = async () => {
    setTarget(!isOn);
    try {
      await onChange();
    } catch {
      // `onChange` has already shown an error message.
    }
    // Runs after success and failure alike. The position then follows defaultValue again, so the
    // parent must have passed the new value by then for the switch to stay.
    setTarget(undefined);
  };
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isOn}
      disabled={target !== undefined}
      hitSlop={10}
      onPress={press}
      {...testProperties(testId)}
      style={[styles.track, isOn && styles.trackOn, style]}
    >
      <Animated.View style={[styles.knob, SLIDE, isOn && styles.knobOn]} />
    </Pressable>
  );
}

/**
 * Animates the knob's transform. It travels 24: the track's 48 less 4 padding on both sides and
 * the knob's 16.
 */
const SLIDE = { transitionProperty: 'transform', transitionDuration: 120 } as const;

const styles = StyleSheet.create({
  track: { width: 48, height: 24, padding: 4, borderRadius: 12, backgroundColor: Colors.LIGHT_GREY },
  trackOn: { backgroundColor: Colors.PRIMARY },
  knob: { width: 16, height: 16, borderRadius: 8, backgroundColor: Colors.WHITE, transform: [{ translateX: 0 }] },
  knobOn: { transform: [{ translateX: 24 }] },
});
