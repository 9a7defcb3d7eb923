/*
 * Draws the pale shape behind a promotion's icon.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/ui/theme/Colors';

const OUTLINE = 'M9 20C15 5 31 -2 46 2C61 6 73 17 71 33C69 49 56 60 39 62C23 63 8 57 2 45C-2 36 5 29 9 20Z';

/**
 * Positioned absolutely, so it takes no space from the icon. At size 70, the 72 by 62 outline is
 * scaled to about 70 by 60.
 */
export function PromotionBlob({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 72 62" style={StyleSheet.absoluteFill}>
      <Path d={OUTLINE} fill={Colors.PRIMARY} fillOpacity={0.1} />
    </Svg>
  );
}
