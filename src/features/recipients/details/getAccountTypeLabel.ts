import type { Translate } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** Returns the translated account type, such as "Personal checking". */
export function getAccountTypeLabel(type: string, t: Translate): string {
  return t(`ach-payments-ach-destination-account-type-${kebabify(type)}`, type);
}
