import { memo } from 'react';
import { Transition } from '@/ui/motion/Transition';
import { HeaderButton } from './HeaderButton';
import { useAgentIQNavigation } from './useAgentIQNavigation';

/** Opens the chat with the institution's people. */
export const AgentIQIcon = memo(function AgentIQIcon() {
  const { openAgentIQChat } = useAgentIQNavigation();
  return (
    <Transition visible>
      <HeaderButton icon="message-square" label="Chat" hint="Chat" onPress={openAgentIQChat} />
    </Transition>
  );
});
