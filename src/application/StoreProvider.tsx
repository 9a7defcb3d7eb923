import { type PropsWithChildren, use } from 'react';
import { Provider } from 'react-redux';
import { createStore } from '@/store/createStore';
import { CannotOpen } from './startup/CannotOpen';

/** Draws what is below it once the store is open, and an error screen if it doesn't open. */
export function StoreProvider({ children }: PropsWithChildren) {
  const opened = use(createStore());
  return opened ? <Provider store={opened.store}>{children}</Provider> : <CannotOpen />;
}
