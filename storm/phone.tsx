import {
  createNavigationContainerRef,
  createNavigatorFactory,
  NavigationContainer,
  type ParamListBase,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { cleanup } from '@testing-library/react-native';
import { type PropsWithChildren, useEffect } from 'react';
import { renderInApp } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { encryptedStores } from '@/platform/encryptedStore';
import type { EncryptedStore } from '@/platform/encryptedStore.types';
import { setupStore } from '@/store/setupStore';
import { selectToastList, actions as toastsActions } from '@/store/slices/toasts';
import { authenticate } from '@/store/thunks/authenticate';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';
import type { Flow, Payment, Review } from './flows';

/** The application's own waits are this much shorter, such as the 30 seconds after which it gives up on an answer. */
const HASTE = 100;

/** What the member is told: "warned" asks them to confirm once more. */
export type Word = 'sent' | 'failed' | 'may be posted' | 'warned';

const WORDS = { success: 'sent', error: 'failed', info: 'may be posted' } as const;

/** One run of the application. When it has ended, nothing that it left behind writes, sends or wakes up. */
interface Run {
  hasEnded: boolean;
  /** The application ends with the write after these, or else as soon as the payment has left. */
  writesLeft: number;
}

const { setTimeout: startTimeout, setInterval: startInterval, fetch: sendRequest } = globalThis;

/** By the clock on the wall. */
export function wait(ms: number): Promise<void> {
  return new Promise((resolve) => startTimeout(resolve, ms));
}

/** Gives up long after everything that the application waits for has come or gone. */
export async function until<Result>(what: string, find: () => Result | undefined | false): Promise<Result> {
  const start = Date.now();
  for (let found = find(); Date.now() - start < 20_000; found = find()) {
    if (found) {
      return found;
    }
    await wait(1);
  }
  throw new Error(`The member waits in vain ${what}.`);
}

/** An end between two writes leaves only the first of them on the device. */
function writeDuring(run: Run, device: EncryptedStore) {
  const canWrite = () => {
    run.writesLeft -= 1;
    run.hasEnded ||= run.writesLeft < 0;
    return !run.hasEnded;
  };
  return {
    get: device.get,
    set: (name: string, text: string) => canWrite() && device.set(name, text),
    remove: (name: string) => canWrite() && device.remove(name),
  };
}

/** The stack of all screens, without headers and slides. */
function BareStack({ children }: PropsWithChildren) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(StackRouter, { children });
  return <NavigationContent>{state.routes.map(({ key }) => descriptors[key]?.render())}</NavigationContent>;
}

const Stack = createNavigatorFactory(BareStack)();
const Nothing = () => null;

function Form({ flow, onDraw }: { flow: Flow; onDraw(fillIn: ReturnType<Flow['useFillIn']>): void }) {
  const fillIn = flow.useFillIn();
  useEffect(() => onDraw(fillIn));
  return null;
}

/** A phone on which the application can end at any moment. `onPayment` runs when a payment is about to leave it. */
export function createPhone(flow: Flow, onPayment: () => Promise<void>) {
  let run: Run = { hasEnded: true, writesLeft: 0 };
  let store: ReturnType<typeof setupStore>['store'];
  let navigation = createNavigationContainerRef<ParamListBase>();
  let fillIn: ReturnType<Flow['useFillIn']> | undefined;
  let review: Review | undefined;

  const startDuringRun =
    (start: typeof startTimeout | typeof startInterval) =>
    (call: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) => {
      const own = run;
      return start(() => own.hasEnded || call(...given), ms / HASTE);
    };
  const fetchDuringRun = async (url: string, options: RequestInit = {}) => {
    if (!url.startsWith(buildConfiguration.API_URL ?? '')) {
      return sendRequest(url, options);
    }
    const own = run;
    const never = new Promise<never>(() => {});
    if (own.hasEnded) {
      return never;
    }
    if (options.method === 'POST' && url.endsWith(`/${flow.path}`)) {
      await onPayment();
      own.hasEnded ||= own.writesLeft < Number.POSITIVE_INFINITY;
    }
    try {
      const reply = await sendRequest(url, options);
      return own.hasEnded ? never : reply;
    } catch (error) {
      return own.hasEnded ? never : Promise.reject(error);
    }
  };
  // The usual stand-in remembers every call.
  Object.assign(performance, { now: Date.now });
  Object.assign(globalThis, {
    setTimeout: startDuringRun(startTimeout),
    setInterval: startDuringRun(startInterval),
    fetch: fetchDuringRun,
  });

  const onDrawForm = (drawn: typeof fillIn) => {
    fillIn = drawn;
  };
  const onDrawReview = (drawn: Review) => {
    review = drawn;
  };
  const getRoute = () => navigation.getRootState()?.routes.at(-1)?.name;

  async function signIn(): Promise<void> {
    const credentials = { login: 'ada', password: PRACTICE_PASSWORD };
    // On a busy machine an answer may come too late, and a person tries again.
    await store.dispatch(authenticate(credentials)).catch(() => wait(10).then(signIn));
    await store.dispatch(fetchAccounts());
  }

  return {
    hasEnded: () => run.hasEnded,

    /** Opens the application on what the device has kept of its last run. */
    async start(): Promise<void> {
      run = { hasEnded: false, writesLeft: Number.POSITIVE_INFINITY };
      const device = encryptedStores.open('storm', 'key');
      if (!device) {
        throw new Error('The device can not be read.');
      }
      // The checks of a development build take longer than all the rest.
      process.env.NODE_ENV = 'production';
      store = setupStore(writeDuring(run, device)).store;
      process.env.NODE_ENV = 'test';
      await signIn();
      navigation = createNavigationContainerRef<ParamListBase>();
      await renderInApp(
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="BottomTabNavigator" component={Nothing} />
            <Stack.Screen name="Transfer">{() => <Form flow={flow} onDraw={onDrawForm} />}</Stack.Screen>
            <Stack.Screen name={flow.reviewRoute}>
              {({ route }: { route: { params?: object } }) => (
                <flow.Review params={route.params} onDraw={onDrawReview} />
              )}
            </Stack.Screen>
            <Stack.Screen name="Drawer" component={Nothing} />
          </Stack.Navigator>
        </NavigationContainer>,
        store,
      );
    },

    async end(): Promise<void> {
      run.hasEnded = true;
      await cleanup();
    },

    async signOutAndIn(): Promise<void> {
      store.dispatch(lock());
      await signIn();
    },

    /** Fills in the form, wherever the member is, and goes on to the review. */
    async fillIn(payment: Payment): Promise<void> {
      fillIn = undefined;
      // The review lets nobody go before it has ended.
      await until('to leave the review', () => {
        navigation.resetRoot({ index: 1, routes: [{ name: 'BottomTabNavigator' }, { name: 'Transfer' }] });
        return getRoute() === 'Transfer';
      });
      const fill = await until('for the form', () => fillIn);
      review = undefined;
      await fill(payment);
    },

    /** Presses so quickly that nothing is drawn in between. */
    async press(times: number, writesLeft = Number.POSITIVE_INFINITY): Promise<void> {
      const { press } = await until('to press the button', () => !review?.isBusy && review);
      store.dispatch(toastsActions.closeAll());
      run.writesLeft = writesLeft;
      // What the member saw before the press is no news.
      review = undefined;
      for (let count = 0; count < times; count += 1) {
        press();
      }
    },

    /** What the member can read at this moment. */
    read(): Word | undefined {
      const [toast] = selectToastList(store.getState());
      if (toast) {
        return WORDS[toast.kind];
      }
      return getRoute() === 'Drawer' ? flow.readReceipt(store.getState()) : review?.isWarning ? 'warned' : undefined;
    },
  };
}
