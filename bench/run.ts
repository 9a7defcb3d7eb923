/*
 * Runs the benchmarks named on the command line, or all of them without arguments, and prints a
 * table for each that succeeds. Every subject gets its own bank and browser, which are closed
 * again before the next one starts, so that subjects do not share them or compete for the
 * processor. A failed measurement is reported without stopping the rest.
 */
import { chromium } from '@playwright/test';
import { findChromium } from '../scripts/findChromium.mjs';
import { measureAccounts } from './accounts.ts';
import { measureCards } from './cards.ts';
import { measureCatalogue } from './catalogue.ts';
import { type Comparison, openBank } from './comparison.ts';
import { measureLongLists } from './plenty.ts';
import { measureScreens } from './screens.ts';
import { measureSearch } from './search.ts';
import { measureSignIn } from './signIn.ts';
import { measureStart } from './start.ts';
import { measureStore } from './store.ts';
import { measureTransfers } from './transfers.ts';

const SUBJECTS = {
  accounts: measureAccounts,
  cards: measureCards,
  catalogue: measureCatalogue,
  plenty: measureLongLists,
  screens: measureScreens,
  search: measureSearch,
  signIn: measureSignIn,
  start: measureStart,
  store: measureStore,
  transfers: measureTransfers,
};

function isSubject(name: string): name is keyof typeof SUBJECTS {
  // Asks for own keys, so inherited names such as toString are refused.
  return Object.hasOwn(SUBJECTS, name);
}

const known = Object.keys(SUBJECTS).filter(isSubject);
const asked = process.argv.slice(2);
const unknown = asked.filter((name) => !isSubject(name));
if (unknown.length > 0) {
  throw new Error(`There is no ${unknown.join(', ')}. The subjects are: ${known.join(', ')}.`);
}

// If a benchmark fails, its pending promises reject when the browser closes. These errors are ignored.
process.on('unhandledRejection', () => {});

const results: Record<string, Comparison[]> = {};
for (const subject of asked.length > 0 ? asked.filter(isSubject) : known) {
  console.log(`\n${subject}`);
  const bank = await openBank();
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    const comparisons = await SUBJECTS[subject](browser, bank);
    // 150 against a baseline of 100 gives a ratio of 1.5, so a value above 1 means that the app's
    // number is higher.
    console.table(comparisons.map((row) => ({ ...row, ratio: Number((row.ours / row.baseline).toFixed(3)) })));
    results[subject] = comparisons;
  } catch (error) {
    console.error(`${subject} failed:`, error);
    // Setting the code instead of exiting lets the remaining subjects run.
    process.exitCode = 1;
  }
  await browser.close();
  await bank.close();
}
// Holds only the subjects that succeeded.
console.log(JSON.stringify(results));
