import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useToggleKeyboardSpacer } from '@/hooks/keyboard/KeyboardSpacer';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useAuthenticate } from '@/hooks/session/useAuthenticate';
import { useCancelSignIn } from '@/hooks/session/useCancelSignIn';
import { useClearSecretsAfterBackground } from '@/hooks/session/useClearSecretsAfterBackground';
import { useRefreshSession } from '@/hooks/session/useRefreshSession';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { analytics } from '@/platform/analytics';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { RootState } from '@/store/reducers';
import { ERROR_TOAST_ID } from '@/store/slices/appLoading';
import { selectSession, selectUser } from '@/store/slices/session';
import { logoutGracefully } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { showFirstError } from '@/ui/inputs/errorLines';
import { useAuthenticateViaBiometrics } from '../biometrics/useAuthenticateViaBiometrics';
import { useAutoBiometrics } from '../biometrics/useAutoBiometrics';
import { getSignInErrorText } from '../getSignInErrorText';
import { useLoginSwitcher } from '../profiles/useLoginSwitcher';
import { useLoginSwitcherDrawer } from '../profiles/useLoginSwitcherDrawer';
import { parseChallenge } from '../twoFactor/challenge';
import { useLoginLabels, useWelcomeText } from './loginTexts';

const initialFormValues = { username: '', password: '' };

function useReturningUser() {
  return useSelector(selectUser);
}

/** Returns the values and errors of the form. Missing values are reported after the first attempt to submit. */
function useLoginForm(knownUsername: string | undefined, canUseBiometrics: boolean) {
  const { t } = useL10n();
  const [values, setValues] = useState(initialFormValues);
  const [showsMissing, setShowsMissing] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a deep link can switch to another member, who must not submit this password
  useEffect(() => setValues(initialFormValues), [knownUsername]);
  const username = knownUsername || values.username;
  const missing = t('general-form-must-be-filled-error', 'Must be filled in');
  return {
    values: { ...values, username },
    errors: {
      username: showsMissing && !username ? missing : undefined,
      password: showsMissing && !values.password && !canUseBiometrics ? missing : undefined,
    },
    setFieldValue: (name: keyof typeof values, value: string) =>
      setValues((current) => ({ ...current, [name]: value })),
    forgetPassword: () => setValues((current) => ({ ...current, password: '' })),
    resetForm: () => setValues(initialFormValues),
    validate(): boolean {
      const isComplete = values.password ? Boolean(username) : canUseBiometrics;
      setShowsMissing(!isComplete);
      if (!isComplete) {
        showFirstError();
      }
      return isComplete;
    },
  };
}

/**
 * Returns the state and actions of the sign-in screen. After a sign-in, the navigator replaces the screen
 * automatically.
 */
export function useLoginContainer() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { navigate } = useNavigate();
  const { closeToast } = useToasts();
  const returningUser = useReturningUser();
  // If the saved user has no username, the member types it.
  const knownUsername = returningUser?.username;
  const { biometricsIcon, canUseBiometrics, authWithBioLoading, doBiometrics } = useAuthenticateViaBiometrics();
  const form = useLoginForm(knownUsername, canUseBiometrics);
  const [formError, setFormError] = useState('');
  const { send: authenticate, loading: isAuthenticating } = useAuthenticate();
  const { send: refresh, loading: isRefreshing } = useRefreshSession();
  const loading = isAuthenticating || isRefreshing || authWithBioLoading;
  const giveUpSignIn = useCancelSignIn(loading);
  useClearSecretsAfterBackground(form.forgetPassword);
  const hasUsernames = buildConfiguration.AUTHENTICATION_USERNAME !== 'false';
  const { interactiveProfiles, showSwitchButton } = useLoginSwitcher();
  const isSwitcherEnabled = useFeature().featureEnabled('mobile_login_switcher');
  useToggleKeyboardSpacer(false);

  const doRefresh = async () => {
    analytics.logEvent('login_v2_doRefresh');
    const { error } = await refresh();
    if (error) {
      analytics.logEvent('login_v2_doRefresh_error');
      form.forgetPassword();
      setFormError(getSignInErrorText(error));
    }
  };

  /** Signs in with biometrics, unless another profile was selected during the scan. */
  const unlock = () => {
    if (canUseBiometrics) {
      doBiometrics(() => selectUser(store.getState())?.id === returningUser?.id && doRefresh());
    }
  };
  useAutoBiometrics({ canUseBiometrics, doBiometrics: unlock });

  const onSubmit = async () => {
    setFormError('');
    if (loading || !form.validate()) {
      return;
    }
    Keyboard.dismiss();
    closeToast(ERROR_TOAST_ID);
    const { username, password } = form.values;
    if (!password) {
      unlock();
      logFirebaseEvent('tap_log_in');
      return;
    }
    const { error } = await authenticate({ username, password, preventPreemptiveChallenge: true });
    logFirebaseEvent('enter_password');
    logFirebaseEvent('tap_log_in');
    if (!error) {
      return;
    }
    const challenge = parseChallenge(error);
    if (!challenge) {
      analytics.logEvent('login_v2_onSubmit_error');
      setFormError(getSignInErrorText(error));
    } else if (knownUsername && selectSession(store.getState()).tokens.refresh.value) {
      // The password was correct, and the stored refresh token counts as the second factor.
      await doRefresh();
    } else {
      navigate('Login2FAScreen', { username, password, devices: challenge.devices });
    }
  };

  /** Clears the input and the error of the previous member. */
  const startAnew = () => {
    form.resetForm();
    setFormError('');
  };

  const onClearReturningUser = () => {
    dispatch(logoutGracefully());
    startAnew();
    logFirebaseEvent('clear_username');
  };

  const switcherDrawer = useLoginSwitcherDrawer({
    context: 'Source: Welcome Screen',
    closeOnSwitch: true,
    onSelect: startAnew,
  });
  const onSwitchProfile = () => {
    // A sign-in may have used up the refresh token, so the profile stays selected until the response contains the next
    // one.
    if (!loading) {
      switcherDrawer.open();
      logFirebaseEvent('tap_switch_profile');
    }
  };

  return {
    loginLabels: useLoginLabels(hasUsernames),
    welcomeText: useWelcomeText(interactiveProfiles.length > 0),
    returningUser,
    biometricsIcon,
    canUseBiometrics,
    hasUsernames,
    form,
    /** Cancels a running sign-in, because another person may be typing and must not see the first member's accounts. */
    changeField(name: 'username' | 'password', value: string) {
      if (value !== form.values[name]) {
        giveUpSignIn();
      }
      form.setFieldValue(name, value);
    },
    formError,
    loading,
    onSubmit,
    onClearReturningUser,
    canSwitchProfile: isSwitcherEnabled && showSwitchButton,
    onSwitchProfile,
  };
}
