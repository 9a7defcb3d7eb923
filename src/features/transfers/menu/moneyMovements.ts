export const MOM_TYPES = {
  BILL_PAY: 'billpay',
  M2M: 'm2m',
  /** An embedded app of a partner. */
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

/** Returns the payment types of a menu entry. The menu shows the first one that the member can use. */
export function institutionMenuToMoM(menuKey: string): readonly MoneyMovement[] {
  return BY_MENU_KEY.get(menuKey) ?? [];
}
