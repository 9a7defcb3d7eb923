/*
 * Builds the button that opens a drawer with an account's details. The account model supplies
 * labels and values, using the formatters given here, and this code translates the labels and
 * picks a title by product type. `AccountDetailsDrawer` then joins the drawer to the button, with
 * the title serving both.
 */
import { useL10n } from '@/l10n';
import { formatNumber, ProductType, useBAccount } from '@/library';
import type { ButtonProps } from '@/ui/buttons/Button';
import { useDetailsDrawer } from '@/ui/drawers';
import { kebabify } from '@/ui/text/kebabify';
import { CompactButton } from './CompactButton';

const TITLES = {
  loan: { id: 'account-detail-title-loan-details', fallback: 'Loan details' },
  credit: { id: 'account-detail-title-credit-details', fallback: 'Credit details' },
  account: { id: 'account-detail-title-account-details', fallback: 'Account details' },
};

/**
 * Other product types, and a missing one, get the general title.
 */
function getTitle(productType: string | undefined) {
  switch (productType) {
    case ProductType.Loan:
      return TITLES.loan;
    case ProductType.LineOfCredit:
      return TITLES.credit;
    default:
      return TITLES.account;
  }
}

const FORMATTERS = {
  currency: (dollars: number | string) => formatNumber(dollars),
  percentage: (fraction: number | string) => formatNumber(fraction, 'percent'),
};

/** Button that opens a drawer with the account's numbers, rates and dates. */
export function DetailsDrawerButton({ accountId, style }: Pick<ButtonProps, 'style'> & { accountId: string }) {
  const { t } = useL10n();
  const account = useBAccount(accountId);
  const { id, fallback } = getTitle(account.product_type);
  const { defaultDetails, expandedDetails } = account.accountDetails(FORMATTERS);
  // The label forms the end of the translation key and is also the fallback text. `??` replaces
  // only null and undefined, so a value of 0 would be kept.
  const details = [...defaultDetails, ...expandedDetails].map(({ label, value }) => ({
    title: t(`account-detail-${kebabify(label)}`, label),
    detail: value ?? '',
    highlightDetail: true,
  }));
  return (
    <AccountDetailsDrawer
      testID="details-button"
      title={t(id, fallback)}
      details={details.filter(({ title }) => title)}
      style={style}
    />
  );
}

type AccountDetailsDrawerProps = Parameters<typeof useDetailsDrawer>[0] & ButtonProps;

function AccountDetailsDrawer({ title, details, ...buttonProps }: AccountDetailsDrawerProps) {
  const drawer = useDetailsDrawer({ title, details });
  return <CompactButton {...buttonProps} label={title} onPress={drawer.open} />;
}
