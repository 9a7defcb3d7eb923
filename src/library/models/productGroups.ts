import { ProductType } from './AccountRecord';

export const ACCOUNT_PRODUCT_GROUP = {
  CHECKING: 'Checking',
  SAVINGS: 'Savings',
  CREDIT_CARD: 'Credit cards',
  LOAN: 'Loans',
  CD: 'CDs',
  EXTERNAL: 'External accounts',
  UNKNOWN: 'Others',
} as const;

export const FAVORITES_GROUP = 'Favorites';

export type AccountGroupName =
  typeof FAVORITES_GROUP | (typeof ACCOUNT_PRODUCT_GROUP)[keyof typeof ACCOUNT_PRODUCT_GROUP];

/** Stands in for the product of an account that another institution holds. */
export const EXTERNAL_PRODUCT = 'external_account';

/** Which products belong together. Groups are listed in this order. */
export const PRODUCT_GROUPS: ReadonlyMap<AccountGroupName, readonly string[]> = new Map<AccountGroupName, string[]>([
  [FAVORITES_GROUP, ['favorites']],
  [ACCOUNT_PRODUCT_GROUP.CHECKING, [ProductType.Checking]],
  [ACCOUNT_PRODUCT_GROUP.SAVINGS, [ProductType.Savings, ProductType.HSA, ProductType.IRA, ProductType.MoneyMarket]],
  [ACCOUNT_PRODUCT_GROUP.CREDIT_CARD, [ProductType.CreditCard]],
  [ACCOUNT_PRODUCT_GROUP.LOAN, [ProductType.LineOfCredit, ProductType.Mortgage, ProductType.Lease, ProductType.Loan]],
  [ACCOUNT_PRODUCT_GROUP.CD, [ProductType.CertificateOfDeposit, ProductType.IRACertificateOfDeposit]],
  [ACCOUNT_PRODUCT_GROUP.UNKNOWN, [ProductType.Unknown]],
  [ACCOUNT_PRODUCT_GROUP.EXTERNAL, [EXTERNAL_PRODUCT]],
]);

/** "Money Market" is the same product as "money_market". */
export function findProductGroup(product = ''): AccountGroupName {
  const key = product.toLowerCase().replaceAll(' ', '_');
  const group = [...PRODUCT_GROUPS].find(([, products]) => products.includes(key));
  return group?.[0] ?? ACCOUNT_PRODUCT_GROUP.UNKNOWN;
}
