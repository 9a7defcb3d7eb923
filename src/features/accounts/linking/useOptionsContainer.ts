import { useContext } from 'react';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { ConnectWidgetContext } from './instant/ConnectWidget';

/** What the member can choose from. The id of each option is the page of the drawer that it leads to. */
export function useOptionsContainer() {
  const { l10n } = useL10n();
  const termsUrl = useInstitution()?.ach_terms_url ?? '';
  const hasWidget = useContext(ConnectWidgetContext) !== undefined;

  const instant = {
    id: 'AddAccountInstant',
    title: l10n.getString('transfer-section-header-add-instant', null, 'Instantly add'),
    description: l10n.getString(
      'transfer-description-add-instant',
      null,
      'Provide your login credentials for your external bank and we’ll instantly verify your account.',
    ),
    label: l10n.getString('transfer-tag-add-instant', null, 'Instant'),
  };
  const manual = {
    id: 'AddAccountManual',
    title: l10n.getString('transfer-section-header-add-manual', null, 'Manually add'),
    description: l10n.getString(
      'transfer-description-add-manual',
      null,
      'Enter your account and routing numbers for your external bank and we’ll verify the account with 2 deposits.',
    ),
    label: l10n.getString('transfer-tag-add-manual', null, '1-3 business days'),
  };
  return {
    options: hasWidget ? [instant, manual] : [manual],
    markdown: l10n.getString(
      'transfer-disclosure-add-new-bank-account',
      { termsUrl },
      `By choosing one of these options, you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
    ),
  };
}
