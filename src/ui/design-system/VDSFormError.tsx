/*
 * Shows the shared `FormError` in the error colour of the design system, 4 points below what
 * precedes it.
 */
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { FormError } from '@/ui/inputs/FormError';
import { tokens } from './tokens';

interface VDSFormErrorProps extends Pick<ComponentProps<typeof FormError>, 'error' | 'hideIcon' | 'expanded'> {
  errorTextStyle?: StyleProp<TextStyle>;
}

/**
 * The fixed colour and margin follow the spread, so `props` can't replace them.
 */
export function VDSFormError({ errorTextStyle, ...props }: VDSFormErrorProps) {
  return <FormError {...props} color={tokens.color.system.errorDark} style={styles.line} textStyle={errorTextStyle} />;
}

const styles = StyleSheet.create({ line: { marginTop: 4 } });
