import { useTextScale } from '@/ui/inputs/textScale';
import { Icon, type IconProps } from './Icon';

interface TextIconProps extends IconProps {
  size: number;
  /** Line height of the text. The icon is vertically centred on the first line. */
  lineHeight?: number;
}

/** Icon at the start of a text, which scales with the font size. */
export function TextScaledIcon({ size, lineHeight = size, style, ...props }: TextIconProps) {
  const scale = useTextScale();
  return (
    <Icon {...props} size={size * scale} style={[{ height: lineHeight * scale, justifyContent: 'center' }, style]} />
  );
}
