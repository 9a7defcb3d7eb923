import { StyleSheet, View } from 'react-native';
import { formatUtils } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Returns a time as "Mar 5 2024, 9:41am" in the phone's time zone, or an empty string if the time is invalid. */
export function formatDateAndTime(time?: string | null): string {
  return formatUtils.shortMonthDayYearTimeCompact(new Date(time ?? ''));
}

/** Date and time for a `DetailRow`. */
export function TimeValue({ time }: { time?: string }) {
  const text = formatDateAndTime(time);
  return (
    <View style={styles.time}>
      {text !== '' && <Icon aria-hidden icon="clock" size={14} color={Colors.BLACK} />}
      <TextComponent p2 semiBold black style={styles.text}>
        {text || '-'}
      </TextComponent>
    </View>
  );
}

const styles = StyleSheet.create({
  time: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1 },
});
