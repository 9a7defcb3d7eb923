import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useFocusForA11y } from '@/hooks/focus/useFocusForA11y';
import { formatUtils, modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Icon } from '@/ui/icon/Icon';
import { CopyableCell } from '@/ui/money/CopyableCell';
import { DetailRow } from '@/ui/money/DetailRow';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { describeAccount, readTiming, useDeliverySpeed } from '../describeTransfer';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { readOutcome, type TransferOutcome } from './transferOutcome';

/** What the member asks for instead of the feed. */
export const ANOTHER_TRANSFER = 'anotherTransfer';

/** Says what became of the transfer, and changes when the bank has news of it. */
export function TransferReceipt({ close, emit }: Pick<DrawerScreenProps, 'close' | 'emit'>) {
  const texts = useTransferFundsTranslations();
  const heading = useFocusForA11y();
  const outcome = useSelector(({ transfers }: RootState) => readOutcome(transfers));
  const title = {
    success: texts.headerTransferReceipt,
    underWay: texts.headerTransferUnderWay,
    rejected: texts.headerTransferRejected,
  }[outcome];
  const { icon, color, ground } = LOOKS[outcome];
  return (
    <FormScreen
      footer={
        <>
          <Button label={texts.labelDone} onPress={() => close()} />
          <Button
            type="plain"
            label={texts.labelMakeAnotherTransfer}
            onPress={() => {
              emit(ANOTHER_TRANSFER);
              close();
            }}
            style={styles.link}
          />
        </>
      }
    >
      <View style={[styles.mark, { backgroundColor: color }]}>
        <Icon aria-hidden icon={icon} size={32} color={Colors.WHITE} />
      </View>
      <TextComponent ref={heading} h2 black centered accessibilityRole="header" aria-live="polite">
        {title}
      </TextComponent>
      <View style={[styles.box, { backgroundColor: ground }]}>
        <ReceiptRows outcome={outcome} />
      </View>
    </FormScreen>
  );
}

function ReceiptRows({ outcome }: { outcome: TransferOutcome }) {
  const texts = useTransferFundsTranslations();
  const { values } = modules.transfers.TransferForm.useForm();
  const destination = modules.transfers.useSelectedDestinationAccount();
  const isScheduled = modules.transfers.useIsScheduledTransfer();
  const paymentId = modules.transfers.useSubmittedTransferId();
  const { speed } = useDeliverySpeed(texts);
  const deliverySpeed = {
    success: speed,
    underWay: texts.labelTransferUnderWay,
    rejected: texts.labelTransferRejected,
  }[outcome];
  return (
    <>
      <DetailRow pad={false} label={texts.labelDepositTo} value={describeAccount(destination, 15)} />
      <DetailRow label={texts.labelAmount} value={formatUtils.currency(values.amount)} />
      <DetailRow label={texts.labelDeliverySpeed} value={deliverySpeed} />
      {/* Nobody may take money that is still to move for money that has arrived. */}
      {isScheduled && (
        <DetailRow label={texts.labelDate} value={formatUtils.americanDate(readTiming(values).firstDay)} />
      )}
      {paymentId && (
        <DetailRow label={texts.labelPaymentId} value={<CopyableCell value={paymentId} maxLength={15} />} />
      )}
    </>
  );
}

const LOOKS = {
  success: { icon: 'check', color: Colors.GREEN, ground: Colors.LIGHT_GREEN },
  underWay: { icon: 'clock', color: Colors.DARK_BLUE, ground: Colors.LIGHT_BLUE },
  rejected: { icon: 'x', color: Colors.RED, ground: Colors.LIGHT_RED },
} as const satisfies Record<TransferOutcome, object>;

const styles = StyleSheet.create({
  mark: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    marginTop: 28,
    marginBottom: 20,
    borderRadius: 32,
  },
  box: { marginTop: 28, padding: 20, borderRadius: 12 },
  link: { alignSelf: 'center', marginVertical: 14 },
});
