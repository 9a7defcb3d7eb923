/*
 * Shows the pending wire approvals in a collapsible section, and the answered ones in a second
 * section below it. Both requests are sent whenever the screen gains focus, and everything
 * displayed is then read from the store through selectors. Payments other than wires can't be
 * opened here, so they only produce a note that points to online banking. The pending section is
 * opened through its ref, either when something starts waiting or by the callback for new
 * approvals.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { COLUMN, PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { CollapsibleSection, type CollapsibleSectionHandle } from '@/ui/sections/CollapsibleSection';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useNewApprovalToast } from '../useNewApprovalToast';
import { usePendingTitle } from '../usePendingTitle';
import { ApprovalHistoryTabs } from './ApprovalHistoryTabs';
import { DualApprovalList } from './DualApprovalList';

const {
  selectAllPendingDualApprovalsWireOrACHOrScheduled,
  selectPendingDualApprovalsWires,
  selectWireDualApprovalsByStatus,
  useFetchSettledDualApprovals,
  useFetchUnsettledDualApprovals,
} = entities.dualApprovals;

/** For institutions where only wires can be approved in the application. */
export function WireApprovalsScreen() {
  const { t } = useL10n();
  const { send: fetchPending } = useFetchUnsettledDualApprovals();
  const { send: fetchAnswered } = useFetchSettledDualApprovals();
  // The callback must keep its identity between renders. With a new function on each render,
  // `useFocusEffect` would run again and repeat both requests while the screen stays focused.
  useFocusEffect(
    useCallback(() => {
      fetchPending();
      fetchAnswered();
    }, [fetchPending, fetchAnswered]),
  );
  const pending = useSelector((state: RootState) => selectPendingDualApprovalsWires(state));
  const count = pending.length;
  // Finds approvals without a wire that haven't expired. The selector returns a boolean, so the
  // screen renders again only when the answer changes, not for each new array.
  const isACHWaiting = useSelector((state: RootState) =>
    selectAllPendingDualApprovalsWireOrACHOrScheduled(state).some(({ wire, status }) => !wire && status !== 'expired'),
  );
  // With no wires and one ACH payment, `count` is 0 but this is true: the section opens and shows
  // "No wires pending." above the note about online banking.
  const isAnyWaiting = count > 0 || isACHWaiting;
  const section = useRef<CollapsibleSectionHandle>(null);
  // Runs when the boolean changes, not the count. Going from 0 to 1 wires opens the section, but
  // going from 1 to 2 doesn't, so a section that the member has closed stays closed here. Nothing
  // closes it when the last approval is gone.
  useEffect(() => {
    if (isAnyWaiting) {
      section.current?.open();
    }
  }, [isAnyWaiting]);
  const scrollView = useRef<ScrollViewInstance>(null);
  // The newest wires are at the top.
  useNewApprovalToast(() => {
    section.current?.open();
    scrollView.current?.scrollTo({ y: 0 });
  });
  const approved = useSelector((state: RootState) => selectWireDualApprovalsByStatus(state, 'approved'));
  const rejected = useSelector((state: RootState) => selectWireDualApprovalsByStatus(state, 'rejected'));
  // Guards `ApprovalHistoryTabs`, which omits empty tabs and would have none left if both lists
  // were empty. One rejected wire is enough to show it.
  const hasHistory = approved.length + rejected.length > 0;
  return (
    <ScrollView ref={scrollView} style={styles.screen} contentContainerStyle={styles.content}>
      <ScreenTitle
        title={t('dual-approvals-title-wires', 'Dual approvals')}
        testID="dual-approvals-title"
        style={PAGE}
      />
      <CollapsibleSection ref={section} title={usePendingTitle(count)} beginCollapsed={!isAnyWaiting}>
        {count > 0 ? (
          <DualApprovalList dualApprovals={pending} />
        ) : (
          <TextComponent p1 dark style={styles.note}>
            {isACHWaiting
              ? t('dual-approvals-label-no-wires', 'No wires pending.')
              : t('dual-approvals-label-none-pending', 'No approvals pending.')}
          </TextComponent>
        )}
        {isACHWaiting && (
          <TextComponent p1 dark style={styles.note}>
            {t(
              'dual-approvals-label-ach-elsewhere',
              'ACH payments are waiting for approval. You can find them in online banking.',
            )}
          </TextComponent>
        )}
      </CollapsibleSection>
      {/* When the section above changes its height, this section moves and briefly ignores taps. */}
      <EarlyTapGuard place={`${count} ${isACHWaiting}`}>
        <CollapsibleSection title={t('dual-approvals-title-history', 'Approval history')} beginCollapsed={!hasHistory}>
          {hasHistory ? (
            <ApprovalHistoryTabs approved={approved} rejected={rejected} />
          ) : (
            <TextComponent p1 dark style={styles.note}>
              {t('dual-approvals-label-no-history', 'No approval history.')}
            </TextComponent>
          )}
        </CollapsibleSection>
      </EarlyTapGuard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, paddingBottom: 24 },
  note: { marginTop: 12 },
});
