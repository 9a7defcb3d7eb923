import { setStringAsync } from 'expo-clipboard';

/** Resolves with whether the text can now be pasted elsewhere. */
export async function copyToClipboard(text: string): Promise<boolean> {
  try {
    return await setStringAsync(text);
  } catch {
    return false;
  }
}
