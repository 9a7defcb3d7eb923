import { ActionSheetIOS } from 'react-native';

/** Closes the system's action sheet, without calling the callback for the member's choice. */
export function closeActionSheet(): void {
  ActionSheetIOS.dismissActionSheet();
}
