/*
 * Writes an account's name and a services button into the options of the enclosing navigation
 * screen. The work happens in an effect, so the component must be mounted inside a screen,
 * although it draws nothing itself.
 */
import { useNavigation } from '@react-navigation/native';
import { memo, useEffect } from 'react';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { AccountServices } from './AccountServices';

/** Adds the account's name and services menu to the screen header. */
export const AccountHeader = memo(function AccountHeader({ accountId }: { accountId: string }) {
  const { setOptions } = useNavigation();
  const name = useSelector((state: RootState) => selectAccountName(state, accountId));
  // The name is a dependency, so a renamed account gets its new title while the screen stays open.
  useEffect(() => {
    setOptions({
      headerTitle: name,
      headerRight: () => <AccountServices id={accountId} />,
      headerBackVisible: false,
    });
  }, [setOptions, accountId, name]);
  return null;
});
