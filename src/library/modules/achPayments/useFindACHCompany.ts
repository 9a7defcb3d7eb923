import { useStore } from 'react-redux';
import { type ACHCompanyRecord, selectAll, useFetchACHCompanies } from '../../entities/achCompanies';
import { useLibrary } from '../../provider/useLibrary';

/**
 * Returns a function that finds the company under whose name the business pays. It loads the companies if necessary,
 * and shows a toast if there are none.
 */
export function useFindACHCompany() {
  const { getState } = useStore<Parameters<typeof selectAll>[0]>();
  const { send: fetchCompanies } = useFetchACHCompanies();
  const { throwToast } = useLibrary('toasts');
  const translations = useLibrary('translations');

  const tell = (id: string, english: string) =>
    throwToast({ kind: 'error', message: translations.getString(id, null, english) });

  return async (): Promise<ACHCompanyRecord | undefined> => {
    if (selectAll(getState()).length === 0) {
      // After a sign-out, the request calls only `onFinally`, so no toast is shown.
      await new Promise<void>((resolve) => {
        fetchCompanies({
          onSuccess() {
            if (selectAll(getState()).length === 0) {
              tell(
                'ach-payment-company-missing',
                'Your business has no company for ACH payments yet. Please contact support.',
              );
            }
          },
          onError: () =>
            tell(
              'ach-payment-company-unknown',
              'We could not find out in which company’s name you pay. Please try again.',
            ),
          onFinally: resolve,
        });
      });
    }
    return selectAll(getState())[0];
  };
}
