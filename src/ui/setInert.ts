import { Platform } from 'react-native';

/** Makes a view and its content inaccessible to touches, keyboards and screen readers. Only works in browsers. */
export function setInert(view: object | null, isInert: boolean): void {
  if (Platform.OS === 'web' && view) {
    Object.assign(view, { inert: isInert });
  }
}
