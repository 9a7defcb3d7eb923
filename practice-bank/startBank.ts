import type { AddressInfo } from 'node:net';
import fastify, { type FastifyRequest } from 'fastify';
import * as everyArea from './areas/index.ts';
import { createBank } from './bank.ts';
import { connectToControl } from './control/client.ts';
import { setServerErrorHandlers } from './control/complaints.ts';
import { disturbResponses, refuseConnections, withholdResponses } from './control/disturbances.ts';
import { sendMinimalResponses } from './control/fewWords.ts';
import { reorderLists } from './control/newOrder.ts';
import { logRequests } from './control/requestLog.ts';
import { type Control, serveControl } from './control/routes.ts';
import { servePartnerPages } from './partnerPages/servePartnerPages.ts';
import type { Api, Area } from './server/area.ts';
import { allowBrowsers } from './server/browsers.ts';
import { checkRequests } from './server/checkRequests.ts';
import { sendDateHeader } from './server/clock.ts';
import { replayIdempotentResponses } from './server/idempotency.ts';
import { rejectUnknownFields } from './server/rejectUnknownFields.ts';
import { serveStorage } from './storage/serveStorage.ts';

const API_ROOT = '/v1';

interface BankOptions {
  /** Any free port if undefined. */
  port?: number;
  /** All areas if undefined. */
  areas?: Area[];
}

function pathOf(request: FastifyRequest): string {
  return request.url.slice(`${API_ROOT}/`.length);
}

/** Accepts an empty body, because many requests have the content type JSON but no body. */
function readJson(body: string, done: (error: Error | null, value?: unknown) => void): void {
  try {
    done(null, body ? JSON.parse(body) : undefined);
  } catch (cause) {
    done(Object.assign(new Error('The body is not JSON.', { cause }), { statusCode: 400 }));
  }
}

/** Starts a bank with its initial data. This takes milliseconds, so each test can have its own. */
export async function startBank({ port = 0, areas = Object.values(everyArea) }: BankOptions = {}) {
  const bank = createBank();
  // Each connection serves one request, so clients can't reuse it for the next bank on the same port.
  const server = fastify({
    forceCloseConnections: true,
    maxRequestsPerSocket: 1,
    // By default, Fastify removes unknown fields and converts types instead of rejecting the request.
    ajv: { customOptions: { removeAdditional: false, coerceTypes: false } },
    rewriteUrl: ({ url = '' }) => words.restoreIds(url),
  });
  const words = sendMinimalResponses(server);
  const changeOrder = reorderLists(server);
  const control: Control = { disturbances: [], log: [], complaints: [], speakLess: words.speakLess, changeOrder };
  server.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (_request, body, done) =>
    readJson(words.restoreIds(body), done),
  );
  allowBrowsers(server);
  serveControl(server, control, bank);
  servePartnerPages(server, bank);
  serveStorage(server, bank);

  // Fastify runs the hooks in the order of their registration.
  const serveApi = async (api: Api) => {
    sendDateHeader(api, bank.clock);
    const striking = refuseConnections(api, control.disturbances, pathOf);
    logRequests(api, control.log, pathOf);
    disturbResponses(api, striking);
    checkRequests(api, bank);
    rejectUnknownFields(api);
    replayIdempotentResponses(api, bank.clock);
    withholdResponses(api, striking);
    setServerErrorHandlers(api, control.complaints);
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
