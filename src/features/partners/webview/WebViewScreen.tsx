import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import type { WebPageMessage } from '@/platform/WebPage.types';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { WebView } from '@/ui/webPages/WebView';
import { useWebViewScreen, type WebViewScreenOptions } from './useWebViewScreen';
import { type WebviewConfig, webviewConfig } from './webviewConfig';

export interface WebviewParams extends WebViewScreenOptions {
  config?: WebviewConfig;
  /** Called with each message from the page. */
  onMessage?(message: WebPageMessage): void;
  /** Script that runs in the page after it has loaded. */
  injectedJavaScript?: string;
}

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Webview: WebviewParams;
  }
}

export function WebViewScreen({ route }: ScreenProps<'Webview'>) {
  const { uriParams, config = {}, onMessage, injectedJavaScript } = route.params;
  const { t } = useL10n();
  const navigation = useWebViewScreen(route.params);
  if (!uriParams) {
    return (
      <View style={styles.notice}>
        <TextComponent p1 centered style={styles.text}>
          {t('webview-not-found', 'Unable to load website.')}
        </TextComponent>
      </View>
    );
  }
  return (
    <WebView
      {...navigation}
      config={webviewConfig(config)}
      source={uriParams}
      onMessage={onMessage}
      injectedJavaScript={injectedJavaScript}
      testID="webview"
    />
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, padding: 40, backgroundColor: Colors.PRIMARY_GROUND },
  text: { color: Colors.ON_PRIMARY },
});
