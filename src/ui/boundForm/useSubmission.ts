import { useRef, useState } from 'react';
import { isReauthenticationCancelled, useReferenceTo } from '@/library';
import type { ButtonProps } from '@/ui/buttons/Button';
import { showFirstError } from '@/ui/inputs/errorLines';
import { parseFailure } from './parseFailure';
import type { FieldErrors } from './validateFields';

/** Ends a submission, with an error if it has failed. Only the first call has an effect. */
export type SubmitCallback = (error?: unknown) => void;

/** An action such as "Save", which has its own button. */
export interface FormAction extends Pick<ButtonProps, 'type' | 'style' | 'textStyle' | 'centeredSpinner'> {
  /** Label of the button. Must be unique within the form. */
  label: string;
  /** Calls `submitCallback` when done, or returns a promise. A promise that resolves with a value reports an error. */
  onSubmit(submitCallback: SubmitCallback): unknown;
  isDisabled?: boolean;
  noValidation?: boolean;
}

interface SubmissionOptions {
  validate(): FieldErrors | undefined;
  onWarnings(warnings: readonly unknown[]): void;
  onSuccess(): void;
}

/** Runs one action at a time and stores the form's errors. */
export function useSubmission(options: SubmissionOptions) {
  // The callbacks can change before the response arrives.
  const latest = useReferenceTo(options);
  const [errors, setErrors] = useState<string | readonly unknown[] | FieldErrors>();
  const [submitting, setSubmitting] = useState<string>();
  // A ref changes immediately. With state, a double tap could submit the form twice.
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
      // A promise can reject without a reason. Without an error, the submission would count as successful.
      submitCallback(error || new Error('The action failed.'));
    }
  };
  return { errors, submitting, submit };
}
