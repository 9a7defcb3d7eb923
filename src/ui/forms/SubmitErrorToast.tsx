import { useEffect, useRef } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { useReferenceTo } from '@/library';
import { isAnyErrorShown } from '@/ui/inputs/errorLines';
import { useEnclosingForm } from './EnclosingForm';

interface SubmitErrorToastProps {
  config: Parameters<ReturnType<typeof useToasts>['throwToast']>[0];
}

/**
 * Raises its toast each time that the form around it is refused because of its values, unless a field says what is wrong.
 */
export function SubmitErrorToast({ config }: SubmitErrorToastProps) {
  const { refusals } = useEnclosingForm();
  const { throwToast } = useToasts();
  const toast = useReferenceTo(config);
  const known = useRef(refusals);
  useEffect(() => {
    if (refusals !== known.current) {
      known.current = refusals;
      if (!isAnyErrorShown()) {
        throwToast(toast.current);
      }
    }
  }, [refusals, throwToast, toast]);
  return null;
}
