/*
 * Lists the saved wire recipients, with a drawer for adding one and another for the details of a
 * row. The row shows only the masked account number, while the details contain the full one.
 * Adding and deleting are offered without a check of the member's role.
 */
import { useSelector } from 'react-redux';
import { ADD_WIRE_RECIPIENT } from '@/features/wires';
import { useL10n } from '@/l10n';
import { entities, type WireRecipientRecord } from '@/library';
import { useDrawer } from '@/ui/drawers';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';

export function ManageWireRecipients() {
  const { t } = useL10n();
  const { open } = useDrawer(() => [ADD_WIRE_RECIPIENT]);
  const adding = {
    label: t('ach-recipient-selection-form-add-new-button', 'Add a recipient'),
    testID: 'button-add-recipient',
    open,
  };
  return (
    <RecipientList
      label="wire recipients"
      recipients={useSelector(entities.wires.selectWireRecipients)}
      request={entities.wires.useFetchWireRecipients()}
      renderRecipient={(record) => <WireRecipientRow record={record} />}
      adding={adding}
    />
  );
}

function WireRecipientRow({ record }: { record: WireRecipientRecord }) {
  const { t } = useL10n();
  const { send: deleteWireRecipient } = entities.wires.useDeleteWireRecipient();
  // The plain record is wrapped in the library's class, which supplies the masked number and the
  // address used below.
  const recipient = new entities.wires.WireRecipient(record);
  const rows = [
    { title: t('manage-recipients-label-name', 'Name'), detail: recipient.name },
    { title: t('manage-recipients-label-address', 'Address'), detail: recipient.address.toString() },
    { title: t('manage-recipients-label-routing-number', 'Routing number'), detail: recipient.routing_number },
    { title: t('manage-recipients-label-account-number', 'Account number'), detail: recipient.account_number },
  ];
  // Because onDelete is passed for each record, a role that forbids deleting shows only in the
  // bank's answer: its error message appears and the row stays.
  return (
    <RecipientRow
      kind="wire recipient"
      label={recipient.name}
      destination={recipient.maskedAccountNumber}
      details={{ title: t('manage-recipients-title-wire-details', 'Wire recipient details'), rows }}
      onDelete={() => deleteWireRecipient(record.id)}
    />
  );
}
