/*
 * Shows a small card preview with the card's name and last digits, and by default opens the card's
 * details when pressed. The same content is placed in either a plain view or a touchable one, so
 * both variants look alike. Large text changes the layout from a row to a column.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { getCardName } from '@/hooks/cardControls/cards';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import type { CardRecord } from '@/store/slices/cardControls';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';
import { cardStyles } from '../cardLayout';
import { Card } from '../face/Card';

interface CardRowProps {
  card: CardRecord;
  /**
   * Applied last, so it overrides the row's own styles, including the column direction for large
   * text.
   */
  rowStyle?: StyleProp<ViewStyle>;
  /** Renders the row without a link to the card's details. */
  disablePress?: boolean;
}

export const CardRow = memo(function CardRow({ card, rowStyle, disablePress = false }: CardRowProps) {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // Large text beside the card would break within words.
  const style = [styles.row, useIsLargeText() && styles.stacked, rowStyle];
  // Built once for both return paths below. If the last digits are missing, the second text is
  // just the asterisk.
  const content = (
    <>
      <View style={cardStyles.previewFrame}>
        <Card basic card={card} />
      </View>
      <View style={styles.texts}>
        <TextComponent p1 bold dark testID="card-row-name">
          {getCardName(card, t)}
        </TextComponent>
        <TextComponent p1 mediumGrey>{`*${card.last_four_digits ?? ''}`}</TextComponent>
      </View>
    </>
  );
  if (disablePress) {
    return <View style={style}>{content}</View>;
  }
  // Passes just the id, so the details screen has to look up the card itself.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityHint={t('card-controls-hint-card-row', "Press to view this card's details")}
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={() => navigate('CardDetails', { id: card.id })}
      {...testProperties('card-row')}
      style={style}
    >
      {content}
    </TouchableOpacity>
  );
});

/**
 * flexShrink lets a long card name wrap beside the preview instead of running past the edge of the
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingHorizontal: 20, paddingBottom: 28 },
  stacked: { flexDirection: 'column' },
  texts: { flexShrink: 1, gap: 4 },
});
