import './startup/startFirstPicture';
import { lazy } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { LogoOverlay } from '@/features/start/loading/LogoOverlay';
import { crashReporting } from '@/platform/crashReporting';

/**
 * Everything but the logo. There is no second `import()`: each makes browsers load what it shares with the others before
 * the start.
 */
async function loadApplication() {
  // It keeps the phone busy, so the logo has to be drawn before.
  await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
  const { Application } = await import('./Application');
  return { default: __DEV__ ? Application : crashReporting.wrapRoot(Application) };
}

const Application = lazy(loadApplication);

/** The logo first, and the application behind it as soon as it has something to show. */
export function App() {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LogoOverlay>
        <Application />
      </LogoOverlay>
    </SafeAreaProvider>
  );
}
