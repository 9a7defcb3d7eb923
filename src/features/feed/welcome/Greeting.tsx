/*
 * Shows the text from useGreetingsContainer inside one outer view. That view carries the focus ref
 * and the optional layout callback, while the hook decides the wording and when it changes.
 */
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useFocusForA11y } from '@/hooks/focus/useFocusForA11y';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { useGreetingsContainer } from './useGreetingsContainer';

/** A greeting by time of day. It receives the screen reader's focus when the feed opens. */
export function Greeting({ onLayout }: { onLayout?: (event: LayoutChangeEvent) => void }) {
  const text = useGreetingsContainer();
  // The view is marked accessible, so a screen reader treats it and its text as a single element.
  return (
    <View ref={useFocusForA11y()} accessible onLayout={onLayout} style={styles.greeting}>
      <TextComponent {...testProperties('greeting')} style={styles.text}>
        {text}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  greeting: { marginVertical: 16 },
  text: { fontFamily: Fonts.MATIERE.BOLD, fontSize: 20, lineHeight: 30, color: Colors.ON_PRIMARY },
});
