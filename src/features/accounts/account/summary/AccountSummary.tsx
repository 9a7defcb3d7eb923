import { useL10n } from '@/l10n';
import { ACCOUNT_PRODUCT_GROUP, type Account, type AccountGroupName, useBAccount } from '@/library';
import { AvailableBalanceSummary } from './AvailableBalanceSummary';
import { HeroBannerSummary } from './HeroBannerSummary';

const GROUPS_WITH_HEADLINES: AccountGroupName[] = [
  ACCOUNT_PRODUCT_GROUP.CREDIT_CARD,
  ACCOUNT_PRODUCT_GROUP.LOAN,
  ACCOUNT_PRODUCT_GROUP.CD,
];

/** The figure that the member opened the account for. */
export function AccountSummary({ accountId }: { accountId: string }) {
  const account = useBAccount(accountId);
  return GROUPS_WITH_HEADLINES.includes(account.getProductGroup()) ? (
    <Headlines account={account} />
  ) : (
    <AvailableBalance account={account} />
  );
}

function Headlines({ account }: { account: Account }) {
  const { l10n } = useL10n();
  const headlines = account.displayHeadlineData().map(({ type, title, value, nextPaymentDate }) => {
    const values = nextPaymentDate === undefined ? null : { formattedDate: nextPaymentDate };
    return { title: l10n.getString(`account-detail-label-headline-${type}`, values, title), value };
  });
  return <HeroBannerSummary headlines={headlines} />;
}

function AvailableBalance({ account: { balances } }: { account: Account }) {
  const { l10n } = useL10n();
  const breakdown = balances.displayBreakdownData().map(({ type, title, value, description }) => ({
    title: l10n.getString(`account-detail-label-balance-${type}`, null, title),
    value,
    description: l10n.getString(`account-detail-description-balance-${type}`, null, description),
  }));
  return (
    <AvailableBalanceSummary
      title={l10n.getString('account-detail-label-balance-available', null, 'Available balance')}
      value={balances.displayAvailableBalance().value}
      breakdown={breakdown}
    />
  );
}
