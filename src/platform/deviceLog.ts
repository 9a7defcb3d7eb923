/**
 * Disables all console output. Phones write it to a system log that others can read, and logged errors contain full
 * responses of the bank.
 */
export function silenceDeviceLog(): void {
  for (const level of ['debug', 'error', 'info', 'log', 'trace', 'warn'] as const) {
    console[level] = () => {};
  }
}
