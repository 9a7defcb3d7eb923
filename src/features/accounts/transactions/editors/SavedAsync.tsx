/*
 * Announces the progress of an automatic save. A save that starts sets `isRecent`, which outlasts
 * `loading` by a fixed delay; in that time "Saved" can be shown. A note that was merely loaded
 * shows nothing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SAVED_ASYNC_VANISH_DELAY } from '@/constants';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface SavedAsyncProps {
  loading: boolean;
  error: boolean;
  /** True if the bank has stored the displayed value. */
  isStored: boolean;
}

/** "Saving" during an automatic save, then "Saved" for a moment. */
export function SavedAsync({ loading, error, isStored }: SavedAsyncProps) {
  const { t } = useL10n();
  const [isRecent, setIsRecent] = useState(false);
  if (loading && !isRecent) {
    // Set during rendering, and guarded by `!isRecent`, without which it would render endlessly.
    setIsRecent(true);
  }
  useEffect(() => {
    if (loading || !isRecent) {
      return;
    }
    // The delay starts when loading ends. A new save clears the timer, so an old one can't cut the
    // next "Saved" short.
    const timer = setTimeout(() => setIsRecent(false), SAVED_ASYNC_VANISH_DELAY);
    return () => clearTimeout(timer);
  }, [loading, isRecent]);

  // `isStored` is false as soon as the member types again, which hides "Saved" before the next
  // save starts.
  const isSaved = !loading && isRecent && isStored && !error;
  return (
    <View aria-live="polite" testID="saved-async" style={styles.mark}>
      {isSaved && <Icon aria-hidden icon="check" size={18} color={Colors.MEDIUM_GREY} />}
      {(loading || isSaved) && (
        <TextComponent p2 mediumGrey>
          {loading ? t('transaction-label-saving', 'Saving') : t('transaction-label-saved', 'Saved')}
        </TextComponent>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ mark: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
