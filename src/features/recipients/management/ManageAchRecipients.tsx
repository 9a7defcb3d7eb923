import { entities, masks } from '@/library';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';
import { useAchRecipientsRequest } from './useAchRecipientsRequest';

const { transformACHApiFieldsToFormFields, useDeleteRecipient, useRecipients } = entities.recipients;

/** Whom the business pays by ACH. */
export function ManageAchRecipients() {
  return (
    <RecipientList
      label="ach recipients"
      recipients={useRecipients()}
      request={useAchRecipientsRequest()}
      renderRecipient={(recipient) => <AchRecipientRow recipient={recipient} />}
    />
  );
}

function AchRecipientRow({ recipient }: { recipient: entities.recipients.RecipientRecord }) {
  const { deleteRecipient } = useDeleteRecipient();
  const { id, nickname, ach_destination: destination } = recipient;
  const name = recipient.name ?? '';
  const rows = [
    { title: 'Name', detail: name },
    ...(nickname ? [{ title: 'Nickname', detail: nickname }] : []),
    ...(destination
      ? [
          { title: 'Routing number', detail: destination.routing_number },
          { title: 'Account number', detail: destination.account_number },
          { title: 'Account type', detail: transformACHApiFieldsToFormFields(destination).accountType },
        ]
      : []),
  ];
  const number = destination?.account_number;
  return (
    <RecipientRow
      kind="ACH recipient"
      label={name}
      destination={number && `**${masks.getLastFour(number)}`}
      details={{ title: 'Recipient details', rows }}
      onDelete={() => deleteRecipient(id)}
    />
  );
}
