/*
 * Chooses how to draw the logo by its configured URI: `SvgLogo` if it ends in "svg", `ScaledImage`
 * for any other, and the bundled picture if it is missing or empty. All three receive the same
 * accessibility props, so the app name is the label in each case.
 */
import { Dimensions, Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { ScaledImage } from './ScaledImage';
import { SvgLogo } from './SvgLogo';

/**
 * Calculated once, when the module loads. A window 390 wide gives 257.4, and one 280 wide gives
 * 200 instead of 184.8.
 */
const LOGO_WIDTH = Math.max(0.66 * Dimensions.get('window').width, 200);

const accessibility = {
  accessible: true,
  accessibilityRole: 'image',
  accessibilityLabel: buildConfiguration.APP_NAME,
} as const;

/** The institution's logo, or the default logo if the build has none. */
export function InstitutionLogo({ style }: { style?: StyleProp<ImageStyle> }) {
  const uri = buildConfiguration.SPLASH_SCREEN_LOGO_URI;
  if (uri?.endsWith('svg')) {
    return <SvgLogo {...accessibility} uri={uri} style={style} />;
  }
  if (uri) {
    return <ScaledImage {...accessibility} source={{ uri }} style={[styles.logo, style]} />;
  }
  return (
    <Image
      {...accessibility}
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
