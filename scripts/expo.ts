import { type ChildProcess, spawn } from 'node:child_process';

const ENVIRONMENT = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };

/** Starts Expo's command line, which never asks and never calls home. */
export function startExpo(words: string[], { cwd = process.cwd(), quiet = false, env = {} } = {}): ChildProcess {
  const stdio = quiet ? 'pipe' : 'inherit';
  return spawn('expo', words, { cwd, stdio, env: { ...process.env, ...ENVIRONMENT, ...env } });
}

/** Runs it to its end. What a quiet run printed is shown when it fails. */
export async function runExpo(words: string[], options: { cwd?: string; quiet?: boolean } = {}): Promise<void> {
  const expo = startExpo(words, { ...options, env: { CI: '1' } });
  let printed = '';
  expo.stdout?.on('data', (text) => (printed += text));
  expo.stderr?.on('data', (text) => (printed += text));
  const status = await new Promise((resolve) => expo.on('close', resolve));
  if (status !== 0) {
    throw new Error(`expo ${words.join(' ')} failed.\n${printed}`);
  }
}
