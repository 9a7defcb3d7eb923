import { useState } from 'react';
import { View } from 'react-native';
import { useL10n } from '@/l10n';
import type { DualApproval } from '@/library';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { getStatusLabel } from '../details/getStatusLabel';
import { DualApprovalList } from './DualApprovalList';

interface AnsweredRequestsProps {
  approved: readonly DualApproval[];
  rejected: readonly DualApproval[];
}

/** Height of the tab labels and the line below them. */
const BAR_HEIGHT = 52;

/** Tabs with the approved and the rejected payments. A tab without payments is omitted. */
export function ApprovalHistoryTabs({ approved, rejected }: AnsweredRequestsProps) {
  const { t } = useL10n();
  const tabs = [
    { name: 'Approved', title: getStatusLabel('approved', t), dualApprovals: approved },
    { name: 'Rejected', title: getStatusLabel('rejected', t), dualApprovals: rejected },
  ].filter(({ dualApprovals }) => dualApprovals.length > 0);

  // The tabs fill their parent, which therefore gets the height of the tallest tab.
  const [heights, setHeights] = useState<Record<string, number>>({});
  const height = Math.max(0, ...tabs.map(({ name }) => heights[name] ?? 0)) + (tabs.length > 1 ? BAR_HEIGHT : 0);
  return (
    <View style={{ height }}>
      <TabBar subTab>
        {tabs.map(({ name, title, dualApprovals }) => (
          <TabBarScreen key={name} name={name} options={{ title }}>
            {() => (
              <View
                onLayout={({ nativeEvent }) => {
                  const measured = nativeEvent.layout.height;
                  setHeights((known) => ({ ...known, [name]: measured }));
                }}
              >
                <DualApprovalList dualApprovals={dualApprovals} />
              </View>
            )}
          </TabBarScreen>
        ))}
      </TabBar>
    </View>
  );
}
