import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';

interface LinkProps {
  onPress(): void;
  /** Uses the small font size of the surrounding sentence. */
  isSmall?: boolean;
  children?: ReactNode;
}

/** Link inside a sentence. Non-breaking spaces keep it on one line, unless the font size is large. */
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
