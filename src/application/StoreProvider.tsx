import { type PropsWithChildren, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { appStore } from '@/platform/device';
import { createStore } from '@/store/createStore';
import type { OpenedStore } from '@/store/setupStore';
import { StartupError } from './startup/StartupError';

const CAUSES = [
  { cause: 'Your OS may be outdated.', solution: 'Update your device’s software in Settings.' },
  { cause: 'Your app may be outdated.', solution: `Update the app through ${appStore.inSentence}.` },
  { cause: 'Your installation may be invalid.', solution: 'Delete the app and reinstall it.' },
];

/** Draws what is below it once the store is open and its stored part loaded, and an error screen if it doesn't open. */
export function StoreProvider({ children }: PropsWithChildren) {
  const [opened, setOpened] = useState<OpenedStore | false>();

  useEffect(() => {
    createStore().then(setOpened);
  }, []);

  if (opened === undefined) {
    return null;
  }
  if (!opened) {
    return (
      <StartupError
        title="We cannot open the app"
        messages={CAUSES}
        fallback="If you're still having issues, please contact Support."
      />
    );
  }
  return (
    <Provider store={opened.store}>
      <PersistGate persistor={opened.persistor}>{children}</PersistGate>
    </Provider>
  );
}
