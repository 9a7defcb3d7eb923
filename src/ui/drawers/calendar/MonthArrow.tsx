/*
 * Shows a chevron that fades in and out as `visible` changes. It is hidden from screen readers,
 * because the button around it in `MonthCalendar` has the label.
 */
import type { ViewStyle } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

interface MonthArrowProps {
  direction: 'left' | 'right';
  visible: boolean;
}

export function MonthArrow({ direction, visible }: MonthArrowProps) {
  // An invisible arrow stays mounted and keeps its space, so the month title between the arrows
  // doesn't shift.
  return (
    <Animated.View style={[{ opacity: visible ? 1 : 0 }, FADE]}>
      <Icon
        aria-hidden
        icon={`chevron-${direction}`}
        size={24}
        color={Colors.DARK_GREY}
        testID={`calendar-arrow-${direction}`}
      />
    </Animated.View>
  );
}

const FADE: CSSTransitionProperties<ViewStyle> = { transitionProperty: 'opacity', transitionDuration: 250 };
