import { Platform } from 'react-native';

/** Lets a browser draw what moves with the finger once, and then only move it. Phones do so by themselves. */
export const OWN_LAYER: object | false = Platform.OS === 'web' && { willChange: 'transform, opacity' };
