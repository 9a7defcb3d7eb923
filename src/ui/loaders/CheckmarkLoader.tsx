/*
 * Stacks a ring, a disc and a checkmark, all driven by the one progress value from
 * `useLoaderContainer`. Each animated style converts this value to a frame and changes only within
 * its own range. The ring turns in frames 15 to 30, which the hook repeats during loading. From
 * frame 45, the disc grows over the ring, and the checkmark is drawn in frames 56 to 72. The
 * picture then stands still until the animation ends at frame 93.
 */
import Color from 'color';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedProps,
  useAnimatedStyle,
} from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { KEY_FRAMES, type LoaderProps, useLoaderContainer } from './useLoaderContainer';

const LOADER_SIZE = 250;

const primary = Color(Colors.PRIMARY);
const white = Color(Colors.WHITE);
/**
 * The number of colours determines the number and length of the arcs. Each colour is also the
 * React key of its arc, so no two may be equal.
 */
const PALETTE = [primary.mix(white, 0.2).hex(), Colors.PRIMARY, primary.mix(white, 0.4).hex()];

const RADIUS = 46;
const RING_WIDTH = 10;
/**
 * About 289, so each of the three arcs has a share of 96.3. The dash takes 76.3 and its round ends
 * 10, which leaves a gap of 10.
 */
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;
/** Length of each arc of the ring. The round ends add half of `RING_WIDTH` on each side. */
const ARC_LENGTH = CIRCUMFERENCE / PALETTE.length - 2 * RING_WIDTH;

/**
 * Coordinates within the square of `LOADER_SIZE`. There is no `viewBox` to scale them, so a new
 * size needs a new path.
 */
const CHECKMARK = 'M103 126 L119 142 L149 111';
/**
 * Just above the real length of `CHECKMARK`, which is 22.6 + 43.1 = 65.7. An offset of this length
 * hides the whole stroke, so a longer path needs a larger value.
 */
const CHECKMARK_LENGTH = 66;

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Interpolates `values` between two frames. The result is constant before and after these frames. */
function interpolateFrames(progress: SharedValue<number>, frames: [number, number], values: [number, number]): number {
  'worklet';
  // Progress is a fraction of the last frame. At 0.5 the frame is 46.5, so the range 45 to 51 with
  // the values 0 to 1 gives 0.25.
  const frame = progress.get() * KEY_FRAMES.completionEnd;
  return interpolate(frame, frames, values, Extrapolation.CLAMP);
}

/** Ring that rotates while a request is in flight, and turns into a checkmark after a successful response. */
export function CheckmarkLoader(props: LoaderProps) {
  const { animationProgress } = useLoaderContainer(props);
  // A full turn ends where it began, so the jump from frame 30 back to 15 is invisible.
  const ringStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolateFrames(animationProgress, [15, 30], [0, 360])}deg` }],
  }));
  const discStyle = useAnimatedStyle(() => ({
    opacity: interpolateFrames(animationProgress, [45, 51], [0, 1]),
    transform: [{ scale: interpolateFrames(animationProgress, [45, 60], [0.4, 1]) }],
  }));
  const checkmarkProps = useAnimatedProps(() => ({
    strokeDashoffset: interpolateFrames(animationProgress, [56, 72], [CHECKMARK_LENGTH, 0]),
  }));
  return (
    <View {...testProperties('reviewLoader')} aria-hidden style={styles.loader}>
      <Animated.View style={[styles.layer, ringStyle]}>
        <Svg width={LOADER_SIZE} height={LOADER_SIZE}>
          {PALETTE.map((color, index) => (
            <Circle
              key={color}
              cx={LOADER_SIZE / 2}
              cy={LOADER_SIZE / 2}
              r={RADIUS}
              fill="none"
              stroke={color}
              strokeWidth={RING_WIDTH}
              strokeLinecap="round"
              strokeDasharray={[ARC_LENGTH, CIRCUMFERENCE - ARC_LENGTH]}
              strokeDashoffset={(-CIRCUMFERENCE * index) / PALETTE.length}
            />
          ))}
        </Svg>
      </Animated.View>
      <Animated.View style={[styles.layer, styles.disc, discStyle]} />
      <Svg width={LOADER_SIZE} height={LOADER_SIZE} style={styles.layer}>
        <AnimatedPath
          animatedProps={checkmarkProps}
          d={CHECKMARK}
          fill="none"
          stroke={Colors.WHITE}
          strokeWidth={8}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={[CHECKMARK_LENGTH, CHECKMARK_LENGTH + 20]}
        />
      </Svg>
    </View>
  );
}

/**
 * Outer diameter of the ring, 102, because half of the stroke lies outside `RADIUS`. At full
 * scale, the disc covers the ring exactly.
 */
const DISC_SIZE = 2 * RADIUS + RING_WIDTH;

const styles = StyleSheet.create({
  loader: { width: LOADER_SIZE, height: LOADER_SIZE, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute' },
  disc: { width: DISC_SIZE, height: DISC_SIZE, borderRadius: DISC_SIZE / 2, backgroundColor: Colors.NEVER_RED },
});
