import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { formatUtils } from '@/library';
import type { DepositRecord } from '@/store/older/records';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { formatDateAndTime } from './formatDateAndTime';

/** One deposit of the history, under the day of its last news. */
export function Deposit({ data }: { data: DepositRecord }) {
  const { navigate } = useNavigate();
  const isLarge = useIsLargeText();
  const { amount, created_at, updated_at, state = '' } = data;
  const date = new Date(updated_at);
  const isOfEarlierYear = date.getFullYear() < new Date().getFullYear();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => navigate('DepositDetail', { deposit: data })}
      style={styles.row}
    >
      <View style={styles.date}>
        <TextComponent h3 black>
          {date.getDate()}
        </TextComponent>
        <TextComponent p2 mediumGrey>
          {formatUtils.shortMonthName(date.getMonth())}
        </TextComponent>
        {isOfEarlierYear && (
          <TextComponent p2 mediumGrey>
            {date.getFullYear()}
          </TextComponent>
        )}
      </View>
      <View style={[styles.details, isLarge && styles.stacked]}>
        <View style={styles.amount}>
          <TextComponent p1 bold black numberOfLines={1} adjustsFontSizeToFit>
            {formatUtils.currency(amount)}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            Submitted {formatDateAndTime(created_at)}
          </TextComponent>
        </View>
        <TextComponent
          p2
          dark
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[styles.state, !isLarge && styles.beside]}
        >
          {describeState(state)}
        </TextComponent>
      </View>
    </TouchableOpacity>
  );
}

/** "funds_held" reads "Funds held". */
export function describeState(state = ''): string {
  return formatUtils.capitalizeFirstLetter(formatUtils.humanize(state));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16, paddingHorizontal: 20 },
  date: { alignItems: 'center', minWidth: 40 },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Large texts don't fit beside each other.
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  amount: { flexGrow: 1, flexShrink: 1 },
  state: { flexShrink: 0, maxWidth: '100%', color: Colors.DARK_GREY },
  beside: { maxWidth: '40%' },
});
