/*
 * Tests the ways out of a payment flow. Each case opens TransferReview above the given screens,
 * calls one function of the hook and compares the names of the routes that remain.
 */
import { act } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import type { RouteName } from '@/hooks/navigation/routes';
import { useTransfersNavigation } from './useTransfersNavigation';

/**
 * Set whenever `Top` renders, so that the tests can call the hook's functions from outside the
 * component.
 */
let leave: ReturnType<typeof useTransfersNavigation>;

function Top() {
  leave = useTransfersNavigation();
  return null;
}

const REVIEWED = {
  review: { buttonLabel: 'Send', sections: [] },
  runProps: { action: { url: 'transfers' } },
  logging: { eventName: '' },
};

// In the fifth case, all screens belong to the flow: position 1 minus depth 2 is -1, so there is
// no screen to return to and `exit` changes nothing.
test.each<['exit' | 'openMenu', from: RouteName[], to: RouteName[]]>([
  ['exit', ['BottomTabNavigator', 'Transfer', 'TransferReview'], ['BottomTabNavigator']],
  ['exit', ['BottomTabNavigator', 'AnyTransfer', 'Transfer', 'TransferReview'], ['BottomTabNavigator']],
  ['exit', ['BottomTabNavigator', 'Account', 'Transfer', 'TransferReview'], ['BottomTabNavigator', 'Account']],
  ['exit', ['BottomTabNavigator', 'Account', 'AnyTransfer', 'TransferReview'], ['BottomTabNavigator', 'Account']],
  ['exit', ['Transfer', 'TransferReview'], ['Transfer', 'TransferReview']],
  ['openMenu', ['BottomTabNavigator', 'Account', 'TransferReview'], ['BottomTabNavigator', 'AnyTransfer']],
])('%s changes the navigation stack from %j to %j', async (way, from, to) => {
  const screens = { BottomTabNavigator: () => null, AnyTransfer: () => null };
  // The last name in `from` is the opened screen itself, so only those before it go below.
  await openScreen('TransferReview', Top, REVIEWED, { below: from.slice(0, -1), screens });
  await act(async () => leave[way]());
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(to);
});

// In the last case, `exit` removes two screens instead of opening the feed, because Thread, not
// the review, is on top.
test.each<['back' | 'exit', from: RouteName, to: RouteName[]]>([
  ['back', 'Account', ['Account', 'Transfer', 'Thread']],
  ['exit', 'Account', ['Account', 'Thread']],
  ['exit', 'BottomTabNavigator', ['BottomTabNavigator', 'Thread']],
])('%s in a payment flow that started on %s keeps the screens opened above the flow', async (way, beginning, to) => {
  const screens = { Thread: () => null };
  await openScreen('TransferReview', Top, REVIEWED, { below: [beginning, 'Transfer'], screens });
  await act(async () => navigation.navigate('Thread'));
  // `Top` stays mounted below Thread, so its functions still refer to the review's route.
  await act(async () => leave[way]());
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(to);
});
