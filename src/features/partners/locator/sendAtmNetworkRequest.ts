import { type BuildKey, buildConfiguration } from '@/platform/buildConfiguration';
import { sendHttp } from '@/platform/http';
import type { HttpReply, HttpRequest } from '@/platform/http.types';

const TIMEOUT_MS = 30_000;

interface NetworkRequest extends Pick<HttpRequest, 'headers'> {
  path: string;
  /** Sent as a form. */
  body?: string;
}

/** Asks a network of cash machines at the address that this build has for it. It learns nothing about the member but the place. */
export async function sendAtmNetworkRequest(
  network: BuildKey,
  { path, headers, body }: NetworkRequest,
): Promise<HttpReply> {
  const address = buildConfiguration[network];
  if (!address) {
    throw new Error(`This build knows no ${network}.`);
  }
  const method = body === undefined ? 'GET' : 'POST';
  const reply = await sendHttp({ url: address + path, method, headers, body, timeoutMs: TIMEOUT_MS });
  if (reply.status < 200 || reply.status > 299) {
    throw new Error(`${network} answered with the status ${reply.status}.`);
  }
  return reply;
}

/** Networks write a coordinate as a number or as a text. */
export function parseDegrees(value: unknown): number {
  const degrees = Number.parseFloat(String(value));
  if (!Number.isFinite(degrees)) {
    throw new Error('This is no coordinate.');
  }
  return degrees;
}
