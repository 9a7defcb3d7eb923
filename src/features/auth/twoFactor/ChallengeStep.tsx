import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Transition } from '@/ui/motion/Transition';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TextComponent } from '@/ui/text/TextComponent';

/** The one before needs this long to go. */
const ENTRY_DELAY_MS = 300;

/** By then a step that has just been opened stands, and its field can take the focus. */
export const FOCUS_DELAY_MS = ENTRY_DELAY_MS + 225;

interface PaneProps extends PropsWithChildren {
  visible: boolean;
  title: string;
  /** What the title asks for, in a sentence. */
  explanation: ReactNode;
  explanationTestID?: string;
}

/** One step of the challenge. It comes when the one before has gone. */
export function ChallengeStep({ visible, title, explanation, explanationTestID, children }: PaneProps) {
  return (
    <Transition
      firstElement
      visible={visible}
      anIn="fadeInAndUp"
      anOut="fadeOutAndDown"
      duration={250}
      delay={ENTRY_DELAY_MS}
      style={styles.pane}
    >
      <ScreenTitle title={title} />
      <TextComponent p1 testID={explanationTestID} style={styles.explanation}>
        {explanation}
      </TextComponent>
      {children}
    </Transition>
  );
}

const styles = StyleSheet.create({
  pane: { width: '100%' },
  explanation: { marginBottom: 28 },
});
