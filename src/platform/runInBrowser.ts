/** Does nothing on phones, because the system starts the registered component. */
export function runInBrowser(_name: string): void {}
