/*
 * Draws a row of dots that repeat the same keyframes with staggered starts, so that the bounce
 * travels along the row. A dot moves during the first 60% of each 1100 ms cycle and rests for the
 * remaining 440 ms.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

/**
 * One dot per entry. The delays are also the React keys, so they have to differ from each other.
 */
const DELAYS_MS = [0, 160, 320];

interface BouncingDotsProps {
  color: string;
  /** Total height, including the space for the bounce. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The app's spinner. */
export function BouncingDots({ color, size = 20, style }: BouncingDotsProps) {
  const diameter = size / 3;
  // With the default size of 20, a dot is about 6.7 high and rises about 13.3, so it reaches the
  // top of the row without leaving it.
  const rise = size - diameter;
  return (
    <View aria-hidden style={[styles.row, { height: size, gap: diameter / 2 }, style]}>
      {DELAYS_MS.map((delayMs) => (
        <Animated.View
          key={delayMs}
          style={{
            width: diameter,
            height: diameter,
            borderRadius: diameter / 2,
            backgroundColor: color,
            animationName: {
              '0%': { transform: [{ translateY: 0 }] },
              '30%': { transform: [{ translateY: -rise }] },
              '60%': { transform: [{ translateY: 0 }] },
              '100%': { transform: [{ translateY: 0 }] },
            },
            animationDuration: 1100,
            animationDelay: delayMs,
            animationIterationCount: 'infinite',
            animationTimingFunction: 'ease-in-out',
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'flex-end' } });
