/** Browsers support all of `Intl`. */
export function installLocaleData(): void {}
