/*
 * Connects the chat button to `openAgentIQChat`, which does nothing without an access token or an
 * HTTPS chat domain. `Header` renders it in place of the message button when the chat feature is
 * on.
 */
import { memo } from 'react';
import { Transition } from '@/ui/motion/Transition';
import { HeaderButton } from './HeaderButton';
import { useAgentIQNavigation } from './useAgentIQNavigation';
import { useHeaderLabels } from './useHeaderLabels';

/** The button that opens the live chat with the institution's staff. */
export const AgentIQIcon = memo(function AgentIQIcon() {
  const { chatLabel } = useHeaderLabels();
  const { openAgentIQChat } = useAgentIQNavigation();
  return (
    <Transition visible>
      <HeaderButton icon="message-square" label={chatLabel} hint={chatLabel} onPress={openAgentIQChat} />
    </Transition>
  );
});
