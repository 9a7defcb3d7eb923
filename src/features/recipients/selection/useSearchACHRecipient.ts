import { useState } from 'react';
import type { Outcome } from '@/hooks/useLastOutcome';
import { entities, isAchRecipient, modules } from '@/library';
import { matchTextMulti } from './matchTextMulti';

/** Returns the outcome of the request for the recipients, which the screen behind the drawer has sent. */
function useRecipientsOutcome(hasRecipients: boolean): { outcome: Outcome; reload(): void } {
  const { loading, error, load } = modules.achPayments.bootstrap.useBootstrap();
  if (hasRecipients || !(loading || error)) {
    return { outcome: 'answered', reload: load };
  }
  return { outcome: loading ? 'awaited' : 'failed', reload: load };
}

/** Returns the matching recipients. If the member may not add ACH details, recipients without them are hidden. */
export function useSearchACHRecipient() {
  const [searchTerm, setSearchTerm] = useState('');
  const recipients = entities.recipients.useRecipients();
  const mayEdit = modules.achPayments.useManageRecipientPermission();
  const known = useRecipientsOutcome(recipients.length > 0);
  const data = recipients
    .filter((recipient) => mayEdit || isAchRecipient(recipient))
    .map(({ id, name, nickname }) => ({ id, ...matchTextMulti({ searchTerm, config: { name, nickname } }) }))
    .filter(({ anyValuesMatch }) => anyValuesMatch);
  return { data, search: setSearchTerm, clearSearchResults: () => setSearchTerm(''), known };
}
