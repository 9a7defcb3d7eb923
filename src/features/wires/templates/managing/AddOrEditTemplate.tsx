import { useNavigation } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { INPUT_HIT_SLOP } from '@/constants';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useGoBackFromHere } from '@/hooks/navigation/useGoBackFromHere';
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
    /** Without an id it is a new template. */
    AddOrEditTemplate: { templateId?: string } | undefined;
  }
}

/** Asks for everything that a template says. */
export function AddOrEditTemplate({ route }: ScreenProps<'AddOrEditTemplate'>) {
  const templateId = route.params?.templateId;
  const goBack = useGoBackFromHere();
  const { setOptions } = useNavigation();
  const { form, wireReasons, onRemoveRecipient, onSubmit, loading } =
    modules.wireTemplates.useAddOrCreateTemplateForm(templateId);
  const { resetForm } = form;
  const { wireRecipientId } = form.values;
  const headerTitle = templateId ? 'Edit template' : 'New template';
  useLayoutEffect(() => setOptions({ headerTitle }), [setOptions, headerTitle]);
  useEffect(() => resetForm, [resetForm]);
  return (
    <FormScreen footer={<Button label="Save" loading={loading} centeredSpinner onPress={() => onSubmit(goBack)} />}>
      <Subheading text="Recipient details" />
      {wireRecipientId ? (
        <>
          <RecipientPreview recipientId={wireRecipientId} />
          <Button
            type="plain"
            label="Remove"
            hitSlop={INPUT_HIT_SLOP}
            onPress={onRemoveRecipient}
            style={styles.remove}
          />
        </>
      ) : (
        <SelectWireRecipient
          selectorType="floatingLabel"
          label="Recipient"
          {...formAdapters.select(form, 'wireRecipientId')}
        />
      )}
      <ItemSeparator />
      <Subheading text="Template details" />
      <KATextInput label="Template name" {...formAdapters.input(form, 'name')} />
      <SelectInternalSourceAccount
        selectorType="floatingLabel"
        label="Funding account"
        {...formAdapters.select(form, 'sourceAccountId')}
      />
      <WireReasonSelector
        selectorType="floatingLabel"
        label="Wire reason (optional)"
        placeholder="Wire reason (optional)"
        wireReasons={wireReasons}
        {...formAdapters.select(form, 'wireReason')}
      />
      <FloatingAmountInput label="Amount (optional)" {...formAdapters.amountInput(form, 'amount')} />
      <KATextInput label="Memo (optional)" {...formAdapters.input(form, 'memo')} />
      <TextComponent p2 mediumGrey>
        If optional fields are set, the sender will not be able to edit them.
      </TextComponent>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ remove: { alignSelf: 'flex-start', marginVertical: 16 } });
