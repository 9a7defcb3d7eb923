import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useThunkCallback } from '@/hooks/useThunkCallback';
import { useL10n } from '@/l10n';
import { captureException } from '@/platform/captureException';
import type { InsuranceQuote } from '@/store/older/records';
import type { RootState } from '@/store/reducers';
import { SessionEndedError } from '@/store/thunks/sendSigned';
import { updateInsuranceQuoteIfNeeded } from '@/store/thunks/writes';
import { isRejectedByPartner } from '../wizards/isRejectedByPartner';

/** Changes one field of a quote at a time. The response contains the quote with its new price. */
export function useUpdateQuote({ id, monthly_premium_in_cents: price }: InsuranceQuote) {
  const { t } = useL10n();
  const { getState } = useStore<RootState>();
  const update = useThunkCallback(updateInsuranceQuoteIfNeeded);
  const [change, setChange] = useState<Record<string, number>>({});
  const [error, setError] = useState<string>();
  // A ref changes immediately. State would let a second change through before the next render.
  const isBusy = useRef(false);
  // The value to restore after a change with an unknown outcome. The price is unknown until it has been restored.
  const undo = useRef<[field: string, value: number]>(undefined);

  const changeQuote = async (field: string, value: number, shownValue: number) => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    setChange({ [field]: value });
    setError(undefined);
    try {
      await update(id, { [field]: value });
      undo.current = undefined;
    } catch (failure) {
      if (!(failure instanceof SessionEndedError)) {
        captureException(failure, { extra: { logger: 'insurance', request: 'updateInsuranceQuote' } });
      }
      if (!(await isRejectedByPartner(failure))) {
        undo.current ??= [field, shownValue];
      }
      setError(t('insurance-error-quote-change', 'We were unable to update your quote. Please try again.'));
    }
    isBusy.current = false;
    setChange({});
  };
  return {
    /** The change that is being saved, by field. Empty if no request is running. */
    change,
    loading: Object.keys(change).length > 0,
    error,
    changeQuote,
    /** True if the quote still has the displayed price. First reverts a change with an unknown outcome. */
    async confirmPrice(): Promise<boolean> {
      if (undo.current) {
        const [field, value] = undo.current;
        await changeQuote(field, value, value);
      }
      return !undo.current && getState().insuranceQuote.data?.monthly_premium_in_cents === price;
    },
  };
}
