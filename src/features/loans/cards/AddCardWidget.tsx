/*
 * Loads the partner's card page in a web view. On mount, an authorization and a signed URL are
 * fetched in parallel and combined into a form POST, which becomes the source. Nothing is rendered
 * until then. The listeners hear of the result through the page's result URL, or from the catch
 * branch if the preparation fails.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useAuthorizeVafApp, useSignedUrlRequest } from '@/features/partners';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import type { WebPageRequest } from '@/platform/WebPage.types';
import { WebView } from '@/ui/webPages/WebView';
import { type CardListeners, NOT_ADDED, shouldStartLoadWithRequestHandler } from './returnAddress';

const CLIENT_ID = 'add-a-card';

const CONFIG = { hideKeyboardAccessoryView: true };

/** Creates a POST request, so that the token doesn't appear in a URL. */
export function getUriParams(code: string, token: string, signedRequest: string, url: string): WebPageRequest {
  // Names and values are encoded before they are joined, so separators inside a value can't split
  // the body: a token "a&b" becomes token=a%26b.
  const fields = Object.entries({ code, token, signed_request: signedRequest });
  return {
    uri: url,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' },
    body: fields.map((field) => field.map(encodeURIComponent).join('=')).join('&'),
  };
}

/** The partner's page for entering a debit card. The card number never passes through the app. */
export function AddCardWidget(listeners: CardListeners) {
  const { send: authorize } = useAuthorizeVafApp();
  const { send: fetchSignedUrl } = useSignedUrlRequest();
  const hasLeft = useIsUnmounted();
  const [source, setSource] = useState<WebPageRequest>();

  // As an effect event it sees the current listeners, so the effect needn't depend on them.
  const prepare = useEffectEvent(async () => {
    try {
      const [{ code, token }, signed] = await Promise.all([authorize(CLIENT_ID), fetchSignedUrl(CLIENT_ID)]);
      setSource(getUriParams(code, token, signed.signed_request ?? '', signed.url));
    } catch {
      if (!hasLeft()) {
        listeners.onError(NOT_ADDED);
      }
    }
  });
  useEffect(() => {
    prepare();
  }, []);

  return source ? (
    <WebView
      testID="add-card-widget"
      config={CONFIG}
      source={source}
      onShouldStartLoadWithRequest={(request) => shouldStartLoadWithRequestHandler(listeners, request)}
    />
  ) : null;
}
