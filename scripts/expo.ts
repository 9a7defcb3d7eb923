import { type ChildProcess, spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { SAMPLE_TENANT } from '../tenants/readTenant.ts';

interface ExpoOptions {
  cwd?: string;
  /** Only prints the output if the command fails. */
  isQuiet?: boolean;
  env?: Record<string, string>;
}

/** Contains the project's own `expo` and `node`, even if the script wasn't started through npm. */
const PATH = [join(import.meta.dirname, '../node_modules/.bin'), process.env.PATH].join(delimiter);

/** Starts the Expo CLI in offline mode and without telemetry. */
export function startExpo(words: string[], { cwd, isQuiet, env }: ExpoOptions = {}): ChildProcess {
  const settings = { TENANT: SAMPLE_TENANT, ...process.env, PATH, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env };
  return spawn('expo', words, { cwd, stdio: isQuiet ? 'pipe' : 'inherit', env: settings });
}

/** Rejects if the command fails. */
export async function runExpo(words: string[], options: ExpoOptions = {}): Promise<void> {
  const expo = startExpo(words, { ...options, env: { CI: '1', ...options.env } });
  const printed: string[] = [];
  for (const output of [expo.stdout, expo.stderr]) {
    output?.on('data', (text) => printed.push(String(text)));
  }
  const status = await new Promise((resolve) => expo.on('close', resolve));
  if (status !== 0) {
    throw new Error(`expo ${words.join(' ')} failed.\n${printed.join('')}`);
  }
}
