import type { ReactNode } from 'react';
import { type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { KAScrollView, KeyboardPadding } from '@/ui/keyboard';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { ToastSpacer } from '@/ui/toasts/ToastSpacer';
import { COLUMN, PAGE } from './page';
import { ScreenTitle } from './ScreenTitle';

interface FormScreenProps extends Pick<ScrollViewProps, 'keyboardShouldPersistTaps'> {
  /** What the screen asks or says, above everything else. */
  title?: string;
  /** Scrolls. It is as high as the screen at least, so that its end can stand at the bottom. */
  children: ReactNode;
  /** The buttons, which stay in sight above the keyboard. Large texts leave no room for that: there they end the content. */
  footer?: ReactNode;
  /** Asks about what the member may not have seen before, so that no notice may hide it. */
  isDecision?: boolean;
  /** That of the screen's header, where it isn't white. */
  backgroundColor?: string;
}

/** The frame of every screen on which a member fills something in or confirms it. */
export function FormScreen({
  title,
  children,
  footer,
  isDecision = false,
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
        contentContainerStyle={styles.content}
      >
        {title && <ScreenTitle title={title} />}
        {children}
        {footer && isLarge && <View style={styles.lastRow}>{footer}</View>}
      </KAScrollView>
      {isDecision && <ToastSpacer />}
      {isFooterFixed && (
        <ToastFreeArea ifPossible style={[styles.footer, bottomPadding]}>
          <View style={styles.buttons}>{footer}</View>
        </ToastFreeArea>
      )}
      {/* That of the whole window doesn't reach into modal screens and drawers. */}
      <KeyboardPadding />
    </View>
  );
}

const ABOVE_KEYBOARD = { endsAtKeyboard: true };
/** The footer keeps the content clear of the phone's edge. */
const ABOVE_FOOTER = { endsAtKeyboard: true, disableDefaultBottomPadding: true };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { ...PAGE, flexGrow: 1, paddingBottom: 24 },
  // However little stands above it, it stays where it is when more comes.
  lastRow: { marginTop: 'auto', paddingTop: 24 },
  footer: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
  buttons: { ...COLUMN, paddingHorizontal: 20 },
});
