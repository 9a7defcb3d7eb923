/*
 * Draws one recurring payment as a button with the merchant, date and amount. A tap opens the
 * details by card and merchant name, not by the id of a single payment, so rows of the same
 * merchant on one card lead to the same details.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TOUCHABLE_OPACITY_ACTIVE_OPACITY } from '@/constants';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type Dollars, formatUtils } from '@/library';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface SubscriptionRowProps {
  cardId: string;
  /**
   * The names in snake case match the fields of a transaction, which the summary spreads straight
   * into this row.
   */
  merchant_name: string;
  transaction_date: string;
  amount?: Dollars;
}

export function SubscriptionRow({ cardId, merchant_name, transaction_date, amount }: SubscriptionRowProps) {
  const { navigate } = useNavigate();
  // With large text, the stacked style comes later in the style array and so overrides the
  // direction, alignment and gap of the details.
  const isLarge = useIsLargeText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={TOUCHABLE_OPACITY_ACTIVE_OPACITY}
      onPress={() => navigate('SubscriptionDetails', { cardId, merchantName: merchant_name })}
      style={styles.row}
    >
      <View style={styles.badge}>
        <Icon aria-hidden icon="shopping-bag" size={20} color={Colors.PRIMARY} />
      </View>
      <View style={[styles.details, isLarge && styles.stacked]}>
        <View style={styles.texts}>
          <TextComponent p1 semiBold black>
            {merchant_name}
          </TextComponent>
          <TextComponent p2 mediumGrey>
            {formatUtils.shortMonthDayYear(transaction_date)}
          </TextComponent>
        </View>
        <TextComponent p1 semiBold black>
          {formatUtils.currency(amount, { hasDecimal: true })}
        </TextComponent>
      </View>
    </TouchableOpacity>
  );
}

/**
 * The details take the width that the badge leaves. Within them, the texts grow to push the amount
 * to the far end, and shrink so that a long merchant name wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Colors.PRIMARY_20,
  },
  details: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  // Large text doesn't fit side by side.
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 2 },
  texts: { flexGrow: 1, flexShrink: 1, gap: 2 },
});
