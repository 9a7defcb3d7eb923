/*
 * Lists the holds on an account in a collapsible section, or shows nothing if there are none.
 * Holds reads the raw records from the store, and HoldRow turns each one into texts through the
 * Hold class. Hold supplies the formatting, while the translation happens here.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { type HoldRecord, selectAccountHolds } from '@/store/slices/accountHolds';
import { BaseRow } from '@/ui/lists/BaseRow';
import { RowList } from '@/ui/lists/RowList';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { Hold } from './Hold';

export function Holds({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const { holds = [] } = useSelector((state: RootState) => selectAccountHolds(state, accountId));
  if (holds.length === 0) {
    return null;
  }
  return (
    <CollapsibleSection title={t('account-detail-section-header-holds', 'Holds')} testID="account-holds-collapsible">
      <RowList items={holds} renderRow={(hold, index) => <HoldRow hold={hold} testID={`hold-row-${index}`} />} />
    </CollapsibleSection>
  );
}

export function HoldRow({ hold, testID = 'hold-row' }: { hold: HoldRecord; testID?: string }) {
  const { t } = useL10n();
  // An undefined expiration or description means that Hold had only its English placeholder, so
  // the row supplies a translated text. A record without expires_at therefore ends up with the
  // subline "Expiration: N/A".
  const { amount, expiration, description } = Hold.deserialize(hold).displayData();
  const subline = expiration
    ? t('account-detail-label-with-expiration', `Expiration: ${expiration}`, { expirationDate: expiration })
    : t('account-detail-label-without-expiration', 'Expiration: N/A');
  return (
    <BaseRow
      description={description ?? t('account-detail-label-hold-temporary', 'Temporary hold')}
      amount={amount}
      sublines={[{ description: subline }]}
      testID={testID}
    />
  );
}
