import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { Colors } from '@/ui/theme/Colors';

interface IconProps {
  icon: ComponentProps<typeof Feather>['name'];
  color?: string;
  size?: number;
}

export function Icon({ icon, color = Colors.BLACK, size = 16 }: IconProps) {
  return <Feather name={icon} color={color} size={size} />;
}
