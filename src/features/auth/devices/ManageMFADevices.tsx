/*
 * Lists the member's two-factor devices and opens the drawer that adds a phone. The devices come
 * from the store, where the request puts them, and the rows report their running removals back to
 * this screen. From both it works out for each row whether another device would remain, so that
 * overlapping removals can't leave the member without one.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { useRequestMFADevices } from '@/hooks/mfa/deviceRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { selectMFADevices } from '@/store/slices/mfa';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';
import { ScreenTitle } from '@/ui/screens/ScreenTitle';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { MFADeviceRow, rowStyles } from './MFADeviceRow';
import { useAddMFADeviceDrawer } from './useAddMFADeviceDrawer';

/**
 * Adds the screen to the shared route types. `undefined` in the type allows opening it without
 * parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ManageMFADevices: { headerShown?: boolean } | undefined;
  }
}

export function ManageMFADevices() {
  const { t } = useL10n();
  const devices = useSelector(selectMFADevices);
  // The state of the request matters only while the list is empty, since `known` goes to the
  // placeholder alone. Devices that are already in the store are shown at once, whatever the
  // request is doing.
  const known = useFetchIfMissing(false, useRequestMFADevices());
  // Ids of devices whose removal is running. With devices A, B and C, while A is leaving, B can
  // still go because C stays. Once B is leaving too, C loses its button. A failed removal takes
  // its id out again, and the button returns. Each update filters the id before adding it, so it
  // is never held twice, and it starts from the latest list because several rows can report in
  // quick succession.
  const [leavingIds, setLeavingIds] = useState<readonly string[]>([]);
  // The drawer can be opened even while the devices are loading or couldn't be loaded, as its
  // button stands outside the list.
  const addDrawer = useAddMFADeviceDrawer();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <ScreenTitle title={t('mfa-devices-title', 'Two-factor authentication devices')} style={styles.head} />
      {devices.length > 0 ? (
        <View>
          {devices.map((device, index) => (
            <EarlyTapGuardRow key={device.id} index={index}>
              <MFADeviceRow
                device={device}
                // The last device can't be removed. Devices that are being removed don't count.
                allowRemove={devices.some(({ id }) => id !== device.id && !leavingIds.includes(id))}
                onLeaving={(isLeaving) =>
                  setLeavingIds((ids) => [...ids.filter((id) => id !== device.id), ...(isLeaving ? [device.id] : [])])
                }
              />
            </EarlyTapGuardRow>
          ))}
        </View>
      ) : (
        <ListPlaceholder
          {...known}
          errorMessage={t('mfa-devices-error-load', 'We cannot load your devices. Please tap to try again.')}
        >
          <TextComponent p1 testID="mfa-instructions">
            {t(
              'mfa-devices-description',
              'Two-factor authentication adds an extra layer of security to your account by verifying logins from new devices. To ensure the person logging in is you, we’ll send you a unique one-time passcode.',
            )}
          </TextComponent>
          <View style={rowStyles.row}>
            <TextComponent p1 black>
              {t('mfa-devices-label-empty', 'No devices added')}
            </TextComponent>
          </View>
        </ListPlaceholder>
      )}
      <VTouchableOpacity accessibilityRole="button" onPress={addDrawer.open} style={styles.add}>
        <Icon icon="plus-circle" size={20} color={Colors.SECONDARY} />
        <TextComponent p1 semiBold secondary shrink>
          {devices.length > 0
            ? t('mfa-devices-button-add-another', 'Add another number')
            : t('mfa-devices-button-add', 'Add phone number')}
        </TextComponent>
      </VTouchableOpacity>
    </ScrollView>
  );
}

/**
 * The spacing between the parts comes from the `gap` of `content`, so the title's own bottom
 * margin is set to 0. `paddingBottom` has to follow `PAGE` to override a value from there.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { ...PAGE, paddingBottom: 20, gap: 16 },
  head: { marginBottom: 0 },
  add: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 44 },
});
