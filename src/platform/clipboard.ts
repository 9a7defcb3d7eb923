import { getStringAsync, type SetStringOptions, setStringAsync } from 'expo-clipboard';

/** Long enough to paste it. Android learns of it from plugins/withDeletedCopies.ts; browsers have no such limit. */
const SENSITIVE_MS = 60_000;

let sensitiveUntil = 0;

async function copy(text: string, options?: SetStringOptions): Promise<boolean> {
  try {
    return await setStringAsync(text, options);
  } catch {
    return false;
  }
}

/** Resolves with whether the text can now be pasted elsewhere. */
export function copyToClipboard(text: string): Promise<boolean> {
  sensitiveUntil = 0;
  return copy(text);
}

/** The same for the number of a card or an account: it isn't shown, stays on this device, and goes after a minute. */
export function copySensitiveText(text: string): Promise<boolean> {
  sensitiveUntil = Date.now() + SENSITIVE_MS;
  return copy(text, {
    android: { isSensitive: true },
    ios: { localOnly: true, expiresAt: new Date(sensitiveUntil) },
  });
}

/** Takes such a number back before its time, and with it what was copied elsewhere since: looking would ask the member. */
export async function clearSensitiveText(): Promise<void> {
  if (Date.now() < sensitiveUntil) {
    await copyToClipboard('');
  }
}

/** What was copied last. Nothing when that is no text, or the member doesn't let the application read it. */
export async function readClipboard(): Promise<string> {
  try {
    return await getStringAsync();
  } catch {
    return '';
  }
}
