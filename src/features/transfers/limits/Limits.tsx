import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { formatNumber, type limits } from '@/library';
import { TextComponent } from '@/ui/text/TextComponent';
import { buildDisplayLimit } from './buildDisplayLimit';

/** What may be moved, one line for each period. */
export function Limits({ displayLimits }: { displayLimits: readonly limits.DisplayLimit[] }) {
  return displayLimits.map((displayLimit) => (
    <LimitBullet key={`limit-${displayLimit.period}`} displayLimit={displayLimit} />
  ));
}

function LimitBullet({ displayLimit }: { displayLimit: limits.DisplayLimit }) {
  const { t } = useL10n();
  const { period, limitInfo } = displayLimit;
  const isUntouched = limitInfo.amount === limitInfo.amount_available;
  const values = {
    period,
    multipleDays: Number(period) > 1 ? 1 : 0,
    amount: formatNumber(limitInfo.amount),
    available: formatNumber(limitInfo.amount_available),
  };
  return (
    <View testID={`limit-bullet-${period}`} style={styles.line}>
      <TextComponent p1 dark>
        {t(
          isUntouched ? 'transfer-label-limit' : 'transfer-label-limit-remaining',
          buildDisplayLimit(displayLimit),
          values,
        )}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({ line: { marginTop: 8 } });
