/*
 * Asks when recurring payments stop: never, on a date or after a number of payments. The radio
 * choice is stored in `recurringRule.ends` and decides which extra input is mounted. Switching the
 * choice does not itself clear the date or the count.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { formatUtils, modules, useInstitution } from '@/library';
import { formAdapters } from '@/ui/forms';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { KATextInput } from '@/ui/keyboard';
import { SelectDate } from '@/ui/selectors';

/**
 * Limits the count to two characters, so 99 is the highest number of payments.
 */
const MAX_DIGITS = 2;

/** The input for the end of recurring payments. */
export function RadioSelection() {
  const { t } = useL10n();
  const form = modules.achPayments.ACHPaymentForm.useForm();
  const { recurringRule } = form.values;
  const nextCutoff = useInstitution()?.ach_next_cutoff;
  // Kept in a variable because the input spreads these props and then replaces `onChangeText`; the
  // replacement must come after the spread to take effect. It passes "12" on unchanged, but turns
  // "0" and text that is not a number into ''.
  const count = formAdapters.input(form, 'recurringRule.count');
  return (
    <>
      <RadioButtons
        {...formAdapters.radio(form, 'recurringRule.ends')}
        options={[
          { id: 'never', label: t('ach-details-never', 'Never') },
          { id: 'on', label: t('ach-details-on', 'On') },
          { id: 'after', label: t('ach-details-after', 'After') },
        ]}
        style={styles.choice}
      />
      {recurringRule.ends === 'on' && (
        <SelectDate
          selectorType="floatingLabel"
          minDate={modules.achPayments.findFirstPaymentDay(form.values, nextCutoff)}
          {...formAdapters.date(form, 'recurringRule.untilDate')}
        />
      )}
      {recurringRule.ends === 'after' && (
        <KATextInput
          label={formatUtils.humanize(t('ach-details-payments-label', 'payments'))}
          keyboardType="number-pad"
          returnKeyType="done"
          maxLength={MAX_DIGITS}
          {...count}
          onChangeText={(text) => count.onChangeText(Number(text) > 0 ? text : '')}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ choice: { marginBottom: 8 } });
