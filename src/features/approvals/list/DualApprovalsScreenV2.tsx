import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import type { RootState } from '@/store/reducers';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ApprovalHistory } from './ApprovalHistory';
import { PendingApprovalsScreen } from './PendingApprovalsScreen';

export function DualApprovalsScreenV2() {
  const { t } = useL10n();
  const count = useSelector(
    (state: RootState) => entities.dualApprovals.selectAllPendingDualApprovalsWireOrACHOrScheduled(state).length,
  );
  return (
    <View style={styles.screen}>
      <TextComponent h3 bold black accessibilityRole="header" style={styles.title}>
        {t('dual-approvals-title', 'Approvals')}
      </TextComponent>
      <TabBar>
        <TabBarScreen
          name="Pending approvals"
          component={PendingApprovalsScreen}
          options={{ title: t('dual-approvals-title-pending', `Pending approvals (${count})`, { count }) }}
        />
        <TabBarScreen
          name="History"
          component={ApprovalHistory}
          options={{ title: t('dual-approvals-title-history-tab', 'History') }}
        />
      </TabBar>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  title: { paddingHorizontal: 20, paddingVertical: 8 },
});
