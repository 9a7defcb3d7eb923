/*
 * Arranges the access form from the single `form` object, which holds both the values and the
 * callbacks. The permissions are passed as children of the accounts, so they wait for the accounts
 * to load, and they also need the collaborator level and known permissions.
 */
import { useL10n } from '@/l10n';
import { FormHeader } from '../parts/FormHeader';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { AccessAccounts } from './AccessAccounts';
import { AchPayments, ExternalAccounts, Wire } from './LimitedPermissions';
import { PermissionHeader } from './PermissionHeader';
import type { AccessFormState } from './useAccessForm';

export function AccessForm({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  // The sections for external accounts, wires and ACH payments depend on their own entries in
  // `permissions.rows`. The general list below them doesn't.
  const { accessLevel, permissions } = form;
  return (
    <>
      <FormHeader title={t('access-manager-title-access', 'Access')} />
      <AccessAccounts {...form.accounts} accessLevel={accessLevel}>
        {accessLevel === 'Collaborator' && permissions.isKnown && (
          <>
            <PermissionHeader />
            {permissions.rows.ach_push && <ExternalAccounts form={form} />}
            {permissions.rows.wire && <Wire form={form} />}
            {permissions.rows.unverified_ach_push && <AchPayments form={form} />}
            <MultipleSelectList options={permissions.permissionOptions} onChange={permissions.onPermissionChange} />
          </>
        )}
      </AccessAccounts>
    </>
  );
}
