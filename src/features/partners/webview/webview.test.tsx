import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Linking } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { WebViewScreen, type WebviewParams } from './WebViewScreen';
import { doUrlsHaveSameOrigin, EXTERNAL_LAUNCH_PARAM } from './webAddresses';
import { webviewConfig } from './webviewConfig';

afterEach(() => jest.clearAllMocks());

test.each<[string, one: string, other: string, isSame: boolean]>([
  ['two pages of a site have the same origin', 'https://a.example/x?y=1', 'https://A.example:443/z', true],
  ['an http page and an https page have different origins', 'http://a.example/', 'https://a.example/', false],
  [
    'domains that only start with the same text have different origins',
    'https://a.example.evil.example/',
    'https://a.example/',
    false,
  ],
  ['a domain before an @ is not the origin', 'https://a.example@evil.example/', 'https://a.example/', false],
  ['two about:blank pages have different origins', 'about:blank', 'about:blank', false],
  ['two empty URLs have different origins', '', '', false],
])('%s', (_name, one, other, isSame) => {
  expect(doUrlsHaveSameOrigin(one, other)).toBe(isSame);
});

test('web view props for one platform override the general props there, and are ignored elsewhere', () => {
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
  ['opens there once, and the web view goes back', MARKED, true, 'Webview', [MARKED]],
  ['opens there once, and the screen closes if it was the first page', MARKED, false, 'Login', [MARKED]],
  ['is ignored if it would open another app', `wallet://pay?${EXTERNAL_LAUNCH_PARAM}`, true, 'Webview', []],
])('a URL marked for the browser %s', async (_name, url, canGoBack, screenAfter, outside) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { handle, report } = await openPage();
  await report([URI, false], [url, canGoBack], [url, canGoBack]);
  expect(open.mock.calls.flat()).toEqual(outside);
  expect(handle.stopLoading).toHaveBeenCalledTimes(1);
  expect(handle.goBack).toHaveBeenCalledTimes(canGoBack ? 1 : 0);
  expect(navigation.getCurrentRoute()?.name).toBe(screenAfter);
});

test('a new window of a web view opens in the browser, but can’t start another app', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  await openPage({ config: { onOpenWindow: undefined } });
  for (const targetUrl of ['intent://pay#Intent;end', 'file:///etc/passwd', 'about:blank', 'https://shop.example/']) {
    await fireEvent(screen.getByTestId('webview'), 'openWindow', { nativeEvent: { targetUrl } });
  }
  expect(open.mock.calls).toEqual([['https://shop.example/']]);
});

test('the web view’s config can’t disable the URL filter or enable geolocation', async () => {
  await openPage({ config: { geolocationEnabled: true, originWhitelist: ['https://*'] } });
  expect(screen.getByTestId('webview').props).toMatchObject({ geolocationEnabled: false, originWhitelist: ['*'] });
});

test('the back button of a web view first returns to the original site, and then closes the screen', async () => {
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
