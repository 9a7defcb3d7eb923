import { StyleSheet, View } from 'react-native';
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
    <View style={styles.page}>
      <TextComponent p2 semiBold>
        {t('drawer-description-update-phone', 'Update your phone number in profile settings to receive SMS alerts.')}
      </TextComponent>
      <Button label={t('drawer-button-update-phone', 'Go to my profile')} onPress={editProfile} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 32, padding: 20, paddingTop: 24 } });
