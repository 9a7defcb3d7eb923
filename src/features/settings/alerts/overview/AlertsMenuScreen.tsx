/*
 * Offers a plain menu with two rows, which lead to the security alerts and the custom alerts.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { ItemCell } from '@/ui/lists/ItemCell';
import { Colors } from '@/ui/theme/Colors';

export function AlertsMenuScreen() {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { navigate } = useNavigate();
  const headerTitle = t('screen-title-alerts-menu', 'Manage alerts');
  // The title is set from an effect, because changing navigation options during render would
  // update another component. Having headerTitle as a dependency sets it again when the
  // translation changes.
  useEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  return (
    <View style={styles.screen}>
      <ItemCell showDisclosureIndicator onPress={() => navigate('SecurityAlerts')}>
        {t('enhanced-alert-item-title-security-alerts', 'Security alerts')}
      </ItemCell>
      <ItemCell showDisclosureIndicator onPress={() => navigate('CustomAlerts')}>
        {t('enhanced-alert-item-title-custom-alerts', 'Custom alerts')}
      </ItemCell>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.NEUTRAL_GREY } });
