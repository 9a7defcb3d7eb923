import { PERMISSION, useBusinessPermissions } from '../../entities/features';

const PERMISSIONS = [PERMISSION.BUSINESS.WRITE.RECIPIENT];

/** True if the member may add and edit recipients. Members who aren't business users always may. */
export function useManageRecipientPermission(): boolean {
  const [mayManage = false] = useBusinessPermissions(PERMISSIONS);
  return mayManage;
}
