/** Vertical range, measured from the top of the window. */
export interface Span {
  top: number;
  bottom: number;
}

/** Space between toasts and the elements that they must not cover. */
export const DISTANCE = 8;

const measure = ({ top, bottom }: Span) => bottom - top;

/**
 * Returns the range closest to the bottom that is at least `height` points high and contains no element of `inUse`. If
 * no range is high enough, returns the largest.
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
 * Like `findFreeSpan`, but avoids the elements in `wanted` if possible, for example invalid form fields. If there isn't
 * enough space, the fields at the bottom are covered first.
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
 * Returns a position for each toast, oldest first. A new toast never moves an older toast, because the member may be
 * about to tap the older toast. If space is short, toasts cover each other rather than, for example, a payment amount.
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
