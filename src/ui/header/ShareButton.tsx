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
  /** The file's address. */
  assetUri: string;
  /** Win over the address. */
  shareOptions?: Partial<SharedFile>;
  accessibilityLabel?: string;
  testID?: string;
}

const HIT_SLOP = { top: 12, right: 12, bottom: 12, left: 12 };

/** Hands a file to the phone's share sheet, from a header. */
export const ShareButton = memo(function ShareButton({
  assetUri,
  shareOptions,
  accessibilityLabel,
  testID = '',
}: ShareButtonProps) {
  const { t } = useL10n();
  const failure = useErrorToast();
  // A second tap would find the phone busy with the first, and be told of a failure.
  const { start: share } = useIgnoreWhileRunning(async () => {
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
