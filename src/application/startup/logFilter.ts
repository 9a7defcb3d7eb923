import { LogBox } from 'react-native';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { silenceDeviceLog } from '@/platform/deviceLog';

// Harmless log messages from libraries, which the application can't prevent.
const GAME_CONTROLLER = /The GameController framework is not linked./;
const NAVIGATION_STATE = /Non-serializable values were found in the navigation state./;
const MISSING_TRANSLATION = /\[@fluent\/react\] Error: The id./;

const FILTERED_ERRORS = [GAME_CONTROLLER];
const FILTERED_WARNINGS = [NAVIGATION_STATE, MISSING_TRANSLATION];

type Output = (...given: unknown[]) => void;

export function ignoreSpecificMessages(
  patterns: RegExp[],
  output: Output,
  message?: unknown,
  ...details: unknown[]
): void {
  if (typeof message === 'string' && patterns.some((pattern) => pattern.test(message))) {
    return;
  }
  output(message, ...details);
}

export function installLogFilter(): void {
  if (!__DEV__) {
    silenceDeviceLog();
  }
  if (buildConfiguration.DISABLE_LOGBOX) {
    LogBox.ignoreAllLogs();
    return;
  }
  LogBox.ignoreLogs([...FILTERED_ERRORS, ...FILTERED_WARNINGS]);
  console.warn = ignoreSpecificMessages.bind(null, FILTERED_WARNINGS, console.warn);
  console.error = ignoreSpecificMessages.bind(null, FILTERED_ERRORS, console.error);
}
