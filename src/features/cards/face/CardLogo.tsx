/*
 * Draws the logo of the card network in the bottom right corner of a card. Each logo is a single
 * SVG path with its own drawing size and margin, and the component picks one by network name, then
 * scales it to a share of the card's width. The props are plain strings and booleans, so `memo`
 * can skip a render whenever they are unchanged.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '@/ui/theme/Colors';
import { CARD_NETWORK_WIDTH, CARD_NETWORK_WIDTH_BASIC } from '../cardLayout';

interface Mark {
  /**
   * Units of the path's own coordinate system, not of the screen. They set the `viewBox` and the
   * aspect ratio, so both must match the path.
   */
  width: number;
  height: number;
  path: string;
  /** Distance from the right and bottom edges of the card. */
  margin: number;
}

const VISA: Mark = {
  width: 1000,
  height: 324.68,
  margin: 20,
  path: 'm651.19.5c-70.933 0-134.32 36.766-134.32 104.69 0 77.9 112.42 83.281 112.42 122.42 0 16.478-18.884 31.229-51.137 31.229-45.773 0-79.984-20.611-79.984-20.611l-14.638 68.547s39.41 17.41 91.734 17.41c77.552 0 138.58-38.572 138.58-107.66 0-82.316-112.89-87.537-112.89-123.86 0-12.91 15.501-27.053 47.662-27.053 36.286 0 65.892 14.99 65.892 14.99l14.326-66.204s-32.214-13.896-77.642-13.896zm-648.97 4.9966l-1.7176 9.9931s29.842 5.4615 56.719 16.356c34.606 12.492 37.072 19.765 42.9 42.353l63.51 244.83h85.138l131.16-313.53h-84.942l-84.278 213.17-34.39-180.7c-3.1539-20.68-19.13-32.48-38.684-32.48h-135.41zm411.87 0l-66.634 313.53h80.999l66.4-313.53h-80.765zm451.76 0c-19.532 0-29.88 10.457-37.474 28.73l-118.67 284.8h84.942l16.434-47.467h103.48l9.9931 47.467h74.948l-65.385-313.53h-67.763zm11.047 84.707l25.178 117.65h-67.454l42.276-117.65z',
};

/** Two circles with a transparent intersection. */
const MASTERCARD: Mark = {
  width: 38,
  height: 27,
  margin: 10,
  path: 'M13.5 2a11.5 11.5 0 1 0 0 23a11.5 11.5 0 1 0 0-23zM24.5 2a11.5 11.5 0 1 0 0 23a11.5 11.5 0 1 0 0-23z',
};

interface CardLogoProps {
  network?: string;
  /** Renders the smaller logo for the card of a list row. */
  basic?: boolean;
}

export const CardLogo = memo(function CardLogo({ network, basic = false }: CardLogoProps) {
  // Any name other than exactly "Mastercard", including a missing one, gets the Visa logo.
  const { width, height, path, margin } = network === 'Mastercard' ? MASTERCARD : VISA;
  // The small logo sits at half the distance from the edges: 20 becomes 10 for Visa, and 10
  // becomes 5 for Mastercard.
  const edge = basic ? margin / 2 : margin;
  const share = basic ? CARD_NETWORK_WIDTH_BASIC : CARD_NETWORK_WIDTH;
  return (
    <View
      aria-hidden
      style={[styles.corner, { right: edge, bottom: edge, width: `${share * 100}%`, aspectRatio: width / height }]}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
        <Path d={path} fill={Colors.WHITE} fillRule="evenodd" />
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({ corner: { position: 'absolute' } });
