import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLogoutDrawer } from '@/features/auth';
import { useL10n } from '@/l10n';
import { useFetchInstitution, useInstitutionFetchOutcome } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { Colors } from '@/ui/theme/Colors';

/** Delays the loading state, so that it doesn't flash before a fast response. */
const LOADER_DELAY_MS = 300;

/** Replaces the tabs until the institution's record is loaded. */
export function TabsPlaceholder() {
  const [isNoticed, setIsNoticed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsNoticed(true), LOADER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isNoticed ? <TabsLoadingState /> : <View style={styles.screen} />;
}

/** After an error, the member can retry or log out. */
function TabsLoadingState() {
  const { t } = useL10n();
  const { top } = useSafeAreaInsets();
  // A response without tabs counts as an error, because the member has no screen to open.
  const outcome = useInstitutionFetchOutcome() === 'awaited' ? 'awaited' : 'failed';
  const { send } = useFetchInstitution();
  const logoutDrawer = useLogoutDrawer();
  return (
    <View style={[styles.screen, { paddingTop: top + 20 }]}>
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('tabs-error-message', 'We cannot load your accounts and services. Please tap to try again.')}
        reload={() => send()}
      />
      {outcome === 'failed' && (
        <Button type="plain" label={t('tabs-button-logout', 'Log out')} onPress={logoutDrawer.open} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 20, paddingHorizontal: 20, backgroundColor: Colors.WHITE },
});
