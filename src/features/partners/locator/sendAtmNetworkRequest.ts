import { type BuildKey, buildConfiguration } from '@/platform/buildConfiguration';
import { sendHttp } from '@/platform/http';
import type { HttpReply, HttpRequest } from '@/platform/http.types';

const TIMEOUT_MS = 30_000;

interface NetworkRequest extends Pick<HttpRequest, 'headers'> {
  path: string;
  /** Form-encoded body of a POST request. Undefined for a GET request. */
  body?: string;
}

/** Sends a request to an ATM network. It contains no data about the member except a position. */
export async function sendAtmNetworkRequest(
  network: BuildKey,
  { path, headers, body }: NetworkRequest,
): Promise<HttpReply> {
  const address = buildConfiguration[network];
  if (!address) {
    throw new Error(`No URL is configured for ${network}.`);
  }
  const method = body === undefined ? 'GET' : 'POST';
  const reply = await sendHttp({ url: address + path, method, headers, body, timeoutMs: TIMEOUT_MS });
  if (reply.status < 200 || reply.status > 299) {
    throw new Error(`${network} returned the status ${reply.status}.`);
  }
  return reply;
}

/** Parses a coordinate, which some networks return as a string. */
export function parseDegrees(value: unknown): number {
  const degrees = Number.parseFloat(String(value));
  if (!Number.isFinite(degrees)) {
    throw new Error('The coordinate is not a number.');
  }
  return degrees;
}
