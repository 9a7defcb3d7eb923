/*
 * Supplies the fixed "other" section in the same shape as the computed alert sections, so that the
 * overview can append it and draw both alike.
 */
import { useL10n } from '@/l10n';
import type { modules } from '@/library';

type AlertSectionEntry = modules.alerts.AlertSectionEntry;

/** Entries that open a screen of their own, instead of the settings of one alert type. */
const STATIC_ALERT_SECTION: AlertSectionEntry[] = [
  {
    section: 'OTHER',
    sectionKey: 'other',
    items: [
      {
        key: 'custom-alerts',
        alertName: 'Custom alerts',
        isActive: false,
        configurableFields: false,
        navigateTo: 'CustomAlerts',
      },
      {
        key: 'security-alerts',
        alertName: 'Security alerts',
        isActive: true,
        configurableFields: false,
        navigateTo: 'SecurityAlerts',
      },
    ],
  },
];

/**
 * The keys double as translation ids: "other" becomes "enhanced-alert-section-title-other", with
 * the constant's English text as the fallback. Changing a key therefore changes which translation
 * is used. The items are copied, so the shared constant stays unchanged.
 */
export function useStaticAlertSections(): AlertSectionEntry[] {
  const { t } = useL10n();
  return STATIC_ALERT_SECTION.map(({ section, sectionKey, items }) => ({
    section: t(`enhanced-alert-section-title-${sectionKey}`, section),
    sectionKey,
    items: items.map((item) => ({ ...item, alertName: t(`enhanced-alert-item-title-${item.key}`, item.alertName) })),
  }));
}
