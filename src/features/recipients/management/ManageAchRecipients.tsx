/*
 * Lists the ACH recipients for management, with details and deletion for each. ManageAchRecipients
 * gives the shared list its recipients, its request and a row renderer. AchRecipientRow turns one
 * record into the texts and the delete action of a shared row.
 */
import { useL10n } from '@/l10n';
import { entities, masks } from '@/library';
import { getAccountTypeLabel } from '../details/getAccountTypeLabel';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';
import { useAchRecipientsRequest } from './useAchRecipientsRequest';

const { transformACHApiFieldsToFormFields, useDeleteRecipient, useRecipients } = entities.recipients;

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

/**
 * A component rather than a plain render function, because each row calls hooks of its own.
 */
function AchRecipientRow({ recipient }: { recipient: entities.recipients.RecipientRecord }) {
  const { t } = useL10n();
  const { deleteRecipient } = useDeleteRecipient();
  const { id, nickname, ach_destination: destination } = recipient;
  const name = recipient.name ?? '';
  // Optional parts add rows only when present: a recipient with just a name gets one row, and one
  // with a nickname and ACH details gets five.
  const rows = [
    { title: t('manage-recipients-label-name', 'Name'), detail: name },
    ...(nickname ? [{ title: t('manage-recipients-label-nickname', 'Nickname'), detail: nickname }] : []),
    ...(destination
      ? [
          { title: t('manage-recipients-label-routing-number', 'Routing number'), detail: destination.routing_number },
          { title: t('manage-recipients-label-account-number', 'Account number'), detail: destination.account_number },
          {
            title: t('manage-recipients-label-account-type', 'Account type'),
            detail: getAccountTypeLabel(transformACHApiFieldsToFormFields(destination).accountType, t),
          },
        ]
      : []),
  ];
  // Undefined without ACH details, and the check below then passes no masked text instead of bare
  // asterisks. For example, 123456789 is shown as **6789.
  const number = destination?.account_number;
  return (
    <RecipientRow
      kind="ACH recipient"
      label={name}
      destination={number && `**${masks.getLastFour(number)}`}
      details={{ title: t('manage-recipients-title-details', 'Recipient details'), rows }}
      onDelete={() => deleteRecipient(id)}
    />
  );
}
