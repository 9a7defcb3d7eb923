/*
 * Renders one bound element of a form with its label, value and error. `FormField` looks up the
 * kind of the element's component, `getInputProps` turns that kind into the props that such a
 * component takes, and `cloneElement` lays them over the element's own. A change travels back
 * through `set` as a patch with one field. Text inputs and elements without a kind also register
 * in the `focusOrder` that the fields of a form share, and Return uses it to move on or, at the
 * end, to call `onEnd`.
 */
import { cloneElement, isValidElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { days } from '@/ui/drawers';
import { useRegisterErrorLine } from '@/ui/inputs/errorLines';
import { getInputKind, type InputKind } from '@/ui/inputs/inputKind';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { ERROR } from '@/ui/theme/sharedStyles';
import type { BoundElement } from './boundElements';
import type { FocusOrder } from './focusOrder';

interface FormFieldProps {
  element: BoundElement;
  value: unknown;
  /** A string, an array of strings, or an object with the errors of a nested form. */
  error: unknown;
  labelStyle?: StyleProp<TextStyle>;
  onChange(patch: object): void;
  /** Called when the member presses Return in the last text input. */
  onEnd(): void;
  /**
   * Place in the layout, counted from 1. Return moves towards higher positions.
   */
  position: number;
  focusOrder: FocusOrder;
}

/**
 * Joins several messages, so `['Too short', 'Too plain']` becomes "Too short, Too plain". An empty
 * list, an empty text or the error object of a nested form gives undefined, so no error line is
 * drawn for it.
 */
function readErrorText(error: unknown): string | undefined {
  const text = Array.isArray(error) ? error.join(', ') : error;
  return typeof text === 'string' && text ? text : undefined;
}

function readDay(value: unknown): string | undefined {
  return value instanceof Date || (typeof value === 'string' && value) ? days.toDateString(value) : undefined;
}

/** Returns midnight of a day such as "2024-03-05" in the local time zone. */
function toLocalDate(day: string): Date {
  // The parts are passed one by one because `new Date('2024-03-05')` means midnight UTC, which is
  // still March 4 west of Greenwich. Months count from 0, hence `new Date(2024, 2, 5)`.
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date);
}

/** Returns the props that bind an element to its field. The element's own change handler is still called. */
function getInputProps(kind: InputKind | undefined, { element, value, error, onChange, ...form }: FormFieldProps) {
  const { field, ...own } = element.props;
  const set = (next: unknown) => onChange({ [field]: next });
  const callOwn = (name: string, ...values: unknown[]) => {
    const callback = own[name];
    if (typeof callback === 'function') {
      callback(...values);
    }
  };
  const errorText = readErrorText(error);
  // With an error, the gap below the input is dropped, so that the error line follows closely and
  // brings the same margin of 10 itself.
  const style = [!error && styles.apart, own.style];
  const label = typeof own.label === 'string' ? own.label : undefined;
  const { position, focusOrder } = form;

  switch (kind) {
    case 'list':
      return {
        data: value || own.data,
        error: errorText,
        onChange(next: unknown) {
          set(next);
          callOwn('onChange', next);
        },
      };
    case 'calendar':
      return { date: readDay(value), error: errorText, onSelect: (day: string) => set(toLocalDate(day)) };
    case 'picker':
      return {
        label,
        selectedValue: value,
        error: errorText,
        style,
        onValueChange(next: unknown) {
          callOwn('onValueChange', next);
          set(next);
        },
      };
    // An element without a kind, such as a nested form, gets the error unjoined, because it looks
    // up the messages of its own fields in `errors`.
    case undefined:
      return {
        data: value,
        error,
        errors: error,
        style,
        // `false` makes Return skip this element while a text input follows. It is focused only if
        // none does and it is the last element.
        ref: (instance: object | null) => focusOrder.attach(position, false, instance),
        onChange(patch: object) {
          callOwn('onChange', patch);
          // A nested form reports just its changed fields. Without the merge, typing an email
          // would drop the `name` already stored beside it.
          set({ ...Object(value), ...patch });
        },
      };
    default:
      return {
        label,
        ...(kind === 'masked' && { inputLabel: own.inputLabel ?? label }),
        // With an undefined value, the input would still show its text after the form is cleared.
        value: value ?? '',
        error: errorText,
        style,
        returnKeyType: own.returnKeyType ?? 'next',
        ref: (instance: object | null) => focusOrder.attach(position, true, instance),
        onChangeText(text: unknown) {
          set(text);
          callOwn('onChangeText', text);
        },
        onSubmitEditing(...event: unknown[]) {
          callOwn('onSubmitEditing', ...event);
          // `focusNext` also returns true for a following element that can't take the focus, so
          // such an element keeps `onEnd` from being called.
          if (!focusOrder.focusNext(position)) {
            form.onEnd();
          }
        },
      };
  }
}

/**
 * A component of its own, so that its hooks run only while there is an error.
 */
function FieldError({ field, error }: { field?: string; error: string }) {
  const text = useTranslatedSentence()(error);
  const { line } = useRegisterErrorLine(text, field);
  return (
    <TextComponent ref={line} aria-live="polite" style={styles.error}>
      {text}
    </TextComponent>
  );
}

/** An input with its label above and its error below, unless the input renders them itself. */
export function FormField(props: FormFieldProps) {
  const { element, labelStyle } = props;
  const { label, renderTextInput } = element.props;
  const kind = getInputKind(element.type);
  const isDrawingTexts = [kind, getInputKind(renderTextInput)].includes('floatingLabel');
  // A masked input gets its label from here but shows the error itself.
  const errorText = isDrawingTexts || kind === 'masked' ? undefined : readErrorText(props.error);
  // `cloneElement` keeps props that aren't mentioned, so `field` and `validate` have to be
  // overridden with undefined. The computed props win over the element's own, which is why
  // `callOwn` exists.
  const bound = cloneElement(element, { field: undefined, validate: undefined, ...getInputProps(kind, props) });
  return (
    <>
      {!isDrawingTexts && typeof label === 'string' && (
        <TextComponent label style={[styles.label, labelStyle]}>
          {label}
        </TextComponent>
      )}
      {!isDrawingTexts && isValidElement(label) && label}
      {bound}
      {errorText && <FieldError field={typeof label === 'string' ? label : undefined} error={errorText} />}
    </>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 4 },
  apart: { marginBottom: 10 },
  error: { color: ERROR, fontSize: 12, marginBottom: 10 },
});
