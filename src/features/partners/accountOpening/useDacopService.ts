/*
 * Provides the feed's entry for opening a new account. A press requests a session token, which is
 * added to the institution's URL, and the result is shown in `DacopWebview`. A failed request
 * shows a toast, and another press tries again.
 */
import { useCallback } from 'react';
import { useNavigateIfFocused } from '@/hooks/navigation/useNavigateIfFocused';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, useInstitution, useObjectMemo, useStoredRequest } from '@/library';

interface InternalUserSession {
  token: string;
}

const readSession = createRecordReader<InternalUserSession>({ token: 'text' });

const API = {
  fetchInternalUserSession: (): Action => ({
    url: 'account_opening/session/internal_user/',
    options: { method: 'POST', payload: {} },
  }),
};

/** Returns the "Open a new account" service for the home feed. */
export function useDacopService() {
  const { t } = useL10n();
  // Navigates only while this screen is focused, so a late reply doesn't interrupt a member who
  // has moved on.
  const navigate = useNavigateIfFocused();
  const { throwToast } = useToasts();
  const openingUrl = useInstitution()?.digital_account_opening_url;
  const { send } = useStoredRequest<[], InternalUserSession>({
    action: API.fetchInternalUserSession,
    onData: readSession,
    // For the token "T", this appends `?direct=true&token=T`, so the institution's URL is expected
    // to have no query of its own.
    onSuccess: ({ token }) => navigate('DacopWebview', { url: `${openingUrl}?direct=true&token=${token}` }),
    onError: () =>
      throwToast({
        kind: 'error',
        message: t('feed-services-toast-error-dacop-fetch-token', 'An error occurred opening your application'),
      }),
  });
  // Drops the arguments of the press, since `send` takes none.
  const onNavigate = useCallback(() => send(), [send]);
  return useObjectMemo({
    key: 'static-dacop',
    featureFlag: 'dacop',
    disabled: !openingUrl,
    icon: 'plus-square',
    title: t('feed-services-title-dacop', 'Open a new account'),
    description: t('feed-services-description-dacop', 'Open a new account with us!'),
    onNavigate,
  });
}
