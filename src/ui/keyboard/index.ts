export { KeyboardPaddingWrapper as KeyboardPadding } from '@/hooks/keyboard/KeyboardSpacer';
export { BroughtIntoView } from './BroughtIntoView';
export { KeyboardAvoidingScrollView as KAScrollView } from './KeyboardAvoidingScrollView';
export { KeyboardAvoidingTextInput as KATextInput } from './KeyboardAvoidingTextInput';
export { SoftInputMode, setSoftInputMode } from './softInputMode';
