/*
 * Puts the caller's props between two groups of defaults: they can override the opacity, but not
 * the role or the test properties.
 */
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { testProperties } from '@/ui/testProperties';
import { HitSlopArea } from './HitSlopArea';

/** `TouchableOpacity` with the app's defaults. Screen readers always announce it as a button. */
export function VTouchableOpacity({ testID, hitSlop, children, ...props }: TouchableOpacityProps) {
  // `hitSlop` can also be a number, which has no sides for `HitSlopArea` to read.
  return (
    <TouchableOpacity
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={hitSlop}
      {...props}
      {...testProperties(testID)}
      accessibilityRole="button"
    >
      {children}
      {typeof hitSlop === 'object' && hitSlop && <HitSlopArea hitSlop={hitSlop} />}
    </TouchableOpacity>
  );
}
