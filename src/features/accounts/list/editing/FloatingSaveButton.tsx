/*
 * Floats a save button above the end of the list during editing. A press turns the unsaved changes
 * into one payload per request and sends them together, and a toast reports the result.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useL10n } from '@/l10n';
import { useUpdateAccountsRequests } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { Colors } from '@/ui/theme/Colors';
import { createPayloads } from './changes';
import { useEditModeContext } from './EditModeContext';

/** Space below the list, so that the button never covers an account. */
export const SAVE_BUTTON_SPACE = 90;

/** Saves the changes to all accounts together, and ends the edit mode if at least one was saved. */
export function FloatingSaveButton({ accountCount }: { accountCount: number }) {
  const { t } = useL10n();
  const { bottom } = useSafeAreaInsets();
  const { mode, changes, endAfter } = useEditModeContext();
  const { sendAll, loading } = useUpdateAccountsRequests(accountCount);
  // Passes on the changes as they were when the button was pressed. If the member taps another
  // account during the save, the context holds a different map, and `endAfter` keeps the edit mode
  // with its selection.
  const leave = () => endAfter(changes);
  // There is no handler for a complete failure, so the edit mode and the changes stay for another
  // try.
  const save = () =>
    sendAll(createPayloads(changes, mode), {
      messaging: {
        toast: {
          success: t('account-list-toast-success-edit-mode', 'Changes saved'),
          error: t('account-list-toast-error-edit-mode', 'Changes could not be saved.  Try again later.'),
          partial: t('account-list-toast-warning-edit-mode', 'Not all changes could be saved.  Review below.'),
        },
      },
      onSuccess: leave,
      onPartial: leave,
    });
  return (
    <View style={[styles.layer, { bottom: bottom + 10 }]}>
      <Button
        label={t('account-list-button-edit-mode', 'Save changes')}
        disabled={changes.size === 0}
        loading={loading}
        centeredSpinner
        onPress={save}
        style={styles.button}
      />
    </View>
  );
}

/**
 * The layer spans the width of the list, and "box-none" lets taps beside the button through to the
 * rows behind it.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 20, right: 20, pointerEvents: 'box-none' },
  button: {
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.25,
    shadowRadius: 8,
    elevation: 6,
  },
});
