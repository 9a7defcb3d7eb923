/*
 * Renders everything above the transaction history of an account: the summary, the buttons, and
 * the sections for transfers, holds and wires. The summary and the buttons appear at once, while
 * the sections stay mounted but hidden until the parent passes `isKnown`. An error banner stands
 * before the sections and combines the load state of the store with the failure state of
 * `AccountLoading`, whose provider the account screen supplies. A tap on the banner requests the
 * low-priority data again through the event bus.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AccountTransfers } from '@/features/scheduled';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import accountEventBus from '../data/AccountEvents';
import { AccountLoading } from '../data/AccountLoading';
import { useAreAccountSectionsLoaded } from '../data/useIsListHeaderReady';
import { AccountActions } from './actions/AccountActions';
import { Holds } from './holds/Holds';
import { AccountSummary } from './summary/AccountSummary';
import { useIsRecentWiresFeatureEnabled } from './wires/useIsRecentWiresFeatureEnabled';
import { Wires } from './wires/Wires';

interface AccountListHeaderProps {
  accountId: string;
  /** True once the sections have loaded. They are hidden until then. */
  isKnown: boolean;
}

/**
 * `AccountScreen` creates a new header element at each render. Both props are primitive values, so
 * `memo` can skip the render when neither has changed.
 */
export const AccountListHeader = memo(function AccountListHeader({ accountId, isKnown }: AccountListHeaderProps) {
  return (
    <>
      <ToastFreeArea ifPossible>
        <AccountSummary accountId={accountId} />
      </ToastFreeArea>
      <AccountActions accountId={accountId} />
      <View style={!isKnown && styles.unseen}>
        <SectionsError accountId={accountId} />
        <AccountTransfers accountId={accountId} />
        <Holds accountId={accountId} />
        <Wires accountId={accountId} />
      </View>
    </>
  );
});

const FAILED = ['otherItemsFailed'] as const;

/** Error banner for sections that failed to load. Without it, the account would seem to have no holds or wires. */
function SectionsError({ accountId }: { accountId: string }) {
  const { t } = useL10n();
  const areWiresListed = useSelector((state: RootState) => entities.wires.selectAreRecentWiresLoaded(state, accountId));
  // Wires count as known if the feature is off, because nothing would load them and the banner
  // could never go away. The hook stands left of `||` so that it runs at every render.
  const areWiresKnown = !useIsRecentWiresFeatureEnabled() || areWiresListed;
  const areKnown = useAreAccountSectionsLoaded(accountId) && areWiresKnown;
  const haveFailed = AccountLoading.useLoadingState(FAILED);
  // A failed refresh shows no banner once all sections have loaded, because the older data is
  // still there.
  return haveFailed && !areKnown ? (
    <View style={styles.failure}>
      <ErrorBanner
        visible
        message={t(
          'account-detail-sections-error-message',
          'We cannot load scheduled transactions, holds and wires. Please tap to try again.',
        )}
        reload={accountEventBus.refreshLowPriority}
      />
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  unseen: { display: 'none' },
  failure: { marginHorizontal: 20, marginBottom: 16 },
});
