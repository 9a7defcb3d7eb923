/*
 * Tests the locator from the parsers up to the complete screen. The screen tests switch networks
 * on through feature flags and read what is displayed, while the later ones call `PlainMap`,
 * `Locator`, the parsers and `getDistance` directly. `CORNER` is the shared sample: the
 * deduplication test varies it, and each parser has to reproduce it from its own format.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Location as Phone, type Position } from 'expo-location/next';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { renderInApp } from 'testing/renderApp';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { parseAllpointLocations } from './allpoint';
import { parseCoopLocations } from './coop';
import { getDistance, type Location } from './Location';
import { Locator } from './Locator';
import { LocatorScreen } from './LocatorScreen';
import { parseMoneypassLocations } from './moneypass';
import { PlainMap } from './PlainMap';

setupPracticeBank();

const EVERY_FEATURE = ['coop_locator_branch', 'coop_locator_atm', 'moneypass_locator_atm', 'allpoint_locator_atm'];

/**
 * Features that aren't named are set to false explicitly. Names outside `EVERY_FEATURE` are added
 * as true, which the test with hyphens needs.
 */
function open(...enabled: string[]) {
  const features = Object.fromEntries([...EVERY_FEATURE, ...enabled].map((name) => [name, enabled.includes(name)]));
  return openScreen('Locator', LocatorScreen, undefined, { institution: { features } });
}

/**
 * Finds locations by words that occur in their names, in the order of display.
 */
function findNames() {
  return screen.queryAllByText(/Credit Union|Market|Pharmacy/).map(({ props }) => props.children);
}

test('locations of all networks are sorted by distance, can be filtered by type, and open their details', async () => {
  await open(...EVERY_FEATURE);
  await screen.findByText('Mill Street Market');
  await screen.findByText('River Pharmacy');
  // The region is checked twice. It starts with a span of 0.25 degrees and closes in to 0.01
  // around the opened location.
  expect(screen.getByTestId('map').props.region).toMatchObject({ latitude: 44.4759, latitudeDelta: 0.25 });
  expect(findNames()).toHaveLength(4);
  // `parseFloat` stops at the unit, so "0.73 mi." becomes 0.73. The list is then compared with a
  // sorted copy of itself.
  const distances = screen.getAllByText(/ mi\.$/).map(({ props }) => Number.parseFloat(props.children));
  expect(distances).toEqual([...distances].sort((one, other) => one - other));

  await userEvent.press(screen.getByRole('checkbox', { name: 'Shared Branch' }));
  expect(findNames()).toEqual(['Champlain Credit Union']);
  await userEvent.press(screen.getByText('Champlain Credit Union'));
  expect(screen.getByText('Maple River, VT 05401')).toBeOnTheScreen();
  expect(screen.getByTestId('map').props.region).toMatchObject({ latitude: 44.478, latitudeDelta: 0.01 });
  expect(screen.getAllByText(/day: /).map(({ props }) => props.children)).toEqual([
    'Monday: 9:00 AM to 5:00 PM',
    'Tuesday: 9:00 AM to 5:00 PM',
    'Wednesday: 9:00 AM to 5:00 PM',
    'Thursday: 9:00 AM to 5:00 PM',
    'Friday: 9:00 AM to 6:00 PM',
    'Saturday: Closed',
    'Sunday: Closed',
  ]);

  // The List button exists only in the navigation options, so the test takes its element from
  // there and calls `onPress` itself.
  const { headerRight } = Object(navigation.getCurrentOptions());
  await act(async () => headerRight().props.onPress());
  // This short address without state and ZIP code appears in rows only, so it proves that the list
  // is back.
  expect(screen.getByText('9 Bank Street, Maple River')).toBeOnTheScreen();
});

test('the list of ATMs appears before the exact position is known, which then updates the distances', async () => {
  // Keeps the second position pending until the test resolves it, so the list can be checked in
  // between.
  const exact = Promise.withResolvers<Position>();
  const getPosition = jest.spyOn(Phone, 'getPosition');
  // The first call returns a rough position at once. It lies 0.0141 degrees north of the exact
  // one, which is about 0.97 miles.
  getPosition.mockResolvedValueOnce(Object({ coordinates: { latitude: 44.49, longitude: -73.2121 } }));
  getPosition.mockReturnValueOnce(exact.promise);
  await open('coop_locator_atm');
  expect(await screen.findByText('0.73 mi.')).toBeOnTheScreen();
  await act(async () => exact.resolve(Object({ coordinates: { latitude: 44.4759, longitude: -73.2121 } })));
  expect(screen.getByText('0.25 mi.')).toBeOnTheScreen();
});

test('moving the map adds the locations in the new area', async () => {
  await open(...EVERY_FEATURE);
  await screen.findByText('River Pharmacy');
  const { onRegionChangeComplete } = screen.getByTestId('map').props;
  // Calls the map's callback directly with a position far from the first one.
  await act(async () => onRegionChangeComplete({ latitude: 40.75, longitude: -73.98 }));
  expect(await screen.findByText('Bryant Pharmacy')).toBeOnTheScreen();
  // Locations from the first area must remain, because `Locator` adds to its map and doesn't clear
  // it.
  expect(screen.getByText('River Pharmacy')).toBeOnTheScreen();
});

test('a failed search for ATMs shows an error with a retry instead of the empty state', async () => {
  // `getCoop` reads the key at each request, so replacing the property is enough to make the
  // search fail.
  const key = jest.replaceProperty(buildConfiguration, 'COOP_LOCATOR_API_KEY', 'expired');
  await open('coop_locator_atm');
  const failure = await screen.findByText('We were unable to find locations. Tap to try again.');
  // Restored before the press, so that the retry succeeds.
  key.restore();
  await userEvent.press(failure);
  await screen.findByText('120 Church Street, Maple River');
  expect(findNames()).toHaveLength(1);
});

test('an ATM network can be enabled by a feature flag with hyphens instead of underscores', async () => {
  // `open` also sets `allpoint_locator_atm` to false here, so the name with hyphens alone has to
  // enable the network.
  await open('allpoint-locator-atm');
  expect(await screen.findByText('River Pharmacy')).toBeOnTheScreen();
});

test('an institution without ATM networks shows the empty state', async () => {
  // All features are off, so there is no network to ask. That counts as a search without results
  // and not as a failure.
  await open();
  expect(await screen.findByText('No locations found')).toBeOnTheScreen();
});

test('the fallback map can’t be moved beyond 80 degrees of latitude', async () => {
  const onRest = jest.fn();
  await renderInApp(<PlainMap center={{ latitude: 44, longitude: -73 }} span={40} onRest={onRest} />);
  // The ground is hidden from accessibility, and queries can be set up to skip such elements, so
  // the option includes them explicitly.
  const ground = screen.getByTestId('plain-map', { includeHiddenElements: true });
  const touch = (pageY: number) => ({ nativeEvent: { pageX: 0, pageY } });
  // Without a layout the scale would be 0. A side of 400 points and a span of 40 degrees give 10
  // points per degree.
  await fireEvent(ground, 'layout', { nativeEvent: { layout: { width: 400, height: 400 } } });
  await fireEvent(ground, 'responderGrant', touch(0));
  // Dragging down by 460 points moves the centre 46 degrees north. From 44 that would be 90, which
  // is limited to 80.
  await fireEvent(ground, 'responderMove', touch(460));
  await fireEvent(ground, 'responderRelease', touch(460));
  expect(onRest.mock.calls).toEqual([[{ latitude: 80, longitude: -73 }]]);
});

/**
 * The parser samples below describe this same ATM, so each parser's result can be compared with
 * it.
 */
const CORNER: Location = {
  network: 'COOP',
  type: 'ATM',
  latitude: 40.5,
  longitude: -73.25,
  name: 'Corner',
  hours: {},
  streetAddress: '1 Main Street',
  locality: 'Islip',
  region: 'NY',
  postal: '11751',
};

test('an ATM that belongs to two networks is listed once', () => {
  let shown: Location[] = [];
  const locator = new Locator(
    (locations) => {
      shown = locations;
    },
    (feature) => feature !== 'coop_locator_branch',
  );
  // The second entry has another latitude and the third another type, so all three get different
  // ids. The third is stored but not shown, because the branch feature is off.
  locator.updateLocations([CORNER, { ...CORNER, latitude: 41, name: 'Pier' }, { ...CORNER, type: 'Shared Branch' }]);
  // Same position and type from another network, hence the same id. It replaces the first entry
  // and keeps its place, so "Corner Store" comes before "Pier".
  locator.updateLocations([{ ...CORNER, network: 'ALLPOINT', name: 'Corner Store' }]);
  expect(shown.map(({ name }) => name)).toEqual(['Corner Store', 'Pier']);
});

/**
 * Left open on purpose, since the test appends the tab and the closing tag. CDATA is needed
 * because the `<br>` in the label has no end tag.
 */
const MARKER = '<marker lat="40.5" lng="-73.25"><label><![CDATA[Allpoint<br>Corner]]></label>';
const TAB = '<tab><add1>1 Main Street</add1><add2>Islip, NY 11751</add2></tab>';
/**
 * The latitude is a text with a trailing zero, which has to become the number 40.5. Without any
 * opening hours, `hours` must be an empty object.
 */
const COOP_PLACE = {
  locatorType: 'A',
  latitude: '40.50',
  longitude: -73.25,
  institutionName: 'Corner',
  address: '1 Main Street',
  city: 'Islip',
  state: 'NY',
  postalCode: '11751',
};
const MONEYPASS_MACHINE = {
  coordinates: { latitude: 40.5, longitude: -73.25 },
  name: 'Corner',
  address: { street: '1 Main Street', city: 'Islip', state: 'NY', postalCode: '11751' },
};

// Each response starts with an entry that lacks usable coordinates, followed by a complete one.
// This shows that a bad entry is dropped without losing the rest.
test.each<[network: Location['network'], locations: () => Location[]]>([
  ['COOP', () => parseCoopLocations({ response: { locations: [{ ...COOP_PLACE, latitude: null }, COOP_PLACE] } })],
  ['MONEYPASS', () => parseMoneypassLocations({ results: [{ atmLocation: {} }, { atmLocation: MONEYPASS_MACHINE }] })],
  ['ALLPOINT', () => parseAllpointLocations(`<markers><marker/>${MARKER}${TAB}</marker></markers>`)],
])('a location without coordinates in the response of %s is skipped', (network, parse) => {
  // Apart from the network, the three results must be identical, including the type and the empty
  // hours.
  expect(parse()).toEqual([{ ...CORNER, network }]);
});

test('getDistance returns miles on the surface of the earth', () => {
  expect(getDistance(CORNER, CORNER)).toBe(0);
  // One degree of latitude is 6371 × π / 180 = 111.19 km, and divided by 1.60934 that is 69.09
  // miles.
  expect(getDistance(CORNER, { ...CORNER, latitude: 41.5 })).toBe(69.09);
});
