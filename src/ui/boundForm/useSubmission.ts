import { useRef, useState } from 'react';
import { isReauthenticationCancelled, useReferenceTo } from '@/library';
import type { ButtonProps } from '@/ui/buttons/Button';
import { showFirstError } from '@/ui/inputs/errorLines';
import { parseFailure } from './parseFailure';
import type { FieldErrors } from './validateFields';

/** Ends a submission: with nothing when it succeeded, else with what went wrong. Only its first call counts. */
export type SubmitCallback = (error?: unknown) => void;

/** One button of the form. */
export interface FormAction extends Pick<ButtonProps, 'type' | 'style' | 'textStyle' | 'centeredSpinner'> {
  /** Also tells the form's actions apart. */
  label: string;
  /** Calls back when it is done, or returns a promise that is fulfilled with nothing. */
  onSubmit(submitCallback: SubmitCallback): unknown;
  isDisabled?: boolean;
  noValidation?: boolean;
}

interface SubmissionOptions {
  validate(): FieldErrors | undefined;
  onWarnings(warnings: readonly unknown[]): void;
  onSuccess(): void;
}

/** Runs one action at a time and keeps what is wrong with the form. */
export function useSubmission(options: SubmissionOptions) {
  // The data can change until the server answers.
  const latest = useReferenceTo(options);
  const [errors, setErrors] = useState<string | readonly unknown[] | FieldErrors>();
  const [submitting, setSubmitting] = useState<string>();
  // Changes at once, where the state would let a second press of the same moment through.
  const isBusy = useRef(false);

  const complete = (error: unknown) => {
    isBusy.current = false;
    setSubmitting(undefined);
    if (!error) {
      setErrors(undefined);
      latest.current.onSuccess();
      return;
    }
    if (isReauthenticationCancelled(error)) {
      return;
    }
    const failure = parseFailure(error);
    setErrors(failure.errors);
    showFirstError();
    if (failure.warnings) {
      latest.current.onWarnings(failure.warnings);
    }
  };

  const submit = async ({ label, onSubmit, noValidation }: FormAction) => {
    if (isBusy.current) {
      return;
    }
    const problems = noValidation ? undefined : options.validate();
    setErrors(problems);
    if (problems) {
      showFirstError();
      return;
    }
    isBusy.current = true;
    setSubmitting(label);
    let isOpen = true;
    const submitCallback: SubmitCallback = (error) => {
      if (isOpen) {
        isOpen = false;
        complete(error);
      }
    };
    try {
      const result = onSubmit(submitCallback);
      if (result instanceof Promise) {
        submitCallback(await result);
      }
    } catch (error) {
      // A promise can be rejected with nothing, which is no success.
      submitCallback(error || new Error('The action failed.'));
    }
  };
  return { errors, submitting, submit };
}
