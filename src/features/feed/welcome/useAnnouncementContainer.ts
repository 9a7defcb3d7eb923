import { useState } from 'react';
import { useInstitution } from '@/library';
import { useTextScale } from '@/ui/inputs/textScale';

export function useAnnouncementContainer() {
  const announcement = useInstitution()?.announcement;
  // A closed announcement stays hidden until the text changes. If the same text returns later, it is shown again.
  const [closedText, setClosedText] = useState<string>();
  if (closedText && closedText !== announcement) {
    setClosedText(undefined);
  }
  const [choice, setChoice] = useState<boolean>();
  // At a large font size the text needs more lines, so it starts expanded.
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
