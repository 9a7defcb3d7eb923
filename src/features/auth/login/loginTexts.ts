import { useL10n } from '@/l10n';

/** `hasUsernames` is false where members sign in with their e-mail address. */
export function useLoginLabels(hasUsernames: boolean) {
  const { l10n } = useL10n();
  return {
    usernamePlaceholder: hasUsernames
      ? l10n.getString('login-input-placeholder-username', null, 'Username')
      : l10n.getString('login-input-placeholder-email', null, 'Email'),
    usernameLabel: l10n.getString('login-input-label-verbose-clear-username', null, 'Clear username'),
    passwordPlaceholder: l10n.getString('login-input-placeholder-password', null, 'Password'),
    switchProfile: l10n.getString('login-button-switch-profile', null, 'Switch profile'),
    biometricsLoginLabel: l10n.getString('login-input-label-verbose-biometrics', null, 'Login using biometrics'),
    loginCTA: l10n.getString('login-button-cta', null, 'Log in'),
  };
}

/** Somebody who has signed in on this device before comes back. */
export function useWelcomeText(hasSavedProfiles: boolean): string {
  const { l10n } = useL10n();
  return hasSavedProfiles
    ? l10n.getString('heading-welcome-back', null, 'Welcome back!')
    : l10n.getString('heading-welcome', null, 'Welcome!');
}
