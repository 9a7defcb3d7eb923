import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, type ReactElement, useCallback } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { type DualApproval, useIsBusinessUser } from '@/library';
import type { RootState } from '@/store/reducers';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { COLUMN } from '@/ui/screens/page';
import { EarlyTapGuard, EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { useListShiftCount } from '@/ui/taps/useListShiftCount';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastSpacer } from '@/ui/toasts/ToastSpacer';
import { selectPaymentOfApproval } from '../selectPaymentOfApproval';
import { useFetchUnknownRecipients } from './useFetchUnknownRecipients';
import { useScrollToNew } from './useScrollToNew';

interface ApprovalListProps {
  approvals: readonly DualApproval[];
  /** The requests that the member has asked to see. The list scrolls to the first of them. */
  newIds?: readonly string[];
  request: Parameters<typeof useLastOutcome>[0][number] & { send(): void };
  renderApproval(approval: DualApproval): ReactElement;
  separator?: ComponentType;
  /** Says that there is nothing. */
  none: string;
}

/** The requests of one tab, which are asked for anew each time it comes to the front. */
export function ApprovalList({ approvals, newIds, request, renderApproval, separator, none }: ApprovalListProps) {
  const { t } = useL10n();
  const { send } = request;
  useFocusEffect(useCallback(() => send(), [send]));
  const outcome = useLastOutcome([request]);
  // Nothing is asked for a member who acts for themselves alone.
  const isBusiness = useIsBusinessUser();
  const shown = useSelector(
    (state: RootState) => approvals.filter((approval) => selectPaymentOfApproval(state, approval)),
    shallowEqual,
  );
  useFetchUnknownRecipients(shown);
  const { slides, listProps } = useListShiftCount();
  const errorMessage = t('dual-approvals-error-load', 'We cannot load your approvals. Please tap to try again.');
  const isPartial = outcome === 'failed' && shown.length > 0 && shown.length < approvals.length;
  // As a row, the notice lets no tap through to what moves up when it goes.
  const rows = isPartial ? [undefined, ...shown] : shown;
  return (
    <>
      <FlatList
        {...listProps}
        {...useScrollToNew(rows, newIds)}
        data={rows}
        keyExtractor={(approval) => `dualApproval-${approval?.id}`}
        renderItem={({ item: approval }) =>
          approval ? (
            <EarlyTapGuard place={slides}>{renderApproval(approval)}</EarlyTapGuard>
          ) : (
            <ErrorBanner visible message={errorMessage} reload={send} />
          )
        }
        CellRendererComponent={EarlyTapGuardRow}
        ItemSeparatorComponent={separator}
        ListEmptyComponent={
          <ListPlaceholder outcome={isBusiness ? outcome : 'answered'} errorMessage={errorMessage} reload={send}>
            <TextComponent p1 dark>
              {none}
            </TextComponent>
          </ListPlaceholder>
        }
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      <ToastSpacer />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.WHITE },
  // The last buttons can be scrolled clear of notices.
  content: { ...COLUMN, padding: 20, paddingBottom: 160 },
});
