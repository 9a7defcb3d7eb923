/*
 * Draws a named glyph as an SVG, either in a plain View or in a touchable button. The name is
 * resolved through `findGlyph`, then through the fallback, and the accessibility role picks the
 * wrapper.
 */
import { memo, type ReactNode } from 'react';
import { type Insets, TouchableOpacity, View, type ViewProps } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { hitslop as DEFAULT_HITSLOP } from '@/ui/design-system/hitslop';
import { tokens } from '@/ui/design-system/tokens';
import { FILLED_GLYPHS, findGlyph } from './glyphs';

export interface IconProps extends ViewProps {
  /** A name from `iconList`. */
  icon?: string;
  /** Displayed if there is no glyph for `icon`. */
  fallbackIcon?: string;
  color?: string;
  size?: number;
  /** Makes the icon a button, which then needs an `accessibilityLabel`. */
  onPress?: () => void;
  /**
   * Used only for the button, where it replaces the default touch margin.
   */
  hitslop?: Insets;
  children?: ReactNode;
}

export const Icon = memo(function Icon({
  icon,
  fallbackIcon = 'minimize',
  color = tokens.color.velto.black,
  size = tokens.font.size.m,
  onPress,
  hitslop = DEFAULT_HITSLOP,
  accessibilityRole = onPress && 'button',
  children,
  ...props
}: IconProps) {
  // `name` must be the name that is really drawn, because the fill below is looked up by name:
  // "star" and "star-filled" have the same path.
  const name = findGlyph(icon) ? icon : fallbackIcon;
  const path = findGlyph(name);
  if (!name || !path) {
    return null;
  }
  const glyph = (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path
        d={path}
        stroke={color}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill={FILLED_GLYPHS.has(name) ? color : 'none'}
      />
    </Svg>
  );
  // The role defaults to "button" only if there is an `onPress`. With any other role, `onPress`
  // and `hitslop` were already taken out of `props`, so they have no effect here.
  if (accessibilityRole !== 'button') {
    return (
      <View {...props} accessibilityRole={accessibilityRole}>
        {glyph}
        {children}
      </View>
    );
  }
  return (
    <TouchableOpacity
      {...props}
      accessibilityRole="button"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      hitSlop={hitslop}
      // A handler with an optional parameter must not receive the press event.
      onPress={onPress && (() => onPress())}
    >
      {glyph}
      {children}
      <HitSlopArea hitSlop={hitslop} />
    </TouchableOpacity>
  );
});
