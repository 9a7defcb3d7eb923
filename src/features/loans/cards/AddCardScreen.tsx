import { logFirebaseEvent } from '@/analytics';
import { useFetchFundingMethod, useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type DrawerScreenProps, useSelectAddedItem } from '@/ui/drawers';
import { AddCardWidget } from './AddCardWidget';

/** Adds a card on the page of the partner who keeps it, and chooses it. */
export function AddCardScreen({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const choose = useSelectAddedItem(emit);
  const hasLeft = useIsUnmounted();
  const { send: fetchCard } = useFetchFundingMethod();
  const { send: fetchCards } = useListFundingMethods();
  return (
    <AddCardWidget
      onSuccess={(cardId) =>
        fetchCard(cardId, {
          messaging: {
            toast: {
              success: t('add-card-toast-success', 'Card added!'),
              error: t('add-card-toast-error', 'Something went wrong. Please try again.'),
            },
          },
          onSuccess: () => {
            choose(cardId);
            logFirebaseEvent('add_card');
          },
          // The partner has it all the same. Whoever doesn't find it in the list would add it once more.
          onError: () => fetchCards(),
          // Whoever went back to the list meanwhile is choosing there.
          onFinally: () => hasLeft() || close(),
        })
      }
      onError={(message) => {
        throwToast({ kind: 'error', message });
        close();
      }}
    />
  );
}
