/** Does nothing, because only developers see the console of a browser build. */
export function silenceDeviceLog(): void {}
