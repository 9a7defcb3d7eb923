/** A browser's console is read by the developer alone. */
export function silenceDeviceLog(): void {}
