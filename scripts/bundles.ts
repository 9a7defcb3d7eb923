import { runExpo } from './expo.ts';
import { checkNativeProjects } from './nativeProjects.ts';

// What the application loads goes into dist/: for every system, or for the browser alone.
const isBrowserOnly = process.argv.includes('--browser');
if (!isBrowserOnly) {
  await checkNativeProjects();
}
await runExpo(['export', '--platform', isBrowserOnly ? 'web' : 'all', '--output-dir', 'dist']);
