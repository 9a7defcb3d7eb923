import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join, resolve } from 'node:path';
import { runExpo } from './expo.ts';

const NOT_NEEDED = ['node_modules', '.git', '.expo', 'dist', 'ios', 'android'];

/** Generates the iOS and Android projects beside the repository, where they can't be mistaken for its own. */
async function generateNativeProjects(): Promise<void> {
  const folder = mkdtempSync(join(tmpdir(), 'native-'));
  cpSync('.', folder, { recursive: true, filter: (file) => !NOT_NEEDED.includes(basename(file)) });
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  await runExpo(['prebuild', '--no-install'], { cwd: folder, isQuiet: true });
  rmSync(folder, { recursive: true });
  console.log('The iOS and Android projects can be generated.');
}

// What the application loads goes into dist/: for every system, or for the browser alone.
const isBrowserOnly = process.argv.includes('--browser');
if (!isBrowserOnly) {
  await generateNativeProjects();
}
await runExpo(['export', '--platform', isBrowserOnly ? 'web' : 'all', '--output-dir', 'dist']);
