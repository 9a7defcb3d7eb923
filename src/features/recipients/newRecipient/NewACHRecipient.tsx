/*
 * Collects the type, name and nickname of a new recipient and creates them at the bank. On success
 * the recipient is selected in the payment's recipient form, the drawer's opener is notified and
 * the drawer closes, in this order. Two separate forms are involved: one for the profile that is
 * typed here, and one that holds the selection.
 */
import { StyleSheet } from 'react-native';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useIgnoreWhileRunning } from '@/hooks/useIgnoreWhileRunning';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { DrawerEventNames, type DrawerScreenProps } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { NameInput } from '@/ui/inputs/NameInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { TextComponent } from '@/ui/text/TextComponent';

export function NewACHRecipient({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const { form, handleSubmit, errorMessage } = entities.recipients.useRecipientProfileForm();
  const { setFieldValue } = entities.recipients.ACHPaymentRecipientForm.useForm();
  const hasLeft = useIsUnmounted();
  // Further taps are ignored while a submission is running, so a double tap doesn't create the
  // recipient twice.
  const { start: create, isRunning } = useIgnoreWhileRunning(() =>
    handleSubmit(({ id }) => {
      // After leaving this screen, the member may have selected another recipient.
      if (hasLeft()) {
        // The recipient exists at this point. Only the selection, the event and the closing are
        // skipped.
        return;
      }
      // Ids are strings in the store, but may be numbers in the response.
      setFieldValue('selectedRecipientId', String(id));
      emit(DrawerEventNames.onSuccess, {});
      close();
    }),
  );
  const types = [
    { id: 'person', label: t('ach-payments-new-recipient-type-person', 'Person') },
    { id: 'business', label: t('ach-payments-new-recipient-type-business', 'Business') },
  ] as const;
  // Kept in a constant because its error is combined with the general one: the nickname's own
  // error wins, otherwise the message for the whole form appears below this last input.
  const nickname = formAdapters.input(form, 'nickname');
  return (
    <FormScreen
      footer={
        <Button
          label={t('ach-payments-new-recipient-submit', 'Create recipient')}
          loading={isRunning}
          centeredSpinner
          onPress={create}
        />
      }
    >
      <Subheading text={t('ach-payments-new-recipient-header', 'Profile details')} />
      <RadioButtons options={types} scrollEnabled={false} {...formAdapters.radio(form, 'type')} style={styles.types} />
      <NameInput
        label={t('ach-payments-new-recipient-name', 'Recipient name')}
        returnKeyType="done"
        {...formAdapters.input(form, 'name')}
      />
      <NameInput
        label={t('ach-payments-new-recipient-nickname', 'Nickname (optional)')}
        returnKeyType="done"
        {...nickname}
        error={nickname.error || errorMessage}
      />
      <TextComponent p2 mediumGrey style={styles.caption}>
        {t('ach-payments-new-recipient-internal-only', 'Internal only')}
      </TextComponent>
    </FormScreen>
  );
}

/**
 * The negative margin pulls the caption up towards the nickname input that it belongs to.
 */
const styles = StyleSheet.create({ types: { marginBottom: 16 }, caption: { marginTop: -8 } });
