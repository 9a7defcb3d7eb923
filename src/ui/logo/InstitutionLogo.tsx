import { Dimensions, Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { ScaledImage } from './ScaledImage';

const LOGO_WIDTH = Math.max(0.66 * Dimensions.get('window').width, 200);

/** The institution's logo, or the maker's where a build names none. */
export function InstitutionLogo({ style }: { style?: StyleProp<ImageStyle> }) {
  const uri = buildConfiguration.SPLASH_SCREEN_LOGO_URI;
  if (uri) {
    return <ScaledImage source={{ uri }} style={[styles.logo, style]} />;
  }
  return (
    <Image
      accessibilityIgnoresInvertColors
      source={require('@/assets/images/velto_greyscale_logo.png')}
      resizeMode="contain"
      style={[styles.logo, styles.builtIn, style]}
    />
  );
}

const styles = StyleSheet.create({
  logo: { width: LOGO_WIDTH, alignSelf: 'center', marginBottom: 20 },
  builtIn: { height: 100 },
});
