import { StyleSheet, View } from 'react-native';
import { formatUtils } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** "Mar 5 2024, 9:41am" on the phone's own clock, or nothing for what is no time. */
export function formatDateAndTime(time?: string | null): string {
  return formatUtils.shortMonthDayYearTimeCompact(new Date(time ?? ''));
}

/** The value of a `DetailRow` that tells when something happened. */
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
