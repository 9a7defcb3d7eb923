import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { WebViewScreen, type WebviewParams } from './WebViewScreen';
import { doUrlsHaveSameOrigin, EXTERNAL_LAUNCH_PARAM } from './webAddresses';
import { webviewConfig } from './webviewConfig';

afterEach(() => jest.clearAllMocks());

test.each<[string, one: string, other: string, isSame: boolean]>([
  ['two pages of a site', 'https://a.example/x?y=1', 'https://A.example:443/z', true],
  ['an unencrypted page', 'http://a.example/', 'https://a.example/', false],
  ['a name that only begins alike', 'https://a.example.evil.example/', 'https://a.example/', false],
  ['a name before an @', 'https://a.example@evil.example/', 'https://a.example/', false],
  ['two documents without a site', 'about:blank', 'about:blank', false],
  ['no addresses', '', '', false],
])('%s', (_name, one, other, isSame) => {
  expect(doUrlsHaveSameOrigin(one, other)).toBe(isSame);
});

test('settings for one system win there, and are unknown elsewhere', () => {
  const config = { bounces: true, ios: { bounces: false }, android: { textZoom: 100 } };
  expect(webviewConfig(config, 'ios')).toEqual({ bounces: false });
  expect(webviewConfig(config, 'android')).toEqual({ bounces: true, textZoom: 100 });
  expect(webviewConfig(config, 'web')).toEqual({ bounces: true });
});

const URI = 'https://bank.example/terms';
const MARKED = `https://shop.example/?${EXTERNAL_LAUNCH_PARAM}`;

async function openPage(params: Partial<WebviewParams> = {}) {
  await openScreen(
    'Webview',
    WebViewScreen,
    { uriParams: { uri: URI }, title: 'Terms', ...params },
    { below: ['Login'] },
  );
  const { handle, onNavigationStateChange } = screen.getByTestId('webview').props;
  const report = (...states: [url: string, canGoBack: boolean][]) =>
    act(async () => {
      for (const [url, canGoBack] of states) {
        onNavigationStateChange({ url, canGoBack });
      }
    });
  return { handle, report };
}

test.each<[string, url: string, canGoBack: boolean, screenAfter: string, outside: string[]]>([
  ['behind another page', MARKED, true, 'Webview', [MARKED]],
  ['as the first page', MARKED, false, 'Login', [MARKED]],
  ['of another application', `wallet://pay?${EXTERNAL_LAUNCH_PARAM}`, true, 'Webview', []],
])('an address %s that is meant for the browser leaves once', async (_name, url, canGoBack, screenAfter, outside) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { handle, report } = await openPage();
  await report([URI, false], [url, canGoBack], [url, canGoBack]);
  expect(open.mock.calls.flat()).toEqual(outside);
  expect(handle.stopLoading).toHaveBeenCalledTimes(1);
  expect(handle.goBack).toHaveBeenCalledTimes(canGoBack ? 1 : 0);
  expect(navigation.getCurrentRoute()?.name).toBe(screenAfter);
});

test('a new window opens in the browser, and none in another application', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openPage({ config: { onOpenWindow: undefined } });
  for (const targetUrl of ['intent://pay#Intent;end', 'file:///etc/passwd', 'about:blank', 'https://shop.example/']) {
    await fireEvent(screen.getByTestId('webview'), 'openWindow', { nativeEvent: { targetUrl } });
  }
  expect(open.mock.calls).toEqual([['https://shop.example/']]);
});

test('no setting takes a page out of the filter of its addresses, or tells it where the phone is', async () => {
  await openPage({ config: { geolocationEnabled: true, originWhitelist: ['https://*'] } });
  expect(screen.getByTestId('webview').props).toMatchObject({ geolocationEnabled: false, originWhitelist: ['*'] });
});

test('the header leads back to the site first, and then out of the screen', async () => {
  const { handle, report } = await openPage({ overrideBackFromExternalLink: true });
  const pressBack = () => {
    const { headerLeft } = navigation.getCurrentOptions() as { headerLeft(): ReactElement<{ onPress(): void }> };
    return act(async () => headerLeft().props.onPress());
  };
  await report([URI, false], ['https://shop.example/', true]);
  await pressBack();
  expect(handle.goBack).toHaveBeenCalledTimes(1);
  await report([URI, false]);
  await pressBack();
  expect(navigation.getCurrentRoute()?.name).toBe('Login');
});
