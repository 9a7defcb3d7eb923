/*
 * Offers a button that starts a message about one transaction. A press deserializes the record,
 * combines its date, name and amount with the account number from the store, and passes them as
 * parameters to the `ThreadNew` screen.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { getTransactionName } from '@/hooks/transactions/getTransactionName';
import { Transaction } from '@/hooks/transactions/Transaction';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { Button } from '@/ui/buttons/Button';
import { FeatureFlag } from '@/ui/FeatureFlag';

/** Button that opens a new message to the bank, with the transaction's details filled in. */
export function ReportIssueLink({ record }: { record: TransactionRecord }) {
  const { navigate } = useNavigate();
  const { t } = useL10n();
  const account = useSelector((state: RootState) => selectAccount(state, record.account_id));
  const report = () => {
    const { posted_date, overview } = Transaction.deserialize(record);
    // These texts don't go through `t`, and `getTransactionName` is called without it too, so the
    // details don't follow the member's language here. An account that isn't found leaves its
    // number empty.
    navigate('ThreadNew', {
      subject: 'Question about a transaction',
      additionalInformation: [
        'Transaction Details:',
        `Date: ${posted_date}`,
        `Description: ${getTransactionName(record)}`,
        `Amount: ${overview?.amount}`,
        `Account: ${account?.number ?? ''}`,
      ],
    });
    logFirebaseEvent('report_issue');
  };
  return (
    <FeatureFlag flag="show_transaction_contact_support">
      <Button type="plain" label={t('transaction-button-report-issue', 'Report an issue')} onPress={report} />
    </FeatureFlag>
  );
}
