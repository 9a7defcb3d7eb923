/*
 * Translates the labels and the greeting of the sign-in screen, with the English wording next to
 * each key.
 */
import { useL10n } from '@/l10n';

/** `hasUsernames` is false if members sign in with their e-mail address. */
export function useLoginLabels(hasUsernames: boolean) {
  const { t } = useL10n();
  return {
    usernamePlaceholder: hasUsernames
      ? t('login-input-placeholder-username', 'Username')
      : t('login-input-placeholder-email', 'Email'),
    usernameLabel: t('login-input-label-verbose-clear-username', 'Clear username'),
    passwordPlaceholder: t('login-input-placeholder-password', 'Password'),
    switchProfile: t('login-button-switch-profile', 'Switch profile'),
    biometricsLoginLabel: t('login-input-label-verbose-biometrics', 'Login using biometrics'),
    loginCTA: t('login-button-cta', 'Log in'),
  };
}

/**
 * `hasSavedProfiles` says nothing about a selected member: "Welcome back!" also stands above an
 * empty form as long as a profile is saved.
 */
export function useWelcomeText(hasSavedProfiles: boolean): string {
  const { t } = useL10n();
  return hasSavedProfiles ? t('heading-welcome-back', 'Welcome back!') : t('heading-welcome', 'Welcome!');
}
