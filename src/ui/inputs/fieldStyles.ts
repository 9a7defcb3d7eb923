import { Platform, type TextStyle } from 'react-native';

/** Ends a long placeholder with "…". Browsers would cut it off in the middle of a letter. */
const SHORTENED: object = Platform.OS === 'web' ? { textOverflow: 'ellipsis' } : {};

/** Hides the browser's focus outline, which the container replaces. `outlineWidth` needs an `outlineStyle`. */
export const withoutOutline: TextStyle = { outlineStyle: 'solid', outlineWidth: 0, ...SHORTENED };

/** Makes a multiline input in a browser start with one line and grow with its text, as it does on phones. */
export const ONE_LINE_IN_BROWSER: object | false = Platform.OS === 'web' && {
  fieldSizing: 'content',
  overflow: 'auto',
};
