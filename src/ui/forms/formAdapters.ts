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

/** For a field whose kind of value the adapter itself knows. */
function setFieldValue<Values extends object>(form: Form<Values>, path: FieldPath<Values>, value: unknown): void {
  form.setValues((values) => setIn(values, path, value));
}

/** The weekdays of a rule such as "RRULE:FREQ=WEEKLY;BYDAY=MO,FR", counted from Monday as 0. None of one that makes no sense. */
function parseWeekdays(rule: unknown): number[] {
  try {
    return typeof rule === 'string' && rule ? (rrulestr(rule).options.byweekday ?? []) : [];
  } catch {
    return [];
  }
}

function formatWeekdays(weekdays: readonly number[]): string {
  const names = [...weekdays].sort((one, other) => one - other).map((weekday) => new Weekday(weekday).toString());
  return `RRULE:FREQ=WEEKLY;BYDAY=${names.join()}`;
}

/** Each gives the props that bind one kind of input to a field of a form that the library made. */
export const formAdapters = {
  input<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, setValue, error } = createFieldProps(form, path);
    return { value, onChangeText: setValue, error };
  },
  /** In whole cents. */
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
  /** For a field that holds the labels of what is chosen, by id. */
  multiSelect<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    const { value, error } = createFieldProps(form, path);
    const selectedOptions: Record<string, string> = value ?? {};
    return {
      selectedOptions,
      onRemoveOption: (id: string) => {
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
      onUpdateWeekdays: (weekdays: number[]) => setFieldValue(form, path, formatWeekdays(weekdays)),
    };
  },
  createCommonProps<Values extends object, Path extends FieldPath<Values>>(form: Form<Values>, path: Path) {
    return { onChange: createFieldProps(form, path).setValue };
  },
};
