/** Browsers bring their own locale data. */
export function installLocaleData(): void {}
