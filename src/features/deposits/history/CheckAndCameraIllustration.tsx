/*
 * Draws a check with a camera over its lower right corner, for the empty deposit history. It is
 * hidden from screen readers, since the text beside it says enough.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Colors } from '@/ui/theme/Colors';

/**
 * Later shapes cover earlier ones, so the camera must come after the check: it starts at x = 90,
 * while the check reaches to 138.
 */
export function CheckAndCameraIllustration() {
  return (
    <Svg aria-hidden width={168} height={112} viewBox="0 0 168 112">
      <Rect x={2} y={8} width={136} height={72} rx={6} fill={Colors.WHITE} stroke={Colors.PRIMARY} strokeWidth={3} />
      <Path d="M16 26H58M16 44H92M16 58H72" stroke={Colors.PRIMARY} strokeWidth={3} strokeLinecap="round" />
      <Rect x={100} y={20} width={26} height={12} rx={2} fill={Colors.PRIMARY_20} />
      <Path
        d="M98 60H108L113 52H133L138 60H148A8 8 0 0 1 156 68V98A8 8 0 0 1 148 106H98A8 8 0 0 1 90 98V68A8 8 0 0 1 98 60Z"
        fill={Colors.PRIMARY}
      />
      <Circle cx={123} cy={82} r={13} fill="none" stroke={Colors.WHITE} strokeWidth={4} />
    </Svg>
  );
}
