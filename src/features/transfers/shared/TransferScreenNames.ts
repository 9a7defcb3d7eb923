/*
 * Names the screens of the payment flows and counts how many of them are on top of a stack, which
 * tells `useTransfersNavigation` how far to go back. A flow's screen that isn't listed here would
 * end the count early.
 */
import type { RouteName } from '@/hooks/navigation/routes';

export const TransferScreenNames = {
  menu: 'AnyTransfer',
  review: 'TransferReview',
  transfer: 'Transfer',
  billPay: 'BillPay',
  m2m: 'M2M',
  loanByCard: 'LoanPayByCard',
  loanOptionality: 'LoanOptionality',
  wireSource: 'WireSource',
  enhancedWireSource: 'EnhancedWireSource',
  wireRecipient: 'WireRecipient',
  wireTemplates: 'WireTemplates',
  addOrEditTemplate: 'AddOrEditTemplate',
  fedwireTemplateSelector: 'FedwireTemplateSelector',
  fedwireTemplateDetailsSelector: 'FedwireTemplateDetailsSelector',
  fedwireTemplateReview: 'FedwireTemplateReview',
  achPayments: 'ACHPaymentsHome',
  achPaymentDetails: 'ACHPaymentDetails',
  achPaymentAdditionalDetails: 'ACHPaymentAdditionalDetails',
  achPaymentReview: 'ACHPaymentReview',
  transferFunds: 'TransferFundsHome',
  transferFundsDetails: 'TransferFundsDetails',
  transferFundsReview: 'TransferFundsReview',
  // Drawer pages, which aren't routes of the navigation stack.
  transferFundsReceipt: 'TransferFundsReceipt',
  instantTransferFeesDrawer: 'InstantTransferFeesDrawer',
} as const satisfies Record<string, RouteName | 'TransferFundsReceipt' | 'InstantTransferFeesDrawer'>;

/**
 * Typed as strings, so that the names of other routes can be looked up too.
 */
const names: ReadonlySet<string> = new Set(Object.values(TransferScreenNames));

/** Returns the number of payment screens at the top of a navigation stack. */
export function countTransferScreens(routes: readonly { name: string }[]): number {
  // For Account, Transfer, TransferReview, the last other screen has index 0, so the result is 3 -
  // 1 - 0 = 2. Without any other screen the index is -1, which gives the full length.
  return routes.length - 1 - routes.findLastIndex(({ name }) => !names.has(name));
}
