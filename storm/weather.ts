import type { Disturbance } from '../practice-bank/control/disturbances';

export type Random = () => number;

/** The same numbers between 0 and 1 for the same seed. */
export function createRandom(seed: number): Random {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** What happens to one attempt to send money. */
export interface Weather {
  odds: number;
  disturbance?: Omit<Disturbance, 'path'>;
  /** The application ends: after so many writes to the device, or so many milliseconds after the press. */
  end?: 'while writing' | 'while waiting';
  /** Only for the first word on a payment: a bank that may have booked it wouldn't say this. */
  isVerdict?: boolean;
}

const answer = (status: number, body: object) => ({ answer: { status, body } });

export const CALM: Weather = { odds: 40 };

const WEATHERS: Weather[] = [
  CALM,
  { odds: 8, disturbance: { connection: 'refused' } },
  { odds: 10, disturbance: { connection: 'cut' } },
  { odds: 2, disturbance: { connection: 'silent' } },
  { odds: 6, disturbance: { delayMs: 40 } },
  // The application has given up by the time the bank turns to it.
  { odds: 1, disturbance: { delayMs: 500 } },
  // These come from in front of the bank, whatever it has booked before.
  { odds: 3, disturbance: answer(429, { message: 'Too many requests' }) },
  { odds: 2, disturbance: answer(403, { message: 'Forbidden' }) },
  { odds: 3, disturbance: answer(503, { message: 'Service unavailable' }) },
  {
    odds: 8,
    isVerdict: true,
    disturbance: answer(400, { errors: [{ code: 'closed', description: 'We are closed.' }] }),
  },
  { odds: 6, end: 'while writing' },
  { odds: 8, end: 'while waiting' },
  { odds: 3, end: 'while waiting', disturbance: { connection: 'silent' } },
];

export function forecast(random: Random, canBeRefused: boolean): Weather {
  const possible = WEATHERS.filter(({ isVerdict }) => canBeRefused || !isVerdict);
  const tickets = possible.flatMap((weather) => Array<Weather>(weather.odds).fill(weather));
  return tickets[Math.floor(random() * tickets.length)] ?? CALM;
}
