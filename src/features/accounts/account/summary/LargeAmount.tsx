import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/ui/inputs/textScale';
import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface LargeAmountProps extends TextComponentProps {
  children: string;
  /** Maximum font size. Long amounts and large system fonts reduce it. */
  size: number;
}

/** Sum of the left and right padding around the amount. */
const PADDING = 40;
/** Width of a bold digit, as a fraction of the font size. */
const DIGIT_WIDTH = 0.62;

/** Amount that shrinks to fit on one line. */
export function LargeAmount({ children, size, style, ...props }: LargeAmountProps) {
  const { width } = useWindowDimensions();
  const largest = (width - PADDING) / (children.length * DIGIT_WIDTH) / useTextScale();
  const fontSize = Math.min(size, Math.floor(largest));
  return (
    <TextComponent
      numberOfLines={1}
      {...props}
      style={[
        { fontFamily: Fonts.BOLD, color: Colors.NEVER_RED, fontSize, lineHeight: Math.ceil(fontSize * 1.25) },
        style,
      ]}
    >
      {children}
    </TextComponent>
  );
}
