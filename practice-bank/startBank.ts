import type { AddressInfo } from 'node:net';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { accounts } from './areas/accounts/routes.ts';
import { achPayments } from './areas/achPayments/routes.ts';
import { approvals } from './areas/approvals/routes.ts';
import { appVersion } from './areas/appVersion/routes.ts';
import { billPay } from './areas/billPay/routes.ts';
import { biometrics } from './areas/biometrics/routes.ts';
import { cards } from './areas/cards/routes.ts';
import { documents } from './areas/documents/routes.ts';
import { enrollment } from './areas/enrollment/routes.ts';
import { institution } from './areas/institution/routes.ts';
import { limits } from './areas/limits/routes.ts';
import { members } from './areas/members/routes.ts';
import { mfa } from './areas/mfa/routes.ts';
import { organizations } from './areas/organizations/routes.ts';
import { partners } from './areas/partners/routes.ts';
import { pushDevices } from './areas/pushDevices/routes.ts';
import { signedUrls } from './areas/signedUrls/routes.ts';
import { sudo } from './areas/sudo/routes.ts';
import { support } from './areas/support/routes.ts';
import { terms } from './areas/terms/routes.ts';
import { tokens } from './areas/tokens/routes.ts';
import { transactions } from './areas/transactions/routes.ts';
import { transfers } from './areas/transfers/routes.ts';
import { translations } from './areas/translations/routes.ts';
import { wires } from './areas/wires/routes.ts';
import { createBank } from './bank.ts';
import { connectToControl } from './control/client.ts';
import { complainOfFaults } from './control/complaints.ts';
import { disturbAnswers, fallSilent, refuseConnections } from './control/disturbances.ts';
import { logRequests } from './control/requestLog.ts';
import { type Control, serveControl } from './control/routes.ts';
import type { Area } from './server/area.ts';
import { serveBrowsers } from './server/browsers.ts';
import { checkRequests } from './server/checkRequests.ts';
import { rememberAnswers } from './server/idempotency.ts';

const API_ROOT = '/v1';

const AREAS: Area[] = [
  accounts,
  achPayments,
  appVersion,
  approvals,
  billPay,
  biometrics,
  cards,
  documents,
  enrollment,
  institution,
  limits,
  members,
  mfa,
  organizations,
  partners,
  pushDevices,
  signedUrls,
  sudo,
  support,
  terms,
  tokens,
  transactions,
  transfers,
  translations,
  wires,
];

interface BankOptions {
  /** Any free one when absent. */
  port?: number;
  areas?: Area[];
}

function pathOf(request: FastifyRequest): string {
  return request.url.slice(`${API_ROOT}/`.length);
}

/** Many requests name JSON as their type and carry no body. */
function readJson(_request: FastifyRequest, body: string, done: (error: Error | null, value?: unknown) => void): void {
  try {
    done(null, body ? JSON.parse(body) : undefined);
  } catch (cause) {
    done(Object.assign(new Error('The body is not JSON.', { cause }), { statusCode: 400 }));
  }
}

/** Starts a bank of its own, in milliseconds, with nothing but its seed in it. */
export async function startBank({ port = 0, areas = AREAS }: BankOptions = {}) {
  const bank = createBank();
  const control: Control = { disturbances: [], log: [], complaints: [] };
  // A connection that is used once can't be mistaken for one to the bank that listens here next.
  const server = fastify({
    forceCloseConnections: true,
    maxRequestsPerSocket: 1,
    // A schema refuses what it doesn't know, instead of mending it.
    ajv: { customOptions: { removeAdditional: false, coerceTypes: false } },
  });
  server.addContentTypeParser('application/json', { parseAs: 'string' }, readJson);
  serveBrowsers(server);
  serveControl(server, control, bank);

  // The hooks of a request run in the order in which they are registered here.
  const serveApi = async (api: FastifyInstance) => {
    const striking = refuseConnections(api, control.disturbances, pathOf);
    logRequests(api, control.log, pathOf);
    disturbAnswers(api, striking);
    checkRequests(api, bank);
    rememberAnswers(api);
    fallSilent(api, striking);
    complainOfFaults(api, control.complaints);
    for (const area of areas) {
      area(api, bank);
    }
  };
  server.register(serveApi, { prefix: API_ROOT });

  await server.listen({ port, host: '127.0.0.1' });
  const url = `http://127.0.0.1:${(server.server.address() as AddressInfo).port}`;
  return { url, apiUrl: url + API_ROOT, close: () => server.close(), ...connectToControl(url) };
}

export type RunningBank = Awaited<ReturnType<typeof startBank>>;
