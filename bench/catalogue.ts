/*
 * Measures two parts of the interface in a real browser: how many modules one button pulls in, and
 * how smoothly a drawer rises. Each comparison makes its own production build and returns the
 * app's value next to a baseline from the same build. The drawer part starts a frame watcher
 * inside the page, presses the opener, and takes the median over several runs.
 */
import type { Browser, Page } from '@playwright/test';
import { openCatalogue, openTab } from '../e2e/catalogue.ts';
import { type Comparison, listModules, median, slowDown, withBuild } from './comparison.ts';

const RUNS = 7;

function compareSingleButton(browser: Browser): Promise<Comparison> {
  return withBuild(browser, { project: 'bench/oneButton', platform: 'web' }, async ({ url, withPage }) => {
    const count = async (address: string) => {
      const modules = await withPage((page) =>
        listModules(page, async () => {
          await page.goto(address);
          await page.getByText('Ready').waitFor();
        }),
      );
      return modules.length;
    };
    return {
      measure: 'modules evaluated for one button',
      ours: await count(url),
      baseline: await count(`${url}#alone`),
    };
  });
}

/** Runs in the browser. Returns the number of dropped frames while a drawer opens. */
function countDroppedFrames(): Promise<number> {
  const FRAME_MS = 1000 / 60;
  const RESTING_FRAMES = 10;
  return new Promise((resolve) => {
    const moves: number[] = [];
    let place = '';
    let resting = 0;
    const look = (time: number) => {
      const sheet = document.querySelector('[data-testid=drawer-animator]');
      const now = sheet ? getComputedStyle(sheet).transform : '';
      // The first transform seen is only the starting place. An absent drawer gives an empty
      // string, so its appearance does not count as a move.
      const hasMoved = place !== '' && now !== place;
      place = now;
      resting = hasMoved ? 0 : resting + 1;
      if (hasMoved) {
        moves.push(time);
      }
      const [first, last] = [moves[0], moves.at(-1)];
      if (first !== undefined && last !== undefined && resting > RESTING_FRAMES) {
        // Compares the frames that fit between the first and last move with the moves seen. Moves
        // from 0 to 100 ms span 6 frames, so 7 were due; with 5 seen, 2 were dropped.
        resolve(Math.round((last - first) / FRAME_MS) + 1 - moves.length);
      } else {
        requestAnimationFrame(look);
      }
    };
    requestAnimationFrame(look);
  });
}

async function slide(page: Page, opener: string): Promise<number> {
  const counts: number[] = [];
  for (let run = 0; run < RUNS; run += 1) {
    // Not awaited yet, because the promise resolves only after the drawer has moved, and the click
    // below causes that.
    const dropped = page.evaluate(countDroppedFrames);
    await page.getByRole('button', { name: opener }).click();
    counts.push(await dropped);
    await page.getByRole('button', { name: 'Close drawer' }).click();
    // A drawer still in the page would be picked up by the next run, and its closing slide
    // counted.
    await page.getByTestId('drawer-title').waitFor({ state: 'detached' });
  }
  return median(counts);
}

async function compareDrawers(browser: Browser): Promise<Comparison> {
  return withBuild(browser, { project: '.', platform: 'web' }, ({ url, withPage }) =>
    withPage(async (page) => {
      await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
      await openCatalogue(page, url);
      await openTab(page, 'Drawers');
      await slowDown(page);
      return {
        measure: 'frames dropped while a drawer with 40 rows rises',
        ours: await slide(page, 'Choose out of 40'),
        baseline: await slide(page, 'Open drawer'),
      };
    }),
  );
}

export async function measureCatalogue(browser: Browser): Promise<Comparison[]> {
  return [await compareSingleButton(browser), await compareDrawers(browser)];
}
