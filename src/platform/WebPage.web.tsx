import { createElement, useEffect, useEffectEvent, useId, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { toPracticeBankUrl } from './practiceSites';
import type { WebPageProps, WebPageRequest, WebPageSource } from './WebPage.types';
import { shouldLoadUrl } from './webPageAddresses';

function postForm(frame: HTMLIFrameElement, { uri, body }: WebPageRequest): void {
  const form = document.createElement('form');
  Object.assign(form, { action: toPracticeBankUrl(uri), method: 'post', target: frame.name });
  for (const [name, value] of new URLSearchParams(body)) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  form.submit();
  form.remove();
}

function load(frame: HTMLIFrameElement, source: WebPageSource, script: string): void {
  frame.removeAttribute('srcdoc');
  // With `allow-same-origin`, an inline document could access the application's page and its storage.
  frame.sandbox.toggle('allow-same-origin', 'uri' in source);
  if ('html' in source) {
    frame.srcdoc = `${source.html}<script>${script}</script>`;
  } else if (source.method === 'POST') {
    postForm(frame, source);
  } else {
    frame.src = toPracticeBankUrl(source.uri);
  }
}

const addressOf = (source?: WebPageSource) => (source && 'uri' in source ? source.uri : 'about:blank');

/**
 * An iframe. Browsers can't observe navigation or run scripts in an iframe of another site. So the pages of the
 * practice bank post `{ navigateTo }` before they navigate, and run the `{ injectedJavaScript }` that they receive.
 */
export function WebPage({ ref, source, injectedJavaScript = '', style, testID, ...props }: WebPageProps) {
  const { onLoadStart, onLoadEnd, onMessage, onNavigationStateChange, onShouldStartLoadWithRequest } = props;
  const name = useId();
  const frame = useRef<HTMLIFrameElement>(null);
  const visited = useRef<WebPageSource[]>([]);

  const show = (pages: WebPageSource[]) => {
    visited.current = pages;
    const page = pages.at(-1);
    // `shouldLoadUrl` blocks `javascript:` URLs, which would run with access to the application.
    if (frame.current && page && shouldLoadUrl({ url: addressOf(page) })) {
      onLoadStart?.();
      load(frame.current, page, injectedJavaScript);
      onNavigationStateChange?.({ url: addressOf(page), canGoBack: pages.length > 1 });
    }
  };
  useImperativeHandle(ref, () => ({
    goBack: () => show(visited.current.slice(0, -1)),
    stopLoading: () => frame.current?.removeAttribute('src'),
  }));

  const start = useEffectEvent(() => show([source]));
  const sourceText = JSON.stringify(source);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new source reloads the page
  useEffect(() => start(), [sourceText]);

  const hear = useEffectEvent(({ source: sender, data, origin }: MessageEvent) => {
    if (sender !== frame.current?.contentWindow) {
      return;
    }
    if (typeof data === 'string') {
      onMessage?.({ nativeEvent: { data, url: origin } });
    } else if (typeof data?.navigateTo === 'string') {
      const request = { url: data.navigateTo, isTopFrame: true };
      if ((onShouldStartLoadWithRequest?.(request) ?? true) && shouldLoadUrl(request)) {
        show([...visited.current, { uri: request.url }]);
      }
    }
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  return createElement('iframe', {
    ref: frame,
    name,
    title: 'Web page',
    // The iframe starts without cookies and storage. Its new ones are deleted when the application's page closes.
    credentialless: true,
    // Without `allow-top-navigation`, the iframe can't replace the application.
    sandbox: 'allow-forms allow-popups allow-scripts',
    onLoad: () => {
      frame.current?.contentWindow?.postMessage({ injectedJavaScript }, '*');
      onLoadEnd?.();
    },
    'data-testid': testID,
    style: { flex: 1, border: 0, ...StyleSheet.flatten(style) },
  });
}
