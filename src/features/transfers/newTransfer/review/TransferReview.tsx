import { StyleSheet, View } from 'react-native';
import { formatUtils, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { DetailRow } from '@/ui/money/DetailRow';
import { Header } from '@/ui/money/Header';
import { useAmountSize } from '@/ui/money/useAmountSize';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useTranslatedFrequency } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useTransfersNavigation } from '../../shared/useTransfersNavigation';
import { describeAccount, readTiming, useDeliverySpeed } from '../describeTransfer';
import { TOTAL_STEPS } from '../totalSteps';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { useSendTransfer } from './useSendTransfer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    TransferFundsReview: undefined;
  }
}

/** The last step: everything once more, and the button that sends the money. */
export function TransferReview() {
  const texts = useTransferFundsTranslations();
  const { amount } = modules.transfers.TransferForm.useForm().values;
  const destination = modules.transfers.useSelectedDestinationAccount();
  const { kind } = useDeliverySpeed(texts);
  const shownAmount = formatUtils.currency(amount);
  return (
    <FormScreen footer={<ReviewButtons {...useSendTransfer()} />}>
      <Header title={texts.headerReviewYourTransfer} step={3} maxSteps={TOTAL_STEPS} />
      <View style={styles.summary}>
        <TextComponent p2 semiBold mediumGrey centered>
          {kind}
        </TextComponent>
        <TextComponent numberOfLines={1} centered style={[styles.amount, useAmountSize(shownAmount)]}>
          {shownAmount}
        </TextComponent>
        <TextComponent p1 dark centered>
          {`${texts.labelTo} ${describeAccount(destination)}`}
        </TextComponent>
      </View>
      <ItemSeparator style={styles.separator} />
      <TextComponent p2 bold black accessibilityRole="header">
        {texts.headerTransferDetailsCaps}
      </TextComponent>
      <ReviewRows />
    </FormScreen>
  );
}

function ReviewRows() {
  const texts = useTransferFundsTranslations();
  const translateFrequency = useTranslatedFrequency();
  const { values } = modules.transfers.TransferForm.useForm();
  const { name, firstDay } = readTiming(values);
  const source = modules.transfers.useSelectedSourceAccount();
  const destination = modules.transfers.useSelectedDestinationAccount();
  const isInstant = modules.transfers.useIsInstantTransfer();
  const fee = modules.transfers.useCalculateInstantTransferFee();
  const { speed } = useDeliverySpeed(texts);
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

function ReviewButtons({ send, isSending, isSent }: ReturnType<typeof useSendTransfer>) {
  const texts = useTransferFundsTranslations();
  const { openMenu } = useTransfersNavigation();
  const isLarge = useIsLargeText();
  const isBusy = isSending || isSent;
  const buttonStyle = isLarge ? styles.wholeRow : styles.halfRow;
  return (
    <View style={[styles.buttons, isLarge && styles.stacked]}>
      <Button
        type="primaryTransparent"
        label={texts.labelCancel}
        disabled={isBusy}
        onPress={openMenu}
        style={buttonStyle}
      />
      <Button
        label={texts.labelSendMoney}
        disabled={isSent}
        loading={isSending}
        centeredSpinner
        onPress={send}
        style={buttonStyle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: 8 },
  amount: { fontFamily: Fonts.MATIERE.BOLD, color: Colors.PRIMARY },
  separator: { marginVertical: 24 },
  buttons: { flexDirection: 'row', gap: 12 },
  // Large labels don't fit beside each other.
  stacked: { flexDirection: 'column-reverse', gap: 0 },
  halfRow: { flex: 1 },
  wholeRow: { width: '100%' },
});
