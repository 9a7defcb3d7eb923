import { formatISO } from 'date-fns/formatISO';
import { useSelector } from 'react-redux';
import { FETCH_CURRENT_USER } from '@/hooks/session/ownRecord';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, type UserRecord, useStoredRequest } from '@/library';
import { selectUser, actions as sessionActions } from '@/store/slices/session';

const choose = (userId: string, options: Action['options']): Action => ({
  url: `users/${userId}/estatements/`,
  options,
  listedAt: FETCH_CURRENT_USER.action().url,
});

export const API = {
  enroll: (userId: string) => choose(userId, { method: 'POST', payload: {} }),
  unenroll: (userId: string) => choose(userId, { method: 'DELETE' }),
};

/** `eStatements` is true if the member now receives statements online only. */
const readReply = createRecordReader<{ eStatements: boolean }>({ eStatements: 'flag' });

/** After a lost response, checks in the member's record whether the setting was changed. */
const createPaperlessSettingCheck = (eStatements: boolean) => ({
  ...FETCH_CURRENT_USER,
  findReply: ({ paper_statements }: UserRecord) => !paper_statements === eStatements && { eStatements },
});

/** Stores the setting from the response, which may differ from the requested one. */
function storeReply(reply: unknown) {
  const { eStatements } = readReply(reply);
  return sessionActions.patchUser({
    paper_statements: !eStatements,
    enabled_estatements_at: eStatements ? formatISO(new Date()) : null,
  });
}

/** Throws if the setting is unchanged despite a successful response, so that the member sees an error. */
const assertPaperlessSettingSaved = (eStatements: boolean) => (reply: unknown) => {
  if (readReply(reply).eStatements !== eStatements) {
    throw new Error('The server has not changed the setting.');
  }
};

function useErrorText(): string {
  const { t } = useL10n();
  return t('estatements-toast-error', 'Failed to update preferences, please try again.');
}

export function useEnroll() {
  const error = useErrorText();
  const userId = useSelector(selectUser)?.id ?? '';
  return useStoredRequest({
    action: () => API.enroll(userId),
    store: storeReply,
    onData: assertPaperlessSettingSaved(true),
    whenInDoubt: createPaperlessSettingCheck(true),
    messaging: { toast: { error } },
  });
}

export function useUnenroll() {
  const { t } = useL10n();
  const error = useErrorText();
  const userId = useSelector(selectUser)?.id ?? '';
  const success = t('notify-estatements-unenroll-success', 'You’ve been unenrolled from paperless statements.');
  return useStoredRequest({
    action: () => API.unenroll(userId),
    store: storeReply,
    onData: assertPaperlessSettingSaved(false),
    whenInDoubt: createPaperlessSettingCheck(false),
    messaging: { toast: { success, error } },
  });
}
