import { modules } from '@/library';

/** From the widest window down. */
const SCREEN_SIZES = [
  { name: 'm', minWidth: 768 },
  { name: 's', minWidth: 480 },
] as const;

export function getChartSize(windowWidth: number) {
  const name = SCREEN_SIZES.find(({ minWidth }) => windowWidth >= minWidth)?.name ?? 'xs';
  const { height, barWidth, fontSize } = modules.subscriptions.mobileConfigs[name];
  // Elsewhere there is no room for "Sept" below a bar, but for "S".
  return { height, barWidth, labelSize: fontSize.tick, hasMonthNames: name === 'm' };
}
