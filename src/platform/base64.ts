// Browsers have native functions that are hundreds of times faster. Phones lack them, but only convert short texts.

/** Uses the standard alphabet with padding, not the URL-safe one. */
export function bytesToBase64(bytes: Uint8Array): string {
  return bytes.toBase64?.() ?? btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

export function base64ToBytes(text: string): Uint8Array {
  return Uint8Array.fromBase64?.(text) ?? Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
}
