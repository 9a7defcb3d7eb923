import { useMemo, useSyncExternalStore } from 'react';
import type { FormData, FormState } from './formState';

/** Form state and actions for a component. The properties always return the current state, even in an old callback. */
export type Form<Values extends object> = Readonly<FormData<Values>> & FormState<Values>['actions'];

/**
 * Returns a function that returns the form object. The object is replaced only when a property that the component reads
 * has changed.
 */
function createFormGetter<Values extends object>({ getData, actions }: FormState<Values>): () => Form<Values> {
  const readMembers = new Set<keyof FormData<Values>>();

  function read<Member extends keyof FormData<Values>>(member: Member): FormData<Values>[Member] {
    readMembers.add(member);
    return getData()[member];
  }

  // A compiled object spread may replace the getters with their current values. `Object.assign` keeps them.
  const createRecord = (): Form<Values> =>
    Object.assign(
      {
        get values() {
          return read('values');
        },
        get errors() {
          return read('errors');
        },
        get touched() {
          return read('touched');
        },
        get pristineValues() {
          return read('pristineValues');
        },
        get dirty() {
          return read('dirty');
        },
        get isValid() {
          return read('isValid');
        },
        get validationSchema() {
          return read('validationSchema');
        },
      },
      actions,
    );

  let seen = getData();
  let record = createRecord();
  return () => {
    const before = seen;
    seen = getData();
    if ([...readMembers].some((member) => seen[member] !== before[member])) {
      record = createRecord();
    }
    return record;
  };
}

export function useLatestForm<Values extends object>(form: FormState<Values>): Form<Values> {
  const getRecord = useMemo(() => createFormGetter(form), [form]);
  return useSyncExternalStore(form.subscribe, getRecord);
}
