import type { Page, Request } from '@playwright/test';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { ScreenParameters } from '../src/hooks/navigation/routes.ts';
import { OPENED_BY_OTHERS, SHOWN } from './screens.ts';
import { stopClock } from './stopClock.ts';

type Navigator = NavigationContainerRef<ParamListBase>;

interface Store {
  dispatch(action: object): unknown;
}

interface Drawer {
  open(): void;
}

/** State of one hook in React's internal list. */
interface Hook {
  memoizedState?: unknown;
  next?: Hook | null;
}

interface Fiber {
  type?: unknown;
  memoizedProps?: { value?: Partial<Navigator> & { store?: Store } } | null;
  memoizedState?: Hook | null;
  child?: Fiber;
  sibling?: Fiber;
}

/** Runs in the browser. Returns React's internal nodes, with parents before their children. */
export function listFibers(): Fiber[] {
  const root = document.getElementById('root') ?? document.body;
  const [container] = Object.entries(root).flatMap(([key, value]) => (key.startsWith('__reactContainer') ? value : []));
  const fibers: Fiber[] = [];
  const waiting: (Fiber | undefined)[] = [container.stateNode.current];
  while (waiting.length > 0) {
    const fiber = waiting.pop();
    if (fiber) {
      fibers.push(fiber);
      waiting.push(fiber.sibling, fiber.child);
    }
  }
  return fibers;
}

/** Runs in the browser. Finds the navigator among the values of React's context providers. */
export function findNavigator(fibers: Fiber[]): Navigator {
  const values = fibers.map(({ memoizedProps }) => memoizedProps?.value);
  const navigator = values.find((value) => value?.getRootState && value.resetRoot);
  if (!navigator) {
    throw new Error('The page has no navigator.');
  }
  return navigator as Navigator;
}

/** Runs in the browser. */
export function findStore(fibers: Fiber[]): Store {
  const stores = fibers.map(({ memoizedProps }) => memoizedProps?.value?.store);
  const store = stores.find((each) => each?.dispatch);
  if (!store) {
    throw new Error('The page has no store.');
  }
  return store;
}

/** Runs in the browser. Returns the drawers of all components that aren't in `known` yet. */
export function listNewDrawers(fibers: Fiber[], known: Set<unknown>): Drawer[] {
  const drawers: Drawer[] = [];
  for (const { type, memoizedState } of fibers) {
    // Skips elements without hooks, and further instances of a component, which have the same drawers.
    if (!type || typeof type === 'string' || known.has(type)) {
      continue;
    }
    known.add(type);
    let pages: unknown;
    for (let hook = memoizedState; hook; hook = hook.next) {
      const { current, controller } = Object(hook.memoizedState);
      pages = current?.screens ?? pages;
      // A drawer without pages only opens after a selection.
      if (controller?.open && !(Array.isArray(pages) && pages.length === 0)) {
        drawers.push(controller);
      }
    }
  }
  return drawers;
}

/**
 * Runs in the browser. Excludes the tab navigator, whose tabs are listed as screens, and drawers, which screens open.
 */
function listScreens(navigator: Navigator): string[] {
  const [first = '', ...others] = navigator.getRootState()?.routeNames ?? [];
  // Lists the first screen last, so that the test ends there.
  return [...others, first].filter((name) => name !== 'BottomTabNavigator' && name !== 'Drawer');
}

/** Runs in the browser. Opens a screen as a tab if possible, otherwise on top of the first screen. */
function pushScreen(navigator: Navigator, { name, params }: { name: string; params?: object }): void {
  const [first] = navigator.getRootState()?.routes ?? [];
  if (first) {
    navigator.resetRoot({ routes: [{ key: first.key, name: first.name }] });
    const isTab = first.state?.routeNames?.includes(`${name}Tab`);
    navigator.navigate(...(isTab ? ([first.name, { screen: `${name}Tab` }] as const) : ([name, params] as const)));
  }
}

/** Waits until animations and requests have ended, with a clock that runs faster than real time. */
async function settle(page: Page, awaited: ReadonlySet<Request>): Promise<void> {
  await page.clock.runFor(100);
  for (let calmRounds = 0; calmRounds < 2; calmRounds += 1) {
    // During a request, the clock runs slowly, so that a slow response on a busy machine causes no timeout.
    await page.clock.runFor(awaited.size > 0 ? 10 : 500);
    await page.evaluate(() => {
      for (const animation of document.getAnimations()) {
        if (animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY) {
          animation.finish();
        }
      }
    });
    if (awaited.size > 0) {
      calmRounds = -1;
    }
  }
  await page.clock.resume();
  // The clock is ahead now, and the bank rejects requests with a future date.
  await page.clock.setSystemTime(new Date());
}

/** False for a screen whose route parameters refer to Ada's data, unless Ada is signed in. */
function isShownTo(username: string, name: string): boolean {
  return username === 'ada' || !JSON.stringify(SHOWN[name as keyof typeof SHOWN])?.includes('ada');
}

/** Further actions on the current screen. They resolve when animations and requests have ended. */
export interface OpenedScreen {
  settle(): Promise<void>;
  reopen(): Promise<void>;
}

/** Returns a function that calls `look` for each screen available to the current member. */
export function createScreenWalker(
  page: Page,
  look: (name: string, screen: OpenedScreen) => Promise<void>,
  username = 'ada',
  shown: Partial<ScreenParameters> = SHOWN,
): () => Promise<void> {
  const awaited = new Set<Request>();
  page.on('request', (request) => awaited.add(request));
  page.on('requestfinished', (request) => awaited.delete(request));
  page.on('requestfailed', (request) => awaited.delete(request));
  page.on('worker', (worker) => {
    // Closing a document terminates its worker. No event reports the end of the request for the worker's script.
    worker.on('close', () => {
      for (const request of awaited) {
        if (request.url() === worker.url()) {
          awaited.delete(request);
        }
      }
    });
  });
  return async () => {
    const navigator = await (await page.evaluateHandle(listFibers)).evaluateHandle(findNavigator);
    const names = await navigator.evaluate(listScreens);
    for (const name of names.filter(
      (each) => isShownTo(username, each) && !OPENED_BY_OTHERS.some((other) => other === each),
    )) {
      const settleAgain = async () => {
        await stopClock(page);
        await settle(page, awaited);
      };
      const open = async () => {
        await stopClock(page);
        await navigator.evaluate(pushScreen, { name, params: shown[name as keyof ScreenParameters] });
        await settle(page, awaited);
      };
      await open();
      await look(name, { settle: settleAgain, reopen: open });
    }
  };
}
