/** @jest-environment-options {"customExportConditions": ["require"]} */
import { readdirSync, readFileSync } from 'node:fs';
import { addBreadcrumb, close, flush } from '@sentry/react-native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { NativeModules, View } from 'react-native';
import { crashReporting } from './crashReporting';

// Tests the real client instead of the mock. It calls `setInterval` when it loads, which would keep Jest running.
jest.mock('@sentry/react-native', () => {
  const clock = jest.spyOn(globalThis, 'setInterval').mockImplementation();
  const client = jest.requireActual('../../node_modules/@sentry/react-native/dist/js');
  // Timers work normally again once the client has loaded.
  clock.mockRestore();
  return client;
});

interface NativeSettings {
  mobileReplayOptions?: { maskedViewClasses?: string[] };
}

/**
 * Mocks the client's native module. Returns its settings, the breadcrumbs for native crash reports, and the sent
 * reports.
 */
function installNativeHalf() {
  const settings: NativeSettings = {};
  const kept: unknown[] = [];
  const sent: string[] = [];
  // The client sends envelopes to the native side as Base64, so `atob` makes them searchable.
  // `initNativeSdk` copies its options into `settings` and resolves with true.
  const answers: Record<string, unknown> = {
    addBreadcrumb: (step: unknown) => kept.push(step),
    captureEnvelope: async (envelope: string) => sent.push(atob(envelope)),
    initNativeSdk: async (given: NativeSettings) => Boolean(Object.assign(settings, given)),
  };
  // Any other native method exists too, and returns null, so the client can call it without
  // failing.
  NativeModules.RNSentry = new Proxy(answers, { get: (known, name: string) => known[name] ?? (() => null) });
  return { settings, kept, sent };
}

// The number 4412 stands for private data. It enters through each route below, and must not appear
// in any output.
test('crash reports contain the URLs of requests, but no data from screens, logs or responses', async () => {
  const { kept, sent } = installNativeHalf();
  crashReporting.start({ endpoint: 'https://key@reports.example/1', environment: 'uat', tags: {} });
  const Root = crashReporting.wrapRoot(() => <View aria-label="Checking 4412" />);
  await render(<Root />);

  const account = screen.getByLabelText('Checking 4412');
  // The client's touch tracking reads labels from `_targetInst`, so this could put the account's
  // label into a breadcrumb.
  await fireEvent(account, 'touchStart', { _targetInst: { memoizedProps: account.props } });
  const body = { message: 'Account 4412 is closed' };
  console.warn('Exception while handling error', body);
  const url = 'https://bank.example/v1/transactions?search=4412';
  // The `xhr` category is kept, but the query string with 4412 has to go.
  addBreadcrumb({ type: 'http', category: 'xhr', data: { method: 'GET', url } });
  // Here the number is part of the path, so removing the query string isn't enough.
  const unlinked = 'https://bank.example/v1/accounts/membership/4412';
  addBreadcrumb({ type: 'http', category: 'fetch', data: { method: 'DELETE', url: unlinked } });
  // The thrown value isn't an `Error`, so the client adds a full copy of it as `__serialized__`.
  crashReporting.reportError(body);
  // Data URLs with a media type, without one, and with a line break. The second line has 60
  // characters, enough for the 40 that `DATA_URL` requires of a continued line.
  const photos = ['data:image/png;base64,4412', 'data:;base64,4412', `data:;base64,/9j/\n${'4412'.repeat(15)}`];
  crashReporting.reportError(new Error(`no response: ${url}, no size: ${photos.join(' ')}`), {
    request: { url },
    extra: { requests: [{ url }] },
  });
  await flush();
  await close();

  expect(sent).toHaveLength(2);
  // Includes the breadcrumbs handed to the native side, because native crash reports contain them.
  for (const report of [JSON.stringify(kept), ...sent]) {
    expect(report).toContain('https://bank.example/v1/transactions');
    expect(report).not.toContain('4412');
  }
});

test('session recordings mask the native views of PDF documents and maps on Android and iOS', async () => {
  // Loads a fresh module, because `isStarted` is still true from the previous test and `start`
  // would return at once.
  jest.resetModules();
  const { settings } = installNativeHalf();
  const fresh: typeof import('./crashReporting') = require('./crashReporting');
  const client: typeof import('@sentry/react-native') = require('@sentry/react-native');
  fresh.crashReporting.start({ endpoint: 'https://key@reports.example/1', environment: 'uat', tags: {} });
  await client.close();
  const files = ['react-native-pdf', 'react-native-maps'].flatMap((name) =>
    readdirSync(`node_modules/${name}`, { encoding: 'utf8', recursive: true }),
  );
  const { maskedViewClasses = [] } = settings.mobileReplayOptions ?? {};
  // Turns `com.rnmaps.maps.MapView` into the path `com/rnmaps/maps/MapView.` and looks for a Java
  // or Objective-C++ source. The final dot rules out longer class names.
  const find = (name: string) =>
    files.find((file) => /\.(java|mm)$/.test(file) && file.includes(`${name.replaceAll('.', '/')}.`));
  const [onAndroid, onIphones] = [expect.stringMatching(/^android/), expect.stringMatching(/^ios/)];
  // Follows the order of the masked classes: two for Android, then two for iOS. A class that a
  // library has renamed gives undefined and fails here.
  expect(maskedViewClasses.map(find)).toEqual([onAndroid, onAndroid, onIphones, onIphones]);
  // Otherwise ProGuard would rename these classes in Android releases.
  const kept = readFileSync('plugins/withProguardRules.ts', 'utf8').matchAll(/^-keepnames class (.+)$/gm);
  expect(Array.from(kept, ([, name]) => name)).toEqual(maskedViewClasses.slice(0, 2));
});

test('an error before crash reporting has started is reported, and then passed to the original error handler', async () => {
  jest.resetModules();
  const { sent } = installNativeHalf();
  const fresh: typeof import('./crashReporting') = require('./crashReporting');
  const client: typeof import('@sentry/react-native') = require('@sentry/react-native');
  const endOfProcess = jest.fn();
  // Must come before `startAtFault`, which remembers the current handler as the original one.
  ErrorUtils.setGlobalHandler(endOfProcess);
  const start = () =>
    fresh.crashReporting.start({ endpoint: 'https://key@reports.example/1', environment: 'uat', tags: {} });
  fresh.crashReporting.startAtFault(start);
  const fault = new Error('no application');
  // Simulates a fatal error. The handler starts reporting, passes the error to the client's new
  // handler, and is then called by it a second time.
  ErrorUtils.getGlobalHandler()(fault, true);
  await waitFor(() => expect(endOfProcess).toHaveBeenCalledWith(fault, true));
  await client.flush();
  await client.close();
  // The second pass goes straight to the original handler, so it runs once, not twice.
  expect(endOfProcess).toHaveBeenCalledTimes(1);
  expect(sent).toEqual([expect.stringContaining('no application')]);
});
