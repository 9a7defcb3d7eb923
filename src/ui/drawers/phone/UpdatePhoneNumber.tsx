/*
 * Tells the member how to get a phone number into the profile. If members can add one themselves,
 * the page offers a button that emits `EDIT_PROFILE` and closes. Otherwise it shows only a text.
 * The page doesn't navigate, which is left to `useUpdatePhoneDrawer`.
 */
import { StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import type { DrawerScreenProps } from '../protocol';

export const EDIT_PROFILE = 'editProfile';

export function UpdatePhoneNumber({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  // The event must precede `close`, because the opener decides on "close" whether to navigate, and
  // by then it must know of the request.
  const editProfile = () => {
    emit(EDIT_PROFILE);
    close();
  };
  // Without this feature, the profile has no field for adding a phone number.
  const canAddPhone = useFeature().featureEnabled('phone_change');
  // Without the button, nothing here emits `EDIT_PROFILE`, so closing the drawer leaves the member
  // on the same screen.
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <TextComponent p2 semiBold>
        {canAddPhone
          ? t('drawer-description-update-phone', 'Update your phone number in profile settings to receive SMS alerts.')
          : t('drawer-description-ask-for-phone', 'Please ask us to add your phone number.')}
      </TextComponent>
      {canAddPhone && <Button label={t('drawer-button-update-phone', 'Go to my profile')} onPress={editProfile} />}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ page: { gap: 32, padding: 20, paddingTop: 24 } });
