/*
 * Lets a member request a cashier's check for an amount typed in dollars, to be mailed to the
 * address on file. The amount is kept in the form as text and converted by `readAmount`, both for
 * validation and for the request. The address comes from its own hook and controls the button as
 * well as the text below the field.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { dollarsToCents } from '@/library';
import { bindField, Form } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KATextInput } from '@/ui/keyboard';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import type { ServiceProps } from '../returnsToAccountOverview';
import { useCashiersCheckAddress } from './useCashiersCheckAddress';
import { useCashiersCheckApi } from './useCashiersCheckApi';

interface CheckForm {
  /** Amount in dollars, such as "12.34". */
  amount?: string;
}

export function RequestCashiersCheck({ route, ...callbacks }: ServiceProps) {
  const { t } = useL10n();
  // Without an address the button is disabled, since there is nowhere to mail the check. `known`
  // goes to the placeholder, which stands in for the address until there is one.
  const { address, known } = useCashiersCheckAddress();
  // The callbacks are the remaining props of the service, handed on unchanged.
  const { request } = useCashiersCheckApi(route.params.id, callbacks);
  const [form, setForm] = useState<CheckForm>({});
  // The text "12.34" becomes the number 12.34 and then 1234 cents. An empty or absent amount
  // counts as 0, because `Number(undefined)` would be NaN, and NaN is neither below nor equal to
  // 0.
  const readAmount = ({ amount }: CheckForm) => dollarsToCents(Number(amount || 0));

  return (
    <FormScreen title={t('account-service-title-request-cashiers-check', "Request a cashier's check")}>
      <Form
        data={form}
        onChange={setForm}
        actions={{
          label: t('account-service-button-request-cashiers-check-cta', 'Request check'),
          centeredSpinner: true,
          isDisabled: !address,
          // Hides the keyboard first, and returns the result of `request` to the form.
          onSubmit: () => {
            Keyboard.dismiss();
            return request(readAmount(form));
          },
        }}
        testID="requestCheck-form"
        style={styles.form}
      >
        <InputMasked
          {...bindField('amount', {
            label: t('account-service-input-request-cashiers-check-placeholder', 'Amount'),
            // Reads the data it is given with the same conversion as the submission, so what is
            // checked is what is sent. An untouched field and "0.00" both give 0 and show the
            // message. A valid amount gives `false`, which means no error.
            validate: (data: CheckForm) =>
              readAmount(data) <= 0 && t('general-form-must-be-filled-error', 'Must be filled in'),
          })}
          type="currency"
          renderTextInput={KATextInput}
          testID="request-check-amount"
        />
        <View style={styles.address}>
          {address ? (
            <TextComponent p2 mediumGrey testID="request-check-address">
              {`${t(
                'account-service-description-request-cashiers-check-with-address',
                'This check will be mailed to the address on file:',
              )}\n${address}`}
            </TextComponent>
          ) : (
            <ListPlaceholder
              {...known}
              count={1}
              errorMessage={t(
                'account-service-error-request-cashiers-check-address',
                'We cannot load your address. Please tap to try again.',
              )}
            >
              <TextComponent p2 mediumGrey testID="request-check-address">
                {t(
                  'account-service-description-request-cashiers-check-without-address',
                  'There is no address on file so checks cannot be mailed to you',
                )}
              </TextComponent>
            </ListPlaceholder>
          )}
        </View>
      </Form>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ form: { marginTop: 20 }, address: { marginBottom: 20 } });
