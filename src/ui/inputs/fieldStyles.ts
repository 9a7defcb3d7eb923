import { Platform, type TextStyle } from 'react-native';

/** Browsers would cut a long placeholder in the middle of a letter. */
const SHORTENED: object = Platform.OS === 'web' ? { textOverflow: 'ellipsis' } : {};

/** For a field inside a box that shows the focus itself. Browsers draw a frame of their own as long as it has no style. */
export const withoutOutline: TextStyle = { outlineStyle: 'solid', outlineWidth: 0, ...SHORTENED };

/** For a field of several lines that begins with one and grows with its text. Phones do this by themselves. */
export const ONE_LINE_IN_BROWSER: object | false = Platform.OS === 'web' && {
  fieldSizing: 'content',
  overflow: 'auto',
};
