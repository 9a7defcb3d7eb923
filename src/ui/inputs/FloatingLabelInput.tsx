/*
 * Combines a label frame with either a password input or a plain one. The frame owns the focus and
 * empty state and hands its handlers to the input through a render function, so typing and focus
 * move the label.
 */
import { memo } from 'react';
import { FloatingLabelFrame, type FloatingLabelFrameProps } from './FloatingLabelFrame';
import { InputPassword, type InputPasswordProps } from './InputPassword';
import { setInputKind } from './inputKind';
import { PlainTextInput } from './PlainTextInput';

export interface FloatingLabelInputProps
  extends Omit<InputPasswordProps, keyof FloatingLabelFrameProps>,
    FloatingLabelFrameProps {
  /** "password" renders a password field. Any other value renders a plain text field. */
  type?: string;
}

/** The standard text field, with a floating label. Older screens use VTextInput. */
export const FloatingLabelInput = memo(function TextInput({
  type,
  testID = 'floating-label-input',
  error,
  theme,
  errorContainerStyle,
  customContainerStyle,
  hideIcons,
  ...props
}: FloatingLabelInputProps) {
  // These stay in `props` too, so the input also receives them. The frame's handlers are spread
  // after `props` and must stay there: they update the label and then call the caller's own
  // handlers.
  const { value, defaultValue, label, onFocus, onBlur, onChangeText, onLayout } = props;
  return (
    <FloatingLabelFrame
      value={value}
      defaultValue={defaultValue}
      label={label}
      error={error}
      theme={theme}
      onFocus={onFocus}
      onBlur={onBlur}
      onChangeText={onChangeText}
      onLayout={onLayout}
      errorContainerStyle={errorContainerStyle}
      customContainerStyle={customContainerStyle}
    >
      {(handlers) =>
        type === 'password' ? (
          <InputPassword {...props} {...handlers} testID={testID} hideIcons={hideIcons} />
        ) : (
          <PlainTextInput {...props} {...handlers} testID={testID} />
        )
      }
    </FloatingLabelFrame>
  );
});
// The name shown in React's developer tools and warnings, which differs from the exported name.
FloatingLabelInput.displayName = 'TextInput';
// Sets the kind on the component itself, as `InputMasked` does with "masked".
setInputKind(FloatingLabelInput, 'floatingLabel');
