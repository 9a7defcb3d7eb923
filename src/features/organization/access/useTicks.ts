import { useState } from 'react';
import type { AccessOption } from './accountOptions';

/** A checklist whose rows come from the store, which may still change them. The ticks are held by id. */
export function useTicks(options: AccessOption[], areAllTicked = false) {
  const [ticks, setTicks] = useState<Partial<Record<string, boolean>>>({});
  const rows = options.map((option) => ({
    ...option,
    selected: areAllTicked || (ticks[option.id] ?? option.selected),
  }));
  const tick = (isTicked: (row: AccessOption) => boolean) =>
    setTicks({ ...ticks, ...Object.fromEntries(rows.map((row) => [row.id, isTicked(row)])) });
  return {
    rows,
    /** Ticks the rows that it says yes to, and no others. */
    tick,
    toggle: (id: string) => tick((row) => (row.id === id ? !row.selected : row.selected)),
  };
}
