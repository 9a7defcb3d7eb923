import { useStore } from 'react-redux';
import { type ACHCompanyRecord, selectAll, useFetchACHCompanies } from '../../entities/achCompanies';
import { useLibrary } from '../../provider/useLibrary';

/**
 * Gives the function that finds the company in whose name the business pays. While none is known the bank is asked, and the
 * member is told when there is none.
 */
export function useFindACHCompany() {
  const { getState } = useStore<Parameters<typeof selectAll>[0]>();
  const { send: fetchCompanies } = useFetchACHCompanies();
  const { throwToast } = useLibrary('toasts');
  const translations = useLibrary('translations');

  return async (): Promise<ACHCompanyRecord | undefined> => {
    if (selectAll(getState()).length === 0) {
      const hasAnswered = await new Promise<boolean>((resolve) => {
        fetchCompanies({ onSuccess: () => resolve(true), onFinally: () => resolve(false) });
      });
      if (!hasAnswered) {
        const message = 'We could not find out in which company’s name you pay. Please try again.';
        throwToast({ kind: 'error', message: translations.getString('ach-payment-company-unknown', null, message) });
      } else if (selectAll(getState()).length === 0) {
        const message = 'Your business has no company for ACH payments yet. Please contact support.';
        throwToast({ kind: 'error', message: translations.getString('ach-payment-company-missing', null, message) });
      }
    }
    return selectAll(getState())[0];
  };
}
