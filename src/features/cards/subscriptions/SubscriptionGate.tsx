/*
 * Guards the subscription screens behind two conditions: the institution offers subscriptions, and
 * the member has a card. Stored cards let the children in at once unless a refresh was asked for,
 * in which case they wait until the outcome is no longer awaited. A refresh that fails still lets
 * them in when cards are stored. Without cards, the list placeholder receives the outcome and
 * holds the way out as its content.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useCards } from '@/hooks/cardControls/cards';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import { NoRows } from '@/ui/lists/NoRows';
import { PAGE } from '@/ui/screens/page';
import { useAreSubscriptionsOffered } from './useIsSubscriptionManagementEnabled';

interface SubscriptionGateProps extends PropsWithChildren {
  /** Asks the bank for the cards even when some are known. */
  refreshCards?: boolean;
}

/** Lets nobody in who has no cards, as soon as the bank has said so. */
export function SubscriptionGate({ refreshCards = false, children }: SubscriptionGateProps) {
  const { t } = useL10n();
  const isOffered = useAreSubscriptionsOffered();
  const hasCards = useCards().length > 0;
  // The first argument is also true if subscriptions aren't offered, because the member is then
  // sent away and the cards aren't needed.
  const known = useFetchUnlessKnown(!isOffered || (hasCards && !refreshCards), useRequestCards());
  if (!isOffered) {
    return <WayOut />;
  }
  if (hasCards && known.outcome !== 'awaited') {
    return children;
  }
  return (
    <View style={PAGE}>
      <NoRows
        {...known}
        errorMessage={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
      >
        <WayOut />
      </NoRows>
    </View>
  );
}

function WayOut() {
  const { openTab } = useNavigate();
  useEffect(() => openTab('Feed'), [openTab]);
  return null;
}
