import { buildConfiguration } from '@/platform/buildConfiguration';
import type { Features } from './features';

/**
 * Release stage of each mobile feature. "GA" (generally available) is enabled unless the server disables it, and "BETA"
 * only if the server enables it. "WIP" (work in progress) also requires a build with SHOW_WIP_FEATURES.
 */
export const FEATURE_STATUS = {
  direct_deposit: 'BETA',
  edit_scheduled_transfers: 'GA',
  enable_subscription_management: 'WIP',
  enhanced_alerts: 'WIP',
  mobile_marketing_banners: 'BETA',
  mobile_manage_wire_recipients: 'GA',
  mobile_recent_wires: 'GA',
  mobile_manage_recipients: 'GA',
  mobile_fis_zelle_2: 'GA',
  mobile_edit_password: 'GA',
  mobile_biometrics_sudo_mode: 'GA',
  mobile_biometrics_authentication: 'GA',
  mobile_card_controls: 'BETA',
  mobile_card_controls_replace: 'BETA',
  mobile_terms_of_service: 'GA',
  mobile_webview_enrollment: 'BETA',
  mobile_sudo_two_factor_auth: 'GA',
  mobile_card_travel_notes: 'BETA',
  mobile_enable_card_pos_limit: 'BETA',
  mobile_enable_card_atm_limit: 'BETA',
  mobile_enable_sensitive_card_info: 'BETA',
  mobile_loan_payment_optionality: 'BETA',
  mobile_fedwire_templates: 'BETA',
  mobile_link_account_v2: 'BETA',
  mobile_fiserv_zelle: 'BETA',
  mobile_ach_payments: 'GA',
  mobile_credit_monitor: 'BETA',
  mobile_positive_pay: 'BETA',
  mobile_ach_dual_approvals: 'BETA',
  mobile_scheduled_ach: 'GA',
  mobile_android_in_app_provisioning: 'BETA',
  mobile_ios_in_app_provisioning: 'BETA',
  mobile_transfers_redesign: 'WIP',
  mobile_unified_recipients: 'BETA',
} as const;

/** Features that are enabled by default, for the store's preloaded state. */
export const GA_FEATURES: Record<string, true> = Object.fromEntries(
  Object.entries(FEATURE_STATUS)
    .filter(([, stage]) => stage === 'GA')
    .map(([name]) => [name, true]),
);

export type FeatureFlag = keyof typeof FEATURE_STATUS;
type Stage = (typeof FEATURE_STATUS)[FeatureFlag];

export function isFeatureFlag(value: unknown): value is FeatureFlag {
  return typeof value === 'string' && Object.hasOwn(FEATURE_STATUS, value);
}

export function featureStatus(name: string): Stage | undefined {
  return isFeatureFlag(name) ? FEATURE_STATUS[name] : undefined;
}

function envAllowsWIPFeatures(): boolean {
  return buildConfiguration.SHOW_WIP_FEATURES === 'true';
}

/** True if the feature is enabled in this build, depending on its release stage. */
export function isMobileEnabled(features: Features, name: string): boolean {
  const value = features[name];
  switch (featureStatus(name)) {
    case 'WIP':
      return envAllowsWIPFeatures() && Boolean(value);
    case 'BETA':
      return value === true;
    default:
      return value !== false;
  }
}
