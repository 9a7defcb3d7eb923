import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanup, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { renderInApp } from 'testing/renderApp';
import type { Cents } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import type { EncryptedStore } from '@/platform/encryptedStore.types';
import { encryptedStores } from '@/platform/encryptedStore';
import { setupStore } from '@/store/setupStore';
import { selectToastList, actions as toastsActions } from '@/store/slices/toasts';
import { authenticate } from '@/store/thunks/authenticate';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { drawerScreen } from '@/ui/drawers';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';

/** The application's own waits are this much shorter, such as the 30 seconds after which it gives up on an answer. */
const HASTE = 60;

export interface Payment {
  amount: Cents;
  from: string;
  to: string;
  memo: string;
}

/** One of the application's ways to send money. */
export interface Flow {
  /** Gives the function that fills in the form and goes on to the review. */
  useFillIn(): (payment: Payment) => unknown;
  reviewRoute: string;
  Review: ComponentType<never>;
}

/** What the member is told: "warned" asks them to confirm once more. */
export type Word = 'sent' | 'failed' | 'may be posted' | 'warned';

/** One run of the application. When it has ended, nothing that it left behind writes, sends or wakes up. */
interface Run {
  hasEnded: boolean;
  writesLeft: number;
}

const Stack = createNativeStackNavigator<ParamListBase & { Drawer: { drawerId: string } }>();
const Nothing = () => null;

export const wait: (ms: number) => Promise<void> = ((later) => (ms) => new Promise((go) => later(go, ms)))(setTimeout);

/** A phone on which the application can end at any moment. `onPayment` is told when a payment leaves it. */
export function createPhone(flow: Flow, onPayment: () => Promise<void>) {
  let run: Run = { hasEnded: true, writesLeft: 0 };
  let opened: ReturnType<typeof setupStore> | undefined;
  let fillIn: ReturnType<Flow['useFillIn']> = () => {};
  let navigation = createNavigationContainerRef<ParamListBase>();
  const { setTimeout, setInterval, fetch } = globalThis;

  const bindToRun =
    (start: typeof setTimeout | typeof setInterval) =>
    (call: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) => {
      const own = run;
      return start(() => own.hasEnded || call(...given), ms / HASTE);
    };
  Object.assign(globalThis, {
    setTimeout: bindToRun(setTimeout),
    setInterval: bindToRun(setInterval),
    fetch: async (url: string, options: RequestInit = {}) => {
      if (!url.startsWith(buildConfiguration.API_URL ?? '')) {
        return fetch(url, options);
      }
      const own = run;
      const never = new Promise<Response>(() => {});
      if (own.hasEnded) {
        return never;
      }
      if (options.method === 'POST' && /\/transfers\/?$/.test(url)) {
        await onPayment();
      }
      const reply = await fetch(url, options).catch((error: unknown) => (own.hasEnded ? never : Promise.reject(error)));
      return own.hasEnded ? never : reply;
    },
  });

  /** An end between two writes leaves only the first on the device. */
  function writeThrough(store: EncryptedStore, own: Run) {
    const mayWrite = () => {
      own.writesLeft -= 1;
      own.hasEnded ||= own.writesLeft < 0;
      return !own.hasEnded;
    };
    return {
      get: store.get,
      set: (name: string, text: string) => mayWrite() && store.set(name, text),
      remove: (name: string) => mayWrite() && store.remove(name),
    };
  }

  function First() {
    fillIn = flow.useFillIn();
    return null;
  }

  const getStore = () => {
    if (!opened) {
      throw new Error('The application has never been started.');
    }
    return opened.store;
  };

  const signIn = async () => {
    await getStore().dispatch(authenticate({ login: 'ada', password: PRACTICE_PASSWORD }));
    await getStore().dispatch(fetchAccounts());
  };

  return {
    debug: () => JSON.stringify([navigation.getRootState()?.routes.map(r => r.name), getStore().getState().toasts, getStore().getState().transfers, run, 0]) + JSON.stringify(screen.toJSON()).slice(-6000),
    hasEnded: () => run.hasEnded,
    signIn,
    signOut: () => getStore().dispatch(lock()),

    /** Opens the application on what the device has kept of its last run. */
    async start(): Promise<void> {
      run = { hasEnded: false, writesLeft: Number.POSITIVE_INFINITY };
      const device = encryptedStores.open('storm', 'key');
      if (!device) {
        throw new Error('The device can not be read.');
      }
      opened = setupStore(writeThrough(device, run));
      await signIn();
      navigation = createNavigationContainerRef<ParamListBase>();
      await renderInApp(
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="BottomTabNavigator" component={Nothing} />
            <Stack.Screen name="Transfer" component={First} />
            <Stack.Screen name={flow.reviewRoute} component={flow.Review as ComponentType} />
            <Stack.Screen {...drawerScreen} />
          </Stack.Navigator>
        </NavigationContainer>,
        getStore(),
      );
    },

    async end(): Promise<void> {
      run.hasEnded = true;
      await cleanup();
    },

    /** From wherever the member is to the review of the payment. */
    async review(payment: Payment): Promise<void> {
      navigation.resetRoot({ index: 1, routes: [{ name: 'BottomTabNavigator' }, { name: 'Transfer' }] });
      await wait(1);
      await fillIn(payment);
    },

    /** Several presses come so quickly that nothing is drawn between them. After the given number of writes the run ends. */
    async press(times: number, writesLeft: number): Promise<void> {
      const findButton = () => screen.queryByRole('button', { name: 'Send money', disabled: false });
      let button = findButton(); const b = performance.now();
      for (; !button; button = findButton()) {
        await wait(2); if (performance.now() - b > 5000) throw new Error('NOBUTTON ' + this.debug());
      }
      getStore().dispatch(toastsActions.closeAll());
      const { onClick } = button.props;
      run.writesLeft = writesLeft;
      for (let count = 0; count < times; count += 1) {
        onClick();
      }
    },

    /** What the member can read at this moment. */
    read(): Word | undefined {
      const [toast] = selectToastList(getStore().getState());
      if (toast) {
        return ({ success: 'sent', error: 'failed', info: 'may be posted' } as const)[toast.kind];
      }
      if (navigation.getRootState()?.routes.at(-1)?.name === drawerScreen.name) {
        return screen.queryByText('Transfer receipt') ? 'sent' : undefined;
      }
      return screen.queryByText(/^This leaves/) ? 'warned' : undefined;
    },
  };
}

export type Phone = ReturnType<typeof createPhone>;
