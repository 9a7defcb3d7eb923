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
import { extendSession } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useHeaderLabels } from './useHeaderLabels';

/** Delay between the member's last chat message and the session refresh. */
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

/** Script for the chat's web page. It posts a message to the application whenever the member writes in the chat. */
const REPORT_ACTIVITY = `
  window.__aiq?.on('chat', () =>
    window.ReactNativeWebView ? window.ReactNativeWebView.postMessage('activity') : parent.postMessage('activity', '*')
  );
  true;
`;

/** Returns a function that opens the live chat. The session is extended as long as the member keeps writing. */
export function useAgentIQNavigation() {
  const { chatLabel } = useHeaderLabels();
  const store = useStore<RootState>();
  const { navigate } = useNavigate();
  const dispatch = useStoreDispatch();
  const { send: refreshSession } = useRefreshSession();
  const accessToken = useAccessToken();
  const domain = useInstitution()?.agentiq_chat_domain;

  const stayActive = useDebounce(() => {
    dispatch(extendSession());
    // Without a refresh token, the request would be rejected and the member signed out.
    if (selectSession(store.getState()).tokens.refresh.value) {
      refreshSession();
    }
  }, QUIET_MS);

  const openAgentIQChat = () => {
    // The URL contains the access token, so it must use HTTPS.
    if (accessToken && domain?.toLowerCase().startsWith('https://')) {
      navigate('Webview', {
        uriParams: { uri: `${domain}/landing?access_token=${accessToken}` },
        title: chatLabel,
        config: WEB_VIEW_SETTINGS,
        injectedJavaScript: REPORT_ACTIVITY,
        onMessage: ({ nativeEvent }: WebPageMessage) => {
          // The web view may have navigated to another site, which must not extend the session.
          if (nativeEvent.data === 'activity' && doUrlsHaveSameOrigin(nativeEvent.url, domain)) {
            stayActive();
          }
        },
      });
    }
  };
  return { openAgentIQChat };
}
