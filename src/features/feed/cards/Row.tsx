import { memo } from 'react';
import { TouchableOpacity, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { HitSlopArea } from '@/ui/buttons/HitSlopArea';
import { Tag } from '@/ui/design-system';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText, useLineLimitUnlessLargeText } from '@/ui/inputs/textScale';
import { styles } from '@/ui/lists/feedRowStyles';
import { testProperties } from '@/ui/testProperties';
import { TextComponent } from '@/ui/text/TextComponent';

/** The content of a row on the feed. All texts are already translated and formatted. */
export interface RowContent {
  key: string;
  header: string;
  subHeader: string;
  /** Formatted amount, at the right edge. */
  amount: string;
  /** The row isn't pressable if undefined. */
  onPress?: () => void;
  /** Name of the analytics event for a press. */
  eventName: string;
  boldAmount?: boolean;
  isPending?: boolean;
  /** Shown under the amount, unless it is 0. */
  percentage?: number;
  icon?: { name: string; color: string; backgroundColor: string };
  testID?: string;
}

interface RowProps extends Omit<RowContent, 'key'> {
  index: number;
  isEnd: boolean;
}

/** Padding above and below a row. The touch area extends by the same distance. */
const SPACE = 12;

/** A row for an account or a transaction, with its amount. */
export const Row = memo(function Row({
  header,
  subHeader,
  amount,
  onPress,
  eventName,
  boldAmount = false,
  isPending = false,
  percentage = 0,
  icon,
  index,
  isEnd,
  testID = 'account-card-row',
}: RowProps) {
  const { t } = useL10n();
  const lineLimit = useLineLimitUnlessLargeText(1);
  // At a large font size, the name and the amount don't fit on one line.
  const isWrapped = useIsLargeText();
  const isStart = index === 0 && percentage === 0;
  // The first and the last row have no padding at the card's edge. The hit slop extends their touch area instead.
  const hitSlop = { top: isStart ? SPACE : 0, bottom: isEnd ? SPACE : 0, left: SPACE, right: SPACE };
  return (
    <Animated.View entering={FadeIn} {...testProperties(testID)}>
      <TouchableOpacity
        accessibilityRole={onPress && 'button'}
        activeOpacity={0.5}
        disabled={!onPress}
        hitSlop={hitSlop}
        onPress={() => {
          onPress?.();
          logFirebaseEvent(eventName);
        }}
        style={[styles.container, isStart && styles.start, isEnd && styles.end]}
      >
        {onPress && <HitSlopArea hitSlop={hitSlop} />}
        <View {...testProperties(`${testID}-header`)} style={[styles.row, isWrapped && { flexWrap: 'wrap' }]}>
          {icon && (
            <Icon
              aria-hidden
              icon={icon.name}
              size={20}
              color={icon.color}
              style={[styles.icon, { backgroundColor: icon.backgroundColor }]}
            />
          )}
          <View style={styles.left}>
            <TextComponent
              numberOfLines={lineLimit}
              testID={`${testID}-header-left`}
              style={[styles.headerText, boldAmount && styles.semiBold]}
            >
              {header}
            </TextComponent>
            {icon && (
              <TextComponent numberOfLines={lineLimit} style={styles.subHeaderText}>
                {subHeader}
              </TextComponent>
            )}
          </View>
          {isPending && (
            <Tag kind="outline" label={t('feed-transactions-label-pending', 'Pending')} style={styles.tag} />
          )}
          <View style={styles.right}>
            <TextComponent
              numberOfLines={1}
              testID={`${testID}-header-right`}
              style={[styles.amount, boldAmount && styles.bold]}
            >
              {amount}
            </TextComponent>
            {percentage !== 0 && <TextComponent style={styles.subHeaderText}>{percentage}%</TextComponent>}
          </View>
        </View>
        {!icon && (
          <TextComponent numberOfLines={lineLimit} testID={`${testID}-sub-header`} style={styles.subHeaderText}>
            {subHeader}
          </TextComponent>
        )}
      </TouchableOpacity>
    </Animated.View>
  );
});
