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
export interface Conditions {
  disturbance?: Omit<Disturbance, 'path'>;
  /**
   * The application ends after a number of writes to the device, or it ends or the member leaves a number of milliseconds
   * after the press.
   */
  end?: 'while writing' | 'while waiting' | 'signed out';
  /** The member was away for so long that their session is over, and presses before anybody has noticed. */
  isSessionOver?: boolean;
  /** The phone has no room left for more than so many writes, until the member has read what it says. */
  room?: number;
  /** The member puts the phone away for a moment while the payment is under way. */
  isPutAway?: boolean;
  /** The day ends while the payment is under way. */
  isMidnight?: boolean;
  /** The bank asks who is there first, and the member closes the question or answers it. */
  identity?: 'confirmed' | 'closed';
  /** Somebody else does the same first, where others can. */
  isForestalled?: boolean;
  /** Only for the first word on a payment: a bank that may have booked it wouldn't say this. */
  isVerdict?: boolean;
}

const answer = (status: number, body: unknown) => ({ answer: { status, body } });

const ASK_IDENTITY = answer(401, { id: 'sudo_authentication_failed', message: 'Please confirm that it is you.' });

export const CALM: Conditions = {};

type Probabilities = [odds: number, weather: Conditions][];

/** What becomes of the request and its answer. */
const CONNECTIONS: Probabilities = [
  [30, CALM],
  [10, { disturbance: { connection: 'refused' } }],
  [20, { disturbance: { connection: 'cut' } }],
  [4, { disturbance: { connection: 'silent' } }],
  [6, { disturbance: { delayMs: 40 } }],
  // The application has given up by the time the bank turns to it.
  [2, { disturbance: { delayMs: 500 } }],
  [4, { disturbance: answer(503, { message: 'Service unavailable' }) }],
  [8, { isVerdict: true, disturbance: answer(400, { errors: [{ code: 'closed', description: 'We are closed.' }] }) }],
  [4, { identity: 'confirmed', disturbance: ASK_IDENTITY }],
  [4, { identity: 'closed', disturbance: ASK_IDENTITY }],
];

/** What happens to the phone meanwhile. */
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

/** In one line: disturbance:connection:cut,isMidnight:true */
export function describeConditions(weather: Conditions): string {
  return JSON.stringify(weather).replace(/["{}]/g, '') || 'calm';
}

function drawConditions(random: Random, forecast: Probabilities): Conditions {
  const tickets = forecast.flatMap(([odds, weather]) => Array<Conditions>(odds).fill(weather));
  return tickets[Math.floor(random() * tickets.length)] ?? CALM;
}

/** Whoever stands in front of the bank may refuse for any reason, whatever the bank has booked before. */
function createGatewayConditions(random: Random): Conditions {
  const status = 400 + Math.floor(random() * 52);
  return { disturbance: answer(status, random() < 0.5 ? '<h1>No</h1>' : { message: 'No' }) };
}

const HOUR_MS = 60 * 60 * 1000;

/** How far ahead of the time a phone's clock can be, or behind it. */
const WRONG_CLOCKS = [0, 0, 0, 2 * HOUR_MS, -2 * HOUR_MS, 40 * 24 * HOUR_MS];

/** What somebody does to the phone's clock: set it wrong, or mend it. */
export function createClockError(random: Random): number {
  return WRONG_CLOCKS[Math.floor(random() * WRONG_CLOCKS.length)] ?? 0;
}

/** What happens to a change of something planned. */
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
