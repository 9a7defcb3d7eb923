/*
 * Lays out the approvals page: a title above two tabs, one for pending requests and one for the
 * history. The screen itself fetches nothing. Each tab loads its requests when it gains focus, and
 * the count in the first tab's title follows the store.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { Colors } from '@/ui/theme/Colors';
import { usePendingTitle } from '../usePendingTitle';
import { ApprovalHistory } from './ApprovalHistory';
import { PendingApprovalsScreen } from './PendingApprovalsScreen';

export function DualApprovalsScreenV2() {
  const { t } = useL10n();
  // Selecting the length rather than the array means that this screen renders again only when the
  // number changes. The number is taken before `ApprovalList` leaves out requests whose payment
  // isn't in the store yet.
  const count = useSelector(
    (state: RootState) => entities.dualApprovals.selectAllPendingDualApprovalsWireOrACHOrScheduled(state).length,
  );
  const pendingTitle = usePendingTitle(count);
  return (
    <View style={styles.screen}>
      <ScreenTitle title={t('dual-approvals-title', 'Approvals')} style={PAGE} />
      <TabBar>
        <TabBarScreen name="Pending approvals" component={PendingApprovalsScreen} options={{ title: pendingTitle }} />
        <TabBarScreen
          name="History"
          component={ApprovalHistory}
          options={{ title: t('dual-approvals-title-history-tab', 'History') }}
        />
      </TabBar>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.WHITE } });
