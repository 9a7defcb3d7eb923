import { decode as decodeEntities } from 'html-entities';

/**
 * Turns HTML entities, which the server's texts may hold, into the characters they stand for. An address keeps its "&region=",
 * which isn't the sign "&reg".
 */
export function decode(text: string): string {
  return decodeEntities(text, { scope: 'attribute' });
}
