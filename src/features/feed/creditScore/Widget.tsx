/*
 * Shows a partner's credit score page as a card on the feed, driven by the state from
 * `useWidgetContainer`. The result is nothing while the feature is off, a card with a retry link
 * after a failed request, and otherwise a frame that opens once the page's URL has arrived. The
 * page reports its navigation to the hook, which uses the `webview` ref to go back and opens the
 * link on a separate screen.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { WebPage } from '@/platform/WebPage';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Card } from '@/ui/cards/FeedCard';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { ExpandWhenLoaded } from '../cards/ExpandWhenLoaded';
import { createThemeScript } from './themeScript';
import { useWidgetContainer } from './useWidgetContainer';

const widgetHeight = 360;
/**
 * Counted in the animated height, because the frame's height is set explicitly: 360 + 20 = 380.
 * After 150 of the 200 ms, progress is 0.75, so 2 × 0.75 − 1 = 0.5 of it shows, or 190 points. The
 * error card is outside the frame and uses the same space as a margin.
 */
const SPACE_BELOW = 20;

/** Links with target="_blank" load in the same web view, so that `onNavigationStateChange` is called for them. */
const CONFIG = { setSupportMultipleWindows: false };

/** The member's credit score, on a web page of a partner. */
export const Widget = memo(function Widget() {
  const { t } = useL10n();
  const cssOverride = useInstitution()?.mobile_savvy_money_css_override;
  const { isEnabled, url, loading, showErrorCard, webview, onTryAgain, onNavigationStateChange } = useWidgetContainer();
  if (!isEnabled) {
    return null;
  }
  // Checked before the URL, so a failed request also replaces a page from an earlier reply. Only a
  // successful reply clears the flag, which keeps the card in place during a retry.
  if (showErrorCard) {
    return (
      <Card style={styles.errorCard}>
        <TextComponent accessibilityRole="header" style={styles.heading}>
          {t('credit-monitor-header-title', 'Credit score')}
        </TextComponent>
        <AlertV2
          kind="warn"
          text={t('credit-monitor-alert-error', 'We could not load your credit report')}
          linkText={t('credit-monitor-button-try-again', 'Try again')}
          onLinkPress={onTryAgain}
          style={styles.alert}
        />
      </Card>
    );
  }
  // The URL of an earlier reply stays in the state while a new request runs, so `loading` has to
  // be checked as well.
  const isReady = url !== undefined && !loading;
  return (
    <ExpandWhenLoaded isOpen={isReady} height={widgetHeight + SPACE_BELOW} durationMs={200}>
      {isReady && (
        <Card style={styles.card}>
          <WebPage
            ref={webview}
            source={{ uri: url }}
            config={CONFIG}
            bounces={false}
            injectedJavaScript={createThemeScript(cssOverride)}
            onNavigationStateChange={onNavigationStateChange}
            style={styles.page}
            testID="feed-credit-score"
          />
        </Card>
      )}
    </ExpandWhenLoaded>
  );
});

const styles = StyleSheet.create({
  errorCard: { marginBottom: SPACE_BELOW, gap: 12 },
  heading: { fontFamily: Fonts.BOLD, fontSize: 14, lineHeight: 18, color: Colors.PRIMARY },
  alert: { marginBottom: 0 },
  card: { width: '100%', height: widgetHeight, padding: 0 },
  page: { width: '100%', borderRadius: 0, backgroundColor: 'transparent' },
});
