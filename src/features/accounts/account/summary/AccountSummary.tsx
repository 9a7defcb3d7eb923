/*
 * Chooses between two layouts for the balances at the top of an account, depending on its product
 * group. Both paths take display data from the account object, translate the titles by type and
 * pass plain texts to a presentational component. The English texts from the library serve as
 * defaults for the translations.
 */
import { useL10n } from '@/l10n';
import { ACCOUNT_PRODUCT_GROUP, type Account, type AccountGroupName, useBAccount } from '@/library';
import { AvailableBalanceSummary } from './AvailableBalanceSummary';
import { HeroBannerSummary } from './HeroBannerSummary';

const GROUPS_WITH_HEADLINES: AccountGroupName[] = [
  ACCOUNT_PRODUCT_GROUP.CREDIT_CARD,
  ACCOUNT_PRODUCT_GROUP.LOAN,
  ACCOUNT_PRODUCT_GROUP.CD,
];

/** Headline balances of a card, loan or CD, or the available balance of any other account. */
export function AccountSummary({ accountId }: { accountId: string }) {
  const account = useBAccount(accountId);
  return GROUPS_WITH_HEADLINES.includes(account.getProductGroup()) ? (
    <HeadlineBalances account={account} />
  ) : (
    <AvailableBalance account={account} />
  );
}

function HeadlineBalances({ account }: { account: Account }) {
  const { t } = useL10n();
  // An undefined date means that the headline has no date to insert, so no values are passed. If
  // the date is null or empty, isDated is 0, which lets the translation use a wording without a
  // date; a real date gives 1.
  const headlines = account.displayHeadlineData().map(({ type, title, value, nextPaymentDate }) => {
    const values =
      nextPaymentDate === undefined ? undefined : { formattedDate: nextPaymentDate, isDated: nextPaymentDate ? 1 : 0 };
    return { title: t(`account-detail-label-headline-${type}`, title, values), value };
  });
  return <HeroBannerSummary headlines={headlines} />;
}

function AvailableBalance({ account: { balances } }: { account: Account }) {
  const { t } = useL10n();
  // Values are already formatted for display, so only the title and description go through
  // translation.
  const breakdown = balances.displayBreakdownData().map(({ type, title, value, description }) => ({
    title: t(`account-detail-label-balance-${type}`, title),
    value,
    description: t(`account-detail-description-balance-${type}`, description),
  }));
  return (
    <AvailableBalanceSummary
      title={t('account-detail-label-balance-available', 'Available balance')}
      value={balances.displayAvailableBalance().value}
      breakdown={breakdown}
    />
  );
}
