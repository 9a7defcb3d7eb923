// Review screen of the new transfer flow. All older payment flows share the one in `transfers/review/`.
import { StyleSheet, View } from 'react-native';
import { formatUtils, modules } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useShowHeaderBackButton } from '@/ui/header/useShowHeaderBackButton';
import { DetailRow } from '@/ui/money/DetailRow';
import { Header } from '@/ui/money/Header';
import { PaymentSummary } from '@/ui/money/PaymentSummary';
import { ReviewButtons } from '@/ui/money/ReviewButtons';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useTranslatedFrequency } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { WarningNotice } from '../../review/Warnings';
import { useTransfersNavigation } from '../../shared/useTransfersNavigation';
import { describeAccount, getFrequencyAndFirstDay, useDeliverySpeedLabel } from '../describeTransfer';
import { TOTAL_STEPS } from '../totalSteps';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { useSendTransfer } from './useSendTransfer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * The route takes no parameters, because the screen reads the transfer from the shared form
     * and from the hooks that return the selected accounts.
     */
    TransferFundsReview: undefined;
  }
}

/**
 * Joins the values of the shared form with the sending state of `useSendTransfer`. When an attempt
 * brings back warnings, they appear above the buttons, and pressing the send button again submits
 * the transfer with those warnings accepted.
 */
export function TransferReview() {
  const texts = useTransferFundsTranslations();
  const { amount } = modules.transfers.TransferForm.useForm().values;
  const destination = modules.transfers.useSelectedDestinationAccount();
  const { kind } = useDeliverySpeedLabel(texts);
  const { openMenu } = useTransfersNavigation();
  const { send, warnings, isSending, isSent } = useSendTransfer();
  // The header's back button is there only while nothing is being sent and nothing has been sent.
  // It returns when an attempt is cancelled or fails without a receipt, since `progress` is then
  // "ready" again and the member may want to change the transfer.
  useShowHeaderBackButton(!isSending && !isSent);
  return (
    <FormScreen
      footer={
        <View style={warnings.length > 0 && styles.warned}>
          <WarningNotice warnings={warnings} />
          <ReviewButtons
            cancelLabel={texts.labelCancel}
            onCancel={openMenu}
            sendLabel={texts.labelSendMoney}
            onSend={send}
            isSending={isSending}
            isSent={isSent}
            place={warnings.map(({ code }) => code).join()}
          />
        </View>
      }
    >
      <Header title={texts.headerReviewYourTransfer} step={3} maxSteps={TOTAL_STEPS} />
      <PaymentSummary kind={kind} amount={amount} destination={texts.toAccount(describeAccount(destination))} />
      <ItemSeparator style={styles.separator} />
      <TextComponent p2 bold black accessibilityRole="header">
        {texts.headerTransferDetailsCaps}
      </TextComponent>
      <ReviewRows />
    </FormScreen>
  );
}

/**
 * The rows depend on the delivery speed: an instant transfer gets a fee row, and any other
 * transfer gets a frequency and a first day instead. The memo row is left out only for an empty
 * string, so a memo of spaces still has a row.
 */
function ReviewRows() {
  const texts = useTransferFundsTranslations();
  const translateFrequency = useTranslatedFrequency();
  const { values } = modules.transfers.TransferForm.useForm();
  const { name, firstDay } = getFrequencyAndFirstDay(values);
  const source = modules.transfers.useSelectedSourceAccount();
  const destination = modules.transfers.useSelectedDestinationAccount();
  const isInstant = modules.transfers.useIsInstantTransfer();
  // The hook runs for every transfer, because hooks can't be called conditionally, but the fee is
  // shown only for an instant one. Exactly 0 becomes the "No fee" text.
  const fee = modules.transfers.useCalculateInstantTransferFee();
  const { speed } = useDeliverySpeedLabel(texts);
  return (
    <>
      <DetailRow label={texts.labelFrom} value={describeAccount(source, 25)} />
      <DetailRow label={texts.labelTo} value={describeAccount(destination, 25)} />
      <DetailRow label={texts.labelDeliverySpeed} value={speed} />
      {isInstant && (
        <DetailRow
          label={texts.labelFee}
          value={fee === 0 ? texts.labelNoFee : formatUtils.currency(fee, { hasDecimal: true })}
        />
      )}
      {values.memo !== '' && <DetailRow label={texts.labelMemo} value={values.memo} />}
      {!isInstant && (
        <>
          <DetailRow label={texts.labelFrequency} value={translateFrequency(name)} />
          <DetailRow label={texts.labelDate} value={formatUtils.americanDate(firstDay)} />
        </>
      )}
    </>
  );
}

/**
 * `warned` applies only if there is a warning. Otherwise the style expression is `false`, which
 * React Native ignores.
 */
const styles = StyleSheet.create({ separator: { marginVertical: 24 }, warned: { paddingTop: 12 } });
