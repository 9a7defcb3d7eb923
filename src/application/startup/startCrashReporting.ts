import { CRASH_REPORT_ENDPOINT } from '@/constants';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { crashReporting } from '@/platform/crashReporting';

const ENVIRONMENTS: Record<string, string> = { prod: 'production', uat: 'uat', local: 'local' };

/** The stage is what follows the last "_"; the tenant before it may hold more of them. */
export function parseEnvironmentName(name: string): { tenant: string; environment: string } {
  const pieces = name.split('_');
  const stage = pieces.pop() ?? '';
  return { tenant: pieces.join('_'), environment: ENVIRONMENTS[stage.toLowerCase()] ?? 'unknown' };
}

/** Release builds report their crashes, except those whose server is on the developer's machine. */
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
    // An application without crash reports is better than none.
  }
}
