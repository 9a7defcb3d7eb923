import { Image, StyleSheet } from 'react-native';

/** Browsers can display an SVG document as a regular image. */
export function SvgDocument({ uri }: { uri: string }) {
  return <Image accessibilityIgnoresInvertColors source={{ uri }} resizeMode="contain" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
