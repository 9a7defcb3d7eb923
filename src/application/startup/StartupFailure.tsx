import { appStore } from '@/platform/device';
import { StartupError } from './StartupError';

const CAUSES = [
  { cause: 'Your OS may be outdated.', solution: 'Update your device’s software in Settings.' },
  { cause: 'Your app may be outdated.', solution: `Update the app through ${appStore.inSentence}.` },
  { cause: 'Your installation may be invalid.', solution: 'Delete the app and reinstall it.' },
];

/** Error screen for members, shown if an error prevents the application from rendering. */
export function StartupFailure({ onRetry }: { onRetry?: () => void }) {
  return (
    <StartupError
      title="We cannot open the app"
      messages={CAUSES}
      fallback="If you're still having issues, please contact Support."
      onRetry={onRetry}
    />
  );
}
