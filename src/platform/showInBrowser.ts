/** Phones start the registered component by themselves. */
export function showInBrowser(_name: string): void {}
