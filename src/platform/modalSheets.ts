import { Platform } from 'react-native';

/** True if modal screens are sheets that end below the status bar, as on iOS. Otherwise they fill the window. */
export const hasModalSheets = Platform.OS === 'ios';
