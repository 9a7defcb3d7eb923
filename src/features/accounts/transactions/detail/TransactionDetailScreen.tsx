/*
 * Shows one transaction with its amount, details and, once it is posted, editors for tags and a
 * note. The outer component finds the record, either in the route parameters or by id in the
 * store, and the inner one deserializes and draws it. The details come as pairs of name and value,
 * and each name is turned into a translation key such as `transaction-detail-posted-date`, with
 * the name itself as the fallback label.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { getTransactionName } from '@/hooks/transactions/getTransactionName';
import { Transaction } from '@/hooks/transactions/Transaction';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { selectTransactionsById } from '@/store/selectors/transactions';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { Tag } from '@/ui/design-system/Tag';
import { DetailRow } from '@/ui/money/DetailRow';
import { FormScreen } from '@/ui/screens/FormScreen';
import { kebabify } from '@/ui/text/kebabify';
import { TextComponent } from '@/ui/text/TextComponent';
import { NoteManager } from '../editors/NoteManager';
import { TagManager } from '../editors/TagManager';
import { createTransactionDetails } from './createTransactionDetails';
import { ReportIssueLink } from './ReportIssueLink';
import { TransactionCheck } from './TransactionCheck';
import { TransactionMap } from './TransactionMap';

/**
 * Declaration merging adds this screen's parameters to the shared route types. The `undefined`
 * members make the two forms exclude each other, so a caller passes either a record or an id.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** Search results aren't in the store, so they are passed as a record instead of an id. */
    TransactionDetail: { transaction: TransactionRecord; id?: undefined } | { transaction?: undefined; id: string };
  }
}

export function TransactionDetailScreen({ route }: ScreenProps<'TransactionDetail'>) {
  const { transaction, id } = route.params;
  // An id is looked up through a selector, so the screen follows later changes of that record in
  // the store. A record passed as a parameter stays as it was when the screen was opened.
  const stored = useSelector((state: RootState) => (id === undefined ? undefined : selectTransactionsById(state)[id]));
  const record = transaction ?? stored;
  // An id that isn't in the store renders nothing. The split into two components lets the inner
  // one call its hooks with a record that is certain to exist.
  return record ? <TransactionDetail record={record} /> : null;
}

function TransactionDetail({ record }: { record: TransactionRecord }) {
  const { t } = useL10n();
  const accountName = useSelector((state: RootState) => selectAccountName(state, record.account_id));
  const { id, overview, isPending, location, tags, note } = Transaction.deserialize(record);
  // An institution hides a detail by translating its label as an empty string.
  const details = createTransactionDetails(record, accountName, t)
    .map(({ name, value }) => ({ name, value, label: t(`transaction-detail-${kebabify(name)}`, name) }))
    .filter(({ label }) => label);
  // `TransactionCheck` requests its photos as soon as it is mounted, so it is left out if the
  // check number is missing, null or empty. The map needs both a city and a region. An amount of
  // zero is green, like an incoming one.
  return (
    <FormScreen>
      <TextComponent h4 bold black selectable accessibilityRole="header">
        {getTransactionName(record, t)}
      </TextComponent>
      <View style={styles.amountRow}>
        <TextComponent h4 bold red={record.amount < 0} green={record.amount >= 0}>
          {overview?.amount}
        </TextComponent>
        {isPending && <Tag kind="outline" label={t('transaction-label-pending', 'Pending')} />}
      </View>
      {(record.check?.number ?? '') !== '' && <TransactionCheck transactionId={id} />}
      {location.city && location.region_code && (
        <TransactionMap city={location.city} regionCode={location.region_code} />
      )}
      <View style={styles.details}>
        {details.map(({ name, label, value }, index) => (
          <Fragment key={name}>
            {index > 0 && <ItemSeparator />}
            <DetailRow label={label} value={value} pad={false} />
          </Fragment>
        ))}
      </View>
      {!isPending && (
        <View style={styles.editors}>
          <TagManager transactionId={id} tags={tags} />
          <NoteManager transactionId={id} note={note} />
          <ReportIssueLink record={record} />
        </View>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  amountRow: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  details: { marginTop: 24 },
  editors: { marginVertical: 40 },
});
