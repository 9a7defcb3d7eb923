/*
 * Shows the settings of a single alert type, whose key comes from the route. The row is wrapped in
 * a placeholder, which gets the outcome of a fetch that is needed only if the overview couldn't
 * tell the alert's state.
 */
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { entities, modules } from '@/library';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Colors } from '@/ui/theme/Colors';
import { AlertRow } from './AlertRow';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** `key` is the alert type, such as "low_available_balance". `isUnknown` is true if the alert failed to load. */
    AlertRule: { key: string; isUnknown?: boolean };
  }
}

export function AlertRuleScreen({ route }: ScreenProps<'AlertRule'>) {
  const { t } = useL10n();
  // Callers may leave out isUnknown, and the alert is then taken as loaded.
  const { key, isUnknown = false } = route.params;
  const { title, description } = modules.alerts.useTranslatedAlert(key);
  // A key without a partition is treated as a transaction alert.
  const alertPartition = modules.alerts.getAlertPartitionFromAlertKey(key) ?? 'transaction';
  // The first argument says whether the data is present, hence the negation: isUnknown true passes
  // false, which asks for the fetch.
  const known = useFetchIfMissing(!isUnknown, entities.alerts.useGetUserAlerts({ alertPartition }));
  return (
    <FormScreen title={title} backgroundColor={Colors.NEUTRAL_GREY}>
      <ListPlaceholder
        {...known}
        errorMessage={t('alerts-error-load', 'We cannot tell which of your alerts are on. Please tap to try again.')}
      >
        <AlertRow key={key} alertKey={key} title={title} description={description} />
      </ListPlaceholder>
    </FormScreen>
  );
}
