import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { useMiscellaneousContainer } from './useMiscellaneousContainer';

interface ActionsProps {
  hasUsernames: boolean;
  isReturningUser: boolean;
}

/** The ways on for who can't sign in: they forgot what they need, or aren't enrolled yet. */
export function Actions({ hasUsernames, isReturningUser }: ActionsProps) {
  const { l10n } = useL10n();
  const { onForgot, onEnroll } = useMiscellaneousContainer();
  const forgotLabel =
    hasUsernames && !isReturningUser
      ? l10n.getString('login-button-forgot-username-or-password', null, 'Forgot username or password?')
      : l10n.getString('login-button-forgot-password', null, 'Forgot password?');
  return (
    <View style={styles.column}>
      <Button type="plain" label={forgotLabel} onPress={onForgot} textStyle={styles.text} testID="login-forgot" />
      {!isReturningUser && (
        <Button
          type="plain"
          label={l10n.getString('login-button-enroll', null, 'Need to enroll?')}
          onPress={onEnroll}
          testID="login-enroll"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 28, marginTop: 20 },
  text: { textAlign: 'center' },
});
