export { KeyboardPaddingWrapper as KeyboardPadding } from '@/hooks/keyboard/KeyboardSpacer';
export { KeyboardAvoidingScrollView as KAScrollView } from './KeyboardAvoidingScrollView';
export { KeyboardAvoidingTextInput as KATextInput } from './KeyboardAvoidingTextInput';
export { ScrollIntoView } from './ScrollIntoView';
export { SoftInputMode, setSoftInputMode } from './softInputMode';
