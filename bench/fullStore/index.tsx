/*
 * Compares the application's store with a minimal one inside a running React page, and offers the
 * result as a function on the window. The page stays empty until a measurement hands it a filled
 * store to draw. Each measurement then runs several actions on that store in a fixed order, timing
 * them until React has rendered and counting bytes written and rows drawn. Both stores go through
 * the same steps one after the other and share the row counter, so two comparisons must not
 * overlap.
 */
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Provider } from 'react-redux';
import type { Comparison } from '../comparison';
import { createAccounts, createMessages, createTransactions, PAGE } from './replies';
import { createApplicationStore, createDevice, createPlainStore, type Device, type MeasuredStore } from './stores';
import { TransactionList } from './TransactionList';

declare global {
  interface Window {
    compareStores(): Promise<Comparison[]>;
  }
}

/**
 * 5000 / 40 gives 125 pages, numbered 0 to 124. PAGE must divide 5000, or TRANSACTION_PAGES - 1 is
 * no longer a whole page number.
 */
const TRANSACTION_PAGES = 5000 / PAGE;
const THREADS = Array.from({ length: 10 }, (_, index) => `thread-${index}`);
const FEED_CHANGES = 46;
const RUNS = 9;

let show: (store: MeasuredStore['store']) => void;
let drawnRows = 0;

function countRenderedRow(): void {
  drawnRows += 1;
}

function Page() {
  const [store, setStore] = useState<MeasuredStore['store']>();
  // Lets code outside React replace the store. It is set while rendering, so it exists only once
  // the page has rendered.
  show = setStore;
  return (
    store && (
      <Provider store={store}>
        <TransactionList onDraw={countRenderedRow} />
      </Provider>
    )
  );
}

/** Resolves after React has rendered all changes, which happens before the next task. */
function waitForRender(): Promise<void> {
  return new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => resolve();
    port2.postMessage(undefined);
  });
}

/** Returns the median time in milliseconds. `prepare` returns the function that is measured. */
async function time(prepare: (run: number) => () => unknown): Promise<number> {
  const times: number[] = [];
  for (let run = 1; run <= RUNS; run += 1) {
    // Responses are created here, before the clock starts, so that only their handling is timed.
    const act = prepare(run);
    const start = performance.now();
    await act();
    await waitForRender();
    times.push(performance.now() - start);
  }
  return times.toSorted((one, other) => one - other)[Math.floor(RUNS / 2)] ?? 0;
}

function fillStore(store: MeasuredStore): void {
  store.receiveAccounts(createAccounts());
  for (let page = 0; page < TRANSACTION_PAGES; page += 1) {
    store.receiveTransactions(createTransactions(page));
  }
  for (const threadId of THREADS) {
    store.receiveMessages(threadId, createMessages(threadId));
  }
  store.write();
}

/** Simulates a minute of polling and taps. Most responses contain unchanged records. */
function prepareMinuteOnFeed(store: MeasuredStore, run: number): () => Promise<void> {
  const changes = Array.from({ length: FEED_CHANGES }, (_, index) => {
    // The balance changes only between the indexes 0 to 15, 16 to 31 and 32 to 45. In run 2 it is
    // 92, 93 and 94, so the other account responses repeat known values, and no run repeats the
    // balances of another.
    const accounts = createAccounts(run * FEED_CHANGES + Math.floor(index / 16));
    const transactions = createTransactions(TRANSACTION_PAGES - 1);
    const messages = createMessages('thread-0');
    return [
      () => store.receiveAccounts(accounts),
      () => store.receiveTransactions(transactions),
      () => store.receiveMessages('thread-0', messages),
      () => store.tap(),
    ][index % 4];
  });
  return async () => {
    for (const change of changes) {
      change?.();
      store.write();
      await waitForRender();
    }
  };
}

async function measure(open: (device: Device) => MeasuredStore): Promise<Record<string, number>> {
  const device = createDevice();
  const store = open(device);
  fillStore(store);
  show(store.store);
  // The first drawing of all rows must be over before rows are counted.
  await waitForRender();

  const countPerRun = async (count: () => number, act: () => Promise<number>) => {
    const before = count();
    // The time is a median, but the count is the mean per run: 1800 rows drawn in 9 runs give 200.
    return [await act(), (count() - before) / RUNS] as const;
  };
  const [tap, tapBytes] = await countPerRun(device.countWritten, () =>
    time(() => () => {
      store.tap();
      store.write();
    }),
  );
  const [minute, minuteBytes] = await countPerRun(device.countWritten, () =>
    time((run) => prepareMinuteOnFeed(store, run)),
  );
  const [page, pageRows] = await countPerRun(
    () => drawnRows,
    () =>
      time(() => {
        const transactions = createTransactions(TRANSACTION_PAGES - 1);
        return () => store.receiveTransactions(transactions);
      }),
  );
  const reach = await time((run) => {
    // Takes only the newest transaction, number 4999. The run number in its text makes it a real
    // change each time, so its row has to be drawn again.
    const transactions = createTransactions(TRANSACTION_PAGES - 1)
      .slice(-1)
      .map((transaction) => ({ ...transaction, description: `Maple Street Bakery, visit ${run}` }));
    return () => store.receiveTransactions(transactions);
  });
  return {
    'a tap that changes one field, ms': tap,
    'a tap that changes one field, bytes written': tapBytes,
    [`a minute on the feed with ${FEED_CHANGES} changes, ms`]: minute,
    [`a minute on the feed with ${FEED_CHANGES} changes, bytes written`]: minuteBytes,
    [`an unchanged page of ${PAGE} transactions, ms`]: page,
    [`an unchanged page of ${PAGE} transactions, rows drawn`]: pageRows,
    [`one change until its row is drawn, with ${TRANSACTION_PAGES * PAGE} transactions, ms`]: reach,
    'kept of 40 accounts and 500 messages, bytes': device.countKept(),
    'the store rebuilt from what is kept, ms': await time(() => () => open(device)),
  };
}

window.compareStores = async () => {
  const ours = await measure(createApplicationStore);
  const plain = await measure(createPlainStore);
  // Both results have the same keys, as the same function builds them, so they can be joined by
  // name.
  return Object.entries(ours).map(([name, value]) => ({
    measure: name,
    ours: Number(value.toFixed(1)),
    baseline: Number((plain[name] ?? 0).toFixed(1)),
  }));
};

registerRootComponent(Page);
