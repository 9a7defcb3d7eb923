import { useRoute } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { KAScrollView } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** A tab of the catalogue. */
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

/** Allows line breaks between the words of a camelCase name. */
export function breakCamelCase(name: string): string {
  return name.replace(/(?<=\p{Ll})(?=\p{Lu})/gu, '\u200b');
}

interface SpecimenProps extends PropsWithChildren {
  name: string;
  /** Set for components with their own horizontal padding. */
  isWide?: boolean;
  /** Set for components that open a list on top of the following examples. */
  isAbove?: boolean;
}

/** Examples of a component in all its states. */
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

/** Row for small components, which wraps if necessary. */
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
