/*
 * Decides which optional links the sign-in screen offers and where a press leads: to a screen, a
 * web view or the browser. The feature flags and the institution are read on each render, and the
 * returned handlers use the values of that render. Until there is an institution, the links for
 * recovery and enrolment count as available; after that, their addresses decide.
 */
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { useFeature, useInstitution } from '@/library';
import { openLink } from '@/platform/links';
import { useSimpleConfirmationDrawer } from '@/ui/drawers';
import { allowAddressLineBreaks } from '@/ui/text/allowAddressLineBreaks';

type EnrollmentType = 'native' | 'webview' | 'browser';

function useEnrollmentType(): EnrollmentType {
  const { featureEnabled, isMobileEnabled } = useFeature();
  // Checked first, so the native form wins if both flags are on.
  if (featureEnabled('mobile_enrollment')) {
    return 'native';
  }
  return isMobileEnabled('mobile_webview_enrollment') ? 'webview' : 'browser';
}

/** Servers spell these feature flags with underscores or hyphens. */
const LOCATORS = ['coop_locator_atm', 'coop_locator_branch', 'moneypass_locator_atm', 'allpoint_locator_atm'].flatMap(
  (name) => [name, name.replaceAll('_', '-')],
);

/** Names of the links in analytics events. */
const EVENT_WORDS = {
  UnauthenticatedInstitution: 'contact',
  UnauthenticatedLocator: 'locator',
  UnauthenticatedLegal: 'legal',
} as const;

function parseHost(address: string): string {
  try {
    // Throws on text that isn't an absolute address, including the empty default for a missing
    // one.
    return new URL(address).host;
  } catch {
    return '';
  }
}

/**
 * Returns the press handlers of the links on the sign-in screen. Some links are hidden if the institution has no page
 * for them.
 */
export function useMiscellaneousContainer() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const { featureEnabled } = useFeature();
  const enrollmentType = useEnrollmentType();
  const institution = useInstitution();
  const { forgot_password_url: forgotPasswordUrl = '', register_url: registerUrl = '' } = institution ?? {};

  // Turns a failure into a toast instead of rejecting, so `onEnroll` can call it without awaiting
  // it.
  const openOutside = async (url: string) => {
    try {
      await openLink(url);
    } catch {
      throwToast({ kind: 'info', message: t('login-toast-error-link', 'Failed to open link') });
    }
  };

  // Only for display in the drawer; the address that is opened is the unchanged
  // `forgotPasswordUrl`.
  const hostname = allowAddressLineBreaks(parseHost(forgotPasswordUrl));
  const forgotDrawer = useSimpleConfirmationDrawer({
    title: t('login-title-reset-password', 'Request password reset?'),
    description: t(
      'login-label-reset-password',
      `To reset your password, we'll send you to ${hostname} in your mobile browser.`,
      { hostname },
    ),
    confirmLabel: t('login-button-ok', 'OK'),
    confirmAction: () => openOutside(forgotPasswordUrl),
    cancelLabel: t('login-button-cancel', 'Cancel'),
  });

  return {
    canRecover: !institution || hostname !== '',
    canEnroll: !institution || enrollmentType === 'native' || parseHost(registerUrl) !== '',
    hasLocator: featureEnabled({ or: LOCATORS }),
    // The type admits only routes with an entry in `EVENT_WORDS`, so a new link needs a word
    // there. `UnauthenticatedLocator`, for example, is logged as `tap_locator`.
    navigateTo(route: keyof typeof EVENT_WORDS) {
      navigate(route);
      logFirebaseEvent(`tap_${EVENT_WORDS[route]}`);
    },
    onForgot() {
      forgotDrawer.open();
      logFirebaseEvent('tap_forgot_password');
    },
    onEnroll() {
      if (enrollmentType === 'native') {
        navigate('Enroll');
      } else if (enrollmentType === 'webview') {
        navigate('EnrollWebview', { url: registerUrl });
      } else {
        openOutside(registerUrl);
      }
      logFirebaseEvent('tap_enroll');
    },
  };
}
