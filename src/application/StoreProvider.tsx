import { type PropsWithChildren, use, useState } from 'react';
import { Provider } from 'react-redux';
import { createStore, recreateStore } from '@/store/createStore';
import { StartupFailure } from './startup/StartupFailure';

export function StoreProvider({ children }: PropsWithChildren) {
  const [opening, setOpening] = useState(createStore);
  const opened = use(opening);
  return opened ? (
    <Provider store={opened.store}>{children}</Provider>
  ) : (
    <StartupFailure onRetry={() => setOpening(recreateStore())} />
  );
}
