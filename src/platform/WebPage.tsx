import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { WebPageProps } from './WebPage.types';

/** A web page inside the application. */
export function WebPage({ ref, ...props }: WebPageProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }));
  return <WebView<object> ref={view} nestedScrollEnabled {...props} />;
}
