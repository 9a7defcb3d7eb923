import { decode as decodeEntities } from 'html-entities';

/**
 * Decodes HTML entities, which texts from the server can contain. The scope "attribute" preserves "&region=" in a URL,
 * which would otherwise start with the entity "&reg".
 */
export function decode(text: string): string {
  return decodeEntities(text, { scope: 'attribute' });
}
