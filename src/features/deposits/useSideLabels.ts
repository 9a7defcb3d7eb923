/*
 * Builds the labels for one side of a check; for 'front', the defaults are "Front" and "Front of
 * check".
 */
import { useL10n } from '@/l10n';
import { formatUtils } from '@/library';
import type { CheckSide } from '@/platform/checkCapture.types';

export function useSideLabels(side: CheckSide) {
  const { t } = useL10n();
  const name = formatUtils.capitalizeFirstLetter(side);
  return { name: t(`rdc-label-${side}`, name), photoLabel: t(`rdc-label-photo-${side}`, `${name} of check`) };
}
