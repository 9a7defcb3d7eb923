/** Does nothing on phones, because the system starts the registered component. */
export function setBrowserTitle(_name: string): void {}
