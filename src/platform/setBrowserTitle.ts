/** Phones start the registered component by themselves. */
export function setBrowserTitle(_name: string): void {}
