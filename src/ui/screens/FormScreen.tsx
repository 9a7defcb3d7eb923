import type { ReactNode } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ScreenKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { KAScrollView } from '@/ui/keyboard';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface FormScreenProps extends Pick<ScrollViewProps, 'keyboardShouldPersistTaps'> {
  /** What the screen asks or says, above everything else. */
  title?: string;
  /** Scrolls. It is as high as the screen at least, so that its end can stand at the bottom. */
  children: ReactNode;
  /** The buttons, which stay in sight above the keyboard. Large texts leave no room for that: there they end the content. */
  footer?: ReactNode;
  /** That of the screen's header, where it isn't white. */
  backgroundColor?: string;
}

/** The frame of every screen on which a member fills something in or confirms it. */
export function FormScreen({
  title,
  children,
  footer,
  backgroundColor = Colors.WHITE,
  keyboardShouldPersistTaps,
}: FormScreenProps) {
  const bottomPadding = useDefaultBottomPadding();
  const isLarge = useIsLargeText();
  const isFooterFixed = Boolean(footer) && !isLarge;
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <KAScrollView
        config={isFooterFixed ? ABOVE_FOOTER : ABOVE_KEYBOARD}
        keyboardShouldPersistTaps={keyboardShouldPersistTaps}
        contentContainerStyle={[styles.column, styles.content]}
      >
        {title && (
          <TextComponent h4 bold black accessibilityRole="header" style={styles.title}>
            {noOrphanWords(title)}
          </TextComponent>
        )}
        {children}
        {footer && isLarge && <View style={styles.lastRow}>{footer}</View>}
      </KAScrollView>
      {isFooterFixed && (
        <View style={[styles.footer, bottomPadding]}>
          <View style={styles.column}>{footer}</View>
        </View>
      )}
      {/* That of the whole window doesn't reach into modal screens and drawers. */}
      <ScreenKeyboardSpacer />
    </View>
  );
}

const ABOVE_KEYBOARD = { endsAtKeyboard: true };
/** The footer keeps the content clear of the phone's edge. */
const ABOVE_FOOTER = { endsAtKeyboard: true, disableDefaultBottomPadding: true };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
  content: { flexGrow: 1, paddingTop: 12, paddingBottom: 24 },
  title: { marginBottom: 12 },
  lastRow: { marginTop: 24 },
  footer: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
});
