/*
 * Draws a solid strip with an SVG shape below it, and moves both as one view with the scroll
 * offset.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { FEED_PARALLAX_RATIO } from '@/constants';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';
import { BLOB_HEIGHT, BLOB_PATH, BLOB_WIDTH } from './blobGeometry';

interface BlobProps {
  scrollOffset: SharedValue<number>;
  /** Additional height, in points. */
  extension: number;
}

/** The coloured background shape at the top of the feed. It scrolls more slowly than the content (parallax). */
export function Blob({ scrollOffset, extension }: BlobProps) {
  // Moves the blob down by a fraction of the offset, which makes up for part of the scrolling. If
  // the ratio were 4, an offset of 100 would move it down 25, so it would rise 75 on the screen,
  // as getBlobThreshold computes.
  const parallax = useAnimatedStyle(() => ({
    transform: [{ translateY: scrollOffset.get() / FEED_PARALLAX_RATIO }],
  }));
  return (
    <Animated.View {...testProperties('feed-blob-container')} style={[styles.blob, parallax]}>
      <View style={[styles.extension, { height: extension }]} />
      <Svg {...testProperties('feed-blob-svg')} width={BLOB_WIDTH} height={BLOB_HEIGHT}>
        <Path d={BLOB_PATH} fill={Colors.PRIMARY_GROUND} />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  blob: { position: 'absolute', top: 0, left: 0 },
  extension: { backgroundColor: Colors.PRIMARY_GROUND },
});
