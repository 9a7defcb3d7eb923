import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { isWebUrl } from '@/features/partners';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useIntervalCallback } from '@/hooks/useIntervalCallback';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getErrorResponse, useIsBusinessUser, useStoredRequest } from '@/library';
import { openLink } from '@/platform/links';
import { allStatementsByDate, hasMoreStatements, hasStatementsLoaded } from '@/store/older/selectors';
import { actions } from '@/store/slices/statements';
import { sendFetchError } from '@/store/thunks/sendFetchError';
import { sendSigned } from '@/store/thunks/sendSigned';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { readSignedUrl } from '../documentsSite/signedUrl';

const PAGE_INTERVAL_MS = 2000;

/** True if the bank itself denied access. A 403 response from a proxy has no error id. */
function isAccessDeniedByBank(error: unknown): boolean {
  const { status, bodyString = '' } = getErrorResponse(error) ?? {};
  try {
    return status === 403 && Boolean(Object(JSON.parse(bodyString)).id);
  } catch {
    return false;
  }
}

/** Returns the member's statements, and fetches all pages while the screen is mounted. */
export function useStatements() {
  const openDocumentsSite = useOpenDocumentsSite();
  const statements = useSelector(allStatementsByDate);
  const isLoaded = useSelector(hasStatementsLoaded);
  const hasMore = useSelector(hasMoreStatements);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const isBusiness = useIsBusinessUser();
  const [isForbidden, setIsForbidden] = useState(false);
  const answeredOffset = useRef(0);
  const { sendAsync, ...request } = useStoredRequest({
    action: (offset: number) => ({ url: `documents/?type=statement&offset=${offset}`, options: { method: 'GET' } }),
    store: actions.receive,
    onError: (error) => {
      setIsForbidden(isBusiness && isAccessDeniedByBank(error));
      sendFetchError('store.statements', error);
    },
  });
  const { send } = request;
  const { outcome, reload } = useFetchIfMissing(false, request, 0);

  const refresh = async () => {
    setIsRefreshing(true);
    openDocumentsSite();
    await sendAsync(0).catch(() => {});
    setIsRefreshing(false);
  };
  const fetchMore = () => {
    const offset = statements.length;
    // The bank's total may exceed the statements that it returns, so a page isn't requested again after its response.
    if (hasMore && offset !== answeredOffset.current) {
      const onSuccess = () => {
        answeredOffset.current = offset;
      };
      send(offset, { onSuccess });
    }
  };
  const start = useEffectEvent(openDocumentsSite);
  useEffect(() => {
    start();
  }, []);
  useIntervalCallback(fetchMore, undefined, { interval: PAGE_INTERVAL_MS });
  return {
    statements,
    outcome: isLoaded ? 'answered' : outcome,
    /** True if the member's role in a business has no permission for statements. */
    isForbidden,
    isRefreshing,
    reload: () => {
      openDocumentsSite();
      reload();
    },
    refresh,
    fetchMore,
  } as const;
}

/** Returns a function that opens the institution's documents site, if there is one, and closes the statement list. */
function useOpenDocumentsSite() {
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  const { isFocused } = useNavigation();
  const { openTab } = useNavigate();
  const { throwToast } = useToasts();
  return async () => {
    const reply = await dispatch(sendSigned({ url: 'signed_urls/documents/list/' }))
      .then(readSignedUrl)
      .catch(() => undefined);
    // The site must not open after the member has left the screen.
    if (!reply || !isFocused()) {
      return;
    }
    const opening = isWebUrl(reply.url) ? openLink(reply.url) : Promise.reject();
    const message = t('statements-toast-error-open', 'Failed to open statements.');
    opening.catch(() => throwToast({ kind: 'error', message }));
    openTab('Feed');
  };
}
