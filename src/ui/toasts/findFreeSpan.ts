/** From the upper edge of the window. */
export interface Span {
  top: number;
  bottom: number;
}

/** Between notices and what they keep clear of. */
export const DISTANCE = 8;

const measure = ({ top, bottom }: Span) => bottom - top;

/**
 * Finds where notices of this height cover nothing that is in use: as low as they fit, where eye and thumb have just been, and
 * if they fit nowhere, where they can show most.
 */
export function findFreeSpan(height: number, { top, bottom }: Span, inUse: readonly Span[]): Span {
  const rooms: Span[] = [];
  let end = bottom;
  for (const used of [...inUse].sort((one, other) => other.bottom - one.bottom)) {
    rooms.push({ top: Math.max(top, used.bottom + DISTANCE), bottom: end });
    end = Math.min(end, used.top - DISTANCE);
  }
  rooms.push({ top, bottom: end });
  return (
    rooms.find((room) => measure(room) >= height) ??
    rooms.reduce((largest, room) => (measure(room) > measure(largest) ? room : largest))
  );
}

/**
 * Finds room that also leaves in sight what is wanted, such as the fields of a refused form: those that end further up, if not
 * all of them.
 */
export function findBestSpan(height: number, visible: Span, inUse: readonly Span[], wanted: readonly Span[]): Span {
  const spared = [...wanted].sort((one, other) => one.bottom - other.bottom);
  let room = findFreeSpan(height, visible, [...inUse, ...spared]);
  while (spared.length > 0 && measure(room) < height) {
    spared.pop();
    room = findFreeSpan(height, visible, [...inUse, ...spared]);
  }
  return room;
}

const overlaps = (one: Span, other: Span) => one.top < other.bottom && one.bottom > other.top;

/**
 * Finds a place for each notice, the oldest first: none that comes later moves it, as a finger may be on its way there. Rather than
 * over what is wanted, such as the amount of a payment, the latest lies on top of them.
 */
export function positionToasts(
  heights: readonly number[],
  visible: Span,
  inUse: readonly Span[],
  wanted: readonly Span[],
): Span[] {
  const places: Span[] = [];
  for (const height of heights) {
    const findPlace = (taken: readonly Span[]): Span => {
      const { top, bottom } = findBestSpan(height, visible, [...inUse, ...taken], wanted);
      return { top: Math.max(top, bottom - height), bottom };
    };
    const countHidden = (place: Span) => wanted.filter((span) => overlaps(span, place)).length;
    const [beside, above] = [findPlace(places), findPlace([])];
    const hasRoom = measure(beside) > height - 1 && countHidden(beside) <= countHidden(above);
    places.push(hasRoom ? beside : above);
  }
  return places;
}
