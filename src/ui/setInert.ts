import { Platform } from 'react-native';

/** In a browser, keeps fingers, keys and screen readers away from a view and all that it holds. */
export function setInert(view: object | null, isInert: boolean): void {
  if (Platform.OS === 'web' && view) {
    Object.assign(view, { inert: isInert });
  }
}
