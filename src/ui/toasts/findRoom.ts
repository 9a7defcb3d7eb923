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
 * Finds room that also leaves in sight what is wanted, such as the fields of a refused form, unless there is none or they are yet
 * to scroll there.
 */
export function findBestRoom(height: number, visible: Span, inUse: readonly Span[], wanted: readonly Span[]): Span {
  const room = findRoom(height, visible, [...inUse, ...wanted]);
  const areInPlace = wanted.every(({ bottom }) => bottom > visible.top);
  return areInPlace && measure(room) >= height ? room : findRoom(height, visible, inUse);
}
