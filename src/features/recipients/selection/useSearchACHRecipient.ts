import { useState } from 'react';
import type { Outcome } from '@/hooks/useLastOutcome';
import { entities, isAchRecipient, modules } from '@/library';
import { matchTextMulti } from './matchTextMulti';

/** The screen behind the drawer has asked for the recipients. */
function useRecipientsOutcome(hasRecipients: boolean): { outcome: Outcome; reload(): void } {
  const { loading, error, load } = modules.achPayments.bootstrap.useBootstrap();
  if (hasRecipients || !(loading || error)) {
    return { outcome: 'answered', reload: load };
  }
  return { outcome: loading ? 'awaited' : 'failed', reload: load };
}

/** Finds recipients by their names. Who may not add the ACH details of one is offered only those who have them. */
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
