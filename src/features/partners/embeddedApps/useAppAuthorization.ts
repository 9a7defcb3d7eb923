import { useEffect, useEffectEvent, useState } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { getErrorResponse, type VAFApp } from '@/library';
import { captureException } from '@/platform/captureException';
import { openLink } from '@/platform/links';
import { SessionEndedError, sendSigned } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { isWebUrl } from '../webview/webAddresses';
import { API, readAuthorization, readSignedApp } from './api';
import { createAppRequest } from './createAppRequest';
import { createPkcePair } from './pkce';

function reportFailedLaunch({ name, client_id }: VAFApp, error: unknown): void {
  const reply = getErrorResponse(error);
  captureException('VAF_authorize', {
    extra: {
      logger: 'VAF',
      vaf_name: name,
      vaf_client_id: client_id,
      vaf_authorize_error_context: reply?.bodyString ?? String(error),
      status: reply?.status ?? 'unknown',
      url: reply?.url ?? 'unknown',
    },
  });
}

/**
 * Opens an embedded app if the member has already granted access, and sets `mustAsk` otherwise. The app also opens
 * after this component has unmounted, but not after the session has ended.
 */
export function useAppAuthorization(app: VAFApp, onDismiss: () => void) {
  const dispatch = useStoreDispatch();
  const { navigate } = useNavigate();
  const [mustAsk, setMustAsk] = useState(false);

  const launch = async (code: string): Promise<void> => {
    try {
      const signed = readSignedApp(await dispatch(sendSigned(API.fetchSignedUrl(app.client_id))));
      const request = createAppRequest(app, signed, code);
      if (app.use_device_browser) {
        if (!isWebUrl(request.uri)) {
          throw new Error('The URL of the embedded app is not a web URL.');
        }
        // The browser can't send a POST body. An app that expects one has to sign the member in itself.
        await openLink(request.uri);
      } else {
        navigate('Webview', { uriParams: request, title: app.name });
      }
    } catch (error) {
      if (!(error instanceof SessionEndedError)) {
        reportFailedLaunch(app, error);
      }
    }
    onDismiss();
  };

  const getAuthorization = useEffectEvent(async () => {
    const { challenge } = createPkcePair();
    try {
      const reply = await dispatch(sendSigned(API.findGrant(app.client_id, challenge)));
      launch(readAuthorization(reply).authorization.code);
    } catch {
      setMustAsk(true);
    }
  });
  useEffect(() => {
    getAuthorization();
  }, []);

  return {
    mustAsk,
    /** Grants access to the app and opens it. Rejects if the bank returns an error response. */
    createAuthorization: async (): Promise<void> => {
      const { challenge } = createPkcePair();
      const reply = await dispatch(sendSigned(API.createGrant(app.client_id, challenge)));
      const { code } = readAuthorization(reply).authorization;
      setMustAsk(false);
      launch(code);
    },
  };
}
