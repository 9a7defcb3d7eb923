/**
 * Phones keep what an application prints in a log that others can read, and an error carries the bank's whole reply.
 * Nothing is printed from here on.
 */
export function silenceDeviceLog(): void {
  for (const level of ['debug', 'error', 'info', 'log', 'trace', 'warn'] as const) {
    console[level] = () => {};
  }
}
