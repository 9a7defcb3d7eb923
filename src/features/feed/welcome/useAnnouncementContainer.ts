import { useState } from 'react';
import { useInstitution } from '@/library';

export function useAnnouncementContainer() {
  const announcement = useInstitution()?.announcement;
  // What is closed is this text. Another one shows again.
  const [closedText, setClosedText] = useState<string>();
  const [expanded, setExpanded] = useState(false);
  return {
    announcement,
    visible: announcement !== closedText,
    expanded,
    close: () => setClosedText(announcement),
    toggle: () => setExpanded((isExpanded) => !isExpanded),
  };
}
