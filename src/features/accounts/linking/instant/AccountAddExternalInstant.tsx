import { MxWidget } from '@/features/partners';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useL10n } from '@/l10n';
import { useReturnToManagement } from '../../management/useReturnToManagement';
import { Unconfirmed } from '../Unconfirmed';
import { useConfirmedMember } from '../useConfirmedMember';
import { useLinkingHeader } from '../useLinkingHeader';
import { useLinkInstantly } from './useLinkInstantly';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountAddExternalInstant: undefined;
  }
}

/** Links an account by a sign-in at the other bank from the management of accounts, to which it returns. */
export function AccountAddExternalInstant() {
  const { t } = useL10n();
  const confirmation = useConfirmedMember();
  const { onMxEvent } = useLinkInstantly({ onLinked: useReturnToManagement() });
  useToggleKeyboardSpacer(false);
  useLinkingHeader(t('screen-title-add-external-account-instant', 'Instant add'), {
    label: t('linked-accounts-label-external-account-manual-verify', 'Manual verify'),
    routeName: 'AccountAddExternal',
    isOffered: true,
  });
  return confirmation.outcome === 'answered' ? (
    <MxWidget widget="connect_widget" onEvent={onMxEvent} />
  ) : (
    <Unconfirmed {...confirmation} />
  );
}
