import { useL10n } from '@/l10n';
import { MODEL_STR_NAMES } from '@/library';
import { FormHeader } from '../parts/FormHeader';
import { MultipleSelectList } from '../parts/MultipleSelectList';
import { AccessAccounts } from './AccessAccounts';
import { AchPayments, ExternalAccounts, Wire } from './LimitedPermissions';
import { PermissionHeader } from './PermissionHeader';
import type { AccessFormState } from './useAccessForm';

/** What somebody may use and, of a collaborator, what they may do with it. */
export function AccessForm({ form }: { form: AccessFormState }) {
  const { t } = useL10n();
  const { accessLevel, offered } = form;
  const isCollaborator = accessLevel === 'Collaborator';
  // A collaborator's tick otherwise means that they may use the account.
  const accounts = form.accounts.map(({ id, label, selected }) => ({
    id,
    label:
      isCollaborator && form.isOnlySeen(id)
        ? t('access-manager-label-view-only', `${label} (view only)`, { account: label })
        : label,
    selected,
  }));
  return (
    <>
      <FormHeader title={t('access-manager-title-access', 'Access')} />
      <AccessAccounts
        accountOptions={accounts}
        toggleAccount={form.toggleAccount}
        allSelected={form.isTicked(MODEL_STR_NAMES.ACCOUNT)}
        toggleAllAccounts={form.toggleAllAccounts}
        accessLevel={accessLevel}
      />
      {isCollaborator && (
        <>
          <PermissionHeader />
          {offered.ach_push && <ExternalAccounts form={form} />}
          {offered.wire && <Wire form={form} />}
          {offered.unverified_ach_push && <AchPayments form={form} />}
          <MultipleSelectList options={form.permissions} onChange={form.toggle} />
        </>
      )}
    </>
  );
}
