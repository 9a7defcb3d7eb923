/*
 * Edits the start date of a payment and, if the member turns repetition on, its frequency and end.
 * The state lives in `ACHPaymentForm`, which `RadioSelection` reads too, so no values are passed
 * down to it. The handlers keep the dependent fields filled in when the start date, the switch or
 * the frequency changes.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useL10n } from '@/l10n';
import { FREQUENCIES, modules, useInstitution } from '@/library';
import { Overlay } from '@/ui/design-system';
import { days } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { SwitchRow } from '@/ui/inputs/choices/SwitchRow';
import { SelectDate, SelectFrequency } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { RadioSelection } from './RadioSelection';

/**
 * Hides the one-time choice, since the frequency is asked for only when the payment repeats.
 */
const ONLY_REPEATED = [FREQUENCIES.ONCE];

export function PaymentSchedule() {
  const { t } = useL10n();
  const form = modules.achPayments.ACHPaymentForm.useForm();
  const { isVisible, frequency } = form.values.recurringRule;
  // The form stores the text of a frequency, but the selector works with its key, so this looks
  // the key up by text. If no entry matches, as before the first choice, `find` gives undefined,
  // the fallback is an empty array and the key becomes ''.
  const [frequencyId = ''] = Object.entries(FREQUENCIES).find(([, text]) => text === frequency) ?? [];
  const nextCutoff = useInstitution()?.ach_next_cutoff;

  const selectStart = (day: string) => {
    form.setFieldValue('startDate', day);
    // Keeps the end from falling before the start. With an end 12 months ahead, a start 14 months
    // ahead moves the end to 26 months, while a start 3 months ahead leaves it alone. Both days
    // are compared as strings, so their format must sort in calendar order.
    if (form.values.recurringRule.untilDate < day) {
      form.setFieldValue('recurringRule.untilDate', days.add(day, 1, 'year'));
    }
  };
  const toggle = () => {
    form.setFieldValue('recurringRule.isVisible', !isVisible);
    form.setFieldValue('recurringRule.untilDate', days.add(days.today(), 1, 'year'));
  };
  const selectFrequency = (id: string) => {
    const chosen = Object.entries(FREQUENCIES).find(([known]) => known === id)?.[1];
    if (chosen) {
      form.setFieldValue('recurringRule.frequency', chosen);
      // Preselects an end for the first frequency chosen; a later change of frequency keeps "on"
      // or "after".
      form.setFieldValue('recurringRule.ends', form.values.recurringRule.ends || 'never');
    }
  };
  return (
    <>
      <SelectDate
        selectorType="floatingLabel"
        {...formAdapters.date(form, 'startDate')}
        minDate={modules.achPayments.getStartDate(nextCutoff)}
        onSelect={selectStart}
      />
      <SwitchRow title={t('ach-details-repeat-payment', 'Repeat payment')} isOn={isVisible} onToggle={toggle} />
      {isVisible && (
        <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.repetition}>
          <SelectFrequency
            selectorType="floatingLabel"
            choice={frequencyId}
            onSelect={selectFrequency}
            excludedFrequencies={ONLY_REPEATED}
            error={formAdapters.select(form, 'recurringRule.frequency').error}
          />
          <Overlay isDisabled={frequency === ''}>
            <TextComponent semiBold black style={styles.end}>
              {t('ach-details-ends', 'Ends')}
            </TextComponent>
            <RadioSelection />
          </Overlay>
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ repetition: { marginTop: 20 }, end: { marginBottom: 16 } });
