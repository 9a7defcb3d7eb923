/*
 * Renders a pressable box with a value, an optional icon on the right and an error message below.
 * It holds no state: a press only calls `onPress`, and a choice made elsewhere comes back as a new
 * `value`. A non-empty `error` colours the border and the main text red.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon, type IconProps } from '@/ui/icon/Icon';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { FormError } from '../FormError';

interface TextInputButtonProps {
  /**
   * An empty string counts as no value, so the label takes its place.
   */
  value?: string;
  /** Shown above the value, or as a placeholder if there is no value. */
  label?: string;
  icon?: string;
  /**
   * Spread last onto the icon, so it can override the size, the colour and the test properties.
   */
  IconProps?: IconProps;
  error?: string;
  /**
   * Called without the press event, so a handler with an optional parameter doesn't receive it by
   * accident.
   */
  onPress: () => void;
  /**
   * Applies to the pressable box, not the outer container. The error border comes later and wins
   * over a `borderColor` given here.
   */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A button that looks like a text field, for a value that is selected in a drawer or on another screen. */
export const TextInputButton = memo(function TextInputButton({
  value,
  label,
  icon,
  IconProps: iconProps,
  error = '',
  onPress,
  style,
  testID,
}: TextInputButtonProps) {
  // `country` becomes `country-label`, `country-value` and so on. Without a `testID`, no name such
  // as `undefined-label` is built.
  const identify = (part: string) => testProperties(testID && `${testID}-${part}`);
  const errorColor = error !== '' && styles.errorText;
  return (
    <View>
      <VTouchableOpacity
        testID={testID}
        onPress={() => onPress()}
        style={[styles.box, style, error !== '' && styles.boxWithError]}
      >
        <View {...identify('label')} style={styles.texts}>
          {value ? (
            <>
              <TextComponent p3 mediumGrey>
                {label}
              </TextComponent>
              <TextComponent p1 {...identify('value')} style={errorColor}>
                {value}
              </TextComponent>
            </>
          ) : (
            <TextComponent mediumGrey {...identify('value')} style={errorColor}>
              {label}
            </TextComponent>
          )}
        </View>
        {icon && <Icon icon={icon} size={24} color={Colors.MEDIUM_GREY} {...identify('icon')} {...iconProps} />}
      </VTouchableOpacity>
      <View {...identify('error')}>
        <FormError field={label} error={error} expanded />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
  },
  boxWithError: { borderColor: Colors.RED },
  texts: { flexShrink: 1, paddingVertical: 4 },
  errorText: { color: Colors.RED },
});
