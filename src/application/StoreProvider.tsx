import { type PropsWithChildren, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/store/createStore';
import type { OpenedStore } from '@/store/setupStore';
import { CannotOpen } from './startup/CannotOpen';

/** Draws what is below it once the store is open, and an error screen if it doesn't open. */
export function StoreProvider({ children }: PropsWithChildren) {
  const [opened, setOpened] = useState<OpenedStore | false>();

  useEffect(() => {
    createStore().then(setOpened);
  }, []);

  if (opened === undefined) {
    return null;
  }
  if (!opened) {
    return <CannotOpen />;
  }
  return <Provider store={opened.store}>{children}</Provider>;
}
