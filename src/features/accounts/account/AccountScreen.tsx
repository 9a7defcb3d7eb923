/*
 * Shows one account, from the first request to its list of transactions. The route's id selects
 * the account, and a refresh over the event bus starts the loading at each new id. `Account` then
 * shows the list if the store has the account, and otherwise a placeholder whose state comes from
 * `BackgroundActions`. The event bus and the `AccountLoading` provider connect these parts, so
 * components that use the loading state must stay inside the provider.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useL10n } from '@/l10n';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import { EmptyState } from '@/ui/alerts/EmptyState';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { PAGE } from '@/ui/screens/page';
import accountEventBus from '../data/AccountEvents';
import { AccountLoading } from '../data/AccountLoading';
import { BackgroundActions } from '../data/BackgroundActions';
import { BackgroundRefresh } from '../data/BackgroundRefresh';
import { useIsListHeaderReady } from '../data/useIsListHeaderReady';
import { AccountListHeader } from './AccountListHeader';
import { AccountTransactions } from './AccountTransactions';
import { AccountHeader } from './header/AccountHeader';

/**
 * Adds the route to the shared parameter types, which is what makes `ScreenProps<'Account'>` below
 * valid.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Account: { id: string };
  }
}

export function AccountScreen({ route }: ScreenProps<'Account'>) {
  const { id } = route.params;
  // Child effects run first, so the child components already listen to the event bus.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each account id needs a refresh
  useEffect(accountEventBus.refreshOnArrival, [id]);
  return (
    // The `key` remounts the screen for each account, so that the previous account's amounts disappear.
    <AccountLoading.Provider key={id}>
      <Account accountId={id} />
    </AccountLoading.Provider>
  );
}

function Account({ accountId }: { accountId: string }) {
  const [reason, setReason] = useState<MissingReason>();
  // Clears the reason first, so that the placeholder returns from the error to its loading state
  // while the new request runs.
  const reload = () => {
    setReason(undefined);
    accountEventBus.refreshAll();
  };
  // Reduced to a boolean so that this component renders again when the account appears or
  // disappears, and not at each change of its data.
  const isStored = useSelector((state: RootState) => Boolean(selectAccount(state, accountId)));
  return (
    <>
      <BackgroundRefresh />
      <BackgroundActions
        accountId={accountId}
        onMissing={(isNotFound) => setReason(isNotFound ? 'notFound' : 'failed')}
      />
      <AccountHeader accountId={accountId} />
      {isStored ? <LoadedAccount accountId={accountId} /> : <MissingAccount reason={reason} reload={reload} />}
    </>
  );
}

function LoadedAccount({ accountId }: { accountId: string }) {
  // The same value goes to the list and its header, so that the sections and the history appear
  // together.
  const isHeadKnown = useIsListHeaderReady(accountId);
  return (
    <AccountTransactions
      accountId={accountId}
      isHeadKnown={isHeadKnown}
      ListHeaderComponent={<AccountListHeader accountId={accountId} isKnown={isHeadKnown} />}
    />
  );
}

type MissingReason = 'notFound' | 'failed';

/** Placeholder for an account that isn't in the store: not loaded yet, or not the member's any more. */
function MissingAccount({ reason, reload }: { reason?: MissingReason; reload(): void }) {
  const { t } = useL10n();
  // There is no retry here, unlike for a failed request, which gets a banner that calls `reload`.
  if (reason === 'notFound') {
    return <EmptyState statusText={t('account-detail-text-not-found', 'We could not find this account.')} />;
  }
  return (
    <View style={PAGE}>
      <ListPlaceholder
        outcome={reason ?? 'awaited'}
        errorMessage={t('account-detail-error-message', 'We cannot load this account. Please tap to try again.')}
        reload={reload}
      />
    </View>
  );
}
