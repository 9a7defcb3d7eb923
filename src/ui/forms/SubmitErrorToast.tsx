import { useEffect, useRef } from 'react';
import { useOnScreenChange } from '@/hooks/useOnScreenChange';
import { useToasts } from '@/hooks/useToasts';
import { useLatestForm, useReferenceTo } from '@/library';
import { useEnclosingForm } from './EnclosingForm';

interface SubmitErrorToastProps {
  config: Parameters<ReturnType<typeof useToasts>['throwToast']>[0];
}

/**
 * Shows a toast when a submission of the surrounding form fails validation. The toast closes when the form is valid, or
 * when another screen or a drawer opens.
 */
export function SubmitErrorToast({ config }: SubmitErrorToastProps) {
  const { form, refusals } = useEnclosingForm();
  const { isValid } = useLatestForm(form);
  const { throwToast, closeToast } = useToasts();
  const toast = useReferenceTo(config);
  const known = useRef(refusals);
  const shown = useRef('');
  useEffect(() => {
    if (refusals !== known.current) {
      known.current = refusals;
      shown.current = throwToast(toast.current);
    }
  }, [refusals, throwToast, toast]);
  useEffect(() => {
    if (isValid) {
      closeToast(shown.current);
    }
  }, [isValid, closeToast]);
  useOnScreenChange(() => closeToast(shown.current));
  return null;
}
