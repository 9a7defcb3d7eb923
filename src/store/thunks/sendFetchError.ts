import { crashReporting } from '@/platform/crashReporting';

/** Reports a fetch error that no screen shows. Errors without a stack trace are ignored. */
export function sendFetchError(logger: string, error: unknown): void {
  if (error instanceof Error && error.stack) {
    crashReporting.reportError(error, { extra: { logger } });
  }
}
