import { useState } from 'react';
import { View } from 'react-native';
import type { DualApproval } from '@/library';
import { TabBar, TabBarScreen } from '@/ui/tabs/TabBar';
import { DualApprovalList } from './DualApprovalList';

interface AnsweredRequestsProps {
  approved: readonly DualApproval[];
  rejected: readonly DualApproval[];
}

/** The labels of the tabs, with the rule below them. */
const BAR_HEIGHT = 52;

/** What was approved and what wasn't, each if there is any. */
export function AnsweredRequests({ approved, rejected }: AnsweredRequestsProps) {
  const tabs = [
    { name: 'Approved', dualApprovals: approved },
    { name: 'Rejected', dualApprovals: rejected },
  ].filter(({ dualApprovals }) => dualApprovals.length > 0);

  // Tabs fill the room that they are given, and a section has as much as its content takes.
  const [heights, setHeights] = useState<Record<string, number>>({});
  const height = Math.max(0, ...tabs.map(({ name }) => heights[name] ?? 0)) + (tabs.length > 1 ? BAR_HEIGHT : 0);
  return (
    <View style={{ height }}>
      <TabBar subTab>
        {tabs.map(({ name, dualApprovals }) => (
          <TabBarScreen key={name} name={name}>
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
