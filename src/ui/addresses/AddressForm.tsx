/*
 * Lets the user edit an existing address and submit it with one button. `Form` holds the values
 * and checks them against `AddressSchema`, while `AddressFormPart` reaches them through the
 * enclosing form, so it has to stay inside.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { FeedCard } from '@/ui/cards/FeedCard';
import { Form } from '@/ui/forms';
import { AddressFormPart } from './AddressFormPart';
import { type AddressFormValues, AddressSchema } from './addressValues';

interface AddressFormProps {
  address: AddressFormValues;
  /**
   * A US zip code that the user typed arrives without the displayed hyphen: "054029999" for
   * "05402-9999".
   */
  onSubmit(address: AddressFormValues): unknown;
}

export function AddressForm({ address, onSubmit }: AddressFormProps) {
  const { t } = useL10n();
  return (
    <Form initialValues={address} validationSchema={AddressSchema} onSubmit={onSubmit}>
      {({ handleSubmit }) => (
        <FeedCard testID="address-section" style={styles.card}>
          <AddressFormPart testIDPrefix="form-address-" />
          <Button
            label={t('address-form-button-change', 'Change address')}
            testID="form-address-button"
            onPress={handleSubmit}
          />
        </FeedCard>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ card: { marginVertical: 8, marginHorizontal: 16 } });
