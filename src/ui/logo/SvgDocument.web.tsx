import { Image, StyleSheet } from 'react-native';

/** Browsers draw SVG documents as they draw any picture. */
export function SvgDocument({ uri }: { uri: string }) {
  return <Image accessibilityIgnoresInvertColors source={{ uri }} resizeMode="contain" style={styles.picture} />;
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
