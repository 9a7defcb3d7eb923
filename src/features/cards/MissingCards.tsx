import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { useL10n } from '@/l10n';
import { NoRows } from '@/ui/lists/NoRows';
import { PAGE } from '@/ui/screens/page';

/** Stands where a card is missing and loads the cards once. Its children are for when the bank has none either. */
export function MissingCards({ children }: PropsWithChildren) {
  const { t } = useL10n();
  const request = useFetchUnlessKnown(false, useRequestCards());
  if (request.outcome === 'answered') {
    return children;
  }
  return (
    <View style={PAGE}>
      <NoRows
        {...request}
        errorMessage={t('cards-drawer-error-message', 'We cannot load your cards. Please tap to try again.')}
      />
    </View>
  );
}
