import { useEffect, useRef, useState } from 'react';
import { isWebUrl } from '@/features/partners';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { entities, useFeature } from '@/library';
import type { WebPageHandle, WebPageState } from '@/platform/WebPage.types';

const { SavvyMoneyViewUrl, useFetchSavvyMoneyRedirectUrl } = entities.savvyMoney;

export function useWidgetContainer() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { features, isMobileEnabled } = useFeature();
  const isEnabled = isMobileEnabled('mobile_credit_monitor');
  const { send, loading } = useFetchSavvyMoneyRedirectUrl(SavvyMoneyViewUrl.MobileWidget, isEnabled);
  const [url, setUrl] = useState<string>();
  const [showErrorCard, setShowErrorCard] = useState(false);
  const webview = useRef<WebPageHandle>(null);
  const openedUrl = useRef<string>(undefined);

  const onData = (reply: { url: string }) => {
    setUrl(reply.url);
    setShowErrorCard(false);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the URL may depend on the features
  useEffect(() => send({ onData, onError: () => setShowErrorCard(true) }), [send, features]);

  const onTryAgain = () => {
    const error = t('credit-monitor-try-again-error', 'We could not load your credit report. Please try again later.');
    send({ messaging: { toast: { error } }, onData });
  };

  /** Keeps the widget on its first page, and opens its links on a separate screen. */
  const onNavigationStateChange = (state: WebPageState) => {
    if (!state.canGoBack) {
      openedUrl.current = undefined;
      return;
    }
    // This callback runs twice for each page, at the start and at the end of loading. The second call is ignored.
    if (state.url !== openedUrl.current) {
      openedUrl.current = state.url;
      webview.current?.goBack();
      if (isWebUrl(state.url)) {
        navigate('Webview', {
          uriParams: { uri: state.url },
          title: t('credit-monitor-header-title', 'Credit score'),
          config: {},
        });
      }
    }
  };
  return { isEnabled, url, loading, showErrorCard, webview, onTryAgain, onNavigationStateChange };
}
