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

/** Whoever last signed in on this device, unless it has forgotten them. */
function useReturningUser() {
  return useSelector(selectUser);
}

/** What the form holds, and what is missing once the member has tried to send it. */
function useLoginForm(knownUsername: string | undefined, canUseBiometrics: boolean) {
  const { t } = useL10n();
  const [values, setValues] = useState(initialFormValues);
  const [showsMissing, setShowsMissing] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a link may bring another member, who mustn't send what this one typed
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

/** What the sign-in screen shows and does. Nobody navigates after a sign-in: the signed-in screens take its place. */
export function useLoginContainer() {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { navigate } = useNavigate();
  const { closeToast } = useToasts();
  const returningUser = useReturningUser();
  // A record without a username can't sign in by itself, so its member types one like anybody else.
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

  /** A face or a finger opens the profile of the member who was asked for it, and nobody else's. */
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
      // The password has just been proven, and the token that this device has kept is the second factor.
      await doRefresh();
    } else {
      navigate('Login2FAScreen', { username, password, devices: challenge.devices });
    }
  };

  /** What was typed for one member is nothing for the next. */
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
    // The token that a running sign-in has spent is replaced by its reply, which must not come too late.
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
    /** Somebody else may be typing, who mustn't be shown the accounts of whoever tapped "Log in" before. */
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
