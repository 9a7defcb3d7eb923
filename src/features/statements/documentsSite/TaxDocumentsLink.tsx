/*
 * Renders a plain text button that requests the signed URL for tax documents through
 * useDocumentsSite, which opens the site or shows the error message.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { API, useDocumentsSite } from './useDocumentsSite';

function useTaxDocumentsContainer() {
  const { t } = useL10n();
  return useDocumentsSite({
    action: API.fetchSSODataForTaxDocuments(),
    errorMessage: t('tax-documents-toast-error', 'Tax documents are not available at this time.'),
    report: 'taxDocumentsSSO',
    eventName: 'tap_sso_tax_documents',
  });
}

export function TaxDocumentsLink() {
  const { t } = useL10n();
  // Only onPress is taken, because this link has no loading state to show, unlike an account row.
  const { onPress } = useTaxDocumentsContainer();
  return (
    <Button
      type="plain"
      label={t('tax-documents-button-open', 'Tax documents')}
      textStyle={styles.text}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ text: { fontSize: 16 } });
