import type { Page } from '@playwright/test';
import type { RunningBank } from '../practice-bank/startBank.ts';

/** Request fields that only the member and the bank may read. */
const SECRET_FIELD = /password|token|secret|account_number|^(ssn|cvv)$/;

/** Shorter values would be found in other text by chance. */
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

/** Runs in the browser. */
function readStorage(): string[] {
  return [localStorage, sessionStorage, history.state].map((place) => JSON.stringify(place));
}

/**
 * Records what the app writes to the console and crash reports, URLs, browser storage and cookies. Returns a function
 * that lists the records with a secret of the member.
 */
export function watchLeakedSecrets(page: Page, bank: RunningBank): () => Promise<string[]> {
  const leftovers: string[] = [];
  page.on('console', (message) => leftovers.push(message.text()));
  page.on('framenavigated', (frame) => frame === page.mainFrame() && leftovers.push(frame.url()));
  return async () => {
    const secrets = await listSecrets(bank);
    leftovers.push(...(await page.evaluate(readStorage)), JSON.stringify(await page.context().cookies()));
    return leftovers.filter((text) => secrets.some((secret) => text.includes(secret)));
  };
}
