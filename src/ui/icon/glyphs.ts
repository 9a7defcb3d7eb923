/*
 * Builds one lookup table from icon names to SVG path data, out of the Feather set and the app's
 * own outlines. The table is filled once, when the module loads; `findGlyph` and `iconList` then
 * read from it. Whether a glyph is filled is kept apart from its path, so one outline can serve
 * two icons.
 */
import feather from './feather.json';

/**
 * Icons that the Feather icon set doesn't have. Each icon is an outline in a 24 by 24 view box. A key can contain
 * several names, separated by commas.
 */
const OWN_GLYPHS = {
  'admin-user':
    'M5 7a4 4 0 1 0 8 0 4 4 0 1 0-8 0zM10.5 15H6a4 4 0 0 0-4 4v2M18 12l4 1.5v3c0 2.5-1.7 4.3-4 5-2.3-.7-4-2.5-4-5v-3z',
  'bank, account-balance': 'M3 22h18M6 18v-7M10 18v-7M14 18v-7M18 18v-7M12 2l8 5H4z',
  business:
    'M6 22V4a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v18zM6 12H4a2 2 0 0 0-2 2v6a2 2 0 0 0 2 2h2M18 9h2a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-2M10 6h4M10 10h4M10 14h4M10 18h4',
  'camera, photo-camera': feather.camera,
  'credit-card, credit-card1': feather['credit-card'],
  'dollar-bill-line, local-atm':
    'M4 6h16a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2zM10 12a2 2 0 1 0 4 0 2 2 0 1 0-4 0zM6 12h.01M18 12h.01',
  'face-id':
    'M3 7V5a2 2 0 0 1 2-2h2M17 3h2a2 2 0 0 1 2 2v2M21 17v2a2 2 0 0 1-2 2h-2M7 21H5a2 2 0 0 1-2-2v-2M8 14s1.5 2 4 2 4-2 4-2M9 9h.01M15 9h.01',
  'file-text, file-text1': feather['file-text'],
  'filter-2': 'M3 6h18M7 12h10M10 18h4',
  fingerprint:
    'M12 10a2 2 0 0 0-2 2c0 1.02-.1 2.51-.26 4M14 13.12c0 2.38 0 6.38-1 8.88M17.29 21.02c.12-.6.43-2.3.5-3.02M2 12a10 10 0 0 1 18-6M2 16h.01M21.8 16c.2-2 .131-5.354 0-6M5 19.5C5.5 18 6 15 6 12a6 6 0 0 1 .34-2M8.65 22c.21-.66.45-1.32.57-2M9 6.8a6 6 0 0 1 9 5.2v2',
  loan: 'M11 15h2a2 2 0 1 0 0-4h-3c-.6 0-1.1.2-1.4.6L3 17M7 21l1.6-1.4c.3-.4.8-.6 1.4-.6h4c1.1 0 2.1-.4 2.8-1.2l4.6-4.4a2 2 0 0 0-2.75-2.91l-4.2 3.9M2 16l6 6M13.1 9a2.9 2.9 0 1 0 5.8 0 2.9 2.9 0 1 0-5.8 0zM3 5a3 3 0 1 0 6 0 3 3 0 1 0-6 0z',
  plane:
    'M17.8 19.2L16 11l3.5-3.5C21 6 21.5 4 21 3c-1-.5-3 0-4.5 1.5L13 8 4.8 6.2c-.5-.1-.9.1-1.1.5l-.3.5c-.2.5-.1 1 .3 1.3L9 12l-2 3H4l-1 1 3 2 2 3 1-1v-3l3-2 3.5 5.3c.3.4.8.5 1.3.3l.5-.2c.4-.3.6-.7.5-1.2z',
  profile:
    'M2 12a10 10 0 1 0 20 0 10 10 0 1 0-20 0zM9 10a3 3 0 1 0 6 0 3 3 0 1 0-6 0zM7 20.662V19a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v1.662',
  receipt:
    'M4 2v20l2-1 2 1 2-1 2 1 2-1 2 1 2-1 2 1V2l-2 1-2-1-2 1-2-1-2 1-2-1-2 1zM16 8h-6a2 2 0 1 0 0 4h4a2 2 0 1 1 0 4H8M12 17.5v-11',
  'solid-circle': feather.circle,
  'star, star-border': feather.star,
  'star-filled': feather.star,
  'transfer-arrows, velto-transfer': 'M8 3L4 7l4 4M4 7h16M16 21l4-4-4-4M20 17H4',
  'users, profiles': feather.users,
  wires:
    'M17 16h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1zM3 16h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1H3a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1zM10 2h4a1 1 0 0 1 1 1v4a1 1 0 0 1-1 1h-4a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1zM5 16v-3a1 1 0 0 1 1-1h12a1 1 0 0 1 1 1v3M12 12V8',
};

/**
 * Names to fill with the stroke colour instead of leaving hollow. "star-filled" has the same path
 * as "star", so this entry alone tells them apart. Aliases aren't resolved here: each name that
 * should be filled needs its own entry.
 */
export const FILLED_GLYPHS: ReadonlySet<string> = new Set(['solid-circle', 'star-filled']);

const paths = new Map<string, string>();
// The app's own glyphs come last, so they win over a Feather icon of the same name.
for (const [names, path] of Object.entries({ ...feather, ...OWN_GLYPHS })) {
  // "bank, account-balance" becomes two entries with one path. Trimming removes the space after
  // the comma, without which " account-balance" would be stored and never found.
  for (const name of names.split(',')) {
    paths.set(name.trim(), path);
  }
}

/**
 * The name must match exactly, including case. An unknown name gives undefined, which `Icon` uses
 * to choose its fallback. A Map has no inherited keys, so a name like "constructor" isn't found by
 * accident.
 */
export function findGlyph(name: string | undefined): string | undefined {
  return name === undefined ? undefined : paths.get(name);
}

/** All names that `Icon` supports. */
export const iconList: readonly string[] = [...paths.keys()];
