import { Platform } from 'react-native';

/**
 * Clips content that extends beyond its container, such as the next tab. With `overflow: 'hidden'`, browsers would
 * still scroll to a focused element outside of the container.
 */
export const CLIPPED: object | false = Platform.OS === 'web' && { overflow: 'clip' };
