import { StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { TextComponent } from '@/ui/text/TextComponent';
import type { DrawerScreenProps } from '../protocol';

export const EDIT_PROFILE = 'editProfile';

export function UpdatePhoneNumber({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const editProfile = () => {
    emit(EDIT_PROFILE);
    close();
  };
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <TextComponent p2 semiBold>
        {t('drawer-description-update-phone', 'Update your phone number in profile settings to receive SMS alerts.')}
      </TextComponent>
      <Button label={t('drawer-button-update-phone', 'Go to my profile')} onPress={editProfile} />
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ page: { gap: 32, padding: 20, paddingTop: 24 } });
