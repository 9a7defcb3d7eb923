/*
 * Lists the alert types by section, with a loader until both the alerts and the accounts have
 * settled. One hook fetches the alerts and reports their state, and another covers the accounts
 * that the sections are built from. If either fails, the sections are still shown below a banner
 * that retries. A failed alert fetch also marks the sections as incomplete, which a failed account
 * fetch doesn't.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { afterNextFrame } from '@/hooks/afterNextFrame';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import { useNavigationFocus } from '@/hooks/useNavigationFocus';
import { useL10n } from '@/l10n';
import { entities, modules, usePrefetch } from '@/library';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { RowLoader } from '@/ui/lists/RowLoader';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { EnablePushNotifications } from '../channels/EnablePushNotifications';
import { useInstitutionAccounts } from '../fields/useInstitutionAccounts';
import { AlertSection } from './AlertSection';
import { useStaticAlertSections } from './useStaticAlertSections';

/** Fetches the alerts on each focus, because they may have changed on another screen or device. */
function useRefreshAlertsOnFocus() {
  // This instance's state is what the screen reads, so its requests show the loader and the
  // banner.
  const { send: fetchAll, ...all } = entities.alerts.useFetchAllUserAlerts();
  // Just the send function of this second instance is used. Its loading and error states aren't
  // read, so a refresh on focus doesn't replace the list with the loader.
  const refresh = entities.alerts.useFetchAllUserAlerts(true);
  // Deferred until after the first frame, because three requests would delay it.
  useEffect(() => afterNextFrame(fetchAll), [fetchAll]);
  // Turns false during a retry, so the banner goes away while the request runs.
  const hasFailed = all.error && !all.loading;
  // After a failure, focus repeats the tracked fetch instead of the silent one, so that its result
  // can clear the error.
  useNavigationFocus({ onFocus: hasFailed ? fetchAll : refresh.send });
  return { ...all, hasFailed, reload: fetchAll };
}

/** The list of all alert types. Active alerts have an "On" tag. */
export function UserAlertsScreen() {
  const { t } = useL10n();
  const sendAhead = usePrefetch();
  // Prefetches the custom alerts, because the member may open their screen next.
  useEffect(() => runWhenIdle(() => sendAhead(entities.customAlerts.customAlertAPI.getAlerts())), [sendAhead]);
  const { status, loading, hasFailed, reload } = useRefreshAlertsOnFocus();
  const accounts = Object.values(useInstitutionAccounts());
  // The argument tells whether accounts are already present.
  const known = useFetchAccountsIfMissing(accounts.length > 0);
  const sections = [...modules.alerts.useAlertSections(accounts), ...useStaticAlertSections()];
  // The first fetch is deferred by a frame, so at first nothing is loading yet. Without the idle
  // check, rows would briefly appear without their tags.
  const isAwaited = status === 'idle' || loading || known.outcome === 'awaited';
  return (
    <FormScreen title={t('alerts-title-alerts', 'Alerts')} backgroundColor={Colors.NEUTRAL_GREY}>
      {isAwaited ? (
        <RowLoader count={3} nestedPaddingFactor={1} />
      ) : (
        <View style={styles.sections}>
          <ErrorBanner
            visible={hasFailed || known.outcome === 'failed'}
            message={t('alerts-error-load', 'We cannot tell which of your alerts are on. Please tap to try again.')}
            reload={() => {
              reload();
              // The alerts are fetched again on each retry, but the accounts only if they were
              // what failed.
              if (known.outcome === 'failed') {
                known.reload();
              }
            }}
          />
          <EnablePushNotifications />
          {sections.map(({ section, sectionKey, items }) => (
            <AlertSection
              key={sectionKey}
              title={section}
              sectionKey={sectionKey}
              items={items}
              isIncomplete={hasFailed}
            />
          ))}
        </View>
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ sections: { gap: 24 } });
