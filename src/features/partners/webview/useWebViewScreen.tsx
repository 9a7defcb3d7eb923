import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { WebPageHandle, WebPageSource, WebPageState } from '@/platform/WebPage.types';
import { BackButton } from '@/ui/header/BackButton';
import { useA11yAnnounce } from '@/ui/toasts';
import { doUrlsHaveSameOrigin, EXTERNAL_LAUNCH_PARAM, openInBrowser } from './webAddresses';

export interface WebViewScreenOptions {
  /** A URL to load, or an HTML document. */
  uriParams?: WebPageSource;
  /** Header title, or empty for none. */
  title: string;
  /** If true, the header's back button goes back in the web view's history while the page shows another site. */
  overrideBackFromExternalLink?: boolean;
}

/** Sets the header's title and back button, and opens URLs with `EXTERNAL_LAUNCH_PARAM` in the browser. */
export function useWebViewScreen({ uriParams, title, overrideBackFromExternalLink = false }: WebViewScreenOptions) {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { goBack } = useNavigate();
  const announce = useA11yAnnounce();
  const ref = useRef<WebPageHandle>(null);
  const isAway = useRef(false);
  const launchedUrl = useRef('');

  useLayoutEffect(() => {
    const stepBack = () => (isAway.current && ref.current ? ref.current : { goBack }).goBack();
    setOptions({
      title,
      ...(overrideBackFromExternalLink && { headerLeft: () => <BackButton onPress={stepBack} /> }),
    });
  }, [setOptions, goBack, title, overrideBackFromExternalLink]);

  const announceOpening = useEffectEvent(() =>
    announce(
      t(
        'a11y-open-webview',
        `Opened ${title}. Please note, your experience here is managed by an independent partner and may differ from our banking application.`,
        { title },
      ),
    ),
  );
  useEffect(() => announceOpening(), []);

  const onNavigationStateChange = ({ url, canGoBack }: WebPageState) => {
    if (!url) {
      return;
    }
    if (!url.includes(EXTERNAL_LAUNCH_PARAM)) {
      launchedUrl.current = '';
      const hasLeftSite = uriParams && 'uri' in uriParams && !doUrlsHaveSameOrigin(url, uriParams.uri);
      // The first page may redirect to another site. The web view then has no page to go back to.
      isAway.current = Boolean(hasLeftSite) && canGoBack;
      return;
    }
    // The web view reports each page twice: when it starts loading and when it has loaded.
    if (url !== launchedUrl.current) {
      launchedUrl.current = url;
      ref.current?.stopLoading();
      (canGoBack && ref.current ? ref.current : { goBack }).goBack();
      openInBrowser(url);
    }
  };
  return { ref, onNavigationStateChange };
}
