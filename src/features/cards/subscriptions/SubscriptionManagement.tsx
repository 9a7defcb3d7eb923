/*
 * Shows the recurring payments of one card at a time, with an optional selector for switching
 * between cards. The route parameters are split: the refresh flag goes to the loader, and the rest
 * goes to the content inside it. The content therefore mounts after the loader has let it in, and
 * picks its card from the store.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCards } from '@/hooks/cardControls/cards';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { Colors } from '@/ui/theme/Colors';
import { CardSelector } from './CardSelector';
import { SubscriptionsLoader } from './SubscriptionsLoader';
import { SubscriptionsSummary } from './SubscriptionsSummary';

interface SubscriptionManagementParams {
  /** Defaults to the first card. */
  selectedCardId?: string;
  refreshCards?: boolean;
  showCardSelection?: boolean;
}

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    SubscriptionManagement: SubscriptionManagementParams | undefined;
  }
}

/** Recurring payments of the member's cards. */
export function SubscriptionManagement({ route }: ScreenProps<'SubscriptionManagement'>) {
  // Without parameters, as with a deep link, the cards are requested again. This default of true
  // overrides the loader's own default of false.
  const { refreshCards = true, ...params } = route.params ?? {};
  return (
    <View style={styles.screen}>
      <SubscriptionsLoader refreshCards={refreshCards}>
        <RecurringTransactions {...params} />
      </SubscriptionsLoader>
    </View>
  );
}

function RecurringTransactions({ selectedCardId, showCardSelection = false }: SubscriptionManagementParams) {
  const { t } = useL10n();
  const cards = useCards();
  // The parameter is just the initial choice. Later changes come from the selector, which is given
  // the id of the card on display rather than this state, so both agree even after a fallback to
  // the first card.
  const [chosenId, setChosenId] = useState(selectedCardId);
  // The selected card may have been removed in the meantime.
  const card = cards.find(({ id }) => id === chosenId) ?? cards[0];
  if (!card) {
    return null;
  }
  return (
    <>
      <View style={styles.header}>
        <ScreenTitle title={t('card-subscriptions-screen-title', 'Recurring card transactions')} />
        {showCardSelection && <CardSelector selectedCardId={card.id} onCardSelect={([id]) => setChosenId(id)} />}
      </View>
      <SubscriptionsSummary cardId={card.id} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.NEUTRAL_GREY },
  header: { ...PAGE, gap: 8 },
});
