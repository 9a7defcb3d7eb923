import { useState } from 'react';
import { useInstitution } from '@/library';

export function useAnnouncementContainer() {
  const announcement = useInstitution()?.announcement;
  // What is closed is this text, until another one takes its place. Later the same may be news again.
  const [closedText, setClosedText] = useState<string>();
  if (closedText && closedText !== announcement) {
    setClosedText(undefined);
  }
  const [expanded, setExpanded] = useState(false);
  return {
    announcement,
    visible: announcement !== closedText,
    expanded,
    close: () => setClosedText(announcement),
    toggle: () => setExpanded((isExpanded) => !isExpanded),
  };
}
