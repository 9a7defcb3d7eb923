/*
 * Lists an account's recent wires in a collapsible section, with one WireRow for each. It only
 * reads wires that are already in the store and doesn't request them.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities, useIsBusinessUser } from '@/library';
import type { RootState } from '@/store/reducers';
import { RowList } from '@/ui/lists/RowList';
import { CollapsibleSection } from '@/ui/sections/CollapsibleSection';
import { useIsRecentWiresFeatureEnabled } from './useIsRecentWiresFeatureEnabled';
import { WireRow } from './WireRow';

export function Wires({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const isEnabled = useIsRecentWiresFeatureEnabled();
  const isBusiness = useIsBusinessUser();
  const wires = useSelector((state: RootState) => entities.wires.selectRecentWires(state, accountId));
  // The section disappears as a whole if the feature is off, even if the store still holds wires
  // for the account.
  if (!isEnabled || wires.length === 0) {
    return null;
  }
  return (
    <CollapsibleSection title={t('account-detail-section-header-wires', 'Recent wires')}>
      <RowList items={wires} renderRow={(wire) => <WireRow wire={wire} isBusiness={isBusiness} />} />
    </CollapsibleSection>
  );
}
