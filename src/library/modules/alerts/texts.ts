/*
 * React hooks that turn the alert configuration into translated data for the screens. Texts are
 * looked up by an id, with the English text passed along as the fallback, and mostly memoized
 * until the translations change. useAlertSections brings the parts together: it filters the
 * configured alerts by feature flags and by the member's accounts, and joins each of them with its
 * translated title and the member's saved alert. The other hooks provide single parts, such as the
 * fields of one alert, the delivery channels or the due date options.
 */
import { useMemo } from 'react';
import { useFeature } from '../../entities/features';
import { useInstitution } from '../../entities/institution/hooks';
import { type UserAlertRecord, useUserAlerts } from '../../entities/userAlerts';
import { useDeepEqualMemo } from '../../memo/useDeepEqualMemo';
import type { AccountRecord } from '../../models/AccountRecord';
import { type LibraryTranslations, useLibrary } from '../../provider/useLibrary';
import {
  ALERT_CONFIGURATIONS,
  ALERT_SECTIONS,
  ALERT_TEXTS,
  type AlertFieldConfiguration,
  type AlertKey,
  type DeliveryChannel,
  DUE_DATE_OPTIONS,
  getAlertPartitionFromAlertKey,
  isAlertKey,
  LOAN_ACCOUNTS,
  MOBILE_DELIVERY_CHANNELS,
  WEB_DELIVERY_CHANNELS,
} from './configurations';

/**
 * Both texts are empty strings for a key that isn't a known alert key.
 */
interface AlertText {
  title: string;
  description: string;
}

/**
 * Text ids contain hyphens where alert keys contain underscores, so "low_available_balance" is
 * looked up as "enhanced-alerts-title-low-available-balance".
 */
function translateAlert(translations: LibraryTranslations, key: string): AlertText {
  // This check must come before the lookup in ALERT_TEXTS, because destructuring a missing entry
  // would throw.
  if (!isAlertKey(key)) {
    return { title: '', description: '' };
  }
  const name = key.replaceAll('_', '-');
  const { title, description } = ALERT_TEXTS[key];
  return {
    title: translations.getString(`enhanced-alerts-title-${name}`, null, title),
    description: translations.getString(`enhanced-alerts-description-${name}`, null, description),
  };
}

/**
 * Translates all alerts in one hook call, so that callers such as useAlertSections can read texts
 * by key inside a loop, where hooks can't be called.
 */
export function useTranslatedAlerts() {
  const translations = useLibrary('translations');
  return useMemo(() => {
    const keys = Object.keys(ALERT_TEXTS) as AlertKey[];
    // Object.fromEntries loses the type of the keys. The cast restores it, and holds because the
    // entries are made from the keys of ALERT_TEXTS.
    return Object.fromEntries(keys.map((key) => [key, translateAlert(translations, key)])) as Record<
      AlertKey,
      AlertText
    >;
  }, [translations]);
}

export function useTranslatedAlert(key: string): AlertText {
  const translations = useLibrary('translations');
  return useMemo(() => translateAlert(translations, key), [translations, key]);
}

/** Returns an empty array for an unknown key. */
export function useAlertConfiguration(key: string): AlertFieldConfiguration[] {
  const translations = useLibrary('translations');
  return useMemo(() => {
    // An empty English text is returned without a lookup, so a field that has no section title
    // gets an empty one instead of a translation.
    const translate = (kind: string, fieldKey: string, english: string) =>
      english && translations.getString(`enhanced-alerts-field-${kind}-${fieldKey}`, null, english);
    const fields: readonly AlertFieldConfiguration[] = isAlertKey(key) ? ALERT_CONFIGURATIONS[key] : [];
    // Each field is copied, because ALERT_CONFIGURATIONS is shared and must keep its English texts
    // for the next translation.
    return fields.map((field) => ({
      ...field,
      fieldLabel: translate('label', field.fieldKey, field.fieldLabel),
      fieldSectionTitle: translate('section-title', field.fieldKey, field.fieldSectionTitle ?? ''),
    }));
  }, [translations, key]);
}

/**
 * False for an empty list. An account without a product type is compared as an empty string.
 */
export function useHasLoanAccount(accounts: readonly AccountRecord[]): boolean {
  return accounts.some(({ product }) => LOAN_ACCOUNTS.includes(product?.type ?? ''));
}

/** True if the institution supports balance alerts for at least one of these accounts. */
export function useHasAlertableAccount(accounts: readonly AccountRecord[]): boolean {
  // Without an institution, or without its list of product types, no account counts as eligible.
  const products = useInstitution()?.account_alerts_eligible_product_types ?? [];
  return accounts.some(({ product }) => products.includes(product?.type ?? ''));
}

/** Returns the delivery channels of a platform. Those in `disabledChannels` are marked as disabled. */
export function useAlertDeliveryChannels(
  platform: string,
  disabledChannels: readonly string[] = [],
): (DeliveryChannel & { disabled: boolean })[] {
  const translations = useLibrary('translations');
  const hasPush = useFeature().featureEnabled('push_notifications');
  // Any platform other than "mobile-app" gets the web channels.
  const channels = platform === 'mobile-app' ? MOBILE_DELIVERY_CHANNELS : WEB_DELIVERY_CHANNELS;
  // Push is left out entirely without its feature, while a channel in `disabledChannels` stays in
  // the list with its flag set.
  return channels
    .filter(({ type }) => type !== 'push' || hasPush)
    .map(({ type, name, icon }) => ({
      type,
      name: translations.getString(`alerts-delivery-channel-${type}`, null, name),
      icon,
      disabled: disabledChannels.includes(type),
    }));
}

export interface AlertSectionItem {
  key: string;
  alertName: string;
  isActive: boolean;
  configurableFields: boolean;
  navigateTo: 'AlertRule' | 'CustomAlerts' | 'SecurityAlerts';
  /**
   * The member's saved alert. It is set exactly when `isActive` is true.
   */
  alert?: UserAlertRecord;
}

/**
 * A section is kept even if none of its items remain after filtering, so `items` can be empty.
 */
export interface AlertSectionEntry {
  section: string;
  sectionKey: string;
  items: AlertSectionItem[];
}

/** Returns the alerts that are available to a member with these accounts. */
export function useAlertSections(accounts: readonly AccountRecord[]): AlertSectionEntry[] {
  const translations = useLibrary('translations');
  const texts = useTranslatedAlerts();
  const hasLoan = useHasLoanAccount(accounts);
  const hasWatchable = useHasAlertableAccount(accounts);
  const alerts = useUserAlerts();
  const { featureEnabled } = useFeature();
  // The sections are built anew on each render and then passed to useDeepEqualMemo, which takes no
  // dependency list. The filter for account alerts comes after the mapping because it needs
  // `isActive`.
  return useDeepEqualMemo(
    ALERT_SECTIONS.map(({ section, sectionKey, items }) => ({
      section: translations.getString(`enhanced-alerts-section-title-${sectionKey}`, null, section),
      sectionKey,
      items: items
        .filter(({ featureFlag }) => !featureFlag || featureEnabled(featureFlag))
        .filter(({ key }) => hasLoan || getAlertPartitionFromAlertKey(key) !== 'loan')
        .map(({ key }) => {
          // The first saved alert with this key is used if there are several.
          const alert = alerts.find(({ alert_key }) => alert_key === key);
          return {
            key,
            alertName: texts[key].title,
            isActive: alert !== undefined,
            configurableFields: true,
            navigateTo: 'AlertRule' as const,
            alert,
          };
        })
        // An enabled alert is always listed, so that the member can disable it.
        .filter(({ key, isActive }) => hasWatchable || isActive || getAlertPartitionFromAlertKey(key) !== 'account'),
    })),
  );
}

/**
 * Adds a translated label to each option, and keeps the option's other properties.
 */
export function useTranslatedDueDateOptions() {
  const translations = useLibrary('translations');
  return useMemo(() => {
    // 0 and 1 have text ids of their own. Other numbers share one id and are passed as a value, so
    // 3 becomes "3 days" in English.
    const translate = (daysBefore: number) => {
      switch (daysBefore) {
        case 0:
          return translations.getString('enhanced-alert-option-label-due-date-0', null, 'On the due date');
        case 1:
          return translations.getString('enhanced-alert-option-label-due-date-1', null, '1 day');
        default:
          return translations.getString('enhanced-alert-option-label-due-date-x', { daysBefore }, `${daysBefore} days`);
      }
    };
    return DUE_DATE_OPTIONS.map((option) => ({ ...option, displayValue: translate(option.id) }));
  }, [translations]);
}
