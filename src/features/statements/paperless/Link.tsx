import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

interface LinkProps {
  onPress(): void;
  /** As the sentence around it. */
  isSmall?: boolean;
  children?: ReactNode;
}

/** Some words of a sentence that lead elsewhere. They stay on one line, unless they are too large for it. */
export function Link({ onPress, isSmall = false, children }: LinkProps) {
  const isLarge = useIsLargeText();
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
      {typeof children === 'string' && !isLarge ? children.replaceAll(' ', '\u00a0') : children}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
