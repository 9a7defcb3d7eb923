import { useImperativeHandle, useRef } from 'react';
import { WebView, type WebViewProps } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';
import { openWindow, shouldLoadUrl } from './webPageAddresses';

const EVERY_ADDRESS = ['*'];

/** A web page inside the application. The visit leaves nothing behind on the phone. */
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
      // The next member must not land in this one's visit. See patches/README.md.
      incognito
      // Without a listener, a new window takes the place of the page, and of what the member has filled in there.
      onOpenWindow={config?.setSupportMultipleWindows === false ? undefined : onOpenWindow}
      // Once an Android phone lets the application know where it is, every page would know without a question.
      geolocationEnabled={false}
      // Android also tells of a load when a page only changes its own address, and of its end in no other way.
      onLoadProgress={(event) => {
        props.onLoadProgress?.(event);
        if (event.nativeEvent.progress === 1) {
          props.onLoadEnd?.();
        }
      }}
      // Without a listener the view logs the address, which may hold a token.
      onError={() => onError?.()}
      // Without a listener iOS runs no injected script.
      onMessage={(message) => onMessage?.(message)}
      // Whatever isn't on this list goes to the system without a question, and comes back as a link into the application.
      originWhitelist={EVERY_ADDRESS}
      onShouldStartLoadWithRequest={(load) => (onShouldStartLoadWithRequest?.(load) ?? true) && shouldLoadUrl(load)}
    />
  );
}
