import { Platform } from 'react-native';

/**
 * For a frame beyond which something reaches, such as a sheet or the next tab. To show what has the focus, a browser would
 * scroll there with all that stands in the frame. "hidden" doesn't forbid that.
 */
export const CLIPPED: object | false = Platform.OS === 'web' && { overflow: 'clip' };
