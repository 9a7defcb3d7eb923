// Browsers do it themselves, hundreds of times faster. The engine of the phones can't yet, and has only short texts to do.

/** The standard alphabet, with padding. */
export function bytesToBase64(bytes: Uint8Array): string {
  return bytes.toBase64?.() ?? btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

export function base64ToBytes(text: string): Uint8Array {
  return Uint8Array.fromBase64?.(text) ?? Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
}
