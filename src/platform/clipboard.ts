import { getStringAsync, type SetStringOptions, setStringAsync } from 'expo-clipboard';

/**
 * Time after which copied card and account numbers are deleted from the clipboard: by iOS itself, and on Android by
 * plugins/withClipboardExpiry.ts. Browsers don't delete them.
 */
const SENSITIVE_MS = 60_000;

let sensitiveUntil = 0;

async function copy(text: string, options?: SetStringOptions): Promise<boolean> {
  try {
    return await setStringAsync(text, options);
  } catch {
    return false;
  }
}

/** Resolves with false if the text couldn't be copied. */
export function copyToClipboard(text: string): Promise<boolean> {
  sensitiveUntil = 0;
  return copy(text);
}

/** Copies a card or account number. Previews hide it, other devices don't receive it, and it expires after a minute. */
export function copySensitiveText(text: string): Promise<boolean> {
  sensitiveUntil = Date.now() + SENSITIVE_MS;
  return copy(text, {
    android: { isSensitive: true },
    ios: { localOnly: true, expiresAt: new Date(sensitiveUntil) },
  });
}

/**
 * Clears the clipboard if it may still contain a card or account number. This also deletes text copied later in another
 * application, because checking the content would show a permission prompt.
 */
export async function clearSensitiveText(): Promise<void> {
  if (Date.now() < sensitiveUntil) {
    await copyToClipboard('');
  }
}

/** Returns an empty string if the clipboard contains no text or the member denies access. */
export async function readClipboard(): Promise<string> {
  try {
    return await getStringAsync();
  } catch {
    return '';
  }
}
