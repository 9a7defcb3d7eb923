import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';
import { mayLoad } from './webPageAddresses';

const EVERY_ADDRESS = ['*'];

/** A web page inside the application. The visit leaves nothing behind on the phone. */
export function WebPage({ ref, config, onError, onMessage, onShouldStartLoadWithRequest, ...props }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    stopLoading: () => view.current?.stopLoading(),
  }));
  return (
    <WebView<object>
      nestedScrollEnabled
      {...config}
      {...props}
      ref={view}
      // The next member must not land in this one's visit. See patches/README.md.
      incognito
      // On Android, a link into a new window would go past the question below, to whatever application wants it.
      setSupportMultipleWindows={false}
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
      onShouldStartLoadWithRequest={(load) => (onShouldStartLoadWithRequest?.(load) ?? true) && mayLoad(load)}
    />
  );
}
