import { ActionSheetIOS } from 'react-native';

/** Closes the open sheet of choices, which is the system's own. Whoever opened it gets no answer. */
export function closeActionSheet(): void {
  ActionSheetIOS.dismissActionSheet();
}
