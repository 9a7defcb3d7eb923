/*
 * Renders one line for each limit, worded by `translateDisplayLimit`, and nothing for an empty
 * list.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import type { limits } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { translateDisplayLimit } from './buildDisplayLimit';

/**
 * The period is the React key, so a list must not contain the same period twice. This holds if the
 * caller passes the limits of one payment type at a time.
 */
export function Limits({ displayLimits }: { displayLimits: readonly limits.DisplayLimit[] }) {
  return displayLimits.map((displayLimit) => (
    <LimitBullet key={`limit-${displayLimit.period}`} displayLimit={displayLimit} />
  ));
}

function LimitBullet({ displayLimit }: { displayLimit: limits.DisplayLimit }) {
  const { t } = useL10n();
  return (
    <View testID={`limit-bullet-${displayLimit.period}`} style={styles.line}>
      <TextComponent p1 dark>
        {translateDisplayLimit(displayLimit, t)}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({ line: { marginTop: 8 } });
