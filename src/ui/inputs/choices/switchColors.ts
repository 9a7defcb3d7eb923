import { Platform } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

/** A browser would give a switch that is on a thumb of another colour. */
const BROWSER_COLORS: object | false = Platform.OS === 'web' && { activeThumbColor: Colors.WHITE };

/** Every switch looks the same: on in the institution's colour, off in grey. */
export const SWITCH_COLORS = {
  thumbColor: Colors.WHITE,
  trackColor: { false: Colors.LIGHT_GREY, true: Colors.PRIMARY },
  ...BROWSER_COLORS,
};
