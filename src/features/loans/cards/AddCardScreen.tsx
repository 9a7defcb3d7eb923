import { logFirebaseEvent } from '@/analytics';
import { useFetchFundingMethod, useListFundingMethods } from '@/hooks/funding/fundingRequests';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type DrawerScreenProps, useSelectAddedItem } from '@/ui/drawers';
import { AddCardWidget } from './AddCardWidget';

/** Drawer page for adding a debit card. The new card is selected. */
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
          // The partner has stored the card, so the refreshed list contains it. The member needn't add it again.
          onError: () => fetchCards(),
          // The drawer stays open if the member has gone back to the list of cards.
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
