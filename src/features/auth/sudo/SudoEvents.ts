import { createEventBus } from '@/hooks/eventBuses';

export const SudoEvents = { ESTABLISHED: 'established', CANCELLED: 'cancelled' } as const;
type SudoEvent = (typeof SudoEvents)[keyof typeof SudoEvents];

/** On it the prompt tells how it ended. */
export const SudoEventEmitter = createEventBus<SudoEvent>();
