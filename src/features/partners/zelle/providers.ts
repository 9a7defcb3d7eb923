/*
 * Connects three Zelle providers to the shared launcher. Each launch hook supplies a request, a
 * reader that validates the reply, and a function that opens the SDK; `useZelleLauncher` runs them
 * in that order. JHA's reply is a credential record, while FIS and Fiserv reply with a URL. An
 * opening function must reject on failure, because that is what makes the launcher show its error.
 */
import { useDeviceUUID } from '@/features/auth';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader } from '@/library';
import { captureException } from '@/platform/captureException';
import { zelleKits } from '@/platform/zelle';
import type { JhaZelleCredential } from '@/platform/zelle.types';
import { useZelleLauncher } from './useZelleLauncher';
import { useZelleStatus } from './useZelleStatus';

const API = {
  createJWE: (device_id: string): Action => ({
    url: 'zelle/jha/token',
    options: { method: 'POST', payload: { device_id } },
  }),
  postForSSOURL: (provider: 'fis' | 'fiserv'): Action => ({
    url: provider === 'fis' ? 'zelle/fis/token' : 'zelle/fiserv',
    options: { method: 'POST', payload: {} },
  }),
};

const readJhaCredential = createRecordReader<JhaZelleCredential>({
  jweToken: 'text',
  fiId: 'id',
  pId: 'id',
  envId: 'id',
});
const readSSOUrl = createRecordReader<{ preencoded_url: string }>({ preencoded_url: 'text' });

async function openJha(credential: JhaZelleCredential): Promise<void> {
  try {
    await zelleKits.launchJha(credential);
  } catch (error) {
    // The token gives access to the member's Zelle account, so it isn't reported.
    const { jweToken: _secret, ...extra } = credential;
    // `Object` makes the destructuring work even if null or undefined was thrown. Without a code,
    // `errorCode` is left out of the report.
    const { code } = Object(error);
    captureException(error, { extra: { ...extra, ...(code && { errorCode: code }) } });
    // Rethrown so that the launcher still shows its toast; reporting alone would look like a
    // successful launch.
    throw error;
  }
}

export function useLaunchJHAZelle() {
  const { t } = useL10n();
  const deviceId = useDeviceUUID();
  const launch = useZelleLauncher({
    createAction: () => API.createJWE(deviceId),
    read: readJhaCredential,
    open: openJha,
    requestError: t('zelle-toast-error-unavailable', 'Zelle is not currently available.'),
  });
  return { launch, status: useZelleStatus() };
}

export function useFISZelleLauncher() {
  const launch = useZelleLauncher({
    createAction: () => API.postForSSOURL('fis'),
    read: readSSOUrl,
    open: ({ preencoded_url }) => zelleKits.launchFis(preencoded_url),
  });
  return { launch };
}

/** Fiserv's SDK expects the parts of the URL as separate arguments. */
async function openFiserv({ preencoded_url }: { preencoded_url: string }): Promise<void> {
  const { searchParams } = new URL(preencoded_url);
  // `get` returns the decoded value, so `KEY=a%2Bb` yields `a+b`.
  const key = searchParams.get('KEY');
  const institutionId = searchParams.get('INSTITUTION_ID');
  // An empty parameter is refused like a missing one.
  if (!key || !institutionId) {
    throw new Error('Zelle not configured');
  }
  // Everything before the first question mark. `split` returns at least one element, so the
  // default only satisfies the type.
  const [baseUrl = ''] = preencoded_url.split('?', 1);
  await zelleKits.launchFiserv(key, institutionId, baseUrl);
}

export function useFiservZelleLauncher() {
  const launch = useZelleLauncher({
    createAction: () => API.postForSSOURL('fiserv'),
    read: readSSOUrl,
    open: openFiserv,
  });
  return { launch };
}
