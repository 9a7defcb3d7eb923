/*
 * Gives the shared Header the spacing and the default step count of the loan forms.
 */
import { StyleSheet } from 'react-native';
import { Header } from '@/ui/money/Header';

interface SectionHeaderProps {
  title: string;
  /** Starts at 1. */
  stepNumber: number;
  /**
   * Defaults to 3, which matches the steps for the loan, the payment type and the payment details.
   */
  totalSteps?: number;
  showCurrentStep?: boolean;
}

/** Heading for one step of a loan payment form. */
export function SectionHeader({ title, stepNumber, totalSteps = 3, showCurrentStep }: SectionHeaderProps) {
  return (
    <Header
      title={title}
      step={stepNumber}
      maxSteps={totalSteps}
      showCurrentStep={showCurrentStep}
      style={styles.header}
    />
  );
}

const styles = StyleSheet.create({ header: { marginTop: 8, marginBottom: 20 } });
