import { readTenant } from '../../tenants/readTenant';

/** Each worker has a bank of its own, so that tests run side by side. */
const API_URL = `http://127.0.0.1:${10000 + (process.pid % 20000)}/v1`;

export default { expoConfig: { extra: { ...readTenant(), API_URL } } };
