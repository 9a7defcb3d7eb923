import type { Page } from '@playwright/test';
import type { RunningBank } from '../practice-bank/startBank.ts';

/** Fields of requests that hold what only the member and the bank may know. */
const SECRET_FIELD = /password|token|secret|account_number|^(ssn|cvv)$/;

/** Shorter ones are found in any long text. */
const SHORTEST_SECRET = 6;

async function listSecrets(bank: RunningBank): Promise<string[]> {
  const secrets: string[] = [];
  for (const { headers, body } of await bank.requests()) {
    secrets.push(headers.authorization?.replace('Bearer ', '') ?? '');
    JSON.stringify(body, (field, value) => {
      if (SECRET_FIELD.test(field) && typeof value === 'string') {
        secrets.push(value);
      }
      return value;
    });
  }
  return [...new Set(secrets)].filter((secret) => secret.length >= SHORTEST_SECRET);
}

/** Runs in the page. */
function readStorage(): string[] {
  return [localStorage, sessionStorage, history.state].map((place) => JSON.stringify(place));
}

/**
 * Follows what the application leaves in the open: in the console, where crash reports go too, in the addresses that it has
 * visited, in the browser's storage and in the cookies of all sites. Gives those pieces in which somebody could read a
 * secret of the member.
 */
export function watchStoredSecrets(page: Page, bank: RunningBank): () => Promise<string[]> {
  const leftovers: string[] = [];
  page.on('console', (message) => leftovers.push(message.text()));
  page.on('framenavigated', (frame) => frame === page.mainFrame() && leftovers.push(frame.url()));
  return async () => {
    const secrets = await listSecrets(bank);
    leftovers.push(...(await page.evaluate(readStorage)), JSON.stringify(await page.context().cookies()));
    return leftovers.filter((text) => secrets.some((secret) => text.includes(secret)));
  };
}
