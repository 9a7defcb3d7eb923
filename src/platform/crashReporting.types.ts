import type { ComponentType } from 'react';

export interface CrashReportContext {
  /** The failed request. The query string is removed from its URL. */
  request?: { url?: string; statusCode?: number };
  extra?: Record<string, unknown>;
}

export interface CrashReporting {
  /**
   * Calls `start` when the first error occurs. Without errors, crash reporting starts later, because loading it is
   * slow.
   */
  startAtFault(start: () => void): void;
  /** Starts sending reports. Earlier reports are only written to the console. */
  start(options: { endpoint: string; environment: string; tags: Record<string, string> }): void;
  /** Sets the member ID for later reports, which only the bank can match to a name. Null removes the ID. */
  setUser(user: { id: string } | null): void;
  reportError(error: unknown, context?: CrashReportContext): void;
  /** Reports an error, or with the level "debug" information that helps to find one. */
  reportMessage(message: string, context?: { level?: 'error' | 'debug'; extra?: Record<string, unknown> }): void;
  wrapRoot<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
}
