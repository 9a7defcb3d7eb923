import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useDeepEqualMemo } from '@/library';

/** The errors of a field, as its validation or the server gave them. */
export type FieldErrors = string | readonly string[] | null;

function listErrors(error: FieldErrors | undefined): readonly string[] {
  if (typeof error === 'string') {
    return error ? [error] : [];
  }
  return Array.isArray(error) ? error : [];
}

/** The lines under a field, and its distance to the next. Both keep their identity while nothing in them changes. */
export function useErrorManagement(error: FieldErrors | undefined, errorContainerStyle?: StyleProp<ViewStyle>) {
  const errors = listErrors(error);
  const containerStyle = errors.length > 0 ? (errorContainerStyle ?? styles.withErrors) : styles.withoutErrors;
  return useDeepEqualMemo({ errors, containerStyle });
}

const styles = StyleSheet.create({ withErrors: { marginBottom: 12 }, withoutErrors: { marginBottom: 20 } });
