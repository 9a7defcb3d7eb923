/*
 * Draws the title bar of a drawer page and makes it a drag handle for the whole sheet. Dragging
 * changes the shared offset from the drawer context, while the close button goes through the
 * sheet's `close`, which runs the closing animation. The back button leaves only the current page,
 * through the caller's `onBack`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { logFirebaseEvent } from '@/analytics';
import { focusScreenReader } from '@/platform/screenReaderFocus';
import { recordBackButtonPress } from '@/ui/taps/doubleTap';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import type { DrawerDisplayOptions } from '../protocol';
import { BackButton, HideButton } from './buttons';
import { ANIMATION_TIMING_IN } from './createSheet';
import { useDrawerContext } from './DrawerContext';
import { useDragToClose } from './useDragToClose';

/** Returns a ref for the title. Screen readers focus the title after the opening animation of the sheet. */
function useFocusOnTitle() {
  const title = useRef<HostInstance>(null);
  // Runs each time the page gains focus, also on return from a later page. The empty dependency
  // list keeps the callback stable; otherwise each render would restart the timer. The cleanup
  // stops a page that has lost focus from taking the screen reader's focus.
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => title.current && focusScreenReader(title.current), ANIMATION_TIMING_IN);
      return () => clearTimeout(timer);
    }, []),
  );
  return title;
}

interface DrawerPageHeaderProps {
  options: DrawerDisplayOptions;
  onBack(): void;
}

/** Header of a drawer page. Swiping it down closes the drawer. */
export function DrawerPageHeader({ options, onBack }: DrawerPageHeaderProps) {
  const { sheet, dragOffset } = useDrawerContext();
  const title = useFocusOnTitle();
  // A title of spaces, such as `' '`, still gets a header with its buttons, but screen readers
  // skip the title: it is hidden from them and gets no ref, so the timer finds nothing to focus.
  const isBlank = options.title.trim() === '';
  const goBack = () => {
    recordBackButtonPress();
    onBack();
    logFirebaseEvent('tap_back');
  };
  return (
    <GestureDetector gesture={useDragToClose(dragOffset, sheet.close, 'drawer-header-drag')}>
      <ToastFreeArea testID="drawer-header" style={styles.header}>
        {options.canGoBack && <BackButton onPress={goBack} />}
        <TextComponent
          ref={isBlank ? undefined : title}
          aria-hidden={isBlank}
          testID="drawer-title"
          accessibilityRole="header"
          bold
          black
          style={styles.title}
        >
          {options.title}
        </TextComponent>
        <View testID="drawer-handle" style={[styles.handle, options.hideIcon && styles.wholeWidth]} />
        {!options.hideIcon && <HideButton onPress={() => sheet.close('x')} />}
      </ToastFreeArea>
    </GestureDetector>
  );
}

/**
 * The handle lies over the title and ends 50 points from the right, clear of the close button,
 * whose 20 points of padding and 20 of icon take up 40. Without that button it spans the whole
 * width.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: Colors.PRIMARY_10,
  },
  title: { flex: 1, fontSize: 16, lineHeight: 20 },
  handle: { position: 'absolute', top: 0, right: 50, bottom: 0, left: 0 },
  wholeWidth: { right: 0 },
});
