import type { Disturbance } from '../practice-bank/control/disturbances';

export type Random = () => number;

/** Returns a generator of random numbers from 0 to 1. The same seed creates the same numbers. */
export function createRandom(seed: number): Random {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Simulated failures and events during one attempt to send a payment. */
export interface Conditions {
  disturbance?: Omit<Disturbance, 'path'>;
  /**
   * How the attempt is interrupted: the app ends during a write to storage, the app ends during the request, or the
   * member signs out during the request.
   */
  end?: 'while writing' | 'while waiting' | 'signed out';
  /** True if the session has expired, which the app only detects after the press of the button. */
  isSessionOver?: boolean;
  /** Number of writes until the device's storage is full. The member frees space after reading the result. */
  room?: number;
  /** True if the app is in the background for a moment during the request. */
  isPutAway?: boolean;
  /** True if midnight passes during the request. */
  isMidnight?: boolean;
  /** The bank requires re-authentication, which the member completes or cancels. */
  identity?: 'confirmed' | 'closed';
  /** True if another phone sends a competing request first. Only affects flows with `forestall`. */
  isForestalled?: boolean;
  /** True if the bank rejects the payment, which it only does if no earlier attempt can have been booked. */
  isVerdict?: boolean;
}

const answer = (status: number, body: unknown) => ({ answer: { status, body } });

const ASK_IDENTITY = answer(401, { id: 'sudo_authentication_failed', message: 'Please confirm that it is you.' });

export const CALM: Conditions = {};

type Probabilities = [odds: number, weather: Conditions][];

/** Failures of the request, with their relative probabilities. */
const CONNECTIONS: Probabilities = [
  [30, CALM],
  [10, { disturbance: { connection: 'refused' } }],
  [20, { disturbance: { connection: 'cut' } }],
  [4, { disturbance: { connection: 'silent' } }],
  [6, { disturbance: { delayMs: 40 } }],
  // The request times out in the app before the bank processes it.
  [2, { disturbance: { delayMs: 500 } }],
  [4, { disturbance: answer(503, { message: 'Service unavailable' }) }],
  [8, { isVerdict: true, disturbance: answer(400, { errors: [{ code: 'closed', description: 'We are closed.' }] }) }],
  [4, { identity: 'confirmed', disturbance: ASK_IDENTITY }],
  [4, { identity: 'closed', disturbance: ASK_IDENTITY }],
];

/** Events during the request, with their relative probabilities. */
const EVENTS: Probabilities = [
  [30, CALM],
  [30, { end: 'while writing' }],
  [10, { end: 'while waiting' }],
  [4, { end: 'signed out' }],
  [3, { isSessionOver: true }],
  [4, { room: 0 }],
  [3, { room: 0, end: 'while waiting' }],
  [3, { room: 3 }],
  [2, { room: 3, end: 'while waiting' }],
  [6, { isPutAway: true }],
  [3, { isPutAway: true, end: 'while waiting' }],
  [4, { isForestalled: true }],
];

/** Returns one line, such as "disturbance:connection:cut,isMidnight:true". */
export function describeConditions(weather: Conditions): string {
  return JSON.stringify(weather).replace(/["{}]/g, '') || 'calm';
}

function drawConditions(random: Random, forecast: Probabilities): Conditions {
  const tickets = forecast.flatMap(([odds, weather]) => Array<Conditions>(odds).fill(weather));
  return tickets[Math.floor(random() * tickets.length)] ?? CALM;
}

/** Simulates a gateway that rejects the request with any 4xx status code, even if an earlier attempt was booked. */
function createGatewayConditions(random: Random): Conditions {
  const status = 400 + Math.floor(random() * 52);
  return { disturbance: answer(status, random() < 0.5 ? '<h1>No</h1>' : { message: 'No' }) };
}

const HOUR_MS = 60 * 60 * 1000;

/** Possible errors of the phone's clock. Positive values are ahead of the correct time. */
const WRONG_CLOCKS = [0, 0, 0, 2 * HOUR_MS, -2 * HOUR_MS, 40 * 24 * HOUR_MS];

/** Returns a random error for the phone's clock. 0 is the correct time. */
export function createClockError(random: Random): number {
  return WRONG_CLOCKS[Math.floor(random() * WRONG_CLOCKS.length)] ?? 0;
}

/** Returns a random failure for a request, or undefined for none. */
export function createDisturbance(random: Random): Conditions['disturbance'] {
  const weathers: Conditions['disturbance'][] = [
    undefined,
    { connection: 'cut' },
    { connection: 'refused' },
    answer(503, { message: 'Service unavailable' }),
    createGatewayConditions(random).disturbance,
  ];
  return weathers[Math.floor(random() * weathers.length)];
}

export function createConditions(random: Random, canBeRefused: boolean): Conditions {
  const connections = CONNECTIONS.filter(([, { isVerdict }]) => canBeRefused || !isVerdict);
  const connection = random() < 0.08 ? createGatewayConditions(random) : drawConditions(random, connections);
  return { ...connection, ...drawConditions(random, EVENTS), ...(random() < 0.1 && { isMidnight: true }) };
}
