/*
 * Runs the partner's page and decides where the member goes when it ends. The page reports
 * success, error and exit as separate events, and refs remember what has happened so far, because
 * the right destination depends on earlier events. An exit after a success leads to the feed;
 * without one, the screen is left. An error opens a drawer that offers the manual form, and the
 * drawer and the page can then close in either order.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/hooks/navigation/routes';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { captureException } from '@/platform/captureException';
import { PinwheelLink } from '@/platform/PinwheelLink';
import type { PinwheelError } from '@/platform/PinwheelLink.types';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { Colors } from '@/ui/theme/Colors';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** `token` is empty if the bank returned none. */
    DirectDepositSSO: { token: string };
  }
}

/** Offers the manual form after an error on the partner's page. `leave` closes the screen once the drawer is closed. */
function useDirectDepositErrorDrawer() {
  const { t } = useL10n();
  const { navigate, openTab, goBack } = useNavigate();
  const { isFocused } = useNavigation();
  // Both flags are refs because event handlers read them after the render that created those
  // handlers, and changing them needs no new render.
  const wantsForm = useRef(false);
  const hasFlowEnded = useRef(false);
  const drawer = useSimpleConfirmationDrawer({
    title: t('direct-deposit-sso-exit-drawer-title', 'Exit setup?'),
    description: t(
      'direct-deposit-sso-exit-drawer',
      'We encountered an issue while setting up your direct deposit. Would you like to continue with a manual form you can take to your employer?',
    ),
    cancelLabel: t('direct-deposit-sso-exit-drawer-get-form', 'Continue with form'),
    cancelAction: () => {
      wantsForm.current = true;
    },
    confirmLabel: t('direct-deposit-sso-exit-drawer-exit-setup', 'Exit setup'),
    confirmAction() {},
  });
  // Navigation waits for the drawer's `close` event, while `cancelAction` only records the choice.
  // The landing screen is opened before the form so that it lies beneath it: going back from the
  // form leads there, and its unmounting is what resets the form.
  useEffect(() => {
    drawer.on('close', () => {
      if (wantsForm.current) {
        openTab('MoreModal');
        navigate('DirectDeposit');
        navigate('DirectDepositManual');
      }
    });
  }, [drawer, navigate, openTab]);
  // Leaves only when the partner's flow has ended and the member didn't ask for the form. On the
  // first focus both flags are false, so nothing happens.
  const goBackIfOver = useCallback(() => {
    if (hasFlowEnded.current && !wantsForm.current) {
      goBack();
    }
  }, [goBack]);
  // The system's back button closes the drawer without a `close` event, but then this screen regains focus.
  useFocusEffect(goBackIfOver);
  return {
    open: drawer.open,
    leave(): void {
      hasFlowEnded.current = true;
      // While the drawer is open this screen isn't focused, so the exit is only recorded. Going
      // back at that point would close the drawer before the member has answered. Once the drawer
      // is gone, the focus effect does the leaving.
      if (isFocused()) {
        goBackIfOver();
      }
    },
  };
}

function useDirectDepositSSO() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { openTab } = useNavigate();
  const errorDrawer = useDirectDepositErrorDrawer();
  // Set by the success event and never cleared, so an error reported after a success doesn't turn
  // the exit into a failure.
  const hasSucceeded = useRef(false);
  return {
    onSuccess: () => {
      hasSucceeded.current = true;
    },
    onError: ({ code, message }: PinwheelError) => {
      // The partner's page shows its own error message for a wrong password.
      if (code !== 'invalidCredentials') {
        captureException('Direct deposit sso error', { extra: { code, message } });
        errorDrawer.open();
      }
    },
    // Success alone doesn't navigate. The member may stay on the partner's page, and the toast and
    // the feed follow when that page is closed.
    onExit: () => {
      if (!hasSucceeded.current) {
        errorDrawer.leave();
        return;
      }
      throwToast({ kind: 'success', message: t('direct-deposit-sso-success-toast', 'Direct deposit complete.') });
      openTab('Feed');
    },
  };
}

/** Page of the partner that sets up direct deposit with the member's employer. */
export function DirectDepositSSO({ route }: ScreenProps<'DirectDepositSSO'>) {
  const pinwheelEventHandlers = useDirectDepositSSO();
  return (
    <SafeAreaView style={styles.screen}>
      <PinwheelLink linkToken={route.params.token} {...pinwheelEventHandlers} style={styles.flow} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  flow: { flex: 1 },
});
