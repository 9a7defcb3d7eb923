import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';

/** Fetches missing cards, and shows the loading or error state. The children are shown if there are still no cards. */
export function CardsLoadingState({ children }: PropsWithChildren) {
  const { t } = useL10n();
  const request = useFetchIfMissing(false, useRequestCards());
  if (request.outcome === 'answered') {
    return children;
  }
  return (
    <View style={PAGE}>
      <ListPlaceholder
        {...request}
        errorMessage={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
      />
    </View>
  );
}
