/*
 * Lists the services that have their own screen, with translated texts that partly depend on the
 * institution. The list is unfiltered: the caller drops entries whose feature is disabled, and
 * adds the action that opens `route`.
 */
import type { RouteName } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';

interface StaticService {
  /**
   * Serves as React key in a list that also holds account opening and embedded apps, so it must be
   * unique among those too.
   */
  key: string;
  /** The tile is shown only if this feature is enabled. */
  featureFlag: string;
  icon: string;
  title: string;
  description: string;
  route: RouteName;
}

/** Returns the services that have a screen in this application. */
export function useStaticServices(): StaticService[] {
  const { t } = useL10n();
  const institution = useInstitution();
  // Anything but a credit union gets "friend", even while no institution is known. The word
  // becomes part of the translation key as well, so a translation needs both
  // `feed-services-title-refer-member` and `feed-services-title-refer-friend`.
  const audience = institution?.type === 'credit_union' ? 'member' : 'friend';
  // Tiles appear in this order. The referral offer uses `||` rather than `??`, so that an empty
  // offer text also gives way to the standard description.
  return [
    {
      key: 'referral-card',
      featureFlag: 'refer_a_member',
      icon: 'gift',
      title: t(`feed-services-title-refer-${audience}`, `Refer a ${audience}`),
      description:
        institution?.referral_offer_text ||
        t('feed-services-description-refer', 'Get rewards for referring approved applicants'),
      route: 'ReferAMember',
    },
    {
      key: 'static-insurance',
      featureFlag: 'insurance',
      icon: 'umbrella',
      title: t('feed-services-title-insurance', 'Get insurance'),
      description: t(
        'feed-services-description-insurance',
        "Easily sign up for home or renter's insurance with Lemonade",
      ),
      route: 'Insurance',
    },
    {
      key: 'static-trends',
      featureFlag: 'trends',
      icon: 'trending-up',
      title: t('feed-services-title-trends', 'Financial insights'),
      description: t('feed-services-description-trends', 'Monitor your spending and set up budget goals'),
      route: 'Trends',
    },
    {
      key: 'static-billshark',
      featureFlag: 'billshark',
      icon: 'receipt',
      title: t('feed-services-title-billshark', 'Lower your bills'),
      description: t('feed-services-description-billshark', 'Use Billshark to lower your bills and save money'),
      route: 'Billshark',
    },
  ];
}
