import { useFocusEffect } from '@react-navigation/native';
import { type ComponentType, type ReactElement, useCallback, useState } from 'react';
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

const PADDING = 20;

interface ApprovalListProps {
  approvals: readonly DualApproval[];
  /** Ids of the requests that the member has added with "Show" in the toast. The list scrolls to the first of them. */
  newIds?: readonly string[];
  request: Parameters<typeof useLastOutcome>[0][number] & { send(): void };
  renderApproval(approval: DualApproval): ReactElement;
  separator?: ComponentType;
  /** Text of the empty state. */
  none: string;
}

/** Approval requests of one tab, fetched again whenever the tab gains focus. */
export function ApprovalList({ approvals, newIds, request, renderApproval, separator, none }: ApprovalListProps) {
  const { t } = useL10n();
  const { send } = request;
  useFocusEffect(useCallback(() => send(), [send]));
  const outcome = useLastOutcome([request]);
  // Only business users have approval requests. For other members, nothing is fetched.
  const isBusiness = useIsBusinessUser();
  const shown = useSelector(
    (state: RootState) => approvals.filter((approval) => selectPaymentOfApproval(state, approval)),
    shallowEqual,
  );
  useFetchUnknownRecipients(shown);
  const { slides, listProps } = useListShiftCount();
  // Lets the last buttons scroll above the toasts. It never shrinks, because the rows would move when a toast closes.
  const [paddingBottom, setPaddingBottom] = useState(160);
  const errorMessage = t('dual-approvals-error-load', 'We cannot load your approvals. Please tap to try again.');
  const isPartial = outcome === 'failed' && shown.length > 0 && shown.length < approvals.length;
  // The error message is a row of the list. When it disappears, the rows below it move up and briefly ignore taps.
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
        contentContainerStyle={[styles.content, { paddingBottom }]}
      />
      <ToastSpacer onResize={(height) => setPaddingBottom((current) => Math.max(current, height + PADDING))} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...COLUMN, padding: PADDING },
});
