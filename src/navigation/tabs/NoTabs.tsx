/*
 * Shows how the request for the institution stands, and offers a retry and a way out if it fails.
 * The outcome decides what `NoRows` receives and whether the logout button appears.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLogoutDrawer } from '@/features/auth';
import { useL10n } from '@/l10n';
import { useFetchInstitution, useInstitutionOutcome } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { NoRows } from '@/ui/lists/NoRows';
import { Colors } from '@/ui/theme/Colors';

/** Stands in the place of all tabs until the institution has said which there are. Whoever can't be told may leave. */
export function NoTabs() {
  const { t } = useL10n();
  // This view adds the top inset itself to stay clear of the status bar: an inset of 47 gives a
  // padding of 67.
  const { top } = useSafeAreaInsets();
  const outcome = useInstitutionOutcome();
  const { send } = useFetchInstitution();
  // The button opens this drawer and doesn't log out directly.
  const logoutDrawer = useLogoutDrawer();
  return (
    <View style={[styles.screen, { paddingTop: top + 20 }]}>
      <NoRows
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
