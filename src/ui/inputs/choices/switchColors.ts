import { Platform } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

/** In browsers, `thumbColor` only applies while the switch is off. */
const BROWSER_COLORS: object | false = Platform.OS === 'web' && { activeThumbColor: Colors.WHITE };

/** Colours of every switch: the institution's colour if on, grey if off. */
export const SWITCH_COLORS = {
  thumbColor: Colors.WHITE,
  trackColor: { false: Colors.LIGHT_GREY, true: Colors.PRIMARY },
  ...BROWSER_COLORS,
};
