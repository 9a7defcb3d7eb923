import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What a page is asked for with. A form is posted as its own encoded text. */
export interface WebPageRequest {
  uri: string;
  method?: 'GET' | 'POST';
  body?: string;
  headers?: Record<string, string>;
}

/** A page of the application's own making. It belongs to no site. */
interface WebPageDocument {
  html: string;
}

export type WebPageSource = WebPageRequest | WebPageDocument;

export interface WebPageHandle {
  /** One page back in the page's own history. */
  goBack(): void;
  stopLoading(): void;
}

export interface WebPageState {
  url: string;
  canGoBack: boolean;
}

export interface WebPageLoad {
  url: string;
  /** False for what leaves the page as it is: a new window, or a frame inside the page, which only iOS asks about. */
  isTopFrame?: boolean;
}

/**
 * The page says it with `window.ReactNativeWebView.postMessage(text)`, which takes nothing else on Android, and in a browser
 * with `parent.postMessage(text, '*')`.
 */
export interface WebPageMessage {
  nativeEvent: {
    data: string;
    /** The page that said it, or the frame inside it. Android gives no more than its origin. */
    url: string;
  };
}

export interface WebPageProps {
  source: WebPageSource;
  /**
   * Further settings by the names that the phone's web view gives them. Those named here win. What a page wants in a new
   * window opens outside of the application, and with `setSupportMultipleWindows: false` in place of the page.
   */
  config?: Record<string, unknown>;
  bounces?: boolean;
  scrollEnabled?: boolean;
  /** Runs in the page each time that one has loaded. */
  injectedJavaScript?: string;
  onMessage?(message: WebPageMessage): void;
  onLoadStart?(): void;
  /** The progress goes from 0 to 1. */
  onLoadProgress?(event: { nativeEvent: { progress: number } }): void;
  /** Follows every start, at times twice. */
  onLoadEnd?(): void;
  onError?(): void;
  /** Comes when a load is under way, and again when it has ended. */
  onNavigationStateChange?(state: WebPageState): void;
  /**
   * Refuses a load by returning false. It is asked about every kind of address, the application's own among them. Of what
   * it lets pass, the view loads web pages, and hands telephone numbers and the like to the system.
   */
  onShouldStartLoadWithRequest?(request: WebPageLoad): boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebPageHandle>;
}
