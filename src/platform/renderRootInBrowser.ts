/** Does nothing on phones, because the system starts the registered component. */
export function renderRootInBrowser(_name: string): void {}
