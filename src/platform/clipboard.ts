import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** Resolves with whether the text can now be pasted elsewhere. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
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
