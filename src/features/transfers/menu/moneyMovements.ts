/** The ways in which members move money. */
export const MOM_TYPES = {
  BILL_PAY: 'billpay',
  M2M: 'm2m',
  /** An embedded application of a partner. */
  VAF: 'vaf',
  TRANSFER: 'transfers',
  WIRE: 'wires',
  ZELLE: 'zelle',
  LOAN_OPTIONALITY: 'loan-optionality',
  LOAN_BY_CARD: 'loan-by-card',
  ACH_PAYMENTS: 'ach-payments',
} as const;

export type MoneyMovement = (typeof MOM_TYPES)[keyof typeof MOM_TYPES];

const BY_MENU_KEY = new Map<string, readonly MoneyMovement[]>([
  ['bill_pay', ['billpay']],
  ['funds', ['transfers']],
  ['vaf', ['vaf']],
  ['p2p', ['m2m']],
  ['wires', ['wires']],
  ['zelle', ['zelle']],
  ['loan', ['loan-by-card', 'loan-optionality']],
  ['ach_payments', ['ach-payments']],
]);

/** What an entry of the institution's menu stands for. Of several, the first that the member may use. */
export function institutionMenuToMoM(menuKey: string): readonly MoneyMovement[] {
  return BY_MENU_KEY.get(menuKey) ?? [];
}
