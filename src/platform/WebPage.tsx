import { useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';
import { openWindow, shouldLoadUrl } from './webPageAddresses';

const EVERY_ADDRESS = ['*'];

/** A web view that leaves no cookies, cache or other data on the phone. */
export function WebPage({ ref, config, onError, onMessage, onShouldStartLoadWithRequest, ...props }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
  }));
  const onOpenWindow: WebViewProps['onOpenWindow'] = ({ nativeEvent: { targetUrl: url } }) => {
    if (onShouldStartLoadWithRequest?.({ url, isTopFrame: false }) ?? true) {
      openWindow(url);
    }
  };
  return (
    <WebView<object>
      nestedScrollEnabled
      {...config}
      {...props}
      ref={view}
      // Prevents the next member from continuing this member's web session. See patches/README.md.
      incognito
      // Without this handler, a new window replaces the page, and the member loses what they have typed.
      onOpenWindow={config?.setSupportMultipleWindows === false ? undefined : onOpenWindow}
      // Otherwise every page could read the location on Android once the application has the permission.
      geolocationEnabled={false}
      // When a page only changes its own URL, Android never reports the end of the load, only a progress of 1.
      onLoadProgress={(event) => {
        props.onLoadProgress?.(event);
        if (event.nativeEvent.progress === 1) {
          props.onLoadEnd?.();
        }
      }}
      // Without this handler, the web view logs the URL, which may contain a token.
      onError={() => onError?.()}
      // iOS only runs injected scripts if `onMessage` is set.
      onMessage={(message) => onMessage?.(message)}
      // URLs outside this list skip `onShouldStartLoadWithRequest`. The system opens them, possibly as deep links.
      originWhitelist={EVERY_ADDRESS}
      onShouldStartLoadWithRequest={(load) => (onShouldStartLoadWithRequest?.(load) ?? true) && shouldLoadUrl(load)}
    />
  );
}
