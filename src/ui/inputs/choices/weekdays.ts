/** Weekdays in display order. The ids are the weekday numbers in recurrence rules. */
export const WEEKDAY_OPTIONS = [
  { id: 0, displayName: 'Monday', symbol: 'M' },
  { id: 1, displayName: 'Tuesday', symbol: 'T' },
  { id: 2, displayName: 'Wednesday', symbol: 'W' },
  { id: 3, displayName: 'Thursday', symbol: 'T' },
  { id: 4, displayName: 'Friday', symbol: 'F' },
  { id: 5, displayName: 'Saturday', symbol: 'S' },
  { id: 6, displayName: 'Sunday', symbol: 'S' },
] as const;
