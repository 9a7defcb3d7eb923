import { crashReporting } from './crashReporting';

/** A string is wrapped in an `Error`. */
export function captureException(fault: unknown, { extra }: { extra?: Record<string, unknown> } = {}): void {
  crashReporting.reportError(typeof fault === 'string' ? new Error(fault) : fault, { extra });
}
