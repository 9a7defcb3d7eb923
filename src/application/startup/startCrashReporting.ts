import { CRASH_REPORT_ENDPOINT } from '@/constants';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { crashReporting } from '@/platform/crashReporting';

const ENVIRONMENTS: Record<string, string> = { prod: 'production', uat: 'uat', local: 'local' };

/** Splits a name such as "sample_credit_union_uat" at its last underscore. */
export function parseEnvironmentName(name: string): { tenant: string; environment: string } {
  const pieces = name.split('_');
  const stage = pieces.pop() ?? '';
  return { tenant: pieces.join('_'), environment: ENVIRONMENTS[stage.toLowerCase()] ?? 'unknown' };
}

/** Starts crash reporting in release builds, except for those with a local server. */
export function startCrashReporting(): void {
  const name = buildConfiguration.ENV_NAME;
  if (__DEV__ || !name) {
    return;
  }
  const { tenant, environment } = parseEnvironmentName(name);
  if (environment === 'local') {
    return;
  }
  try {
    crashReporting.start({ endpoint: CRASH_REPORT_ENDPOINT, environment, tags: { tenant, application: 'quelm' } });
  } catch {
    // The application must start even if crash reporting fails.
  }
}
