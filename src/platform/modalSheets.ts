import { Platform } from 'react-native';

/** On iOS a modal screen is a sheet that ends below the status bar; elsewhere it fills the window. */
export const hasModalSheets = Platform.OS === 'ios';
