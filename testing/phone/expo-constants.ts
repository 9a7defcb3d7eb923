import { readTenant } from '../../tenants/readTenant';

/** Each worker has a bank of its own, partners included, so that tests run side by side. */
const BANK = `http://127.0.0.1:${10000 + (process.pid % 20000)}`;
const tenant = readTenant();
const { origin } = new URL(tenant.API_URL);
const extra = Object.fromEntries(Object.entries(tenant).map(([key, value]) => [key, value.replace(origin, BANK)]));

export default { expoConfig: { extra } };
