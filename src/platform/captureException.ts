import { crashReporting } from './crashReporting';

/** Sends a fault to crash reporting. A text becomes the fault's message. */
export function captureException(fault: unknown, { extra }: { extra?: Record<string, unknown> } = {}): void {
  crashReporting.reportError(typeof fault === 'string' ? new Error(fault) : fault, { extra });
}
