import { Children, memo, type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { useLatestForm } from '@/library';
import { makeField } from '@/ui/forms';
import { useEnclosingForm } from '@/ui/forms/EnclosingForm';
import { Dropdown, type DropdownProps } from '@/ui/inputs/choices/Dropdown';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { NameInput } from '@/ui/inputs/NameInput';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { KATextInput } from '@/ui/keyboard';
import {
  type AddressFormValues,
  formatAddressText,
  listCountries,
  listStates,
  sanitizeZipCode,
  withUsCountry,
} from './addressValues';

interface TextBinding {
  value?: string;
  onChangeText?(text: string): void;
  onEndEditing?(): void;
  error?: string;
}

interface AddressFormPartProps {
  /** Maximum length of the street, apartment and city. */
  maxLength?: number;
  testIDPrefix?: string;
  /** Called with the address on one line, for a review screen. */
  onDisplay?(address: string): void;
  /** Called with the form's values, initially and after each change. */
  handleChanges?(values: AddressFormValues): void;
  hideCountryCode?: boolean;
  /** Props that bind individual fields to another form. `formAdapters` returns them. */
  fieldProps?: Partial<Record<'streetAddress' | 'streetAddress2' | 'city' | 'zipCode', TextBinding>> & {
    state?: Partial<DropdownProps<string>>;
  };
  dropDownDirection?: 'BOTTOM' | 'TOP';
}

const Field = makeField<AddressFormValues>();

/** The fields of a postal address, for use inside a `Form`. `AddressSchema` contains their validation rules. */
export const AddressFormPart = memo(function AddressFormPart({
  maxLength,
  testIDPrefix = '',
  onDisplay,
  handleChanges,
  hideCountryCode = false,
  fieldProps = {},
  dropDownDirection,
}: AddressFormPartProps) {
  const { values, setValues } = useLatestForm(useEnclosingForm<AddressFormValues>().form);
  const { t } = useL10n();
  const display = formatAddressText(values);
  const tellDisplay = useEffectEvent((address: string) => onDisplay?.(address));
  const tellChanges = useEffectEvent((changed: AddressFormValues) => handleChanges?.(changed));
  useEffect(() => tellDisplay(display), [display]);
  useEffect(() => tellChanges(values), [values]);

  // Beside the city, the state field only has space for the two-letter code.
  const isStateNarrow = !useIsLargeText() && !hideCountryCode;

  const city = (
    <Field name="city">
      {(field) => (
        <NameInput
          label={t('address-form-label-city', 'City')}
          maxLength={maxLength}
          {...field}
          {...fieldProps.city}
          testID={`${testIDPrefix}city-input`}
        />
      )}
    </Field>
  );
  const state = (
    <Field name="state" validateOnChange>
      {(field) => (
        <Dropdown
          label={t('address-form-label-state', 'State')}
          items={listStates(isStateNarrow, testIDPrefix)}
          hasDifferentLabels
          disableDeselect
          dropDownDirection={dropDownDirection}
          dropDownContainerStyle={isStateNarrow && styles.wideList}
          viewStyle={!field.error && styles.apart}
          {...field}
          onChangeValue={(code) => {
            field.onChangeValue(code);
            setValues(withUsCountry);
          }}
          {...fieldProps.state}
          testID={`${testIDPrefix}state-input`}
        />
      )}
    </Field>
  );
  const zipCode = (
    <Field name="zipCode">
      {(field) => {
        const bound = { ...field, ...fieldProps.zipCode, testID: `${testIDPrefix}zip-input` };
        return values.country === 'US' ? (
          <InputMasked
            type="zipCode"
            renderTextInput={KATextInput}
            inputLabel={t('address-form-label-zip-code', 'Zip code')}
            {...bound}
            value={sanitizeZipCode(bound.value)}
          />
        ) : (
          <NameInput label={t('address-form-label-zip-code', 'Zip code')} {...bound} />
        );
      }}
    </Field>
  );
  return (
    <View>
      <FormRow>
        <Field name="streetAddress">
          {(field) => (
            <NameInput
              label={t('address-form-label-street', 'Street address')}
              maxLength={maxLength}
              {...field}
              {...fieldProps.streetAddress}
              testID={`${testIDPrefix}street-input`}
            />
          )}
        </Field>
        <Field name="streetAddress2">
          {(field) => (
            <NameInput
              label={t('address-form-label-unit', 'Apt')}
              maxLength={maxLength}
              {...field}
              {...fieldProps.streetAddress2}
              testID={`${testIDPrefix}unit-input`}
            />
          )}
        </Field>
      </FormRow>
      {hideCountryCode ? (
        <>
          {city}
          <FormRow>
            {state}
            {zipCode}
          </FormRow>
        </>
      ) : (
        <>
          <FormRow>
            {city}
            {state}
          </FormRow>
          <FormRow>
            {zipCode}
            <Field name="country" validateOnChange>
              {(field) => (
                <Dropdown
                  label={t('address-form-label-country', 'Country')}
                  items={listCountries(testIDPrefix)}
                  disableDeselect
                  viewStyle={!field.error && styles.apart}
                  {...field}
                  testID={`${testIDPrefix}country-code-input`}
                />
              )}
            </Field>
          </FormRow>
        </>
      )}
    </View>
  );
});

/** Places two fields side by side, the first one twice as wide. With a large font size, the fields are stacked. */
function FormRow({ children }: { children: ReactNode }) {
  const isLarge = useIsLargeText();
  return (
    <View style={isLarge ? undefined : styles.row}>
      {Children.map(children, (field, index) => (
        <View style={isLarge ? undefined : { flex: index === 0 ? 2 : 1 }}>{field}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  // The same bottom margin as a text field. With an error, the dropdown adds its own margin.
  apart: { marginBottom: 20 },
  // The open list shows full state names, so it is wider than the state field and extends below the city.
  wideList: { alignSelf: 'flex-end', width: 240 },
});
