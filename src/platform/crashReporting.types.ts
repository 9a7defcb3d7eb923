import type { ComponentType } from 'react';

export interface CrashReportContext {
  /** The server request that failed; the address goes out without its query. */
  request?: { url?: string; statusCode?: number };
  extra?: Record<string, unknown>;
}

export interface CrashReporting {
  /** Loading it takes long, so it starts late. A fault until then, caught or not, calls `start` at once. */
  startAtFault(start: () => void): void;
  /** Until this is called, reports go to the console. */
  start(options: { endpoint: string; environment: string; tags: Record<string, string> }): void;
  /** Whom later reports are about, by what only the bank can tell a name from. Null for nobody. */
  setUser(user: { id: string } | null): void;
  reportError(error: unknown, context?: CrashReportContext): void;
  /** Of an error, unless the level says that it only helps to find one. */
  reportMessage(message: string, context?: { level?: 'error' | 'debug'; extra?: Record<string, unknown> }): void;
  wrapRoot<Props extends Record<string, unknown>>(root: ComponentType<Props>): ComponentType<Props>;
}
