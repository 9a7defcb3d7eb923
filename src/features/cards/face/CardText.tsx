import { useWindowDimensions } from 'react-native';
import { useLimitedSize } from '@/ui/inputs/textScale';
import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import { CARD_CONTAINER_PADDING, CARD_PADDING } from '../cardLayout';

/** The number of a card in bold, with the icon beside it. Nothing written on a card is wider. */
const NUMBER_WIDTH = 204;

interface CardTextProps extends Omit<TextComponentProps, 'style' | 'children'> {
  text?: string | null;
  size?: number;
}

/** A white text on a card. A card can't grow, so its texts grow only as far as its number fits. */
export function CardText({ text, size = 16, ...props }: CardTextProps) {
  const room = useWindowDimensions().width - 2 * (CARD_CONTAINER_PADDING + CARD_PADDING);
  const fontSize = useLimitedSize(size, Math.max(1, room / NUMBER_WIDTH));
  return (
    <TextComponent white numberOfLines={1} {...props} style={{ fontSize, lineHeight: fontSize * 1.375 }}>
      {text}
    </TextComponent>
  );
}
