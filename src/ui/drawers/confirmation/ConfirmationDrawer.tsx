/*
 * Lays out a question with a confirm button and an optional cancel button on a scrollable drawer
 * page. It keeps no state and closes nothing itself: the parent runs the actions, and sets
 * `loading` while one is in progress.
 */
import type { Ref } from 'react';
import { type HostInstance, StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { Button } from '@/ui/buttons/Button';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface ConfirmationDrawerProps {
  description?: string;
  /**
   * Gives the parent access to the native text, for example to move the screen reader focus to it.
   */
  descriptionRef?: Ref<HostInstance>;
  confirmLabel?: string;
  /**
   * An async action has to handle its own failure, and the parent reports its progress through
   * `loading`.
   */
  confirmAction(): void;
  /** Without a `cancelLabel`, the cancel button is hidden. */
  cancelAction?: () => void;
  /**
   * A label alone is not enough: the button also needs a `cancelAction`.
   */
  cancelLabel?: string;
  /** Shows a spinner and disables the buttons. */
  loading?: boolean;
  /**
   * Identifies the whole page. The two buttons have fixed test ids, which do not change with it.
   */
  testID?: string;
}

export function ConfirmationDrawer({
  description,
  descriptionRef,
  confirmLabel,
  confirmAction,
  cancelLabel,
  cancelAction,
  loading = false,
  testID = 'confirmation-drawer',
}: ConfirmationDrawerProps) {
  return (
    <ScrollViewWithScrollContext testID={testID} bounces={false} contentContainerStyle={styles.container}>
      <TextComponent ref={descriptionRef} dark p1>
        {description}
      </TextComponent>
      <EarlyTapGuard style={styles.buttons}>
        {cancelLabel && cancelAction && (
          <Button
            type="plain"
            testID="confirmation-drawer-cancel"
            label={cancelLabel}
            disabled={loading}
            onPress={cancelAction}
            style={styles.choice}
            textStyle={styles.cancelText}
          />
        )}
        <Button
          type="primary"
          testID="confirmation-drawer-confirm"
          label={confirmLabel}
          loading={loading}
          centeredSpinner
          onPress={confirmAction}
          style={styles.choice}
          textStyle={styles.confirmText}
        />
      </EarlyTapGuard>
    </ScrollViewWithScrollContext>
  );
}

/**
 * The buttons stand at the right end, and move to separate lines if their labels do not fit side
 * by side. `columnGap` applies only between buttons on the same line.
 */
const styles = StyleSheet.create({
  container: { padding: 20, gap: 20 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', columnGap: 20 },
  cancelText: { fontSize: 16, color: Colors.PRIMARY },
  // Makes a long label wrap instead of overflowing the drawer.
  choice: { maxWidth: '100%' },
  confirmText: { fontFamily: Fonts.BOLD },
});
