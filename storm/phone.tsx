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
import { AppState } from 'react-native';
import { renderInApp } from 'testing/renderApp';
import { useIsSignedIn } from '@/hooks/session/AuthProvider';
import { SudoContext } from '@/hooks/session/SudoContext';
import { modules } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { encryptedStores } from '@/platform/encryptedStore';
import type { EncryptedStore } from '@/platform/encryptedStore.types';
import { setupStore } from '@/store/setupStore';
import { selectSessionId } from '@/store/slices/session';
import { selectToastList, actions as toastsActions } from '@/store/slices/toasts';
import { authenticate } from '@/store/thunks/authenticate';
import { fetchAccounts } from '@/store/thunks/fetches';
import { lock } from '@/store/thunks/session';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records';
import { installClock, realNow, trueNow } from './clock';
import type { Flow, Payment, Review } from './flows';

/** Factor by which the app's timeouts are shortened, such as the request timeout of 30 seconds. */
const HASTE = 100;

/** Timers above this duration, such as the session timeout, aren't shortened. The test advances the clock instead. */
const LONGEST_WAIT_MS = 60_000;

/** Result shown to the member. "warned" means that the payment must be confirmed again. */
export type Word = 'sent' | 'failed' | 'may be posted' | 'warned';

const WORDS = { success: 'sent', error: 'failed', info: 'may be posted' } as const;

/** One run of the app. After it has ended, its remaining code can't write, send requests or run timers. */
interface Run {
  hasEnded: boolean;
  /** Number of writes to storage until the app ends. */
  writesLeft: number;
  /** Number of writes until the device's storage is full. */
  room: number;
  /** Number of payment requests without a response. */
  unanswered: number;
}

const { setTimeout: startTimeout, setInterval: startInterval, fetch: sendRequest } = globalThis;

/** Waits in real time. */
export function wait(ms: number): Promise<void> {
  return new Promise((resolve) => startTimeout(resolve, ms));
}

/** Polls `find` until it returns a value. Fails after a minute, which exceeds all timeouts of the app. */
export async function until<Result>(what: string, find: () => Result | undefined | false): Promise<Result> {
  const start = realNow();
  for (let found = find(); realNow() - start < 60_000; found = find()) {
    if (found) {
      return found;
    }
    await wait(1);
  }
  throw new Error(`The member waits in vain ${what}.`);
}

/** Returns the device's storage for one run of the app. It can be full, and ignores writes after the run has ended. */
function writeDuring(run: Run, device: EncryptedStore, note: (event: string) => void) {
  const canWrite = (name: string) => {
    run.writesLeft -= 1;
    if (run.writesLeft < 0 && !run.hasEnded) {
      run.hasEnded = true;
      note(`the application ends before it writes ${name}`);
    }
    return !run.hasEnded;
  };
  const set = (name: string, text: string) => {
    run.room -= 1;
    if (run.room < 0) {
      note(`the phone has no room for ${name}`);
      throw new Error('The device is full.');
    }
    device.set(name, text);
  };
  return {
    get: device.get,
    set: (name: string, text: string) => canWrite(name) && set(name, text),
    remove: (name: string) => canWrite(name) && device.remove(name),
  };
}

/** Stack navigator without headers and transitions. */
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

function TellUntoldPayments() {
  modules.transfers.useNotifyOfPaymentOutcomes(useIsSignedIn());
  return null;
}

/** Mocks `AppState`, so that the test can send the app to the background. */
function createScreen() {
  const listeners = new Set<(state: string) => void>();
  Object.assign(AppState, {
    currentState: 'active',
    addEventListener: (_type: string, listener: (state: string) => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  });
  return {
    isInFront: () => AppState.currentState === 'active',
    show(currentState: 'active' | 'background'): void {
      Object.assign(AppState, { currentState });
      for (const listener of [...listeners]) {
        listener(currentState);
      }
    },
  };
}

const shorten = (idempotencyKey: string) => idempotencyKey.slice(0, 4);

/**
 * Simulates a phone on which the app can end at any moment. `onPayment` runs before each payment request,
 * `confirmIdentity` is the re-authentication, and `findInAccount` returns true if the member finds the payment.
 */
export function createPhone(
  flow: Flow,
  onPayment: (path: string) => Promise<void>,
  confirmIdentity: () => Promise<void>,
  findInAccount: () => Promise<boolean>,
  note: (event: string) => void,
) {
  installClock();
  const screen = createScreen();
  let run: Run = { hasEnded: true, writesLeft: 0, room: 0, unanswered: 0 };
  let store: ReturnType<typeof setupStore>['store'];
  let navigation = createNavigationContainerRef<ParamListBase>();
  let fillIn: ReturnType<Flow['useFillIn']> | undefined;
  let review: Review | undefined;
  let underWay = new Set<RequestInit>();
  let otherPayments = new Set<string>();
  /** True while the question about possible duplicates covers the review. */
  let isAsked = false;
  let latestNews: Word | undefined;
  let heard: Word | undefined;
  /** "sent" if the member has found the payment in their account. */
  let found: Word | undefined;

  const startDuringRun =
    (start: typeof startTimeout | typeof startInterval) =>
    (call: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) => {
      const own = run;
      return start(() => own.hasEnded || call(...given), ms > LONGEST_WAIT_MS ? ms : ms / HASTE);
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
    const path = url.slice(`${buildConfiguration.API_URL}/`.length);
    const isPayment = options.method === 'POST' && flow.paths.some((start) => path.startsWith(start));
    const payments = underWay;
    const name = `${path} under ${shorten(new Headers(options.headers).get('Idempotency-Key') ?? 'no key')}`;
    if (isPayment) {
      note(`${name} leaves, and the phone remembers ${describeJournal()}`);
      payments.add(options);
      own.unanswered += 1;
      await onPayment(path);
      if (options.signal?.aborted) {
        // The request has timed out in the app, but still reaches the bank.
        sendRequest(url, { ...options, signal: null }).catch(() => {});
      }
    }
    try {
      const reply = await sendRequest(url, options);
      if (isPayment) {
        note(`${name} is answered with ${reply.status}${own.hasEnded ? ', which nobody hears' : ''}`);
      }
      return own.hasEnded ? never : reply;
    } catch (error) {
      return own.hasEnded ? never : Promise.reject(error);
    } finally {
      own.unanswered -= payments.delete(options) ? 1 : 0;
    }
  };
  // The default mock of `performance.now` stores every call, which would fill the memory.
  Object.assign(performance, { now: trueNow });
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
    const credentials = { login: flow.member, password: PRACTICE_PASSWORD };
    // On a busy machine, the request can time out, so it is retried.
    await store.dispatch(authenticate(credentials)).catch(() => wait(10).then(signIn));
    await store.dispatch(fetchAccounts());
    flow.given?.forEach(store.dispatch);
  }

  /** Answers the question about possible duplicates as the member would. */
  const ask: modules.transfers.AskAboutDuplicate = async ({ doubts, canRepeat }) => {
    const [ownRun, screens] = [run, underWay];
    const again = doubts.find(({ idempotencyKey }) => !otherPayments.has(idempotencyKey));
    if (canRepeat || !again) {
      return { again };
    }
    note('the member looks for it in their account');
    isAsked = true;
    const isMade = await findInAccount();
    isAsked = false;
    // The dialog with this question closes when the app or the session ends.
    if (ownRun.hasEnded || screens !== underWay) {
      return undefined;
    }
    note(`the member finds ${isMade ? 'it' : 'nothing'}`);
    found = isMade ? 'sent' : undefined;
    return isMade ? undefined : {};
  };

  /** Renders the app. Returns the result of an earlier payment if the app reports one. */
  async function open(): Promise<Word | undefined> {
    underWay = new Set();
    navigation = createNavigationContainerRef<ParamListBase>();
    const hear = listen();
    const news = hasUntold() ? hear() : undefined;
    await renderInApp(
      <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo: confirmIdentity }}>
        <TellUntoldPayments />
        <modules.transfers.DuplicatePaymentPromptContext value={ask}>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator>
              <Stack.Screen name="BottomTabNavigator" component={Nothing} />
              <Stack.Screen name={flow.formRoute}>{() => <Form flow={flow} onDraw={onDrawForm} />}</Stack.Screen>
              <Stack.Screen name={flow.reviewRoute}>
                {({ route }: { route: { params?: object } }) => (
                  <flow.Review params={route.params} onDraw={onDrawReview} />
                )}
              </Stack.Screen>
              <Stack.Screen name="Drawer" component={Nothing} />
            </Stack.Navigator>
          </NavigationContainer>
        </modules.transfers.DuplicatePaymentPromptContext>
      </SudoContext>,
      store,
    );
    return news;
  }

  function describeJournal(): string {
    const entries = Object.values(store.getState().paymentJournal)
      .filter(({ idempotencyKey }) => !otherPayments.has(idempotencyKey))
      .map(
        ({ idempotencyKey, outcome, isUntold }) =>
          `${shorten(idempotencyKey)} ${outcome}${isUntold ? ' and untold' : ''}`,
      );
    return entries.join(', ') || 'nothing';
  }

  const hasUntold = () =>
    Object.values(store.getState().paymentJournal).some(
      ({ isUntold, message }) => isUntold && !flow.besides?.test(message),
    );

  /** Returns a function that waits for a result. Recording starts immediately, because toasts can disappear. */
  function listen(): () => Promise<Word> {
    heard = undefined;
    return () => until('to be told of the last payment', () => heard);
  }

  // During a request, the review still shows the warnings that the member has just accepted.
  const isWarned = () => review?.isWarning && !review.isBusy && !isAsked && underWay.size === 0;

  function readNotice(): Word | undefined {
    const toast = selectToastList(store.getState()).findLast(({ message }) => !flow.besides?.test(message));
    return toast && WORDS[toast.kind];
  }

  async function signOutAndIn(): Promise<Word | undefined> {
    note('the member signs out and in');
    store.dispatch(lock());
    await cleanup();
    await signIn();
    return open();
  }

  return {
    hasEnded: () => run.hasEnded,

    /** Starts the app with the stored data of its last run. Returns the result of an earlier payment, if shown. */
    async start(): Promise<Word | undefined> {
      // Unmounts the previous run, which would otherwise continue to render.
      await cleanup();
      run = { hasEnded: false, writesLeft: Number.POSITIVE_INFINITY, room: Number.POSITIVE_INFINITY, unanswered: 0 };
      const device = encryptedStores.open('storm', 'key');
      if (!device) {
        throw new Error('The device can not be read.');
      }
      store = setupStore(writeDuring(run, device, note)).store;
      store.subscribe(() => {
        heard = readNotice() ?? heard;
        latestNews = readNotice() ?? latestNews;
      });
      note(`the application starts, and remembers ${describeJournal()}`);
      screen.show('active');
      await signIn();
      return open();
    },

    /** Cancels the simulated end, unless it has already happened. */
    stopEnding(): void {
      run.writesLeft = Number.POSITIVE_INFINITY;
    },

    makeRoom(): void {
      run.room = Number.POSITIVE_INFINITY;
    },

    end(): void {
      if (!run.hasEnded) {
        note('the application ends');
      }
      run.hasEnded = true;
    },

    signOutAndIn,

    /** Waits for the results of earlier payments, so that they aren't attributed to the next payment. */
    async beginAnother(): Promise<void> {
      await until('for late answers', () => run.unanswered === 0);
      if (hasUntold()) {
        await signOutAndIn();
      }
      otherPayments = new Set(Object.keys(store.getState().paymentJournal));
    },

    isAtReview: () => getRoute() === flow.reviewRoute,

    /** Signs in again, so that the session doesn't expire after the clock has been advanced. */
    async stay(): Promise<void> {
      store.dispatch(toastsActions.closeAll());
      const readSession = () => selectSessionId(store.getState());
      const before = readSession();
      const isUntold = hasUntold();
      const hear = listen();
      await signIn();
      // The app only reports earlier payments at the start of a new session.
      if (isUntold && readSession() !== before) {
        await hear();
      }
    },

    /** Returns the latest result since the press, even if its toast has disappeared. */
    recall: () => latestNews,

    async putAway(ms: number): Promise<void> {
      screen.show('background');
      await wait(ms);
      screen.show('active');
    },

    /** Opens the form from any screen, fills it in and opens the review. */
    async fillIn(payment: Payment): Promise<void> {
      fillIn = undefined;
      // The review blocks navigation until its request has ended.
      await until('to leave the review', () => {
        navigation.resetRoot({ index: 1, routes: [{ name: 'BottomTabNavigator' }, { name: flow.formRoute }] });
        return getRoute() === flow.formRoute;
      });
      const fill = await until('for the form', () => fillIn);
      review = undefined;
      await fill(payment);
    },

    /** Presses the button several times without a render in between. */
    async press(
      times: number,
      { writesLeft = Number.POSITIVE_INFINITY, room = Number.POSITIVE_INFINITY },
    ): Promise<void> {
      const { press } = await until('to press the button', () => !review?.isBusy && review);
      store.dispatch(toastsActions.closeAll());
      Object.assign(run, { writesLeft, room });
      // Earlier results must not be mistaken for the result of this press.
      review = undefined;
      latestNews = undefined;
      found = undefined;
      for (let count = 0; count < times; count += 1) {
        press();
      }
    },

    /** Returns the result that the member can see now. */
    read(): Word | undefined {
      if (!screen.isInFront()) {
        return undefined;
      }
      const notice = found ?? readNotice();
      if (notice) {
        return notice;
      }
      if (getRoute() === 'Drawer') {
        return flow.readReceipt(store.getState());
      }
      return review?.word ?? (isWarned() ? 'warned' : undefined);
    },
  };
}
