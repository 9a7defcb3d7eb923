/*
 * Opens the share sheet on a press and turns a failure into a toast. `useIgnoreWhileRunning` wraps
 * the whole attempt, so further presses do nothing until it has ended. The toast outlives the
 * attempt that caused it, and a later success takes it back.
 */
import { memo } from 'react';
import { Platform } from 'react-native';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { shareFile } from '@/platform/shareSheet';
import type { SharedFile } from '@/platform/shareSheet.types';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';

interface ShareButtonProps {
  assetUri: string;
  /** `url` overrides `assetUri`. */
  shareOptions?: Partial<SharedFile>;
  /**
   * Defaults to the translated "Share" if undefined. An empty string is kept as it is.
   */
  accessibilityLabel?: string;
  testID?: string;
}

const HIT_SLOP = { top: 12, right: 12, bottom: 12, left: 12 };

/** Header button that opens the share sheet for a file. */
export const ShareButton = memo(function ShareButton({
  assetUri,
  shareOptions,
  accessibilityLabel,
  testID = '',
}: ShareButtonProps) {
  const { t } = useL10n();
  const failure = useErrorToast();
  // A second call would fail while the share sheet is open, and show an error.
  const { start: share } = useIgnoreWhileRunning(async () => {
    // The error isn't examined, so each cause of a failed attempt leads to the same message.
    try {
      await shareFile({ url: assetUri, ...shareOptions });
      failure.takeBack();
    } catch {
      failure.tell(t('share-error-message', 'This file could not be shared. Please try again.'));
    }
  });
  return (
    <VTouchableOpacity
      testID={testID}
      accessibilityLabel={accessibilityLabel ?? t('share-button', 'Share')}
      hitSlop={HIT_SLOP}
      onPress={share}
    >
      <Icon icon={Platform.OS === 'ios' ? 'share' : 'share-2'} size={20} />
    </VTouchableOpacity>
  );
});
