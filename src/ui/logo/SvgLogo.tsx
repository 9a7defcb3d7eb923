import { Dimensions, type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { SvgDocument } from './SvgDocument';

interface SvgLogoProps extends ViewProps {
  uri: string;
  style?: StyleProp<ViewStyle>;
}

const WINDOW = Dimensions.get('window');

/** Logo from an SVG document. Its space stays empty if the document can't be loaded. */
export function SvgLogo({ uri, style, ...props }: SvgLogoProps) {
  return (
    <View {...props} style={[styles.frame, style]}>
      <SvgDocument uri={uri} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: 0.9 * WINDOW.width, height: 0.3 * WINDOW.height, alignSelf: 'center' },
});
