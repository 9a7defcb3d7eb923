import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** The HTTP request for a page. The body of a POST request is a URL-encoded form. */
export interface WebPageRequest {
  uri: string;
  method?: 'GET' | 'POST';
  body?: string;
  headers?: Record<string, string>;
}

/** An HTML document that the application creates itself. It has no origin. */
interface WebPageDocument {
  html: string;
}

export type WebPageSource = WebPageRequest | WebPageDocument;

export interface WebPageHandle {
  goBack(): void;
  stopLoading(): void;
}

export interface WebPageState {
  url: string;
  canGoBack: boolean;
}

export interface WebPageLoad {
  url: string;
  /** False for a new window or an iframe, which don't replace the page. Only iOS reports iframes. */
  isTopFrame?: boolean;
}

/**
 * A message that the page sends with `window.ReactNativeWebView.postMessage(text)`, or in a browser with
 * `parent.postMessage(text, '*')`. Android only accepts strings.
 */
export interface WebPageMessage {
  nativeEvent: {
    data: string;
    /** URL of the page or iframe that sent the message. Android only provides its origin. */
    url: string;
  };
}

export interface WebPageProps {
  source: WebPageSource;
  /**
   * Other props of `react-native-webview`. The props declared here take precedence. New windows open outside the
   * application, or in this web view with `setSupportMultipleWindows: false`.
   */
  config?: Record<string, unknown>;
  bounces?: boolean;
  scrollEnabled?: boolean;
  /** Runs after each page load. */
  injectedJavaScript?: string;
  onMessage?(message: WebPageMessage): void;
  onLoadStart?(): void;
  /** `progress` is between 0 and 1. */
  onLoadProgress?(event: { nativeEvent: { progress: number } }): void;
  /** Called when a load has succeeded or failed, sometimes twice for the same load. */
  onLoadEnd?(): void;
  onError?(): void;
  /** Called when a load starts, and again when it ends. */
  onNavigationStateChange?(state: WebPageState): void;
  /**
   * Returns false to cancel a load. Called for all URL schemes. Of the permitted URLs, the web view loads web pages,
   * and the system opens phone numbers and email addresses.
   */
  onShouldStartLoadWithRequest?(request: WebPageLoad): boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebPageHandle>;
}
