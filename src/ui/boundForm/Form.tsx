import { Children, isValidElement, type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useL10n } from '@/l10n';
import { useReferenceTo } from '@/library';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { Button } from '@/ui/buttons/Button';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { sharedStyles } from '@/ui/theme/sharedStyles';
import { ToastFreeArea } from '@/ui/toasts/ToastFreeArea';
import { readField, replaceBoundElements } from './boundElements';
import { FormField } from './FormField';
import { createFocusOrder } from './focusOrder';
import { type FormAction, useSubmission } from './useSubmission';
import { type FieldErrors, validateFields } from './validateFields';

export interface FormHandle {
  /** Returns the errors by field, or undefined if the form is valid. */
  validate(): FieldErrors | undefined;
  /** Sets all fields to null. */
  onClearForm(): void;
}

export interface FormProps {
  /** The values by field. If a response contains only warnings, they are stored here as `ignoreWarnings`. */
  data?: object;
  /** Called with the changed fields, which the parent merges into `data`. */
  // A method, so that TypeScript lets a parent declare only the fields that it expects.
  onChange?(patch: object): void;
  actions?: FormAction | readonly FormAction[];
  /** Replaces the errors that the form has found: a string for the whole form, or an object with errors by field. */
  errors?: string | object | null;
  /** Clears the fields after a successful submission. */
  submitClear?: boolean;
  /** The form submits the action with this label automatically when it mounts. */
  onMountSubmit?: string;
  /** Names of further fields to clear with the form, as the keys of an object. Its values are ignored. */
  type?: object;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  actionBarStyle?: StyleProp<ViewStyle>;
  /** Test ID of the row of buttons. */
  testID?: string;
  /** Translates a text. The form is in English if undefined. */
  getString?(id: string, values: Record<string, string> | null, fallback: string): string;
  ref?: Ref<FormHandle>;
  children?: ReactNode;
}

type GetString = NonNullable<FormProps['getString']>;

/** Returns the error message below the form, or undefined if there is none. */
function getFormErrorText(
  errors: unknown,
  getString: GetString,
  translate: (english: string) => string,
): string | undefined {
  if (typeof errors !== 'object' || errors === null) {
    return errors ? translate(String(errors)) : undefined;
  }
  const texts = Array.isArray(errors)
    ? errors
    : (readField(errors, '__all__') ??
      readField(errors, 'non_field_errors') ??
      getString(
        'account-service-inline-error-default',
        null,
        'There was an error with one of the values entered above. Please correct the error and try again.',
      ));
  return [texts]
    .flat()
    .map((text) => translate(String(text)))
    .join(', ');
}

/** Like `Form`, but without translations. */
export function BaseForm({
  data = {},
  onChange,
  actions = [],
  errors: givenErrors,
  submitClear,
  onMountSubmit,
  type,
  style,
  labelStyle,
  actionBarStyle,
  testID = 'form-action-items',
  getString = (_id, _values, fallback) => fallback,
  ref,
  children,
}: FormProps) {
  const [focusOrder] = useState(createFocusOrder);
  const isLarge = useIsLargeText();
  const warnings = readField(data, 'ignoreWarnings');
  const allActions = [actions].flat();

  const change = (patch: object) => {
    const entries = Object.entries(patch).filter(([field]) => field !== 'ignoreWarnings' || !warnings);
    onChange?.(Object.fromEntries(entries));
  };
  const clear = () => {
    const fields = Children.toArray(children).flatMap((child) =>
      isValidElement<{ field?: string }>(child) ? (child.props.field ?? []) : [],
    );
    change(Object.fromEntries([...Object.keys(type ?? {}), ...fields].map((field) => [field, null])));
  };
  const validate = () =>
    validateFields(children, data, getString('general-form-must-be-filled-error', null, 'Must be filled in'));
  useImperativeHandle(ref, () => ({ validate, onClearForm: clear }));

  const { errors, submitting, submit } = useSubmission({
    validate,
    onWarnings: (ignoreWarnings) => onChange?.({ ignoreWarnings }),
    onSuccess: () => submitClear && clear(),
  });
  const submitAtOnce = useReferenceTo(() => {
    allActions.filter(({ label }) => label === onMountSubmit).forEach(submit);
  });
  useEffect(() => submitAtOnce.current(), [submitAtOnce]);

  const isValid = !validate();
  const submitFromKeyboard = () => {
    const [action] = allActions;
    if (action && !action.isDisabled && isValid) {
      submit(action);
    }
  };
  const getButtonType = (action: FormAction) => {
    if (action.type) {
      return action.type;
    }
    return action.isDisabled || !isValid ? 'disabled' : warnings ? 'ignore' : 'primary';
  };

  const isTextGiven = Boolean(givenErrors) && typeof givenErrors !== 'object';
  const errorBlock = getFormErrorText(isTextGiven ? givenErrors : errors, getString, useTranslatedSentence());
  useAnnounceError(errorBlock);
  let position = 0;
  return (
    <View style={style}>
      {replaceBoundElements(children, (element) => {
        position += 1;
        const { field } = element.props;
        return (
          <FormField
            element={element}
            value={readField(data, field)}
            error={readField(givenErrors || errors, field)}
            labelStyle={labelStyle}
            onChange={change}
            onEnd={submitFromKeyboard}
            position={position}
            focusOrder={focusOrder}
          />
        );
      })}
      {errorBlock && (
        <ToastFreeArea ifPossible aria-live="polite" style={sharedStyles.errorBlock}>
          <TextComponent style={sharedStyles.error}>{errorBlock}</TextComponent>
        </ToastFreeArea>
      )}
      <View {...testProperties(testID)} style={[styles.actions, isLarge && styles.stacked, actionBarStyle]}>
        {allActions.map((action) => (
          <Button
            key={action.label}
            type={getButtonType(action)}
            label={
              warnings
                ? getString(
                    'general-form-button-ignore-warnings',
                    { action: action.label },
                    `Ignore Warnings - ${action.label}`,
                  )
                : action.label
            }
            onPress={() => submit(action)}
            disabled={action.isDisabled}
            loading={submitting === action.label}
            style={[!isLarge && styles.action, action.style]}
            textStyle={action.textStyle}
            centeredSpinner={action.centeredSpinner}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The form of the older screens. The parent stores the values in `data`. Each element with the props of `bindField`
 * shows the value of one field, and is validated when an action is submitted.
 */
export function Form(props: FormProps) {
  const { t } = useL10n();
  return <BaseForm {...props} getString={(id, values, english) => t(id, english, values ?? undefined)} />;
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: 8 },
  // With a large font size, the buttons don't fit side by side.
  stacked: { flexDirection: 'column', gap: 0 },
  action: { flex: 1 },
});
