/*
 * Builds the two ways to link an external account, instant and manual, as options with translated
 * texts, together with a markdown disclosure that links to the transfer terms of the institution.
 */
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';

/** Returns the options for linking an account. The id of each option is the drawer page that it opens. */
export function useOptionsContainer() {
  const { t } = useL10n();
  // The institution and its terms address can both be missing, and the fallback keeps the word
  // "undefined" out of the link.
  const termsUrl = useInstitution()?.ach_terms_url ?? '';

  const instant = {
    id: 'AddAccountInstant',
    title: t('transfer-section-header-add-instant', 'Instantly add'),
    description: t(
      'transfer-description-add-instant',
      'Provide your login credentials for your external bank and we’ll instantly verify your account.',
    ),
    label: t('transfer-tag-add-instant', 'Instant'),
  };
  const manual = {
    id: 'AddAccountManual',
    title: t('transfer-section-header-add-manual', 'Manually add'),
    description: t(
      'transfer-description-add-manual',
      'Enter your account and routing numbers for your external bank and we’ll verify the account with 2 deposits.',
    ),
    label: t('transfer-tag-add-manual', '1-3 business days'),
  };
  // The address is already part of the default text, and is also passed as a parameter for
  // translations that insert it themselves.
  return {
    options: [instant, manual],
    markdown: t(
      'transfer-disclosure-add-new-bank-account',
      `By choosing one of these options, you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
      { termsUrl },
    ),
  };
}
