import { useTextScale } from '@/ui/inputs/textScale';
import { Icon, type IconProps } from './Icon';

interface TextIconProps extends IconProps {
  size: number;
  /** Of the text, in the middle of whose first line the icon stands. */
  lineHeight?: number;
}

/** The icon at the head of a text, which grows with it. */
export function FontIcon({ size, lineHeight = size, style, ...props }: TextIconProps) {
  const scale = useTextScale();
  return (
    <Icon {...props} size={size * scale} style={[{ height: lineHeight * scale, justifyContent: 'center' }, style]} />
  );
}
