/*
 * Lets the member choose a saved recipient together with the amount, then goes straight to the
 * review. The form yields only the recipient's id, so the record is looked up on submit and
 * flattened into the same keys that the recipient form would deliver.
 */
import { useStore } from 'react-redux';
import { Screen } from '@/features/transfers';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { entities, useInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import { useReviewWire } from './useReviewWire';
import { type FilledWireSource, WireSourceForm } from './WireSourceForm';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    EnhancedWireSource: undefined;
  }
}

/** The form for a wire transfer to a saved recipient. */
export function WireSourceEnhancedScreen() {
  const { t } = useL10n();
  // The store itself is used instead of a selector, so review can read the state at the moment it
  // runs, which may be after a re-authentication.
  const store = useStore<RootState>();
  const { handleCallback, prompting } = useSudoContext();
  const reviewWire = useReviewWire();
  const { wire_display_fee: fee } = useInstitution() ?? {};
  const review = (wire: FilledWireSource) => {
    const record = entities.wires.selectOneWireRecipient(store.getState(), wire.wireRecipientId);
    // Without a record there is nothing to describe, so the review doesn't open.
    if (record) {
      // A fee of 25 is passed on as '25'. A missing fee and a fee of 0 both become undefined.
      reviewWire({ ...wire, ...describeRecipient(record), wireFee: fee ? String(fee) : undefined });
    }
  };
  return (
    <Screen title={t('wire-title-amount', 'How much would you like to send?')}>
      <WireSourceForm isSaveWireRecipientsEnabled isSubmitting={prompting} onSubmit={handleCallback(review)} />
    </Screen>
  );
}

/** Returns the recipient's details for the request, and the formatted texts for the review screen. */
function describeRecipient(record: entities.wires.WireRecipientRecord) {
  const { name, address, account_number, routing_number = '' } = new entities.wires.WireRecipient(record);
  return {
    name,
    streetAddress: address.street_address,
    streetAddress2: address.street_address_2,
    city: address.city,
    state: address.region_code,
    zipCode: address.postal_code,
    country: address.country_code,
    accountNumber: account_number,
    routingNumber: routing_number,
    displayAddress: address.toString(),
    displayAccountNumber: account_number,
    displayRoutingNumber: routing_number,
  };
}
