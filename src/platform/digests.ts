/*
 * Computes SHA-256 digests and HMACs as Base64 text. Texts and the secret are encoded as UTF-8, so
 * an encoded secret isn't decoded first.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { bytesToBase64 } from './base64';

export function sha256Base64(text: string): string {
  return bytesToBase64(sha256(utf8ToBytes(text)));
}

export function hmacSha256Base64(secret: string, text: string): string {
  return bytesToBase64(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(text)));
}
