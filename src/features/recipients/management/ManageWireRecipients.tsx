import { useSelector } from 'react-redux';
import { ADD_WIRE_RECIPIENT } from '@/features/wires';
import { entities, type WireRecipientRecord } from '@/library';
import { useDrawer } from '@/ui/drawers';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';

/** Whom the member sends wires to. */
export function ManageWireRecipients() {
  const { open } = useDrawer([ADD_WIRE_RECIPIENT]);
  return (
    <RecipientList
      label="wire recipients"
      recipients={useSelector(entities.wires.selectWireRecipients)}
      request={entities.wires.useFetchWireRecipients()}
      renderRecipient={(record) => <WireRecipientRow record={record} />}
      adding={{ label: 'Add a recipient', testID: 'button-add-recipient', open }}
    />
  );
}

function WireRecipientRow({ record }: { record: WireRecipientRecord }) {
  const { send: deleteWireRecipient } = entities.wires.useDeleteWireRecipient();
  const recipient = new entities.wires.WireRecipient(record);
  const rows = [
    { title: 'Name', detail: recipient.name },
    { title: 'Address', detail: recipient.address.toString() },
    { title: 'Routing number', detail: recipient.routing_number },
    { title: 'Account number', detail: recipient.account_number },
  ];
  return (
    <RecipientRow
      kind="wire recipient"
      label={recipient.name}
      destination={recipient.maskedAccountNumber}
      details={{ title: 'Wire recipient details', rows }}
      onDelete={() => deleteWireRecipient(record.id)}
    />
  );
}
