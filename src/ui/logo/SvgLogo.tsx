import { Dimensions, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { SvgCssUri } from 'react-native-svg/css';

interface SvgLogoProps extends ViewProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

const WINDOW = Dimensions.get('window');

/** One function for good, for the document is loaded again with every new one. */
function stayEmpty(): void {}

/** A logo drawn from its SVG document. The frame stays empty when the document can't be loaded. */
export function SvgLogo({ uri, style, ...props }: SvgLogoProps) {
  return (
    <View {...props} style={[styles.frame, style]}>
      <SvgCssUri uri={uri} width="100%" height="100%" preserveAspectRatio="xMidYMid meet" onError={stayEmpty} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: 0.9 * WINDOW.width, height: 0.3 * WINDOW.height, alignSelf: 'center' },
});
