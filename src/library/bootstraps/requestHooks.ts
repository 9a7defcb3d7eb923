import { useFetchAccounts } from '../entities/accounts/hooks';
import { useFetchACHCompanies } from '../entities/achCompanies/hooks';
import { useFetchTemplates } from '../entities/fedwireTemplates/hooks';
import { useFetchInstitution } from '../entities/institution/hooks';
import { useFetchRecipients } from '../entities/recipients/hooks';
import { useFetchUser } from '../entities/user/hooks';
import { useFetchAllUserAlerts } from '../entities/userAlerts/hooks';
import { useFetchWireRecipients } from '../entities/wires/hooks';

export type FetchHook = () => {
  send(): unknown;
  loading: boolean;
  error: boolean;
  /** True if the data is already stored, so that another request is only a refresh. */
  hasData: boolean;
};

/** The requests that a bootstrap can combine, by name. */
export const requestHooks = {
  institution: useFetchInstitution,
  user: useFetchUser,
  accounts: useFetchAccounts,
  alerts: useFetchAllUserAlerts,
  fedwireTemplates: useFetchTemplates,
  wireRecipients: useFetchWireRecipients,
  recipients: useFetchRecipients,
  achCompanies: useFetchACHCompanies,
} satisfies Record<string, FetchHook>;
