/** Breakpoints for the window width. */
type ScreenSize = 'xs' | 's' | 'm' | 'l' | 'xl';

/** Dimensions of the chart of recurring payments, in points. */
interface ChartSizeConfig {
  height: number;
  padding: { top: number; bottom: number; left: number; right: number };
  /** Space before the first month and after the last month. */
  domainPaddingX: number;
  /** Height of the chart in relation to its highest bar. */
  yFactor: number;
  barWidth: number;
  cornerRadius: { top: number; bottom: number };
  fontSize: { tick: number };
  /** Space between a bar and the label of its month. */
  tickPadding: number;
}

const COMMON = { domainPaddingX: 10, yFactor: 1, tickPadding: 2 };
const MOBILE = { ...COMMON, cornerRadius: { top: 3, bottom: 3 } };
const SMALL_WEB = { ...COMMON, barWidth: 28, cornerRadius: { top: 1, bottom: 1 } };
const LARGE_WEB = { ...COMMON, domainPaddingX: 0, cornerRadius: { top: 2, bottom: 2 }, tickPadding: 3 };

const pad = (top: number, bottom: number) => ({ top, bottom, left: 0, right: 0 });

const LARGE_MOBILE = { ...MOBILE, height: 200, padding: pad(12, 26), barWidth: 70, fontSize: { tick: 18 } };

export const mobileConfigs: Record<ScreenSize, ChartSizeConfig> = {
  xs: { ...MOBILE, height: 150, padding: pad(8, 24), domainPaddingX: 0, barWidth: 20, fontSize: { tick: 12 } },
  s: { ...MOBILE, height: 180, padding: pad(10, 18), barWidth: 28, fontSize: { tick: 18 } },
  m: LARGE_MOBILE,
  l: LARGE_MOBILE,
  xl: LARGE_MOBILE,
};

/** Dimensions for websites, which show the chart next to other content. */
export const webConfigs: Record<ScreenSize, ChartSizeConfig> = {
  xs: { ...SMALL_WEB, height: 150, padding: pad(8, 18), fontSize: { tick: 16 } },
  s: { ...SMALL_WEB, height: 180, padding: pad(10, 18), fontSize: { tick: 18 } },
  m: { ...SMALL_WEB, height: 140, padding: pad(12, 16), fontSize: { tick: 10 } },
  l: { ...LARGE_WEB, height: 100, padding: pad(0, 12), barWidth: 31, fontSize: { tick: 6 } },
  xl: { ...LARGE_WEB, height: 100, padding: pad(0, 12), barWidth: 32, fontSize: { tick: 5 } },
};
