/*
 * Lists the saved payees and ties both adding and deleting to one permission. The permission is
 * read once in the list and handed to the rows, so the add button and the delete icons appear or
 * disappear together.
 */
import { useSelector } from 'react-redux';
import { useCreatePayeeDrawerScreens } from '@/features/payments';
import { useDeletePayeeRequest, useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import { useMayManagePayees } from '@/hooks/billPay/useMayManagePayees';
import { useL10n } from '@/l10n';
import { Account, formatUtils, type PayeeRecord } from '@/library';
import { selectPayees } from '@/store/slices/billPay';
import { useDrawer } from '@/ui/drawers';
import { RecipientList } from './RecipientList';
import { RecipientRow } from './RecipientRow';

export function ManagePayees() {
  const { t } = useL10n();
  const { open } = useDrawer(useCreatePayeeDrawerScreens());
  const mayManage = useMayManagePayees();
  const adding = { label: t('manage-recipients-button-add-payee', 'Add a payee'), testID: 'button-add-payee', open };
  return (
    <RecipientList
      label="payees"
      recipients={useSelector(selectPayees)}
      request={useListPayeesRequest()}
      renderRecipient={(payee) => <PayeeRow payee={payee} mayDelete={mayManage} />}
      adding={mayManage ? adding : undefined}
    />
  );
}

function PayeeRow({ payee, mayDelete }: { payee: PayeeRecord; mayDelete: boolean }) {
  const { send: deletePayee } = useDeletePayeeRequest();
  const { id, name, masked_account_number, account_number, description } = payee;
  // An existing mask is used as it is. Otherwise the account number is masked here behind two
  // asterisks, and a payee with neither number gets no destination instead of a bare "**".
  return (
    <RecipientRow
      kind="payee"
      label={formatUtils.titlecaseUnlessMixedCase(name)}
      destination={masked_account_number ?? (account_number ? `**${Account.maskNumber(account_number)}` : undefined)}
      description={description}
      onDelete={mayDelete ? () => deletePayee(id) : undefined}
    />
  );
}
