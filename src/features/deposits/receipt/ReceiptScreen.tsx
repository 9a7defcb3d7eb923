/*
 * Stacks two layers and lets the container's `view` choose between them. The loader comes first:
 * it animates according to `status` and calls `finish` when its success or error animation has
 * ended. `finish` then waits for the outcome and switches `view` either to the receipt or to
 * 'closing', which leaves this screen. The receipt repeats the values of the submitted form from
 * the route parameters, and only the availability date is computed from the store.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { ReviewCard } from '@/features/transfers';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { Icon } from '@/ui/icon/Icon';
import { CheckmarkLoader } from '@/ui/loaders';
import { Transition } from '@/ui/motion/Transition';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { CapturePreview } from '../capture/CapturePreview';
import { selectRDCAvailability } from './selectRDCAvailability';
import { type RDCReceiptParams, useReceiptContainer } from './useReceiptContainer';

/**
 * Declaration merging adds this route to the shared parameter list, which is what gives
 * `route.params` its type in `ScreenProps<'RDCReceipt'>`.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    RDCReceipt: RDCReceiptParams;
  }
}

/** Sends the deposit, and shows the receipt once the bank has accepted it. */
export function ReceiptScreen({ route }: ScreenProps<'RDCReceipt'>) {
  const { t } = useL10n();
  // While `view` is 'closing', neither transition is visible, so a failed deposit never shows the
  // receipt.
  const { status, view, finish, anotherDeposit, done } = useReceiptContainer(route.params);
  const { front, back, displayAccount, amount } = route.params.form;
  // The selector returns a string or undefined and not a new object, so a store update causes a
  // render through this hook only if the text itself changes. The result is undefined without a
  // holding period.
  const availability = useSelector((state: RootState) => selectRDCAvailability(state, t));
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <Transition visible={view === 'receipt'} anIn="fadeInAndUp" delay={300} duration={250} style={styles.view}>
        <FormScreen
          footer={
            <>
              <Button label={t('rdc-receipt-button-done', 'Done')} onPress={done} />
              <Button
                type="plain"
                label={t('rdc-receipt-button-another', 'Make another deposit')}
                onPress={anotherDeposit}
                style={styles.another}
              />
            </>
          }
        >
          <View style={styles.card}>
            <ReviewCard
              title={t('rdc-receipt-title', 'Deposit receipt')}
              titleRightContent={<Icon aria-hidden icon="check-circle" size={20} color={Colors.NEVER_RED} />}
              headerContent={
                <View style={styles.photos}>
                  <CapturePreview disabled side="front" image={front} />
                  <CapturePreview disabled side="back" image={back} />
                </View>
              }
              sections={[
                {
                  rows: [
                    [t('rdc-receipt-label-account', 'Deposit to'), displayAccount],
                    [t('rdc-label-amount', 'Amount'), formatUtils.currency(amount)],
                    [t('rdc-receipt-label-availability', 'Expected availability'), availability],
                  ],
                },
              ]}
            />
          </View>
          <TextComponent p2 mediumGrey style={styles.disclosure}>
            {t('rdc-receipt-disclosure', DISCLOSURE)}
          </TextComponent>
        </FormScreen>
      </Transition>
      <Transition
        firstElement
        visible={view === 'loader'}
        anOut="fadeOutAndDown"
        duration={250}
        style={[StyleSheet.absoluteFill, styles.loader]}
      >
        <View accessible accessibilityRole="progressbar" accessibilityLabel={t('rdc-receipt-label-sending', 'Sending')}>
          <CheckmarkLoader status={status} onSuccessAnimationCompleted={finish} onErrorAnimationCompleted={finish} />
        </View>
      </Transition>
    </SafeAreaView>
  );
}

/**
 * English default for the translation. The blank line in it separates two paragraphs. The expected
 * availability in the card doesn't depend on this text: it is counted from the institution's hold
 * days.
 */
const DISCLOSURE =
  'Funds deposited before 9PM EST are generally available for withdrawal by the next business day.\n\nPlease keep the physical check for 60 days.';

/**
 * The loader's style is combined with `absoluteFill`, which takes it out of the layout. As it is
 * also rendered after the receipt, it lies on top and the receipt keeps the full height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  view: { flex: 1 },
  loader: { alignItems: 'center', justifyContent: 'center' },
  // The card has its own side margins, so the screen's padding is removed.
  card: { marginHorizontal: -20, marginTop: 20 },
  photos: { flexDirection: 'row', gap: 12, marginBottom: 20 },
  disclosure: { marginTop: 20 },
  another: { alignSelf: 'center', marginVertical: 14 },
});
