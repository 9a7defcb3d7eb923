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
import { useIsListHeaderLoaded } from '../data/useIsListHeaderLoaded';
import { AccountListHeader } from './AccountListHeader';
import { AccountTransactions } from './AccountTransactions';
import { AccountHeader } from './header/AccountHeader';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    Account: { id: string };
  }
}

export function AccountScreen({ route }: ScreenProps<'Account'>) {
  const { id } = route.params;
  // The parts listen by now: their effects run before this one.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another account has to be fetched
  useEffect(accountEventBus.refreshOnArrival, [id]);
  return (
    // Nobody may see the numbers of the last account under the name of the next one.
    <AccountLoading.Provider key={id}>
      <Account accountId={id} />
    </AccountLoading.Provider>
  );
}

function Account({ accountId }: { accountId: string }) {
  const [reason, setReason] = useState<MissingReason>();
  const reload = () => {
    setReason(undefined);
    accountEventBus.refreshAll();
  };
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
  const isHeadKnown = useIsListHeaderLoaded(accountId);
  return (
    <AccountTransactions
      accountId={accountId}
      isHeadKnown={isHeadKnown}
      ListHeaderComponent={<AccountListHeader accountId={accountId} isKnown={isHeadKnown} />}
    />
  );
}

type MissingReason = 'notFound' | 'failed';

/** A link or a notice may lead to an account that the application hasn't heard of, or that the member no longer has. */
function MissingAccount({ reason, reload }: { reason?: MissingReason; reload(): void }) {
  const { t } = useL10n();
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
