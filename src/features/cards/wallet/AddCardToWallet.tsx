/*
 * Shows the footer with the wallet button for a card, provided that the card can be added on this
 * device. One hook decides whether the button is visible, the other supplies its press handler and
 * loading state.
 */
import { StyleSheet, View } from 'react-native';
import { useCardDisplayName } from '@/hooks/cardControls/cards';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useCurrentUserFullName } from '@/library';
import type { CardRecord } from '@/store/slices/cardControls';
import { COLUMN } from '@/ui/screens/page';
import { AddToWalletButton } from './AddToWalletButton';
import { useIsPushProvisioningEnabled } from './useIsPushProvisioningEnabled';
import { usePushProvisionCard } from './usePushProvisionCard';

/** Hidden if the device or the institution doesn't support adding cards to a wallet. */
export function AddCardToWallet({ card }: { card: CardRecord }) {
  const bottomPadding = useDefaultBottomPadding();
  const isEnabled = useIsPushProvisioningEnabled(card.network);
  // Runs even while the button is hidden, because React needs the same hooks in each render.
  // Missing digits or a missing network become empty strings, and without a network the button
  // stays hidden anyway.
  const { onPressInitializeAddCard, isLoading } = usePushProvisionCard(card.id, {
    cardholderName: useCurrentUserFullName(),
    primaryAccountSuffix: card.last_four_digits ?? '',
    paymentNetwork: card.network ?? '',
    cardDescription: useCardDisplayName()(card.id),
  });
  return isEnabled ? (
    <View style={[styles.footer, bottomPadding]}>
      <AddToWalletButton isLoading={isLoading} onPress={onPressInitializeAddCard} />
    </View>
  ) : null;
}

const styles = StyleSheet.create({ footer: { ...COLUMN, paddingHorizontal: 20 } });
