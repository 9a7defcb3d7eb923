import type { TextStyle } from 'react-native';

/** For a field inside a box that shows the focus itself. Browsers draw a frame of their own as long as it has no style. */
export const withoutOutline: TextStyle = { outlineStyle: 'solid', outlineWidth: 0 };
