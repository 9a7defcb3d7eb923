import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFeature } from '@/library';
import { AgentIQIcon } from './AgentIQIcon';
import { KitchenSinkIcon } from './KitchenSinkIcon';
import { MessageIcon } from './MessageIcon';
import { UserActionIcon } from './UserActionIcon';

/** The icon buttons at the top of the feed, in order from the right edge. */
export const Header = memo(function Header() {
  const hasChat = useFeature().featureEnabled('mobile_enable_agentiq');
  return (
    <View style={styles.row}>
      <UserActionIcon />
      {hasChat ? <AgentIQIcon /> : <MessageIcon />}
      <KitchenSinkIcon />
    </View>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row-reverse', marginBottom: 12 } });
