/*
 * Screen for stopping payment on a check or, where the feature is enabled, on a range of checks.
 * It fetches the account's stop payments when it opens and lists them from the store below the
 * form. The forms send the request themselves and report through the callbacks; only an unknown
 * outcome is intercepted here, to fetch the list again.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useFetchStopPayments } from '@/hooks/stopPayments/stopPaymentRequests';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectStopPayments } from '@/store/slices/stopPayments';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import type { ServiceProps } from '../returnsToAccountOverview';
import { RangeForm } from './RangeForm';
import { SingleForm } from './SingleForm';
import { StopHistory } from './StopHistory';

/**
 * `onUnknown` is taken out of the rest, because `tellers` is spread after the wrapped handler
 * below and would otherwise replace it.
 */
export function StopPayment({ route, onUnknown, ...tellers }: ServiceProps) {
  const { id } = route.params;
  const { t } = useL10n();
  const { send: fetchStopPayments } = useFetchStopPayments();
  const { stops } = useSelector((state: RootState) => selectStopPayments(state, id));
  const hasRanges = !useFeature().featureDisabled('stop_payment_by_range');
  // Without the range feature, the radio buttons are not shown and nothing changes this value, so
  // the form for a single check stays.
  const [kind, setKind] = useState<'singleCheck' | 'checkRange'>('singleCheck');
  useEffect(() => fetchStopPayments(id), [fetchStopPayments, id]);

  // The two forms are different components, so React mounts a new one when the kind changes, and
  // the values typed so far are dropped.
  const StopForm = kind === 'checkRange' ? RangeForm : SingleForm;
  return (
    <FormScreen title={t('account-service-title-stop-check', 'Stop payment on a check')}>
      {hasRanges && (
        <>
          <TextComponent p1 style={styles.question}>
            {t('account-service-description-stop-check', 'What type of check do you want to stop payment on?')}
          </TextComponent>
          <RadioButtons
            options={[
              { id: 'singleCheck', label: t('account-service-option-single-check', 'Single check') },
              { id: 'checkRange', label: t('account-service-option-range-of-checks', 'Range of checks') },
            ]}
            selected={kind}
            onChange={setKind}
            scrollEnabled={false}
            testID="check-toggles"
            style={styles.kinds}
          />
        </>
      )}
      <StopForm
        accountId={id}
        onUnknown={(message) => {
          // The refreshed list shows whether the bank received the stop payment.
          fetchStopPayments(id);
          // Still passed on, since the member must learn that the outcome is uncertain.
          onUnknown(message);
        }}
        {...tellers}
      />
      {stops.length > 0 && <StopHistory stops={stops} />}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 16 }, kinds: { marginBottom: 20 } });
