import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Transition } from '@/ui/motion/Transition';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { TextComponent } from '@/ui/text/TextComponent';

/** Time for the previous step to disappear. */
const ENTRY_DELAY_MS = 300;

/** Time until a new step is visible and its text field can take the focus. */
export const FOCUS_DELAY_MS = ENTRY_DELAY_MS + 225;

interface PaneProps extends PropsWithChildren {
  visible: boolean;
  title: string;
  /** Instruction below the title. */
  explanation: ReactNode;
  explanationTestID?: string;
}

/** A step of the two-factor authentication, which appears after the previous one has disappeared. */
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
