import { readTenant } from '../../tenants/readTenant';

/** Each Jest worker uses its own port for the bank and its partners, so that tests can run in parallel. */
const BANK = `http://127.0.0.1:${10000 + (process.pid % 20000)}`;
const tenant = readTenant();
const { origin } = new URL(tenant.API_URL);
const extra = Object.fromEntries(Object.entries(tenant).map(([key, value]) => [key, value.replace(origin, BANK)]));

export default { expoConfig: { extra } };
