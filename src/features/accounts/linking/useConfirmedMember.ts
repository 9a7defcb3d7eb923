import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useSudoContext } from '@/hooks/session/SudoContext';
import { useInstitution } from '@/library';

/**
 * For screens on which accounts are linked, however the member got there: asks who they are where the institution wants
 * it, and leaves the screen when they don't say. True once the screen may show its content.
 */
export function useConfirmedMember(): boolean {
  const navigation = useNavigation();
  const { key } = useRoute();
  const { establishSudo } = useSudoContext();
  const mustConfirm = Boolean(useInstitution()?.sudo_mode_required_for_add_external_account);
  const [hasConfirmed, setHasConfirmed] = useState(false);

  useEffect(() => {
    if (!mustConfirm || hasConfirmed) {
      return;
    }
    let isOpen = true;
    const leave = () => {
      if (isOpen) {
        // The question may still lie above this screen.
        navigation.dispatch({ ...StackActions.pop(), source: key, target: navigation.getState()?.key });
      }
    };
    establishSudo().then(() => setHasConfirmed(true), leave);
    return () => {
      isOpen = false;
    };
  }, [mustConfirm, hasConfirmed, establishSudo, navigation, key]);
  return hasConfirmed || !mustConfirm;
}
