import { entities, selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectPayee } from '@/store/slices/billPay';
import { selectFriendOptions } from '@/store/slices/m2m';

/** Whom a payment was for, as far as its own words and the records of this session tell. Each kind has a word of its own. */
export function nameReceiver(state: RootState, payment: object = {}): string | undefined {
  const { to_account_id, to_account, account_uuid, payee_id, friend, recipient, fedwire_template, beneficiary_name } =
    Object(payment);
  return (
    beneficiary_name ??
    selectOneAccount(state, to_account_id ?? to_account ?? account_uuid)?.getShortDescription() ??
    selectPayee(state, payee_id)?.getDisplayName() ??
    selectFriendOptions(state).find(({ id }) => id === friend)?.value ??
    entities.recipients.selectOneRecipient(state, recipient)?.name ??
    entities.fedwireTemplates.selectOneFedwireTemplate(state, fedwire_template)?.name
  );
}
