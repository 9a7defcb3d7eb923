/*
 * Joins an input component to the surrounding scroll view. A layout or focus event measures the
 * input, the measured top is stored under the input's identifier, and focus then asks the scroll
 * view to move to that top.
 */
import { type ComponentType, memo, type Ref, useId, useImperativeHandle } from 'react';
import type { TextInputInstance } from 'react-native';
import { FloatingLabelInput, type FloatingLabelInputProps } from '@/ui/inputs/FloatingLabelInput';
import { setInputKind } from '@/ui/inputs/inputKind';
import { useKeyboardAvoidanceContext } from './KeyboardAvoidance';
import { useKeyboardAwareInput } from './useKeyboardAwareInput';

export interface KeyboardAvoidingTextInputProps extends FloatingLabelInputProps {
  Component?: ComponentType<FloatingLabelInputProps>;
  ref?: Ref<TextInputInstance>;
}

/** A text input that its KeyboardAvoidingScrollView scrolls into view on focus. */
export const KeyboardAvoidingTextInput = memo(function KeyboardAvoidingTextInput({
  Component = FloatingLabelInput,
  onFocus,
  onBlur,
  autoFocus = false,
  ref,
  ...props
}: KeyboardAvoidingTextInputProps) {
  // The label makes warnings readable, and `useId` keeps two inputs with the same label from
  // overwriting each other's position.
  const identifier = `${props.label ?? 'none'}-${useId()}`;
  const { onTextInputFocus, onTextInputBlur } = useKeyboardAvoidanceContext();
  const { input, measure } = useKeyboardAwareInput(identifier, autoFocus);
  // Measuring needs a ref of its own, so the caller's ref is handed the same instance.
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => input.current, [input]);
  return (
    <Component
      {...props}
      ref={input}
      onLayout={() => measure()}
      onFocus={() => {
        onFocus?.();
        // Content above may have grown, which moves the input without triggering its `onLayout`.
        measure();
        // Has to follow `measure`, because it looks up the recorded top at once.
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
