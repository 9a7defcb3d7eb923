import './imageLoader';
import { render, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren, ReactElement } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { fetchApi } from '@/api/fetchApi';
import { KVRLLibraryProvider } from '@/application/KVRLLibraryProvider';
import { AuthProvider } from '@/hooks/session/AuthProvider';
import { AppLocalizationProvider } from '@/l10n';
import { ComposeProviders, type InstitutionRecord, modules } from '@/library';
import { actions as institutionActions } from '@/library/entities/institution/slice';
import { type AppStore, setupStore } from '@/store/setupStore';
import { actions as introductionActions } from '@/store/slices/introduction';
import { actions as sessionActions, type TokenResponse } from '@/store/slices/session';
import { ActionSheets } from '@/ui/layers/ActionSheets';
import { ToastsContainer } from '@/ui/toasts/ToastsContainer';
import { passwordGrant } from './practiceBank';

// The bank's responses arrive at any time, so React can't expect every update inside `act`.
beforeAll(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
});

/** Creates the app's store, without persisted state. */
export function createTestStore(): AppStore {
  return setupStore({ get: () => undefined, set: () => {}, remove: () => {} }).store;
}

/** Signs in a member at the running practice bank. Skips the introduction, unless `isNewDevice` is true. */
export async function signIn(store: AppStore, username = 'ada', { isNewDevice = false } = {}): Promise<void> {
  if (!isNewDevice) {
    store.dispatch(introductionActions.skip());
  }
  const reply = await fetchApi('tokens/', { method: 'POST', payload: passwordGrant(username) });
  store.dispatch(sessionActions.receive((await reply.json()) as TokenResponse));
}

/** Updates fields of the institution in the store, such as its name or its `features`. */
export function setInstitution(store: AppStore, institution: InstitutionRecord): void {
  store.dispatch(institutionActions.upsert(institution));
}

const SCREEN = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 47, left: 0, right: 0, bottom: 34 } };

const PROVIDERS = [
  AppLocalizationProvider,
  KVRLLibraryProvider,
  AuthProvider,
  ActionSheets,
  modules.achPayments.bootstrap.Provider,
];

/** Returns a wrapper with the app's providers. */
export function createWrapper(store: AppStore) {
  return ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ComposeProviders components={PROVIDERS}>
        <SafeAreaProvider initialMetrics={SCREEN}>
          <GestureHandlerRootView>{children}</GestureHandlerRootView>
        </SafeAreaProvider>
      </ComposeProviders>
    </Provider>
  );
}

export async function renderAppHook<Result>(useHook: () => Result, store = createTestStore()) {
  return { store, ...(await renderHook(useHook, { wrapper: createWrapper(store) })) };
}

/** Renders an element inside the app's providers, with toasts. */
export async function renderInApp(element: ReactElement, store = createTestStore()) {
  const tree = (
    <>
      {element}
      <ToastsContainer />
    </>
  );
  return { store, ...(await render(tree, { wrapper: createWrapper(store) })) };
}
