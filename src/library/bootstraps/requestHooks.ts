import { useFetchAccounts } from '../entities/accounts/hooks';
import { useFetchACHCompanies } from '../entities/achCompanies/hooks';
import { useFetchTemplates } from '../entities/fedwireTemplates/hooks';
import { useFetchInstitution } from '../entities/institution/hooks';
import { useFetchRecipients } from '../entities/recipients/hooks';
import { useFetchUser } from '../entities/user/hooks';
import { useFetchAllUserAlerts } from '../entities/userAlerts/hooks';
import { useFetchWireRecipients } from '../entities/wires/hooks';

/** A hook that loads one thing into the store. */
export type FetchHook = () => {
  send(): unknown;
  loading: boolean;
  /** Whether the last request failed. */
  error: boolean;
  /** Whether what it loads is known already, so that loading it again only refreshes it. */
  hasData: boolean;
};

/** What a bootstrap can load, by name. */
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
