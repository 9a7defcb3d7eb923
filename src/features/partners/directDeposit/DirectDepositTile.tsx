/*
 * Advertises direct deposit in a tile that opens the landing screen. The container hook gathers
 * the feature status, the institution's name and the translated title, and from these decides
 * whether there is a tile at all. The component then renders either the tile or nothing.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useDirectDepositFeatureStatus } from './useDirectDepositFeatureStatus';

function useDirectDepositTileContainer() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { enabled } = useDirectDepositFeatureStatus();
  // The empty object lets the destructuring work while there is no institution; both names are
  // then undefined and `institutionName` becomes an empty text. Otherwise the short name wins, and
  // an empty short name with the long name "Example Credit Union" gives "Example Credit Union".
  const { short_name, long_name } = useInstitution() ?? {};
  const title = t('direct-deposit-transfers-tile-title', '💵 Direct Deposit');
  return {
    title,
    // An institution can hide the tile by translating its title as an empty text.
    isTileVisible: enabled && title !== '',
    institutionName: short_name || long_name || '',
    goToDirectDeposit: () => navigate('DirectDeposit'),
  };
}

export function DirectDepositTile() {
  const { t } = useL10n();
  const { title, isTileVisible, institutionName, goToDirectDeposit } = useDirectDepositTileContainer();
  // This check follows the hooks because React requires them to run in the same order on each
  // render, whether the tile is visible or not.
  if (!isTileVisible) {
    return null;
  }
  return (
    <VTouchableOpacity onPress={goToDirectDeposit} style={styles.tile}>
      <View style={styles.texts}>
        <TextComponent small dark>
          {title}
        </TextComponent>
        <TextComponent p1 semiBold black>
          {t('direct-deposit-transfers-tile-body', `Get paid into your ${institutionName} account today!`, {
            institutionName,
          })}
        </TextComponent>
        <TextComponent p2 dark>
          {t('direct-deposit-transfers-tile-footer', 'Get set up in under 5 minutes.')}
        </TextComponent>
      </View>
      <Icon aria-hidden icon="chevron-right" size={24} color={Colors.DARK_GREY} />
    </VTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    padding: 20,
    borderRadius: 8,
    backgroundColor: Colors.SUBDUED.PRIMARY_10,
  },
  texts: { flex: 1, gap: 4 },
});
