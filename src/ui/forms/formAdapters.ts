/*
 * Reads one field of a form and pairs its value with a setter, under the prop names that a
 * particular input expects. Many adapters just rename the results of `createFieldProps`, whose
 * setter is typed. `multiSelect` and `rruleString` compute the next value themselves and write it
 * through the unchecked `setFieldValue`. The value is read when the adapter is called, so a
 * component has to call it again to see a change.
 */
import { rrulestr, Weekday } from 'rrule';
import { type FieldPath, type FieldValue, type Form, getIn, setIn } from '@/library';
import { findError } from './EnclosingForm';

function createFieldProps<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
  const value: FieldValue<Values, Path> = getIn(form.values, path);
  return {
    value,
    setValue: (next: FieldValue<Values, Path>) => {
      form.setFieldValue(path, next);
    },
    error: findError(form, path),
  };
}

/** Sets the value of a field without a type check. The adapters guarantee the type. */
function setFieldValue<Values extends object>(form: Form<Values>, path: FieldPath<Values>, value: unknown): void {
  // The callback builds on the values it is given, so several writes in a row to different fields
  // all survive.
  form.setValues((values) => setIn(values, path, value));
}

/** Returns the weekdays (Monday is 0) of a rule such as "RRULE:FREQ=WEEKLY;BYDAY=MO,FR". Empty if it is invalid. */
function parseWeekdays(rule: unknown): number[] {
  try {
    // A field that is null, empty or not a string never reaches the parser.
    return typeof rule === 'string' && rule ? (rrulestr(rule).options.byweekday ?? []) : [];
  } catch {
    return [];
  }
}

function formatWeekdays(weekdays: readonly number[]): string {
  // Sorts a copy, because `sort` changes its array in place and this one belongs to the caller.
  // [4, 0] becomes [0, 4] and then "BYDAY=MO,FR". An empty list leaves "BYDAY=" without days,
  // which `parseWeekdays` reads back as an empty list.
  const names = [...weekdays].sort((one, other) => one - other).map((weekday) => new Weekday(weekday).toString());
  return `RRULE:FREQ=WEEKLY;BYDAY=${names.join()}`;
}

/** Each adapter returns the props that bind one type of input to a field. `createForm` returns the form. */
export const formAdapters = {
  input<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { value, onChangeText: setValue, error };
  },
  /** For a field with an amount in cents. */
  amountInput<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { amount: value, setAmount: setValue, error };
  },
  radio<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { selected: value, onChange: setValue, error };
  },
  select<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { selected: value, onSelect: setValue, error };
  },
  date<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { date: value, onSelect: setValue, error };
  },
  dropdown<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { value, onChangeValue: setValue, error };
  },
  accountSelector<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { selectedAccounts: value, onSelect: setValue, error };
  },
  /** For a field that contains the labels of the selected options by id. */
  multiSelect<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, error } = createFieldProps(form, path);
    // A field that is null or undefined counts as having no selected options.
    const selectedOptions: Record<string, string> = value ?? {};
    return {
      selectedOptions,
      onRemoveOption: (id: string) => {
        // Copies all entries but the removed one, so the stored object stays unchanged: without
        // "a", { a: 'One', b: 'Two' } becomes { b: 'Two' }. An unknown id leaves an equal copy.
        const { [id]: _removed, ...others } = selectedOptions;
        setFieldValue(form, path, others);
      },
      error,
    };
  },
  alertDelivery<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue } = createFieldProps(form, path);
    return { selectedChannels: value, onChange: setValue };
  },
  rruleString<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    return {
      selectedWeekdays: parseWeekdays(createFieldProps(form, path).value),
      // Writes a complete new weekly rule. Nothing of the previous rule is carried over.
      onUpdateWeekdays: (weekdays: number[]) => setFieldValue(form, path, formatWeekdays(weekdays)),
    };
  },
  createCommonProps<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    return { onChange: createFieldProps(form, path).setValue };
  },
};
