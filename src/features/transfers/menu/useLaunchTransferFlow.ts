import type { RouteName } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useFeature } from '@/library';
import { TransferScreenNames } from '../shared/TransferScreenNames';
import type { MoneyMovement } from './moneyMovements';
import { useLaunchAdvancedBillPayOptions } from './useLaunchAdvancedBillPayOptions';

/** First screen of each payment type. Zelle and embedded apps have no screen here, because their buttons open them. */
const ROUTES = {
  transfers: TransferScreenNames.transfer,
  m2m: TransferScreenNames.m2m,
  billpay: TransferScreenNames.billPay,
  wires: TransferScreenNames.wireSource,
  'loan-optionality': TransferScreenNames.loanOptionality,
  'loan-by-card': TransferScreenNames.loanByCard,
  'ach-payments': TransferScreenNames.achPayments,
} as const satisfies Partial<Record<MoneyMovement, RouteName>>;

export type ScreenMovement = keyof typeof ROUTES;

export function opensTransferScreen(type: MoneyMovement): type is ScreenMovement {
  return type in ROUTES;
}

export function useLaunchTransferFlow() {
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();
  const { launch: launchBillPaySite } = useLaunchAdvancedBillPayOptions();

  const findRoute = (type: ScreenMovement) => {
    if (type === 'transfers' && featureEnabled('mobile_transfers_redesign')) {
      return TransferScreenNames.transferFunds;
    }
    return type === 'billpay' && featureEnabled('disable_billpay_native_flow') ? 'Webview' : ROUTES[type];
  };

  return {
    /** Opens the first screen of a payment type. Rejects if the URL of the bill-pay site can't be fetched. */
    launchFlow: async (type: ScreenMovement): Promise<void> => {
      const route = findRoute(type);
      if (route === 'Webview') {
        await launchBillPaySite();
      } else {
        navigate(route);
      }
    },
  };
}
