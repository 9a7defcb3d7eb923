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
  title?: string;
  /** Scrollable content. It is at least as high as the screen. */
  children: ReactNode;
  /**
   * Buttons that stay visible above the keyboard. With a large font size, they are at the end of the scrollable
   * content.
   */
  footer?: ReactNode;
  /** Set on screens for approving a payment. Toasts then only appear at the bottom, and don't hide the amount. */
  isDecision?: boolean;
  /** Has to match the background of the screen's header. White by default. */
  backgroundColor?: string;
}

/** Layout of all screens with a form or a confirmation. */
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
      {/* Space for the keyboard. The space at the bottom of the app's window has no effect in modal screens. */}
      <KeyboardPadding />
    </View>
  );
}

const ABOVE_KEYBOARD = { endsAtKeyboard: true };
/** No bottom padding, because the footer already has it. */
const ABOVE_FOOTER = { endsAtKeyboard: true, disableDefaultBottomPadding: true };

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { ...PAGE, flexGrow: 1, paddingBottom: 24 },
  // Aligns the buttons to the bottom of the screen, so that they don't move when the content grows.
  lastRow: { marginTop: 'auto', paddingTop: 24 },
  footer: { borderTopWidth: 1, borderTopColor: Colors.BORDER_GREY, backgroundColor: Colors.WHITE },
  buttons: { ...COLUMN, paddingHorizontal: 20 },
});
