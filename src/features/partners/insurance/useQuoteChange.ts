import { useRef, useState } from 'react';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { captureException } from '@/platform/captureException';
import { LateReplyError } from '@/store/thunks/sendSigned';
import { updateInsuranceQuoteIfNeeded } from '@/store/thunks/writes';

/** Changes one thing of a quote at a time. The reply is the quote with its new price. */
export function useQuoteChange(quoteId: string) {
  const update = useThunkCallback(updateInsuranceQuoteIfNeeded);
  const [change, setChange] = useState<Record<string, number>>({});
  const [error, setError] = useState<string>();
  // Changes at once, where the state would let a second choice of the same moment through.
  const isBusy = useRef(false);

  const changeQuote = async (field: string, value: number) => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    setChange({ [field]: value });
    setError(undefined);
    try {
      await update(quoteId, { [field]: value });
    } catch (failure) {
      if (!(failure instanceof LateReplyError)) {
        captureException(failure, { extra: { logger: 'insurance', request: 'updateInsuranceQuote' } });
      }
      setError('We were unable to update your quote. Please try again.');
    }
    isBusy.current = false;
    setChange({});
  };
  return {
    /** What is being asked for, by field. It counts only once it is in the quote. */
    change,
    loading: Object.keys(change).length > 0,
    error,
    changeQuote,
  };
}
