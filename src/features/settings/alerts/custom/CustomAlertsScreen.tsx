/*
 * Shows the member's custom alerts as cards, or a placeholder while they are awaited, failed or
 * empty. The container hook supplies the alerts together with one outcome that covers both the
 * alerts and the accounts. Each row's type and query go through renderTerms, and the resulting
 * sentence becomes the card's content. A deletion goes back to the container hook by id, which
 * then fetches the list again.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import type { RootState } from '@/store/reducers';
import { Button } from '@/ui/buttons/Button';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { LongList } from '@/ui/lists/LongList';
import { FormScreen } from '@/ui/screens/FormScreen';
import { EarlyTapGuardRow } from '@/ui/taps/EarlyTapGuard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useInstitutionAccounts } from '../fields/useInstitutionAccounts';
import { CustomAlert } from './CustomAlert';
import { useCustomAlertsContainer } from './useCustomAlertsContainer';
import { useRenderAlertTerms } from './useRenderAlertTerms';

/**
 * Merges the route into the shared parameter map. This affects types only and registers no screen
 * at run time.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    CustomAlerts: object | undefined;
  }
}

export function CustomAlertsScreen() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // The outcome is "answered" only if both requests are. Otherwise it is the first one that isn't,
  // with the alerts checked before the accounts.
  const { customAlerts, outcome, reload, deleteLoading, onDeleteAlert } = useCustomAlertsContainer();
  const { renderTerms } = useRenderAlertTerms();
  const hasWatchable = modules.alerts.useHasAlertableAccount(Object.values(useInstitutionAccounts()));
  // Until the accounts are loaded, the button is shown in case one of them supports alerts.
  const canCreate = useSelector(({ accounts }: RootState) => !accounts.didFetch) || hasWatchable;
  // Both parts matter. Alerts that are already present stay hidden while the accounts are awaited,
  // since their sentences need account names. An answered but empty list falls through to
  // ListPlaceholder, whose child is the "No custom alerts" text.
  const hasRows = outcome === 'answered' && customAlerts.length > 0;
  return (
    <FormScreen
      title={t('screen-title-custom-alerts', 'Custom alerts')}
      backgroundColor={Colors.NEUTRAL_GREY}
      footer={
        canCreate && (
          <Button
            label={t('custom-alerts-button-create', 'Create alert')}
            accessibilityLabel={t('custom-alerts-a11y-label-create', 'Create an alert')}
            onPress={() => navigate('CreateCustomAlert')}
          />
        )
      }
    >
      {hasRows ? (
        <LongList
          items={customAlerts}
          lowestRow={LOWEST_ALERT}
          renderRow={({ id, alert_type, query }, index) => (
            <EarlyTapGuardRow index={index}>
              <CustomAlert isDeleting={deleteLoading} onDelete={() => onDeleteAlert(id)}>
                {renderTerms(alert_type, query)}
              </CustomAlert>
            </EarlyTapGuardRow>
          )}
          style={styles.alerts}
        />
      ) : (
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('custom-alerts-error-load', 'We cannot load your alerts. Please tap to try again.')}
          reload={reload}
        >
          <TextComponent dark>{t('custom-alerts-label-no-alerts', 'No custom alerts created.')}</TextComponent>
        </ListPlaceholder>
      )}
    </FormScreen>
  );
}

/** Minimum height of a row, with one line of text above the Delete button. */
const LOWEST_ALERT = 90;

const styles = StyleSheet.create({ alerts: { gap: 12 } });
