/*
 * Lays out a promotion as one card that can be pressed, with a picture, a title and a description
 * that ends in a link text. It holds no state: the containers supply the texts, the press handler
 * and the accessibility props. The link is only styled text, and the card as a whole takes the
 * press.
 */
import { memo } from 'react';
import { type AccessibilityProps, StyleSheet, View } from 'react-native';
import { Card } from '@/ui/cards/FeedCard';
import { Icon } from '@/ui/icon/Icon';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { PromotionBlob } from './PromotionBlob';
import { usePromotionLabels } from './usePromotionLabels';

interface MarketingCardTemplateProps {
  onPress: () => void;
  /**
   * Has to describe the whole card, including the link text, because the picture is hidden from
   * screen readers.
   */
  accessibilityProps: AccessibilityProps;
  icon?: string;
  title?: string;
  description?: string;
  /** Text of the link after the description. "Learn more" if empty. */
  label?: string | null;
}

const ICON_SIZE = 28;
/**
 * Size of the square around the icon. An icon of 28 centered in 70 leaves 21 on each side.
 */
const ICON_BG_SIZE = 70;

export const MarketingCardTemplate = memo(function MarketingCardTemplate({
  onPress,
  accessibilityProps,
  icon,
  title,
  description,
  label,
}: MarketingCardTemplateProps) {
  const { learnMoreLabel } = usePromotionLabels();
  // At large text sizes, both the row and the flexible width of the texts are dropped, so the
  // picture stands above the texts. Non-breaking spaces keep the default link text together on one
  // line.
  const isLarge = useIsLargeText();
  return (
    <Card onPress={onPress} accessibilityProps={accessibilityProps} style={[styles.card, !isLarge && styles.row]}>
      <View aria-hidden style={styles.picture}>
        <PromotionBlob size={ICON_BG_SIZE} />
        <Icon icon={icon} fallbackIcon="gift" size={ICON_SIZE} color={Colors.PRIMARY} />
      </View>
      <View style={[styles.texts, !isLarge && styles.beside]}>
        <TextComponent style={styles.title}>{title}</TextComponent>
        <TextComponent p2>
          {description}{' '}
          <TextComponent p2 secondary>
            {label || learnMoreLabel.replaceAll(' ', '\u00a0')}
          </TextComponent>
        </TextComponent>
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: 12, marginBottom: 20 },
  // Only used at normal font sizes. Large text needs the full width of the card.
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { width: ICON_BG_SIZE, height: ICON_BG_SIZE, alignItems: 'center', justifyContent: 'center' },
  texts: { gap: 4 },
  beside: { flex: 1 },
  title: { fontFamily: Fonts.BOLD, fontSize: 16, lineHeight: 20, color: Colors.PRIMARY },
});
