import { useCallback } from 'react';
import { useL10n } from '@/l10n';
import { useErrorToast } from '@/library';
import { linkPrefixes, openLink } from '@/platform/links';

const SAFE_LINK = /^(https?|mailto|tel):/i;

/** False for links to other apps or local files, which texts from the server must not open. */
function canFollow(url: string): boolean {
  return SAFE_LINK.test(url) || linkPrefixes.some((prefix) => url.toLowerCase().startsWith(prefix.toLowerCase()));
}

/** Returns a function that opens a link, or shows a toast if that fails. The returned promise resolves immediately. */
export function useLinking() {
  const { t } = useL10n();
  const failure = useErrorToast();
  return useCallback(
    async (url: string): Promise<void> => {
      const opening = canFollow(url) ? openLink(url) : Promise.reject();
      opening.then(failure.takeBack, () =>
        failure.tell(t('link-error-open', "We're having trouble opening this link. Please try again later."), 'info'),
      );
    },
    [failure, t],
  );
}
