/*
 * Lays out the first screen of a partner's service: a badge, title and summary, then the caller's
 * steps, with a button in the footer. Pressing the button only opens the drawer from
 * `useAcknowledgeDrawer`. `onContinue` is handed to that drawer as its confirm action, so the
 * press alone doesn't move the member on.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { PartnerBadge } from './PartnerBadge';
import { useAcknowledgeDrawer } from './useAcknowledgeDrawer';

interface IntroductionProps {
  /**
   * Goes into the wording of the drawer; the screen itself doesn't display it.
   */
  partner: string;
  icon: string;
  title: string;
  summary: string;
  buttonText: string;
  onContinue(): void;
  /** The steps of the service. */
  children: ReactNode;
}

/** Introduction to a partner's service. To continue, the member accepts that the partner provides the support. */
export function Introduction({ partner, icon, title, summary, buttonText, onContinue, children }: IntroductionProps) {
  const drawer = useAcknowledgeDrawer(partner, onContinue);
  return (
    <FormScreen footer={<Button label={buttonText} onPress={drawer.open} />}>
      <PartnerBadge icon={icon} />
      <TextComponent h3 black centered accessibilityRole="header" style={styles.text}>
        {title}
      </TextComponent>
      <TextComponent p1 centered style={styles.text}>
        {summary}
      </TextComponent>
      {children}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 8 } });
