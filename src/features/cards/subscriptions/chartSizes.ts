import { modules } from '@/library';

/** Sorted from the widest window to the narrowest. */
const SCREEN_SIZES = [
  { name: 'm', minWidth: 768 },
  { name: 's', minWidth: 480 },
] as const;

export function getChartSize(windowWidth: number) {
  const name = SCREEN_SIZES.find(({ minWidth }) => windowWidth >= minWidth)?.name ?? 'xs';
  const { height, barWidth, fontSize } = modules.subscriptions.mobileConfigs[name];
  // On smaller screens, there is only space for the first letter of a month.
  return { height, barWidth, labelSize: fontSize.tick, hasMonthNames: name === 'm' };
}
