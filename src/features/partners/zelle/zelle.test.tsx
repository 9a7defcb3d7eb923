import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { installZelle } from 'testing/zelle';
import type { Features } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import { Button } from '@/ui/buttons/Button';
import { ZelleLauncher } from './ZelleLauncher';

const bank = setupPracticeBank();

afterEach(() => jest.restoreAllMocks());

/**
 * Shared by all tests here, so `openMenu` clears its calls before each use; otherwise the counts
 * would add up.
 */
const done = jest.fn();

function Menu() {
  return <ZelleLauncher>{({ launch }) => <Button label="Zelle" onPress={() => launch(done)} />}</ZelleLauncher>;
}

/**
 * The same features go to the bank and to the opened institution, so both agree on the provider.
 * 'Billshark' lies below the screen, which gives the navigation tests somewhere to go.
 */
async function openMenu(features: Features) {
  done.mockClear();
  await bank.setFeatures(features);
  await openScreen('AnyTransfer', Menu, undefined, { member: 'ada', institution: { features }, below: ['Billshark'] });
}

const press = () => userEvent.press(screen.getByRole('button', { name: 'Zelle' }));

const BY_JHA = ['jha', 'maple-river', expect.any(String), '100317', 'practice'];
const BY_FIS = ['fis', expect.stringMatching(/\/partners\/zelle\?session=/)];
/**
 * The key and the institution are expected in decoded form, and the address must end before its
 * query string.
 */
const BY_FISERV = ['fiserv', 'a+b/c=', 'maple river', expect.stringMatching(/\/partners\/zelle$/)];

// The last column holds the expected launch; undefined means that no button may be rendered.
test.each<[string, Features, launch: unknown[] | undefined]>([
  ['enabled without a provider name opens JHA’s SDK', { zelle: true, mobile_fis_zelle_2: false }, BY_JHA],
  ['from JHA opens JHA’s SDK', { zelle: 'jha' }, BY_JHA],
  ['from FIS opens FIS’s SDK', { zelle: 'fis' }, BY_FIS],
  ['from FIS is hidden without its mobile feature flag', { zelle: 'fis', mobile_fis_zelle_2: false }, undefined],
  ['from Fiserv opens Fiserv’s SDK', { zelle: 'fiserv', mobile_fiserv_zelle: true }, BY_FISERV],
  ['from Fiserv is hidden without its mobile feature flag', { zelle: 'fiserv' }, undefined],
  ['from an unknown provider is hidden', { zelle: 'another' }, undefined],
])('Zelle %s', async (_name, features, launch) => {
  const launches = installZelle();
  await openMenu(features);
  if (!launch) {
    expect(screen.queryByRole('button')).toBeNull();
    return;
  }
  await press();
  // The launcher calls `done` after the SDK's promise has settled, so the launches are complete by
  // then.
  await waitFor(() => expect(done).toHaveBeenCalledTimes(1));
  expect(launches).toEqual([launch]);
});

const FISERV = { zelle: 'fiserv', mobile_fiserv_zelle: true };

test.each<[string, Features, path: string, answer: { status: number; body?: object }, message: string]>([
  [
    'the request for JHA’s token fails',
    { zelle: 'jha' },
    'zelle/jha/token',
    { status: 500 },
    'Zelle is not currently available.',
  ],
  [
    'the request for FIS’s URL fails',
    { zelle: 'fis' },
    'zelle/fis/token',
    { status: 500 },
    'Zelle encountered an error.',
  ],
  [
    'Fiserv’s URL contains no key',
    FISERV,
    'zelle/fiserv',
    { status: 200, body: { preencoded_url: 'https://zelle.example/?INSTITUTION_ID=1' } },
    'Zelle encountered an error.',
  ],
])('if %s, an error is shown and Zelle can be opened again', async (_name, features, path, answer, message) => {
  const launches = installZelle();
  await openMenu(features);
  // Only the first request gets this answer: the second press below has to reach the SDK.
  await bank.disturb({ path, answer });
  await press();
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(done).toHaveBeenCalledTimes(1);
  // Neither a failed request nor an unusable URL may get as far as the SDK.
  expect(launches).toEqual([]);
  await press();
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  expect(launches).toHaveLength(1);
});

test('an error of JHA’s SDK is reported without the member’s token', async () => {
  // The empty implementation keeps the error from really being reported, while the spy still
  // records the arguments.
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  installZelle();
  await openMenu({ zelle: 'jha' });
  const credential = { jweToken: 'secret', fiId: 'maple-river', pId: '', envId: 'practice' };
  await bank.disturb({ path: 'zelle/jha/token', answer: { status: 200, body: credential } });
  await press();
  expect(await screen.findByText('Zelle encountered an error.')).toBeOnTheScreen();
  const extra = { fiId: 'maple-river', pId: '', envId: 'practice', errorCode: 'bad-credential' };
  // `toEqual` compares the whole `extra` object, so the test fails if the token is among the
  // reported values.
  expect(report.mock.calls).toEqual([[expect.any(Error), { extra }]]);
  expect(done).toHaveBeenCalledTimes(1);
});

test.each<[string, go: () => void]>([
  ['gone back', () => navigation.goBack()],
  // The previous screen stays mounted, as after switching tabs.
  ['opened another screen', () => navigation.navigate('Billshark')],
])('Zelle doesn’t open after the member has %s', async (_name, go) => {
  const launches = installZelle();
  await openMenu({ zelle: 'fis' });
  // Holding the reply leaves time to navigate between the request and the launch. `goOn` releases
  // it afterwards.
  await bank.disturb({ path: 'zelle/fis/token', isHeld: true });
  await press();
  await act(async () => go());
  await bank.goOn();
  // `done` is due even though nothing opens. Checking the launches before it would prove nothing,
  // as the reply might still be on its way.
  await waitFor(() => expect(done).toHaveBeenCalledTimes(1));
  expect(launches).toEqual([]);
});
