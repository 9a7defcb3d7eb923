/** From the upper edge of the window. */
export interface Span {
  top: number;
  bottom: number;
}

/** Between notices and what they keep clear of. */
const DISTANCE = 8;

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
  const measure = (room: Span) => room.bottom - room.top;
  return (
    rooms.find((room) => measure(room) >= height) ??
    rooms.reduce((largest, room) => (measure(room) > measure(largest) ? room : largest))
  );
}
