import { createEventBus } from '@/hooks/eventBuses';

export const SudoEvents = { ESTABLISHED: 'established', CANCELLED: 'cancelled' } as const;
type SudoEvent = (typeof SudoEvents)[keyof typeof SudoEvents];

/** Emits the result of the re-authentication prompt. */
export const SudoEventEmitter = createEventBus<SudoEvent>();
