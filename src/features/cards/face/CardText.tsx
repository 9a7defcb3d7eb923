import { useWindowDimensions } from 'react-native';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import { CARD_CONTAINER_PADDING, CARD_PADDING } from '../cardLayout';

/** Width of the card number with its icon, which is the widest text on a card. */
const NUMBER_WIDTH = 204;

interface CardTextProps extends Omit<TextComponentProps, 'style' | 'children'> {
  text?: string | null;
  size?: number;
}

/** White text on a card. The card number has to fit on the card, which limits the font size. */
export function CardText({ text, size = 16, ...props }: CardTextProps) {
  const room = useWindowDimensions().width - 2 * (CARD_CONTAINER_PADDING + CARD_PADDING);
  const fontSize = useLimitedSize(size, Math.max(1, room / NUMBER_WIDTH));
  return (
    <TextComponent white numberOfLines={1} {...props} style={{ fontSize, lineHeight: fontSize * 1.375 }}>
      {text}
    </TextComponent>
  );
}
