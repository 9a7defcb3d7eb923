/*
 * Gives the profile forms a shared Save button, whose spinner follows `loading`. Screen readers
 * announce the longer "Save your changes", which tests also use to find it.
 */
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';

export function SaveButton({ loading, onPress }: { loading: boolean; onPress(): void }) {
  const { t } = useL10n();
  return (
    <Button
      label={t('edit-profile-button-label-save', 'Save')}
      accessibilityLabel={t('edit-profile-button-label-verbose-save', 'Save your changes')}
      accessibilityHint={t('edit-profile-button-hint-save', 'Tap to save your latest changes')}
      loading={loading}
      centeredSpinner
      onPress={onPress}
    />
  );
}
