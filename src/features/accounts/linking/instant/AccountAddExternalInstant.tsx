import { useContext } from 'react';
import { View } from 'react-native';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useConfirmedMember } from '../useConfirmedMember';
import { useLinkingHeader } from '../useLinkingHeader';
import { ConnectWidgetContext } from './ConnectWidget';
import { useLinkInstantly } from './useLinkInstantly';

/** Links an account by a sign-in at the other bank from the management of accounts, to which it returns. */
export function AccountAddExternalInstant() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const ConnectWidget = useContext(ConnectWidgetContext);
  const isConfirmed = useConfirmedMember();
  const { onMxEvent } = useLinkInstantly({ onLinked: () => navigate('AccountManagement') });
  useToggleKeyboardSpacer(false);
  useLinkingHeader(t('screen-title-add-external-account-instant', 'Instant add'), {
    label: 'Manual verify',
    routeName: 'AccountAddExternal',
    isOffered: true,
  });
  return (
    <View style={{ flex: 1 }}>
      {ConnectWidget && isConfirmed && <ConnectWidget widget="connect_widget" onEvent={onMxEvent} />}
    </View>
  );
}
