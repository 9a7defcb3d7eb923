import { useNavigate } from '@/hooks/navigation/useNavigate';
import { MarketingLinkEnum, useErrorToast } from '@/library';
import { openLink } from '@/platform/links';
import { usePromotionLabels } from './usePromotionLabels';

/** Returns a function that opens a promotion in the device's browser or, for account opening, on a screen. */
export function useOpenPromotion() {
  const { navigate } = useNavigate();
  const failure = useErrorToast();
  const { toastError } = usePromotionLabels();
  const fail = () => failure.tell(toastError);
  return (destination: string, linkEnum?: string) => {
    if (!/^https:\/\//i.test(destination)) {
      fail();
    } else if (linkEnum === MarketingLinkEnum.DACOP) {
      navigate('DacopWebview', { url: destination });
    } else {
      openLink(destination).then(failure.takeBack, fail);
    }
  };
}
