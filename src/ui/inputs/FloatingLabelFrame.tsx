import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useObjectMemo } from '@/library';
import { Colors } from '@/ui/theme/Colors';
import { FloatingLabel } from './FloatingLabel';
import { FloatingLabelContext } from './FloatingLabelContext';
import { FormError } from './FormError';
import { useTextScale } from './textScale';
import { type FieldErrors, useErrorManagement } from './useErrorManagement';

interface FloatingLabelContainerProps {
  isNeomorphic: boolean;
  label?: string;
  isActive: boolean;
  isFocused: boolean;
  error: boolean;
  customContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The bordered box around a text input or selector, with its floating label. */
export function FloatingLabelContainer({
  isNeomorphic,
  label,
  isActive,
  isFocused,
  error,
  customContainerStyle,
  children,
}: FloatingLabelContainerProps) {
  const scale = useTextScale();
  const state = useObjectMemo({ isActive, isFocused });
  const box = (
    <View
      style={[
        styles.box,
        { height: BOX_HEIGHT * scale },
        isNeomorphic && styles.neomorphicBox,
        customContainerStyle,
        isFocused && styles.focusedBox,
        error && styles.boxWithError,
      ]}
    >
      <FloatingLabel label={label} isActive={isActive} isFocused={isFocused} error={error} />
      <FloatingLabelContext value={state}>{children}</FloatingLabelContext>
    </View>
  );
  return isNeomorphic ? <View style={styles.neomorphicFrame}>{box}</View> : box;
}

interface FieldHandlers {
  onFocus: () => void;
  onBlur: () => void;
  onChangeText: (text: string) => void;
}

export interface FloatingLabelFrameProps extends Partial<FieldHandlers> {
  value?: string;
  /** Initial text of an uncontrolled input, which has no `value`. */
  defaultValue?: string;
  label?: string;
  error?: FieldErrors;
  /** "neomorphic" renders a tinted box with a shadow. Any other value renders a white box. */
  theme?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Replaces the default bottom margin while the field has errors. */
  errorContainerStyle?: StyleProp<ViewStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** True if the field shows no text. The number 0 isn't empty. */
function isTextEmpty(value: unknown): boolean {
  return value === undefined || value === null || value === '';
}

/** Renders a field's label, box and errors. The input must call the given handlers, which move the label. */
export function FloatingLabelFrame({
  value,
  defaultValue,
  label,
  error,
  theme,
  onFocus,
  onBlur,
  onChangeText,
  onLayout,
  errorContainerStyle,
  customContainerStyle,
  children,
}: FloatingLabelFrameProps & { children: (handlers: FieldHandlers) => ReactNode }) {
  const [isFocused, setIsFocused] = useState(false);
  const [isEmpty, setIsEmpty] = useState(isTextEmpty(value ?? defaultValue));
  const [knownValue, setKnownValue] = useState(value);
  if (!Object.is(value, knownValue)) {
    setKnownValue(value);
    setIsEmpty(isTextEmpty(value));
  }
  const { errors, containerStyle } = useErrorManagement(error, errorContainerStyle);
  const handlers: FieldHandlers = {
    onFocus: () => {
      setIsFocused(true);
      onFocus?.();
    },
    onBlur: () => {
      setIsFocused(false);
      if (value !== undefined) {
        // The displayed text may differ from the last typed text: a cleared amount field displays $0.00 again.
        setIsEmpty(isTextEmpty(value));
      }
      onBlur?.();
    },
    onChangeText: (text) => {
      setIsEmpty(isTextEmpty(text));
      onChangeText?.(text);
    },
  };
  return (
    <View onLayout={onLayout} style={containerStyle}>
      <FloatingLabelContainer
        isNeomorphic={theme === 'neomorphic'}
        label={label}
        isActive={isFocused || !isEmpty}
        isFocused={isFocused}
        error={errors.length > 0}
        customContainerStyle={customContainerStyle}
      >
        {children(handlers)}
      </FloatingLabelContainer>
      {[...new Set(errors)].map((text) => (
        <FormError key={text} field={label} error={text} expanded />
      ))}
    </View>
  );
}

const BOX_HEIGHT = 48;

const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: Colors.BORDER_GREY, borderRadius: 4, backgroundColor: Colors.WHITE },
  focusedBox: { borderColor: Colors.NEVER_RED },
  boxWithError: { borderColor: Colors.RED },
  neomorphicFrame: {
    borderRadius: 4,
    backgroundColor: Colors.WHITE,
    shadowColor: Colors.SCRIM,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 12,
    elevation: 2,
  },
  neomorphicBox: {
    backgroundColor: Colors.PRIMARY_10,
    borderColor: Platform.select({ android: Colors.PRIMARY_10, default: 'transparent' }),
  },
});
