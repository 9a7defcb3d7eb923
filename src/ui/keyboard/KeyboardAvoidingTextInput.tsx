import { type ComponentType, memo, type Ref, useId, useImperativeHandle } from 'react';
import type { TextInputInstance } from 'react-native';
import { FloatingLabelInput, type FloatingLabelInputProps } from '@/ui/inputs/FloatingLabelInput';
import { setInputKind } from '@/ui/inputs/inputKind';
import { useKeyboardAvoidanceContext } from './KeyboardAvoidance';
import { useScrollToFocusedInput } from './useScrollToFocusedInput';

export interface KeyboardAvoidingTextInputProps extends FloatingLabelInputProps {
  /** The field that is drawn. */
  Component?: ComponentType<FloatingLabelInputProps>;
  ref?: Ref<TextInputInstance>;
}

/** A text field that the keyboard-avoiding scroll view around it keeps in sight. */
export const KeyboardAvoidingTextInput = memo(function KeyboardAvoidingTextInput({
  Component = FloatingLabelInput,
  onFocus,
  onBlur,
  autoFocus = false,
  ref,
  ...props
}: KeyboardAvoidingTextInputProps) {
  const identifier = `${props.label ?? 'none'}-${useId()}`;
  const { onTextInputFocus, onTextInputBlur } = useKeyboardAvoidanceContext();
  const { input, measure } = useScrollToFocusedInput(identifier, autoFocus);
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => input.current, [input]);
  return (
    <Component
      {...props}
      ref={input}
      onLayout={() => measure()}
      onFocus={() => {
        onFocus?.();
        // What stands above may have grown since, which is no change of the input's own layout.
        measure();
        onTextInputFocus(identifier);
      }}
      onBlur={() => {
        onBlur?.();
        onTextInputBlur();
      }}
    />
  );
});
setInputKind(KeyboardAvoidingTextInput, 'floatingLabel');
