/*
 * Lists the wire templates as radio cards and passes the selected one on to the details step
 * through the state of the wire templates module. The templates and the accounts are fetched if
 * missing, and their two outcomes are merged into one, which decides between the loading dots, the
 * cards, the error banner and the offer to set up a template. The selection is reset when the
 * screen unmounts.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFetchAccountsIfMissing } from '@/hooks/accounts/useFetchAccountsIfMissing';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useStableCallback } from '@/hooks/useStableCallback';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ErrorBanner } from '@/ui/lists/ErrorBanner';
import { LongList } from '@/ui/lists/LongList';
import { Header } from '@/ui/money/Header';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { FormScreen } from '@/ui/screens/FormScreen';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';
import { Colors } from '@/ui/theme/Colors';
import { NoTemplates } from '../NoTemplates';
import { useFetchTemplatesIfMissing } from '../useFetchTemplatesIfMissing';
import { FedwireTemplatePreview } from './FedwireTemplatePreview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    FedwireTemplateSelector: undefined;
  }
}

/** Step 2 of sending a wire from a template: selecting the template. */
export function TemplateSelector() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const { sortedFedwireTemplateIds, selectedTemplateId, onSelectTemplate, showManageTemplatesUI, resetForm } =
    modules.wireTemplates.useTemplateSelector();
  const hasTemplates = sortedFedwireTemplateIds.length > 0;
  const templates = useFetchTemplatesIfMissing();
  // Templates can't be listed before the member's accounts are loaded.
  const accounts = useFetchAccountsIfMissing(hasTemplates);
  // Until the accounts are answered, their outcome counts, and afterwards that of the templates.
  // If the accounts have failed and the templates are answered, the banner appears and its reload
  // repeats the request for the accounts.
  const { outcome, reload } = accounts.outcome === 'answered' ? templates : accounts;
  const isLoading = outcome === 'awaited';
  // Kept in a ref, because the time of a selection has to survive renders but must not cause one.
  const chosenAt = useRef(0);
  // A tap on another card passes at once. A repeated tap on the selected card passes only after
  // DOUBLE_TAP_MS, counted from the last tap that was accepted, since ignored taps don't renew the
  // time.
  const select = useStableCallback((id: string) => {
    // Ignores the second tap of a double tap, which would deselect the template.
    if (id !== selectedTemplateId || performance.now() - chosenAt.current > DOUBLE_TAP_MS) {
      // Comes from a monotonic clock, so a change of the device's time can't distort the interval.
      chosenAt.current = performance.now();
      onSelectTemplate(id);
    }
  });
  useEffect(() => resetForm, [resetForm]);

  const title = t('wire-template-title-templates', 'Templates');
  // The button stays enabled without a selection, so that pressing it can explain what is missing.
  const proceed = () => {
    if (selectedTemplateId) {
      navigate('FedwireTemplateDetailsSelector');
    } else {
      const message = t('wire-template-toast-error-select', 'Please select a template.');
      throwToast({ kind: 'error', message, uniqueId: 'select-fedwire-template' });
    }
  };
  // After a failure, cards that are already known stay visible next to the banner. The offer to
  // set up a template waits for an answer, so a failed request isn't presented as an empty list.
  return (
    <FormScreen
      footer={<Button label={t('wire-button-continue', 'Continue')} disabled={isLoading} onPress={proceed} />}
    >
      <Header title={title} step={2} />
      {showManageTemplatesUI && (
        <Button
          type="plain"
          label={t('wire-template-button-manage', 'Manage templates')}
          disabled={isLoading}
          onPress={() => navigate('WireTemplates')}
          style={styles.manage}
        />
      )}
      {isLoading && (
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('wire-template-label-loading', 'Loading templates')}
          style={styles.loader}
        >
          <BouncingDots size={48} color={Colors.DARK_GREY} />
        </View>
      )}
      {!isLoading && hasTemplates && (
        <LongList
          accessibilityRole="radiogroup"
          accessibilityLabel={title}
          items={sortedFedwireTemplateIds.map((id) => ({ id, isSelected: id === selectedTemplateId }))}
          renderRow={({ id, isSelected }) => (
            <FedwireTemplatePreview templateId={id} selected={isSelected} onSelect={select} />
          )}
          style={styles.cards}
        />
      )}
      <ErrorBanner
        visible={outcome === 'failed'}
        message={t('wire-template-error-load', 'Your templates could not be loaded. Tap to try again.')}
        reload={reload}
      />
      {outcome === 'answered' && !hasTemplates && (
        <NoTemplates
          type="primaryTransparent"
          label={t('wire-template-button-set-up', 'Set up a template')}
          onPress={() => navigate('AddOrEditTemplate')}
        />
      )}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  manage: { alignSelf: 'flex-start', marginBottom: 24 },
  loader: { alignItems: 'center', paddingVertical: 48 },
  cards: { gap: 16, marginBottom: 16 },
});
