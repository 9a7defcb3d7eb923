import type { ComponentType } from 'react';

export interface CrashReportContext {
  /** The failed request. The query string is removed from its URL. */
  request?: { url?: string; statusCode?: number };
  extra?: Record<string, unknown>;
}

export interface CrashReporting {
  /**
   * Calls `start` if an error occurs before the first screen. Otherwise crash reporting starts later, because loading
   * it is slow.
   */
  startAtFault(start: () => void): void;
  /** Starts sending reports. Earlier reports are only written to the console. */
  start(options: { endpoint: string; environment: string; tags: Record<string, string> }): void;
  /** Adds the member's ID to later reports. Only the bank can match the ID to a name. Null removes it. */
  setUser(user: { id: string } | null): void;
  reportError(error: unknown, context?: CrashReportContext): void;
  reportMessage(message: string, context?: { level?: 'error' | 'debug'; extra?: Record<string, unknown> }): void;
  wrapRoot<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
}
