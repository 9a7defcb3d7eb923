/*
 * Draws one statement as a pressable row with its month, title and, for earlier years, the year.
 * The texts come from the Statement class, while navigation passes on the plain document from the
 * store. The layout switches from side by side to stacked when the font size is large.
 */
import { StyleSheet, View } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import type { StatementDocument } from '@/store/slices/statements';
import { VTouchableOpacity } from '@/ui/buttons/VTouchableOpacity';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Statement } from './Statement';

export function StatementRow({ statement }: { statement: StatementDocument }) {
  const { navigate } = useNavigate();
  // Limits the title to one line at normal font sizes only, so that enlarged text can wrap instead
  // of being cut off.
  const lineLimit = useLineLimitUnlessLargeText(1);
  // With a large font size, the month and the title don't fit side by side.
  const isStacked = useIsLargeText();
  const { title, month, yearIfRelevant } = Statement.deserialize(statement).displayForList();
  return (
    <VTouchableOpacity onPress={() => navigate('Statement', { statement })} style={styles.row}>
      <View style={[styles.texts, isStacked && styles.stacked]}>
        <View style={!isStacked && styles.month}>
          <TextComponent p2 dark>
            {month}
          </TextComponent>
          {yearIfRelevant && (
            <TextComponent p3 mediumGrey>
              {yearIfRelevant}
            </TextComponent>
          )}
        </View>
        <TextComponent p1 bold black numberOfLines={lineLimit} style={styles.title}>
          {title}
        </TextComponent>
      </View>
      <Icon aria-hidden icon="chevron-right" size={18} color={Colors.MEDIUM_GREY} />
    </VTouchableOpacity>
  );
}

/**
 * The stacked style follows texts in the style array, so its column direction and smaller gap win.
 * A stacked row also drops the month's minimum width, which only serves the alignment of titles
 * beside it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 20,
  },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  stacked: { flexDirection: 'column', alignItems: 'stretch', gap: 2 },
  // Wide enough for every month, so that all titles are aligned.
  month: { minWidth: 44 },
  title: { flexShrink: 1 },
});
