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
  /** Of the street, the apartment and the city. */
  maxLength?: number;
  testIDPrefix?: string;
  /** Gets the address on one line, for the screen that reviews it. */
  onDisplay?(address: string): void;
  /** Gets the values of the form around it, at first and after each change. */
  handleChanges?(values: AddressFormValues): void;
  hideCountryCode?: boolean;
  /** Bind single fields to another form, as `formAdapters` do. */
  fieldProps?: Partial<Record<'streetAddress' | 'streetAddress2' | 'city' | 'zipCode', TextBinding>> & {
    state?: Partial<DropdownProps<string>>;
  };
  dropDownDirection?: 'BOTTOM' | 'TOP';
}

const Field = makeField<AddressFormValues>();

/** The fields of a postal address, inside a form of the kit. The form's schema takes their rules from `AddressSchema`. */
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

  // Beside the city, the closed field for the state has no room for more than its code.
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

/** Two fields beside each other, the first twice as wide. Large texts need a line for each. */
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
  // As far from the next field as a text field is. An error brings its own space.
  apart: { marginBottom: 20 },
  // The names of states need more room than their codes, and take it below the city.
  wideList: { alignSelf: 'flex-end', width: 240 },
});
