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

/** What one hook of a component remembers. */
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

/** Runs in the page. Everything that is drawn now, from the outside to the inside. */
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

/** Runs in the page, where React gives the navigator to all that stands inside of it. */
export function findNavigator(fibers: Fiber[]): Navigator {
  const values = fibers.map(({ memoizedProps }) => memoizedProps?.value);
  const navigator = values.find((value) => value?.getRootState && value.resetRoot);
  if (!navigator) {
    throw new Error('The page has no navigator.');
  }
  return navigator as Navigator;
}

/** Runs in the page. */
export function findStore(fibers: Fiber[]): Store {
  const stores = fibers.map(({ memoizedProps }) => memoizedProps?.value?.store);
  const store = stores.find((each) => each?.dispatch);
  if (!store) {
    throw new Error('The page has no store.');
  }
  return store;
}

/** Runs in the page. The drawers of the components that weren't known yet. */
export function listNewDrawers(fibers: Fiber[], known: Set<unknown>): Drawer[] {
  const drawers: Drawer[] = [];
  for (const { type, memoizedState } of fibers) {
    // Only a component that is a function has hooks, and every one of its kind has the same drawers.
    if (!type || typeof type === 'string' || known.has(type)) {
      continue;
    }
    known.add(type);
    let pages: unknown;
    for (let hook = memoizedState; hook; hook = hook.next) {
      const { current, controller } = Object(hook.memoizedState);
      pages = current?.screens ?? pages;
      // One without pages waits for something to be chosen.
      if (controller?.open && !(Array.isArray(pages) && pages.length === 0)) {
        drawers.push(controller);
      }
    }
  }
  return drawers;
}

/** Runs in the page. The tabs are among the screens, and the drawers' own needs somebody who opens one. */
function listScreens(navigator: Navigator): string[] {
  const [first = '', ...others] = navigator.getRootState()?.routeNames ?? [];
  // The walk ends where it began.
  return [...others, first].filter((name) => name !== 'BottomTabNavigator' && name !== 'Drawer');
}

/** Runs in the page. A screen that stands as a tab opens there, and every other above the first one. */
function pushScreen(navigator: Navigator, { name, params }: { name: string; params?: object }): void {
  const [first] = navigator.getRootState()?.routes ?? [];
  if (first) {
    navigator.resetRoot({ routes: [{ key: first.key, name: first.name }] });
    const isTab = first.state?.routeNames?.includes(`${name}Tab`);
    navigator.navigate(...(isTab ? ([first.name, { screen: `${name}Tab` }] as const) : ([name, params] as const)));
  }
}

/** Waits until nothing moves and no answer is awaited, on a clock that runs as fast as the application can. */
async function settle(page: Page, awaited: ReadonlySet<Request>): Promise<void> {
  await page.clock.runFor(100);
  for (let calmRounds = 0; calmRounds < 2; calmRounds += 1) {
    // Meanwhile it nearly stands still: however busy the machine, no answer comes too late for a screen.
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
  // Each round runs ahead, and a bank refuses requests from the future.
  await page.clock.setSystemTime(new Date());
}

/** Nobody else is shown what is Ada's. */
function isShownTo(username: string, name: string): boolean {
  return username === 'ada' || !JSON.stringify(SHOWN[name as keyof typeof SHOWN])?.includes('ada');
}

/** What else may be done with the screen that is looked at. Each ends when nothing moves any more. */
export interface OpenedScreen {
  settle(): Promise<void>;
  /** Closes it and opens it anew. */
  reopen(): Promise<void>;
}

/** Gives the walk through all screens that the route table has for whoever holds the phone now. */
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
    // Whoever closes a document stops what draws it, and nobody hears of the end of what that was still loading.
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
