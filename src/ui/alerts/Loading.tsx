/*
 * Shows a title, a picture and a status text above an animation, and swaps the animation for a
 * reload button when loading takes too long. `showReload` decides which of the two is visible. A
 * timer sets it, and pressing the button clears it, which starts the next wait.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Icon } from '@/ui/icon/Icon';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { DARK } from '@/ui/theme/sharedStyles';

const PATIENCE_MS = 5000;
const SPINNER_SIZE = 68;

interface LoadingProps {
  /**
   * Defaults to a space rather than an empty string, so that the title's line keeps its height.
   */
  titleText?: string;
  statusText?: string;
  imageSource?: ImageSourcePropType;
  /** Displayed if `imageSource` is undefined. */
  icon?: ReactNode;
  reload?: () => void;
  /** Time until the reload button appears. 5 seconds by default. */
  timeoutMilliseconds?: number;
}

/** Fills a screen while its data loads. */
export function Loading({ titleText = ' ', statusText, imageSource, icon, reload, timeoutMilliseconds }: LoadingProps) {
  const { t } = useL10n();
  const [showReload, setShowReload] = useState(false);
  // With `||`, a timeout of 0 also becomes 5000 ms.
  const patienceMs = timeoutMilliseconds || PATIENCE_MS;

  // Runs again when `showReload` changes. With the default time, the button appears after 5 s; if
  // it is pressed at 8 s, the dots return and the button reappears at 13 s.
  useEffect(() => {
    if (showReload) {
      return;
    }
    const timer = setTimeout(() => setShowReload(true), patienceMs);
    // Stops the timer on unmount, and when the timeout changes, so that an old timer can't show
    // the button early.
    return () => clearTimeout(timer);
  }, [showReload, patienceMs]);

  const refresh = () => {
    if (reload) {
      // Called before the state changes: if it throws, the button stays and can be pressed again.
      reload();
      setShowReload(false);
    }
  };

  return (
    <View style={styles.panel}>
      <TextComponent centered style={styles.title}>
        {titleText}
      </TextComponent>
      {imageSource ? <Image source={imageSource} /> : icon}
      <TextComponent centered style={styles.status}>
        {statusText ?? t('loading-description', 'Please wait while we update your information')}
      </TextComponent>
      {showReload ? (
        <Icon
          icon="rotate-ccw"
          size={SPINNER_SIZE}
          color={DARK}
          accessibilityLabel={t('loading-button-refresh', 'Refresh button')}
          accessibilityHint={t('loading-button-refresh', 'Refresh button')}
          onPress={refresh}
        />
      ) : (
        <BouncingDots size={SPINNER_SIZE} color={DARK} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 20, backgroundColor: '#f8f8fc' },
  title: { fontSize: 24, margin: 20 },
  status: { fontSize: 18, margin: 20 },
});
