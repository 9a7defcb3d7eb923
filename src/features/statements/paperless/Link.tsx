import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';

interface LinkProps {
  onPress(): void;
  /** As the sentence around it. */
  isSmall?: boolean;
  children?: ReactNode;
}

/** Some words of a sentence that lead elsewhere. They stay on one line. */
export function Link({ onPress, isSmall = false, children }: LinkProps) {
  return (
    <TextComponent
      p1={!isSmall}
      p3={isSmall}
      semiBold
      secondary
      accessibilityRole="link"
      onPress={onPress}
      style={styles.link}
    >
      {typeof children === 'string' ? children.replaceAll(' ', '\u00a0') : children}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
