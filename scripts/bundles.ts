import { runExpo } from './expo.ts';
import { checkNativeProjects } from './nativeProjects.ts';

// Builds the app into dist/, for all platforms or only for browsers.
const isBrowserOnly = process.argv.includes('--browser');
if (!isBrowserOnly) {
  await checkNativeProjects();
}
await runExpo(['export', '--platform', isBrowserOnly ? 'web' : 'all', '--output-dir', 'dist']);
