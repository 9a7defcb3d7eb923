/*
 * Shows the institution's enrolment page in a web view, or a notice if the route's `url` can't be
 * parsed. The callback given to `useWebViewNavigation` classifies the URLs that the page requests
 * in its top frame, and its answer decides whether a URL loads or the screen closes.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { TextComponent } from '@/ui/text/TextComponent';
import { WebView } from '@/ui/webPages/WebView';
import { classifyRequestedUrl, isValidUrl } from './enrollmentPages';
import { useWebViewNavigation } from './useWebViewNavigation';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    EnrollWebview: { url: string };
  }
}

/**
 * Must stay longer than the 400 ms that `useWebViewNavigation` waits before it closes the screen.
 */
const TOAST_DELAY_MS = 500;

/** The institution's web page for enrolment. The screen closes when the page redirects to another part of the site. */
export function EnrollWebview({ route }: ScreenProps<'EnrollWebview'>) {
  const { url } = route.params;
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const navigation = useWebViewNavigation((requested) => {
    const destination = classifyRequestedUrl(url, requested);
    if (destination === 'dashboard') {
      const message = t(
        'enroll-toast-success',
        'You are enrolled!  Login with the username and password you just created.',
      );
      // Closing the screen dismisses toasts, so this toast is delayed.
      setTimeout(() => throwToast({ kind: 'success', message }), TOAST_DELAY_MS);
    }
    // Both 'dashboard' and 'elsewhere' block the load and close the screen. For a page at
    // `/enroll`, `/login` closes it without a toast, while `/enroll/step2` loads.
    return destination !== 'enrollment';
  });
  if (!isValidUrl(url)) {
    return (
      <View style={styles.notice}>
        <TextComponent p1 centered>
          {t('webview-not-found', 'Unable to load website.')}
        </TextComponent>
      </View>
    );
  }
  return <WebView {...navigation} source={{ uri: url }} bounces={false} testID="enroll-webview" />;
}

const styles = StyleSheet.create({ notice: { padding: 40 } });
