import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { WebPageHandle, WebPageSource, WebPageState } from '@/platform/WebPage.types';
import { BackButton } from '@/ui/header/BackButton';
import { useA11yAnnounce } from '@/ui/toasts';
import { doUrlsHaveSameOrigin, EXTERNAL_LAUNCH_PARAM, openInBrowser } from './webAddresses';

export interface WebViewScreenOptions {
  /** A page to ask for, or a document to show. */
  uriParams?: WebPageSource;
  /** Empty for none. */
  title: string;
  /** The header leads back inside the page for as long as that has left its site. */
  overrideBackFromExternalLink?: boolean;
}

/** Titles the screen, leads back out of it, and sends to the device's browser what the page wants opened there. */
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
      // A site may redirect its very first page, behind which there is nothing to go back to.
      isAway.current = Boolean(hasLeftSite) && canGoBack;
      return;
    }
    // One load is told of when it begins and again when it ends.
    if (url !== launchedUrl.current) {
      launchedUrl.current = url;
      ref.current?.stopLoading();
      (canGoBack && ref.current ? ref.current : { goBack }).goBack();
      openInBrowser(url);
    }
  };
  return { ref, onNavigationStateChange };
}
