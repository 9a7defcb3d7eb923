/*
 * Reports a fault, wrapping a bare string in an `Error` to give it a stack trace.
 */
import { crashReporting } from './crashReporting';

export function captureException(fault: unknown, { extra }: { extra?: Record<string, unknown> } = {}): void {
  crashReporting.reportError(typeof fault === 'string' ? new Error(fault) : fault, { extra });
}
