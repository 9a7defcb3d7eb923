import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useDeepEqualMemo } from '@/library';

/** One or more error messages of a field, from its validation or from the server. */
export type FieldErrors = string | readonly string[] | null;

function listErrors(error: FieldErrors | undefined): readonly string[] {
  if (typeof error === 'string') {
    return error ? [error] : [];
  }
  return Array.isArray(error) ? error : [];
}

/** Returns the error messages of a field and the style for its bottom margin. */
export function useErrorManagement(error: FieldErrors | undefined, errorContainerStyle?: StyleProp<ViewStyle>) {
  const errors = listErrors(error);
  const containerStyle = errors.length > 0 ? (errorContainerStyle ?? styles.withErrors) : styles.withoutErrors;
  return useDeepEqualMemo({ errors, containerStyle });
}

const styles = StyleSheet.create({ withErrors: { marginBottom: 12 }, withoutErrors: { marginBottom: 20 } });
