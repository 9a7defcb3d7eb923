import type { Translate } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';

/** The kind of a recipient's account, such as "Personal checking", in the member's language. */
export function getAccountTypeLabel(type: string, t: Translate): string {
  return t(`ach-payments-ach-destination-account-type-${kebabify(type)}`, type);
}
