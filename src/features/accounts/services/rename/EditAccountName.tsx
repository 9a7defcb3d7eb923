/*
 * Renames an account through a form with a single field, which is prefilled with the current name.
 * A blank or unchanged name fails validation; any other is sent to the bank, and the outcome goes
 * to the callbacks as a translated message. Whether the screen closes afterwards is decided by the
 * component that supplies these callbacks.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { getServerErrorText, isReauthenticationCancelled, useUpdateAccount } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import type { ServiceProps } from '../returnsToAccountOverview';

export function EditAccountName({ route, onSuccess, onError }: ServiceProps) {
  const { id } = route.params;
  const { t } = useL10n();
  const name = useSelector((state: RootState) => selectAccountName(state, id));
  // The name from the store is only the initial value, so a later change in the store does not
  // overwrite what the member is typing.
  const [form, setForm] = useState({ name });
  const { send } = useUpdateAccount();

  // Returns the error text, or `false` for a valid name. If the account is called "Everything", an
  // empty field and "Everything" are turned down, while "Everything!" passes.
  const validate = ({ name: typed }: { name?: string }) => {
    if (!typed) {
      return t('account-service-input-edit-account-name-blank-error', 'Must not be blank');
    }
    return typed === name && t('account-service-input-edit-account-name-different-error', 'Must be different');
  };
  const save = (endSubmission: SubmitCallback) => {
    Keyboard.dismiss();
    // The form state is passed on whole as the update, so a field added to it would become part of
    // the update too.
    send(id, form, {
      onSuccess: () => onSuccess(t('account-service-toast-success-edit-account-name', 'Account name changed')),
      onError: async (error) => {
        // After a cancelled re-authentication, the form stays open without an error, so that the member can try again.
        if (!isReauthenticationCancelled(error)) {
          const text = t('account-service-toast-error-edit-account-name', 'Account name could not be changed');
          onError(await getServerErrorText(error, text));
        }
      },
      // Needed after a cancelled re-authentication above all: no callback closes the screen then,
      // and a form that is still submitting could not be sent again.
      onFinally: () => endSubmission(),
    });
  };
  return (
    <FormScreen title={t('account-service-title-edit-account-name', 'Edit your account name')}>
      <TextComponent p1 style={styles.subtitle}>
        {t('account-service-description-edit-account-name', 'This change will take effect everywhere.')}
      </TextComponent>
      <Form
        data={form}
        onChange={(patch) => setForm((known) => ({ ...known, ...patch }))}
        actions={{
          label: t('account-service-button-edit-account-name-cta', 'Save'),
          centeredSpinner: true,
          onSubmit: save,
        }}
      >
        <KATextInput
          {...bindField('name', {
            label: t('account-service-input-edit-account-name-placeholder', 'Account name'),
            validate,
          })}
          testID="edit-account-name-name"
        />
      </Form>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ subtitle: { marginBottom: 20 } });
