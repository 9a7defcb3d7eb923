/*
 * Lets the member pick a day in a calendar and shows what it takes to pay off the loan on that
 * day. The day is kept in the form state. On submit, a short timer runs, then the payoff is
 * calculated synchronously from the account in the store and handed to the result screen as its
 * route params.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useSmartTimer } from '@/hooks/useSmartTimer';
import { useL10n } from '@/l10n';
import { calculateLoanPayoff } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { days, MonthCalendar } from '@/ui/drawers';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import type { ServiceProps } from '../returnsToAccountOverview';

export const LOAN_CALCULATOR_CALENDAR_TEST_ID = 'loan-calculator-calendar';

/**
 * Counted from today: with 30, a calendar opened on 1 March ends on 31 March.
 */
const DAYS_AHEAD = 30;

/** On narrower screens, the calendar uses the full width, so that its days are large enough to tap. */
const ROOMY_WIDTH = 360;

/** Artificial delay, so that the loading spinner is visible. */
const CALCULATION_MS = 650;

/** Calculates the payoff amount of a loan for a date that the member chooses. */
export function LoanCalculator({ route }: Pick<ServiceProps, 'route'>) {
  const { t } = useL10n();
  const navigation = useNavigation();
  const { addSmartTimeout } = useSmartTimer();
  const isNarrow = useWindowDimensions().width < ROOMY_WIDTH;
  const account = useSelector((state: RootState) => selectAccount(state, route.params.id));
  // Starting with today makes the form complete at once, so the member can submit without touching
  // the calendar.
  const [form, setForm] = useState<{ date: string | Date }>({ date: days.today() });

  const calculate = (endSubmission: SubmitCallback) => {
    addSmartTimeout(() => {
      // The calculator stays mounted below the result screen. If the submission were not ended
      // here, the member would come back to a form that is still loading.
      endSubmission();
      // The date is the one from the render in which the member submitted, so a day picked during
      // the delay does not change the result. The empty object stands in for an account that is
      // not in the store.
      const payoff = calculateLoanPayoff(account ?? {}, days.toDateString(form.date));
      // Pushed on top, so that going back leads to this calendar with the chosen day still
      // selected.
      navigation.dispatch(StackActions.push('LoanPayoffResult', payoff));
    }, CALCULATION_MS);
  };
  return (
    <FormScreen title={t('account-service-title-loan-payoff', 'Calculate loan payoff')}>
      <TextComponent p1 style={styles.description}>
        {t('account-service-description-loan-calculate', 'Choose a date to see what your loan payoff will be.')}
      </TextComponent>
      <Form
        data={form}
        onChange={(patch) => setForm((known) => ({ ...known, ...patch }))}
        actions={{
          label: t('account-service-button-loan-calculate-cta', 'Calculate'),
          centeredSpinner: true,
          onSubmit: calculate,
        }}
        testID="loan-payoff-form"
      >
        <View style={[styles.calendar, isNarrow && styles.wide]}>
          <MonthCalendar
            {...bindField('date')}
            minDate={days.today()}
            maxDate={days.add(days.today(), DAYS_AHEAD, 'day')}
            testID={LOAN_CALCULATOR_CALENDAR_TEST_ID}
          />
        </View>
      </Form>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: 20 },
  calendar: {
    marginBottom: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.LIGHT_GREY,
    overflow: 'hidden',
  },
  wide: { marginHorizontal: -20 },
});
