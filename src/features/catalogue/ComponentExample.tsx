import { useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { KAScrollView } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** One tab of the catalogue. */
export function Page({ children }: PropsWithChildren) {
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <KAScrollView testID={`catalogue-${name}`} focusable contentContainerStyle={styles.content}>
        {children}
      </KAScrollView>
    </View>
  );
}

/** Lets a name of the code end a line between its words. */
export function breakCamelCase(name: string): string {
  return name.replace(/(?<=\p{Ll})(?=\p{Lu})/gu, '\u200b');
}

interface SpecimenProps extends PropsWithChildren {
  /** Of the component. */
  name: string;
  /** For components that bring the side padding of a screen with them. */
  isWide?: boolean;
  /** For components that open a list over what follows. */
  isAbove?: boolean;
}

/** A component, in all its states below each other. */
export function ComponentExample({ name, isWide = false, isAbove = false, children }: SpecimenProps) {
  return (
    <View style={[styles.specimen, isAbove && styles.above]}>
      <TextComponent role="heading" aria-level={2} h3 black style={styles.padded}>
        {breakCamelCase(name)}
      </TextComponent>
      <View style={[styles.states, !isWide && styles.padded]}>{children}</View>
    </View>
  );
}

/** Small things beside each other, as many as a line holds. */
export function ExampleRow({ children }: PropsWithChildren) {
  return <View style={styles.line}>{children}</View>;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.WHITE },
  content: { paddingTop: 24, gap: 40 },
  specimen: { gap: 16 },
  above: { zIndex: 1 },
  states: { gap: 12 },
  padded: { paddingHorizontal: 20 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 24, rowGap: 16 },
});
