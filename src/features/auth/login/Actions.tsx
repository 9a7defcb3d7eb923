/*
 * Shows the links to account recovery and enrolment below the sign-in form.
 * `useMiscellaneousContainer` tells which of them are available and supplies their handlers, and a
 * tap passes through `follow` before a handler runs.
 */
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { useMiscellaneousContainer } from './useMiscellaneousContainer';
import { useNavigateAfterInstitutionLoads } from './useNavigateAfterInstitutionLoads';

interface ActionsProps {
  hasUsernames: boolean;
  isReturningUser: boolean;
}

/** Links for members who have forgotten their password or aren't enrolled yet. */
export function Actions({ hasUsernames, isReturningUser }: ActionsProps) {
  const { t } = useL10n();
  const { canRecover, onForgot, canEnroll, onEnroll } = useMiscellaneousContainer();
  // Availability is checked here as well as in the JSX. If a way isn't available when this
  // callback runs, the tap has no effect.
  const follow = useNavigateAfterInstitutionLoads((way: 'forgot' | 'enroll') => {
    if (way === 'forgot' && canRecover) {
      onForgot();
    }
    if (way === 'enroll' && canEnroll) {
      onEnroll();
    }
  });
  // Only a new user at an institution with usernames can have forgotten one. With `hasUsernames`
  // false or `isReturningUser` true, the label mentions just the password.
  const forgotLabel =
    hasUsernames && !isReturningUser
      ? t('login-button-forgot-username-or-password', 'Forgot username or password?')
      : t('login-button-forgot-password', 'Forgot password?');
  return (
    <View style={styles.column}>
      {canRecover && (
        <Button
          type="plain"
          label={forgotLabel}
          onPress={() => follow('forgot')}
          textStyle={styles.text}
          testID="login-forgot"
        />
      )}
      {canEnroll && !isReturningUser && (
        <Button
          type="plain"
          label={t('login-button-enroll', 'Need to enroll?')}
          onPress={() => follow('enroll')}
          textStyle={styles.text}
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
