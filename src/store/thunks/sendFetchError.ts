import { crashReporting } from '@/platform/crashReporting';

/** Reports a failed fetch that no screen shows, provided the error tells where in the code it came from. */
export function sendFetchError(logger: string, error: unknown): void {
  if (error instanceof Error && error.stack) {
    crashReporting.reportError(error, { extra: { logger } });
  }
}
