import { Icon } from '@/ui/icon/Icon';

interface DropdownIconProps {
  icon: string;
  color: string;
  size?: number;
  testID?: string;
}

/** A decorative icon, which screen readers skip. */
export function DropdownIcon({ size = 18, testID = 'dropdown-icon', ...props }: DropdownIconProps) {
  return <Icon {...props} aria-hidden size={size} testID={testID} />;
}
