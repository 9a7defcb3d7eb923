import type { AccessLevel } from '@/library';
import type { UserInfoChanges } from '../people/userDetails';

interface EditAccessPermissionsProps {
  payload: UserInfoChanges & { id: string; accessLevel: Exclude<AccessLevel, 'Admin'> };
}

export function EditAccessPermissions(_props: EditAccessPermissionsProps) {
  return null;
}
