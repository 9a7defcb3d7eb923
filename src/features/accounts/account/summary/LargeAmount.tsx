import { useWindowDimensions } from 'react-native';
import { useTextScale } from '@/ui/inputs/textScale';
import { TextComponent, type TextComponentProps } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

interface LargeAmountProps extends TextComponentProps {
  children: string;
  /** As designed. A longer amount, or a member's larger texts, may leave less room. */
  size: number;
}

/** What stands at both sides of it. */
const PADDING = 40;
/** Of a bold digit, as a part of its height. */
const DIGIT_WIDTH = 0.62;

/** An amount that stays on one line, for nobody should have to put one together. */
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
