import { Platform } from 'react-native';

/** Lets browsers move an element without repainting it, such as during a swipe. iOS and Android do this by default. */
export const OWN_LAYER: object | false = Platform.OS === 'web' && { willChange: 'transform, opacity' };
