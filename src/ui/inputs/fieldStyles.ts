import { Platform, type TextStyle } from 'react-native';

/** Browsers would cut a long placeholder in the middle of a letter. */
const SHORTENED: object = Platform.OS === 'web' ? { textOverflow: 'ellipsis' } : {};

/** For a field inside a box that shows the focus itself. Browsers draw a frame of their own as long as it has no style. */
export const withoutOutline: TextStyle = { outlineStyle: 'solid', outlineWidth: 0, ...SHORTENED };
