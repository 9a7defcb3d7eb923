/*
 * Shows one form for both creating and editing a wire template, depending on whether the route
 * carries a template id. The values, the submit logic and the loading state live in a library
 * hook, and the adapters bind each input to a value by its name. The recipient part switches
 * between a selector and a preview as the recipient id is set or cleared. Leaving the screen
 * resets the form.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { INPUT_HIT_SLOP } from '@/constants';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useGoBackIfFocused } from '@/hooks/navigation/useGoBackIfFocused';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { SelectInternalSourceAccount, WireReasonSelector } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { SelectWireRecipient } from '../../recipients/SelectWireRecipient';
import { RecipientPreview } from './RecipientPreview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** `templateId` is undefined for a new template. */
    AddOrEditTemplate: { templateId?: string } | undefined;
  }
}

export function AddOrEditTemplate({ route }: ScreenProps<'AddOrEditTemplate'>) {
  const { t } = useL10n();
  // The params as a whole are undefined when the screen is opened without any, as the button for a
  // new template does.
  const templateId = route.params?.templateId;
  const goBack = useGoBackIfFocused();
  const { setOptions } = useNavigation();
  // All the inputs below work on this one form object. The id decides whether the hook deals with
  // an existing template or a new one.
  const { form, wireReasons, onRemoveRecipient, onSubmit, loading } =
    modules.wireTemplates.useAddOrCreateTemplateForm(templateId);
  const { resetForm } = form;
  // Read from the form, not from the route, so the recipient part follows each selection and
  // removal at once.
  const { wireRecipientId } = form.values;
  const headerTitle = templateId
    ? t('wire-template-title-edit', 'Edit template')
    : t('wire-template-title-new', 'New template');
  // Serves as both label and placeholder of the selector, hence the constant.
  const reasonLabel = t('wire-template-label-reason-optional', 'Wire reason (optional)');
  // A layout effect runs before the screen is painted, so the header doesn't first appear with
  // another title.
  useLayoutEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  // Returns resetForm as the cleanup instead of calling it: nothing happens on mount, and the form
  // is reset on unmount. The cleanup also runs when resetForm changes identity, so the function
  // has to stay stable between renders, or the member's input would be lost while typing.
  useEffect(() => resetForm, [resetForm]);
  // With a recipient id the preview and the Remove button replace the selector, so another
  // recipient is chosen by removing the current one first. The reason selector is left out if
  // there are no reasons to offer. The Save button passes goBack to onSubmit as a callback and
  // doesn't call it itself, so pressing Save alone doesn't close the screen.
  return (
    <FormScreen
      footer={
        <Button
          label={t('wire-template-button-save', 'Save')}
          loading={loading}
          centeredSpinner
          onPress={() => onSubmit(goBack)}
        />
      }
    >
      <Subheading text={t('wire-template-title-recipient-details', 'Recipient details')} />
      {wireRecipientId ? (
        <>
          <RecipientPreview recipientId={wireRecipientId} />
          <Button
            type="plain"
            label={t('wire-template-button-remove-recipient', 'Remove')}
            hitSlop={INPUT_HIT_SLOP}
            onPress={onRemoveRecipient}
            style={styles.remove}
          />
        </>
      ) : (
        <SelectWireRecipient
          selectorType="floatingLabel"
          label={t('wire-template-label-recipient', 'Recipient')}
          {...formAdapters.select(form, 'wireRecipientId')}
        />
      )}
      <ItemSeparator />
      <Subheading text={t('wire-template-title-template-details', 'Template details')} />
      <KATextInput label={t('wire-template-label-name', 'Template name')} {...formAdapters.input(form, 'name')} />
      <SelectInternalSourceAccount
        selectorType="floatingLabel"
        label={t('wire-template-label-funding-account', 'Funding account')}
        {...formAdapters.select(form, 'sourceAccountId')}
      />
      {wireReasons.length > 0 && (
        <WireReasonSelector
          selectorType="floatingLabel"
          label={reasonLabel}
          placeholder={reasonLabel}
          wireReasons={wireReasons}
          {...formAdapters.select(form, 'wireReason')}
        />
      )}
      <FloatingAmountInput
        label={t('wire-template-label-amount-optional', 'Amount (optional)')}
        {...formAdapters.amountInput(form, 'amount')}
      />
      <KATextInput
        label={t('wire-template-label-memo-optional', 'Memo (optional)')}
        {...formAdapters.input(form, 'memo')}
      />
      <TextComponent p2 mediumGrey>
        {t(
          'wire-template-description-optional',
          'If optional fields are set, the sender will not be able to edit them.',
        )}
      </TextComponent>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ remove: { alignSelf: 'flex-start', marginVertical: 16 } });
