import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLogoutDrawer } from '@/features/auth';
import { useL10n } from '@/l10n';
import { useFetchInstitution, useInstitutionFetchOutcome } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { Colors } from '@/ui/theme/Colors';

/** Most banks answer sooner, and rows that come and go at once would only flash. */
const LOADER_DELAY_MS = 300;

/** Stands in the place of all tabs until the institution has said which there are. */
export function TabsPlaceholder() {
  const [isNoticed, setIsNoticed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsNoticed(true), LOADER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isNoticed ? <TabsLoadingState /> : <View style={styles.screen} />;
}

/** Whoever can't be told may leave. */
function TabsLoadingState() {
  const { t } = useL10n();
  const { top } = useSafeAreaInsets();
  // An institution that has answered without any tabs leaves the member as stranded as one that hasn't.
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
