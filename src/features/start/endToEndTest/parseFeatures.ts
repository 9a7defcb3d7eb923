import type { Features } from '@/library';

/** Parses the JSON object at the start of a text. The rest is ignored, because test tools type extra braces. */
export function parseFeatures(text: string): Features {
  for (let end = text.lastIndexOf('}'); end >= 0; end = end > 0 ? text.lastIndexOf('}', end - 1) : -1) {
    try {
      return JSON.parse(text.slice(0, end + 1));
    } catch {
      // The object may end at an earlier brace.
    }
  }
  throw new Error('could not parse string to json');
}
