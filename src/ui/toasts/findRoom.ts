/** From the upper edge of the window. */
export interface Span {
  top: number;
  bottom: number;
}

/** Between notices and what they keep clear of. */
export const DISTANCE = 8;

const measure = ({ top, bottom }: Span) => bottom - top;

/**
 * Finds where notices of this height cover nothing that is in use: as high up as they fit, and if they fit nowhere, where
 * they can show most.
 */
export function findRoom(height: number, { top, bottom }: Span, inUse: readonly Span[]): Span {
  const rooms: Span[] = [];
  let end = top;
  for (const used of [...inUse].sort((one, other) => one.top - other.top)) {
    rooms.push({ top: end, bottom: Math.min(bottom, used.top - DISTANCE) });
    end = Math.max(end, used.bottom + DISTANCE);
  }
  rooms.push({ top: end, bottom });
  return (
    rooms.find((room) => measure(room) >= height) ??
    rooms.reduce((largest, room) => (measure(room) > measure(largest) ? room : largest))
  );
}

/**
 * Finds room that also leaves in sight what is wanted, such as the fields of a refused form: the upper ones, if not all of them. A
 * member who is yet to scroll there sees the notice where it usually stands.
 */
export function findBestRoom(height: number, visible: Span, inUse: readonly Span[], wanted: readonly Span[]): Span {
  const spared = wanted.every(({ bottom }) => bottom > visible.top) ? [...wanted] : [];
  spared.sort((one, other) => one.top - other.top);
  let room = findRoom(height, visible, [...inUse, ...spared]);
  while (spared.length > 0 && measure(room) < height) {
    spared.pop();
    room = findRoom(height, visible, [...inUse, ...spared]);
  }
  return room;
}
