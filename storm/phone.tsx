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

/** The application's own waits are this much shorter, such as the 30 seconds after which it gives up on an answer. */
const HASTE = 100;

/** What takes longer, such as the end of a session, comes only when the clock leaps. */
const LONGEST_WAIT_MS = 60_000;

/** What the member is told: "warned" asks them to confirm once more. */
export type Word = 'sent' | 'failed' | 'may be posted' | 'warned';

const WORDS = { success: 'sent', error: 'failed', info: 'may be posted' } as const;

/** One run of the application. When it has ended, nothing that it left behind writes, sends or wakes up. */
interface Run {
  hasEnded: boolean;
  /** The application ends with the write after these. */
  writesLeft: number;
  /** The device takes no more writes after these. */
  room: number;
  /** How many payments the bank hasn't answered yet. */
  unanswered: number;
}

const { setTimeout: startTimeout, setInterval: startInterval, fetch: sendRequest } = globalThis;

/** By the clock on the wall. */
export function wait(ms: number): Promise<void> {
  return new Promise((resolve) => startTimeout(resolve, ms));
}

/** Gives up long after everything that the application waits for has come or gone. */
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

/** An end between two writes leaves only the first of them on the device. */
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

function TellUntoldPayments() {
  modules.transfers.useNotifyOfPaymentOutcomes(useIsSignedIn());
  return null;
}

/** Whether the application is in front, as the phone tells it. */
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

/** Enough to tell two keys apart. */
const shorten = (idempotencyKey: string) => idempotencyKey.slice(0, 4);

/**
 * A phone on which the application can end at any moment. `onPayment` runs when a payment is about to leave it,
 * `confirmIdentity` when the bank wants to know who is there, `findInAccount` when the member is told to look whether this
 * payment was made, and `note` whenever something happens.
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
  /** A question lies over the review. */
  let isAsked = false;
  let latestNews: Word | undefined;
  let heard: Word | undefined;
  /** What the member has seen in their account since the press. */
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
        // The application has given up, but what had left it still arrives.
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
  // The usual stand-in remembers every call.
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
    // On a busy machine an answer may come too late, and a person tries again.
    await store.dispatch(authenticate(credentials)).catch(() => wait(10).then(signIn));
    await store.dispatch(fetchAccounts());
    flow.given?.forEach(store.dispatch);
  }

  /** The member knows which payment they are at. */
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
    // The question goes with the application, and with the session.
    if (ownRun.hasEnded || screens !== underWay) {
      return undefined;
    }
    note(`the member finds ${isMade ? 'it' : 'nothing'}`);
    found = isMade ? 'sent' : undefined;
    return isMade ? undefined : {};
  };

  /** Gives what the first screen tells, which may come while it is drawn. */
  async function open(): Promise<Word | undefined> {
    underWay = new Set();
    navigation = createNavigationContainerRef<ParamListBase>();
    const hear = listen();
    const news = hasUntold() ? hear() : undefined;
    await renderInApp(
      <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo: confirmIdentity }}>
        <TellUntoldPayments />
        <modules.transfers.DuplicateQuestionContext value={ask}>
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
        </modules.transfers.DuplicateQuestionContext>
      </SudoContext>,
      store,
    );
    return news;
  }

  /** What is known of this payment. */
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

  /** Listens from now on: on a busy machine a notice may be gone before anybody looks. Gives the way to wait for one. */
  function listen(): () => Promise<Word> {
    heard = undefined;
    return () => until('to be told of the last payment', () => heard);
  }

  // Until the review is drawn anew, it still shows what the member has just accepted.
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

    /** Opens the application on what the device has kept of its last run, and gives what it tells of that. */
    async start(): Promise<Word | undefined> {
      // Also what has ended by itself would still draw.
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

    /** From now on no write is the last, unless one was already. */
    stopEnding(): void {
      run.writesLeft = Number.POSITIVE_INFINITY;
    },

    /** The member has deleted a film or two. */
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

    /** The next payment is none of those that were begun before, of which there is nothing left to hear. */
    async beginAnother(): Promise<void> {
      await until('for late answers', () => run.unanswered === 0);
      if (hasUntold()) {
        await signOutAndIn();
      }
      otherPayments = new Set(Object.keys(store.getState().paymentJournal));
    },

    isAtReview: () => getRoute() === flow.reviewRoute,

    /** Keeps the session alive where the member would have been signed out. */
    async stay(): Promise<void> {
      store.dispatch(toastsActions.closeAll());
      const readSession = () => selectSessionId(store.getState());
      const before = readSession();
      const isUntold = hasUntold();
      const hear = listen();
      await signIn();
      // Where the same session goes on, nobody is told anything.
      if (isUntold && readSession() !== before) {
        await hear();
      }
    },

    /** The last notice since the press, which may have come late. */
    recall: () => latestNews,

    async putAway(ms: number): Promise<void> {
      screen.show('background');
      await wait(ms);
      screen.show('active');
    },

    /** Fills in the form, wherever the member is, and goes on to the review. */
    async fillIn(payment: Payment): Promise<void> {
      fillIn = undefined;
      // The review lets nobody go before it has ended.
      await until('to leave the review', () => {
        navigation.resetRoot({ index: 1, routes: [{ name: 'BottomTabNavigator' }, { name: flow.formRoute }] });
        return getRoute() === flow.formRoute;
      });
      const fill = await until('for the form', () => fillIn);
      review = undefined;
      await fill(payment);
    },

    /** Presses so quickly that nothing is drawn in between. */
    async press(
      times: number,
      { writesLeft = Number.POSITIVE_INFINITY, room = Number.POSITIVE_INFINITY },
    ): Promise<void> {
      const { press } = await until('to press the button', () => !review?.isBusy && review);
      store.dispatch(toastsActions.closeAll());
      Object.assign(run, { writesLeft, room });
      // What the member saw before the press is no news.
      review = undefined;
      latestNews = undefined;
      found = undefined;
      for (let count = 0; count < times; count += 1) {
        press();
      }
    },

    /** What the member can read at this moment. */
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
