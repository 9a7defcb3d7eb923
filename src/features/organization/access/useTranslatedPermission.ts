/*
 * Translates a model's description, with a key made from the last part of its name: `Account` for
 * `merlow.Account`. Models without a description give `undefined`.
 */
import { useL10n } from '@/l10n';
import { kebabify } from '@/ui/text/kebabify';
import { PERMISSION_DESC_MAP } from './permissions';

export function useTranslatedPermission(): (model: string) => string | undefined {
  const { t } = useL10n();
  return (model) => {
    const english = PERMISSION_DESC_MAP[model];
    const [name = ''] = model.split('.').slice(-1);
    return english && t(`access-manager-permission-${kebabify(name)}`, english);
  };
}
