import { useState } from 'react';
import { useFetchUnlessKnown } from '@/hooks/useOutcome';
import { entities, isAchRecipient, modules } from '@/library';
import { matchTextMulti } from './matchTextMulti';

/** Finds recipients by their names. Who may not add the ACH details of one is offered only those who have them. */
export function useSearchACHRecipient() {
  const [searchTerm, setSearchTerm] = useState('');
  const recipients = entities.recipients.useRecipients();
  const mayEdit = modules.achPayments.useManageRecipientPermission();
  const known = useFetchUnlessKnown(recipients.length > 0, entities.recipients.useFetchRecipients());
  const data = recipients
    .filter((recipient) => mayEdit || isAchRecipient(recipient))
    .map(({ id, name, nickname }) => ({ id, ...matchTextMulti({ searchTerm, config: { name, nickname } }) }))
    .filter(({ anyValuesMatch }) => anyValuesMatch);
  return { data, search: setSearchTerm, clearSearchResults: () => setSearchTerm(''), known };
}
