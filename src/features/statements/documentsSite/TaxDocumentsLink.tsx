import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { API, useDocumentsSite } from './useDocumentsSite';

function useTaxDocumentsContainer() {
  return useDocumentsSite({
    action: API.fetchSSODataForTaxDocuments(),
    errorMessage: 'Tax documents are not available at this time.',
    report: 'taxDocumentsSSO',
    eventName: 'tap_sso_tax_documents',
  });
}

export function TaxDocumentsLink() {
  const { onPress } = useTaxDocumentsContainer();
  return <Button type="plain" label="Tax documents" textStyle={styles.text} onPress={onPress} />;
}

const styles = StyleSheet.create({ text: { fontSize: 16 } });
