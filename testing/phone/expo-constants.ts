import { readTenant } from '../../tenants/readTenant';

/** Each worker has a bank of its own, so that tests run side by side. */
const BANK = `http://127.0.0.1:${10000 + (process.pid % 20000)}`;
const ADDRESSES = { API_URL: `${BANK}/v1`, STRIPE_URL: `${BANK}/partners/stripe` };

export default { expoConfig: { extra: { ...readTenant(), ...ADDRESSES } } };
