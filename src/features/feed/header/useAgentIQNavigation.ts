import { useStore } from 'react-redux';
import { doUrlsHaveSameOrigin } from '@/features/partners';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useAccessToken } from '@/hooks/session/accessToken';
import { useRefreshSession } from '@/hooks/session/useRefreshSession';
import { useDebounce } from '@/hooks/useDebounce';
import { useInstitution } from '@/library';
import type { WebPageMessage } from '@/platform/WebPage.types';
import type { RootState } from '@/store/reducers';
import { selectSession } from '@/store/slices/session';
import { useHeaderLabels } from './useHeaderLabels';

/** How long after the member's last word in the chat the sign-in is renewed. */
const QUIET_MS = 1500;

const WEB_VIEW_SETTINGS = {
  javaScriptEnabled: true,
  javaScriptCanOpenWindowsAutomatically: true,
  scrollEnabled: true,
  allowsInlineMediaPlayback: true,
  mediaPlaybackRequiresUserAction: false,
  allowsFullscreenVideo: true,
  allowFileAccess: true,
  injectedJavaScriptForMainFrameOnly: true,
};

/** Runs in the partner's page, which tells of every word that is written. */
const REPORT_ACTIVITY = `
  window.__aiq?.on('chat', () =>
    window.ReactNativeWebView ? window.ReactNativeWebView.postMessage('activity') : parent.postMessage('activity', '*')
  );
  true;
`;

/** The way to the partner's chat, in which the member stays signed in for as long as they write. */
export function useAgentIQNavigation() {
  const { chatLabel } = useHeaderLabels();
  const store = useStore<RootState>();
  const { navigate } = useNavigate();
  const { send: refreshSession } = useRefreshSession();
  const accessToken = useAccessToken();
  const domain = useInstitution()?.agentiq_chat_domain;

  const stayActive = useDebounce(() => {
    // Asking without a refresh token would count as a refusal and sign the member out.
    if (selectSession(store.getState()).tokens.refresh.value) {
      refreshSession();
    }
  }, QUIET_MS);

  const openAgentIQChat = () => {
    // The address holds the member's token, which must never travel in the clear.
    if (accessToken && domain?.toLowerCase().startsWith('https://')) {
      navigate('Webview', {
        uriParams: { uri: `${domain}/landing?access_token=${accessToken}` },
        title: chatLabel,
        config: WEB_VIEW_SETTINGS,
        injectedJavaScript: REPORT_ACTIVITY,
        onMessage: ({ nativeEvent }: WebPageMessage) => {
          // The chat may have led to another site, which must not keep anybody signed in.
          if (nativeEvent.data === 'activity' && doUrlsHaveSameOrigin(nativeEvent.url, domain)) {
            stayActive();
          }
        },
      });
    }
  };
  return { openAgentIQChat };
}
