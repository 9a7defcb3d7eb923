export { BroughtIntoView } from './BroughtIntoView';
export { KeyboardAvoidingScrollView as KAScrollView } from './KeyboardAvoidingScrollView';
export { KeyboardAvoidingTextInput as KATextInput } from './KeyboardAvoidingTextInput';
export { KeyboardPaddingWrapper as KeyboardPadding } from './KeyboardPadding';
export { SoftInputMode, setSoftInputMode } from './softInputMode';
