/*
 * Draws a plain header row with a title and optional back and close buttons, without needing a
 * drawer around it: the buttons call only the handlers passed in. Both buttons are also exported
 * for use outside this row.
 */
import { StyleSheet, View } from 'react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { BackButton, HideButton } from '../host/buttons';

const CLOSE_HIT_SLOP = { top: 12, right: 20, bottom: 12, left: 12 };

export function CloseDrawerButton({ onPress }: { onPress(): void }) {
  return <HideButton testID="drawer-close-button" hitslop={CLOSE_HIT_SLOP} onPress={onPress} />;
}

export function DrawerBackButton({ onPress }: { onPress(): void }) {
  // The size replaces the default of 20, because `BackButton` spreads its props after its
  // defaults.
  return <BackButton size={22} onPress={onPress} />;
}

interface DrawerHeaderProps {
  title: string;
  onClose?: () => void;
  goBack?: () => void;
}

/** Heading for a section of a page, in the style of a drawer's header (`DrawerPageHeader`). */
export function DrawerHeader({ title, onClose, goBack }: DrawerHeaderProps) {
  // A button appears only if its handler is given. The title grows and shrinks, so it takes the
  // room of a missing button.
  return (
    <View testID="drawer-header" style={styles.header}>
      {goBack && <DrawerBackButton onPress={goBack} />}
      <TextComponent accessibilityRole="header" bold black style={styles.title}>
        {title}
      </TextComponent>
      {onClose && <CloseDrawerButton onPress={onClose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: Colors.PRIMARY_10,
  },
  title: { flexGrow: 1, flexShrink: 1, fontSize: 16, lineHeight: 20 },
});
