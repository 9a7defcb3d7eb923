/*
 * Lays out a scrollable page with one centred card, which holds a title, a rule, the prompt text
 * and the caller's content.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** A page of the older re-authentication prompt. */
export function Card({ title, prompt, children }: PropsWithChildren<{ title: string; prompt: string }>) {
  // With `keyboardShouldPersistTaps="handled"`, a button in the card reacts to the first tap while
  // the keyboard is open. By default that tap would just close the keyboard.
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View style={styles.card}>
        <TextComponent h3 black role="heading">
          {title}
        </TextComponent>
        <View style={styles.rule} />
        <TextComponent p1 testID="sudo-prompt">
          {prompt}
        </TextComponent>
        {children}
      </View>
    </ScrollView>
  );
}

/**
 * The card fills the width up to 440: a 360 wide screen leaves 320 after the padding, and an 800
 * wide one shows 440, centred. Android takes its shadow from `elevation`.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.PRIMARY_10 },
  content: { padding: 20 },
  card: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    gap: 16,
    padding: 20,
    borderRadius: 4,
    backgroundColor: Colors.WHITE,
    shadowColor: Colors.SCRIM,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 12,
    elevation: 2,
  },
  rule: { height: 2, backgroundColor: Colors.PRIMARY },
});
