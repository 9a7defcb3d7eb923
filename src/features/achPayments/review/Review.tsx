/*
 * Shows the payment for a final check and sends it. `useReviewDetails` supplies the sections to
 * list, and `useReview` supplies the action with its progress, which also controls the header's
 * back button. Without sections there is nothing to confirm, so the screen shows a notice or, once
 * sending has begun, nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useTransfersNavigation } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, modules } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useShowHeaderBackButton } from '@/ui/header/useShowHeaderBackButton';
import { DetailRow } from '@/ui/money/DetailRow';
import { Header } from '@/ui/money/Header';
import { PaymentSummary } from '@/ui/money/PaymentSummary';
import { ReviewButtons } from '@/ui/money/ReviewButtons';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTotalSteps } from '../useTotalSteps';
import { IncompletePaymentNotice } from './IncompletePaymentNotice';
import { useReview } from './useReview';
import { useReviewDetails } from './useReviewDetails';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * The payment details and additional details screens both navigate to this name, so renaming
     * it affects both paths.
     */
    ACHPaymentReview: undefined;
  }
}

/** The last step of an ACH payment: the review, with the button that sends the payment. */
export function Review() {
  const { t } = useL10n();
  // Section headers serve as React keys, as do row headers within a section, so duplicates at the
  // same level would confuse rendering.
  const sections = useReviewDetails();
  const { send, isSending, isSent } = useReview();
  const { exit } = useTransfersNavigation();
  const { amount } = modules.achPayments.ACHPaymentForm.useForm().values;
  const recipient = entities.recipients.useSelectedRecipient();
  const { account_number = '', routing_number = '' } = recipient?.ach_destination ?? {};
  // The review is the last step whatever the length of the flow, so this number is used for both
  // step and maximum: a total of 4 gives step 4 of 4. It is read here because a hook may not
  // follow the early return below.
  const totalSteps = useTotalSteps();
  // Hides the back button from the start of sending onwards, so that the member can't use it to
  // return to the inputs of a payment in progress or already sent. It becomes available again if
  // sending ends without `isSent`.
  useShowHeaderBackButton(!isSending && !isSent);
  // This check must stay below all hooks, since the sections can disappear between two renders.
  if (!sections) {
    // During and after sending, no notice is needed, because `useReview` opens the next screen.
    return isSending || isSent ? null : <IncompletePaymentNotice />;
  }
  return (
    <FormScreen
      footer={
        <ReviewButtons
          cancelLabel={t('ach-payment-review-cancel', 'Cancel')}
          onCancel={exit}
          sendLabel={t('ach-payment-review-action', 'Make payment')}
          onSend={send}
          isSending={isSending}
          isSent={isSent}
          place={`${account_number} ${routing_number}`}
        />
      }
    >
      <Header title={t('ach-payment-review-title', 'Review your payment')} step={totalSteps} maxSteps={totalSteps} />
      <PaymentSummary
        kind={t('ach-payment-review-sub-title', 'Standard ACH payment')}
        amount={amount}
        destination={`${t('ach-payment-review-sub-title-recipient-to', 'to')} ${recipient?.name}`}
      />
      {sections.map(({ header, rows }) => (
        <View key={header}>
          <ItemSeparator style={styles.separator} />
          <TextComponent p2 bold black accessibilityRole="header">
            {header.toUpperCase()}
          </TextComponent>
          {rows.map((row) => (
            <DetailRow key={row.header} label={row.header} value={row.value} />
          ))}
        </View>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ separator: { marginVertical: 24 } });
