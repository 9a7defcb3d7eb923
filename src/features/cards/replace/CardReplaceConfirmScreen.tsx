/*
 * Lets the member check a card replacement before ordering it. The id and the reason come from the
 * previous step as route parameters; the card is looked up by id, and its stored address is shown
 * for checking, not for editing. Submitting sends the request through the replacement hook, whose
 * loading state is shown on the button.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { ReviewCard } from '@/features/transfers';
import { type ReplacementReason, useReplaceCard } from '@/hooks/cardControls/cardRequests';
import { getCardName } from '@/hooks/cardControls/cards';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { Address } from '@/library';
import { selectCurrentBUser } from '@/store/slices/session';
import { Button } from '@/ui/buttons/Button';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { useSlowTapGuard } from '@/ui/taps/doubleTap';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';
import { TextComponent } from '@/ui/text/TextComponent';
import { CardNotFound } from '../CardNotFound';
import { useCardOrClose } from '../useCardOrClose';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /**
     * Both values are required, so this screen can't be opened in a type-correct way before a
     * reason has been chosen.
     */
    CardReplaceConfirm: { id: string; reason: ReplacementReason };
  }
}

/**
 * English fallbacks for the translated reasons. The Record type makes the compiler demand a name
 * when a reason is added.
 */
const REASON_NAMES: Record<ReplacementReason, string> = {
  lost: 'Lost',
  stolen: 'Stolen',
  damaged: 'Damaged',
  'never-received': 'Never received',
};

/** Second step of replacing a card: confirms the reason and the mailing address. */
export function CardReplaceConfirmScreen({ route }: ScreenProps<'CardReplaceConfirm'>) {
  const { id, reason } = route.params;
  const { t } = useL10n();
  const card = useCardOrClose(id);
  // Falls back to an empty string if there is no current user, so the sentence below would then
  // lack the address. The email is already masked when it gets here.
  const email = allowAddressLineBreaks(useSelector(selectCurrentBUser)?.getMaskedEmail() ?? '');
  const { send, loading } = useReplaceCard(id, reason);
  // The button must call this guarded function and not send itself, because a repeated tap could
  // otherwise order a second card.
  const order = useSlowTapGuard(send);
  // Has to come after the hooks above, since React needs the same hooks to run in the same order
  // at each render.
  if (!card) {
    return <CardNotFound />;
  }
  // The email is both part of the fallback text and a parameter for translations. The reason's key
  // is built from its id: never-received gives replace-card-label-reason-never-received, with
  // "Never received" as the fallback. A card without a shipping address still renders, from an
  // empty Address.
  return (
    <FormScreen
      footer={
        <EarlyTapGuard>
          <Button label={t('submit', 'Submit')} loading={loading} onPress={order} testID="card-replace-button" />
        </EarlyTapGuard>
      }
    >
      <Header
        title={t('screen-title-replace-card-confirm', 'Confirm details')}
        step={2}
        maxSteps={2}
        testID="screen-title-replace-card-confirm"
      />
      <TextComponent p1 dark>
        {t(
          'replace-card-confirmation',
          `We’ll send your new card to the address we have on file. A confirmation email will be sent to ${email}.`,
          { email },
        )}
      </TextComponent>
      <View style={styles.review}>
        <ReviewCard
          testID="card-replace"
          sections={[
            {
              title: t('replace-card-title-card', 'Card info'),
              rows: [
                [t('replace-card-label-card', 'Card'), `${getCardName(card, t)} **${card.last_four_digits ?? ''}`],
                [
                  t('replace-card-label-reason', 'Reason'),
                  t(`replace-card-label-reason-${reason}`, REASON_NAMES[reason]),
                ],
              ],
            },
            {
              title: t('replace-card-title-shipping', 'Shipping info'),
              rows: [
                [
                  t('replace-card-label-address', 'Mailing address'),
                  new Address(card.shipping?.address ?? {}).toString(),
                  t('card-controls-shipping-address-tooltip', 'Please contact Support if this address is incorrect.'),
                ],
                [
                  t('replace-card-label-shipping-method', 'Shipping method'),
                  t('card-controls-shipping-method', 'Standard delivery\n5-7 business days\nNo charge'),
                ],
              ],
            },
          ]}
        />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  // Removes the screen's padding, because the review has its own.
  review: { marginHorizontal: -20 },
});
