import { Icon } from '@/ui/icon/Icon';

interface DropdownIconProps {
  icon: string;
  color: string;
  size?: number;
  testID?: string;
}

/** An icon that says nothing beyond what its surroundings do. */
export function DropdownIcon({ size = 18, testID = 'dropdown-icon', ...props }: DropdownIconProps) {
  return <Icon {...props} aria-hidden size={size} testID={testID} />;
}
