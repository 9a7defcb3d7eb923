import { useL10n } from '@/l10n';
import { FormHeader } from '../parts/FormHeader';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { AccessAccounts } from './AccessAccounts';
import { AchPayments, ExternalAccounts, Wire } from './LimitedPermissions';
import { PermissionHeader } from './PermissionHeader';
import type { AccessFormState } from './useAccessForm';

/** What somebody may use and, of a collaborator, what they may do with it. */
export function AccessForm({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  const { choices, offered } = form;
  return (
    <>
      <FormHeader title={t('access-manager-title-access', 'Access')} />
      <AccessAccounts
        accountOptions={choices.accounts}
        toggleAccount={form.toggleAccount}
        allSelected={choices.hasAllAccounts}
        toggleAllAccounts={form.toggleAllAccounts}
        accessLevel={choices.accessLevel}
      />
      {choices.accessLevel === 'Collaborator' && (
        <>
          <PermissionHeader />
          {offered.transfers && <ExternalAccounts form={form} />}
          {offered.wires && <Wire form={form} />}
          {offered.achPayments && <AchPayments form={form} />}
          <MultipleSelectList options={choices.permissions} onChange={form.togglePermission} />
        </>
      )}
    </>
  );
}
