/*
 * Supplies the translated texts for promotions and offers in the feed: titles, screen-reader
 * labels and hints, and an error toast.
 */
import { useL10n } from '@/l10n';

export function usePromotionLabels() {
  const { t } = useL10n();
  return {
    offerTitle: t('feed-promotions-title-offer', 'Offer'),
    learnMoreLabel: t('feed-promotions-label-learn-more', 'Learn more.'),
    toastError: t('feed-promotions-toast-error-open', 'Failed to open the offer. We apologize for the inconvenience.'),
    // The promotion's text goes in twice: inside the fallback text, and as a parameter for a
    // translation to place itself. With "Summer loans" the fallback is "Promotion", a line break,
    // then "Summer loans".
    marketingCardLabel: (promotionText: string) =>
      t('feed-promotions-label-marketing-card', `Promotion\n${promotionText}`, { promotionText }),
    offerLabel: (promotionText: string) =>
      t('feed-promotions-label-offer-card', `Offer\n${promotionText}`, { promotionText }),
    imageLabel: t('feed-promotions-label-marketing-image', 'Promotional image'),
    imageHint: t('feed-promotions-hint-marketing-image', 'Click to open this promotional image in a new tab'),
    offerHint: t('feed-promotions-hint-offer-card', 'Click to open offer'),
    marketingCardHint: t('feed-promotions-hint-marketing-card', 'Click to open promotion offer in a new tab'),
  };
}
