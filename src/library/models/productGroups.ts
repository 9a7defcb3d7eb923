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

/** The product type that is used for all external accounts. */
export const EXTERNAL_PRODUCT = 'external_account';

/** The product types in each group of accounts. Screens list the groups in this order. */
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

/** Returns the group of a product type, which can be written as "Money Market" or "money_market". */
export function findProductGroup(product = ''): AccountGroupName {
  const key = product.toLowerCase().replaceAll(' ', '_');
  const group = [...PRODUCT_GROUPS].find(([, products]) => products.includes(key));
  return group?.[0] ?? ACCOUNT_PRODUCT_GROUP.UNKNOWN;
}
