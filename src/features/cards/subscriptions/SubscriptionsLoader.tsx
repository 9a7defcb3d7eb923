/*
 * Decides between three results: a redirect, the children, or a placeholder with the state of the
 * card request. The redirect comes first and depends on the feature alone. Stored cards are enough
 * for the children once no request is awaited, even if a refresh has failed. The placeholder
 * covers the remaining cases, and contains the redirect for a member without cards.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { View } from 'react-native';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useCards } from '@/hooks/cardControls/cards';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';
import { useIsSubscriptionFeatureEnabled } from './useIsSubscriptionManagementEnabled';

interface SubscriptionGateProps extends PropsWithChildren {
  /** Fetches the cards even if the store already contains some. */
  refreshCards?: boolean;
}

/** Renders its children once the cards are loaded. Redirects to the feed if the member has no cards. */
export function SubscriptionsLoader({ refreshCards = false, children }: SubscriptionGateProps) {
  const { t } = useL10n();
  const isOffered = useIsSubscriptionFeatureEnabled();
  const hasCards = useCards().length > 0;
  // Hooks must run on each render, so this one comes before the early return. Its first argument
  // rules out a request if the feature is off, or if stored cards are good enough.
  const known = useFetchIfMissing(!isOffered || (hasCards && !refreshCards), useRequestCards());
  if (!isOffered) {
    return <RedirectToFeed />;
  }
  if (hasCards && known.outcome !== 'awaited') {
    return children;
  }
  return (
    <View style={PAGE}>
      <ListPlaceholder
        {...known}
        errorMessage={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
      >
        <RedirectToFeed />
      </ListPlaceholder>
    </View>
  );
}

/**
 * Navigation is a side effect and must not happen during rendering, so this component renders
 * nothing and navigates once mounted.
 */
function RedirectToFeed() {
  const { openTab } = useNavigate();
  useEffect(() => openTab('Feed'), [openTab]);
  return null;
}
