import { logFirebaseEvent } from '@/analytics';
import { useFetchFundingMethod } from '@/hooks/funding/fundingRequests';
import { useToasts } from '@/hooks/useToasts';
import { type DrawerScreenProps, useChooseAdded } from '@/ui/drawers';
import { AddCardWidget } from './AddCardWidget';

const TOAST = { success: 'Card added!', error: 'Something went wrong. Please try again.' };

/** Adds a card on the page of the partner who keeps it, and chooses it. */
export function AddCardScreen({ emit, close }: DrawerScreenProps) {
  const { throwToast } = useToasts();
  const choose = useChooseAdded(emit);
  const { send: fetchCard } = useFetchFundingMethod();
  return (
    <AddCardWidget
      onSuccess={(cardId) =>
        fetchCard(cardId, {
          messaging: { toast: TOAST },
          onSuccess: () => {
            choose(cardId);
            logFirebaseEvent('add_card');
          },
          onFinally: () => close(),
        })
      }
      onError={(message) => {
        throwToast({ kind: 'error', message });
        close();
      }}
    />
  );
}
