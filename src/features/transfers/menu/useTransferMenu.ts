/*
 * Gives the menu buttons their visibility, texts and press handler. Features decide what is shown,
 * while accounts are checked only on a press, so a visible button can still answer with a toast.
 */
import { useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { captureException } from '@/platform/captureException';
import type { RootState } from '@/store/reducers';
import { noOrphanWords } from '@/ui/text/noOrphanWords';
import { canStartTransferType } from './canStartTransferType';
import { useIsTransferFeatureEnabled } from './useIsTransferFeatureEnabled';
import { type ScreenMovement, useLaunchTransferFlow } from './useLaunchTransferFlow';
import { useMenuText } from './useMenuText';

/** Returns "wire transfer" for "Wire", but "transfer" for "Transfer". */
function describe(title: string): string {
  const name = title.toLowerCase();
  return name === 'transfer' ? name : `${name} transfer`;
}

export function useTransferMenu() {
  const { t } = useL10n();
  // Takes the store itself instead of a selector, so launch reads the accounts as they are at the
  // moment of the press and account changes cause no rendering here.
  const store = useStore<RootState>();
  const { throwToast } = useToasts();
  const { isEnabled } = useIsTransferFeatureEnabled();
  const { launchFlow } = useLaunchTransferFlow();
  const getText = useMenuText();

  /** Opens the first screen of a payment type, or shows a toast if no account is suitable. Always calls `done`. */
  const launch = async (type: ScreenMovement, done: () => void): Promise<void> => {
    const { title } = getText(type);
    if (isEnabled(type) && canStartTransferType(store.getState(), type)) {
      // A rejected launch is reported and goes no further, so the logging and `done` below still
      // run.
      await launchFlow(type).catch((error) => captureException(error, { extra: { type } }));
    } else {
      // The title "Wire" gives the default text "No accounts eligible for wire transfers."
      const message = t('transfer-menu-toast-not-eligible', `No accounts eligible for ${describe(title)}s.`, { title });
      throwToast({ kind: 'info', message: noOrphanWords(message) });
    }
    logFirebaseEvent(`tap_${type}`, title);
    done();
  };
  return { isShown: (type: ScreenMovement) => isEnabled(type), getText, launch };
}
