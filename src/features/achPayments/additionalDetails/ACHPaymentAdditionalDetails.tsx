/*
 * Collects the transaction type, an optional entry description and an internal note before the
 * review. The two text inputs write to the form that `useAdditionalDetails` returns, and its
 * `onContinue` handles the press on Continue. The button shows its spinner while the sudo context
 * is prompting.
 */
import { StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { formAdapters } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { ACHTransactionTypeSelector } from '../transactionType/ACHTransactionTypeSelector';
import { useLearnSecCodesDrawer } from '../transactionType/useLearnSecCodesDrawer';
import { useTotalSteps } from '../useTotalSteps';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ACHPaymentAdditionalDetails: undefined;
  }
}

/** Step 3 of an ACH payment, if scheduling is enabled. */
export function ACHPaymentAdditionalDetails() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { handleCallback, prompting } = useSudoContext();
  // The note is bound to `memo`, whereas the input labelled as a memo in `PaymentDetails` is bound
  // to `description`. They are separate form fields, so keep the two names apart.
  const { form, onContinue } = modules.achPayments.useAdditionalDetails();
  const { open: learn } = useLearnSecCodesDrawer();
  // Passed to `onContinue` twice: as it is, and wrapped by `handleCallback`. Both routes lead to
  // the same screen, so the next step is changed in this one place.
  const openReview = () => navigate('ACHPaymentReview');
  // `useTotalSteps` is a hook called inside the JSX, so an early return must not be added above
  // this line.
  return (
    <FormScreen
      footer={
        <Button
          label={t('ach-details-continue', 'Continue')}
          onPress={() => onContinue(openReview, handleCallback(openReview))}
          loading={prompting}
          centeredSpinner
        />
      }
    >
      <Header
        title={t('header-transfer-additional-details', 'Additional details')}
        step={3}
        maxSteps={useTotalSteps()}
      />
      <ACHTransactionTypeSelector />
      <Button type="plain" label={t('ach-details-learn-more', 'Learn more')} onPress={learn} style={styles.link} />
      <KATextInput
        label={t('ach-details-entry-description', 'Entry description (optional)')}
        maxLength={modules.achPayments.MAX_ENTRY_DESC_LENGTH}
        {...formAdapters.input(form, 'entryDesc')}
      />
      <Subheading text={t('ach-payment-review-internal-details-header', 'Internal details')} />
      <KATextInput
        label={t('ach-details-note', 'Note (optional)')}
        maxLength={modules.achPayments.MAX_MEMO_LENGTH}
        {...formAdapters.input(form, 'memo')}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ link: { alignSelf: 'flex-start', marginBottom: 20 } });
