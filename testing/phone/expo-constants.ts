import { readTenant } from '../../tenants/readTenant';

/** Each worker's bank has a port of its own, so that tests run side by side. */
const API_URL = `http://127.0.0.1:${4700 + Number(process.env.JEST_WORKER_ID)}/v1`;

export default { expoConfig: { extra: { ...readTenant(), API_URL } } };
