import { useState } from 'react';
import { useInstitution } from '@/library';
import { useTextScale } from '@/ui/inputs/textScale';

export function useAnnouncementContainer() {
  const announcement = useInstitution()?.announcement;
  // What is closed is this text, until another one takes its place. Later the same may be news again.
  const [closedText, setClosedText] = useState<string>();
  if (closedText && closedText !== announcement) {
    setClosedText(undefined);
  }
  const [choice, setChoice] = useState<boolean>();
  // Drawn larger, the same words need more lines.
  const isLarge = useTextScale() > 1;
  const expanded = choice ?? isLarge;
  return {
    announcement,
    visible: announcement !== closedText,
    expanded,
    close: () => setClosedText(announcement),
    toggle: () => setChoice(!expanded),
  };
}
