/*
 * Shows the partner's widget on a full screen once re-authentication has been answered, and a
 * placeholder before that. Events of the widget go to `useInstantLinking`, which verifies the new
 * accounts and then calls the function that opens account management. The header offers the manual
 * form as an alternative.
 */
import { MxWidget } from '@/features/partners';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useL10n } from '@/l10n';
import { useOpenAccountManagement } from '../../management/useOpenAccountManagement';
import { ReauthenticationRequired } from '../ReauthenticationRequired';
import { useLinkingHeader } from '../useLinkingHeader';
import { useRequireReauthentication } from '../useRequireReauthentication';
import { useInstantLinking } from './useInstantLinking';

/**
 * Adds the route to the shared interface by declaration merging; `undefined` means that it takes
 * no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountAddExternalInstant: undefined;
  }
}

/** Links an external account by a sign-in at the other bank, and then opens account management. */
export function AccountAddExternalInstant() {
  const { t } = useL10n();
  const confirmation = useRequireReauthentication();
  // `onLinked` also runs if the bank found no account that can be linked, so account management
  // opens then too.
  const { onMxEvent } = useInstantLinking({ onLinked: useOpenAccountManagement() });
  useToggleKeyboardSpacer(false);
  useLinkingHeader(t('screen-title-add-external-account-instant', 'Instant add'), {
    label: t('linked-accounts-label-external-account-manual-verify', 'Manual verify'),
    routeName: 'AccountAddExternal',
    isOffered: true,
  });
  return confirmation.outcome === 'answered' ? (
    <MxWidget widget="connect_widget" onEvent={onMxEvent} />
  ) : (
    <ReauthenticationRequired {...confirmation} />
  );
}
