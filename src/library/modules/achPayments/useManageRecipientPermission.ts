import { PERMISSION, useBusinessPermissions } from '../../entities/features';

const PERMISSIONS = [PERMISSION.BUSINESS.WRITE.RECIPIENT];

/** Whether the member may add recipients and change them. Whoever isn't a business user always may. */
export function useManageRecipientPermission(): boolean {
  const [mayManage = false] = useBusinessPermissions(PERMISSIONS);
  return mayManage;
}
