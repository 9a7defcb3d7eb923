/**
 * Names the status and event values of onboarding prompts, with `as const` keeping them as literal
 * types for comparisons.
 */
export const OnboardingPromptStatus = { completed: 'completed', inProgress: 'in_progress' } as const;

/** Values of `event_name`, which determines what a prompt opens. */
export const OnboardingEventName = {
  LINK_EXTERNAL_ACCOUNT: 'link_external_account',
  ENABLE_ESTATEMENTS: 'enable_estatements',
  ADD_SECONDARY_MFA: 'add_secondary_mfa',
  ENABLE_BIOMETRICS: 'enable_biometrics',
  ADD_SUB_USERS: 'add_sub_users',
  ADD_ALERTS: 'add_alerts',
  SET_UP_DIRECT_DEPOSIT: 'set_up_direct_deposit',
} as const;
