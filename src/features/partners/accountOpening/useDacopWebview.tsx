import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useIsRouteAvailable } from '@/hooks/navigation/RouteAvailability';
import { useNavigate, useNavigateTo } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { WebPageLoad, WebPageMessage } from '@/platform/WebPage.types';
import { BackButton } from '@/ui/header/BackButton';
import { doUrlsHaveSameOrigin, isWebUrl, openInBrowser } from '../webview/webAddresses';
import { parseRequestedRoute } from './parseRequestedRoute';

/** Routes that the page can't open, because they would replace it and lose what the member has filled in. */
const WEB_PAGES = ['DacopWebview', 'Webview'];

/** Returns props for the web view: other sites open in the browser, and messages from the page can open screens. */
export function useDacopWebview(url: string) {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { goBack, openTab } = useNavigate();
  const navigateTo = useNavigateTo();
  const isRouteAvailable = useIsRouteAvailable();
  const headerTitle = t('feed-service-page-title-dacop', 'Open an account');

  useLayoutEffect(
    () => setOptions({ headerTitle, headerLeft: () => <BackButton onPress={goBack} /> }),
    [setOptions, goBack, headerTitle],
  );

  return {
    onShouldStartLoadWithRequest(load: WebPageLoad): boolean {
      // Frames inside the page may show other sites. `WebPage` handles URLs that aren't http(s), such as tel:.
      if (load.isTopFrame === false || !isWebUrl(load.url) || doUrlsHaveSameOrigin(load.url, url)) {
        return true;
      }
      openInBrowser(load.url);
      return false;
    },
    onMessage({ nativeEvent }: WebPageMessage): void {
      const route = doUrlsHaveSameOrigin(nativeEvent.url, url) ? parseRequestedRoute(nativeEvent.data) : '';
      if (route === 'Feed') {
        openTab('Feed');
      } else if (isRouteAvailable(route) && !WEB_PAGES.includes(route)) {
        navigateTo(route, {});
      }
    },
  };
}
