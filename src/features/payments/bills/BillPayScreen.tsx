/*
 * Hosts the bill-pay form and requests the payees and holidays it works with. The provider wraps
 * the form because its payee and date fields share their limits through that context.
 */
import { useEffect } from 'react';
import { Screen } from '@/features/transfers';
import { useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchHolidays } from '@/hooks/support/supportRequests';
import { useL10n } from '@/l10n';
import { SelectDateProvider } from '@/ui/selectors';
import { BillPayForm } from './BillPayForm';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    BillPay: undefined;
  }
}

export function BillPayScreen() {
  const { t } = useL10n();
  const { send: fetchPayees } = useListPayeesRequest();
  const { send: fetchHolidays } = useFetchHolidays();
  // Runs on mount, and would send both requests again if either function changed its identity.
  useEffect(() => {
    fetchPayees();
    fetchHolidays();
  }, [fetchPayees, fetchHolidays]);
  return (
    <Screen title={t('transfer-title-send', 'How much would you like to send?')}>
      <SelectDateProvider>
        <BillPayForm />
      </SelectDateProvider>
    </Screen>
  );
}
