import { useMemo, useSyncExternalStore } from 'react';
import type { FormData, FormState } from './formState';

/** What a component gets of a form. Its members always tell how the form stands now, also in a late callback. */
export type Form<Values extends object> = Readonly<FormData<Values>> & FormState<Values>['actions'];

/** Gives one component its record of the form, and a new one when something changed that the component has read. */
function createFormGetter<Values extends object>({ getData, actions }: FormState<Values>): () => Form<Values> {
  const readMembers = new Set<keyof FormData<Values>>();

  function read<Member extends keyof FormData<Values>>(member: Member): FormData<Values>[Member] {
    readMembers.add(member);
    return getData()[member];
  }

  // Compiled code may turn the getters beside a spread into plain values, but never those of the target.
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
