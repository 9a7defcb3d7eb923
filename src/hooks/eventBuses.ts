import { afterNextFrame } from './afterNextFrame';

type Listener<Payload> = (payload: Payload) => void;

/** Carries named events between parts of the application that don't know each other. */
export function createEventBus<Name extends string, Payload = void>() {
  const subscriptions = new Map<symbol, { name: Name; listener: Listener<Payload> }>();
  return {
    /** Returns a function that ends this subscription. */
    subscribe: (name: Name, listener: Listener<Payload>) => {
      const key = Symbol(name);
      subscriptions.set(key, { name, listener });
      return () => {
        subscriptions.delete(key);
      };
    },
    emit: (name: Name, payload: Payload) => {
      for (const subscription of [...subscriptions.values()]) {
        if (subscription.name === name) {
          subscription.listener(payload);
        }
      }
    },
  };
}

export const RefreshEvents = {
  REFRESH_HIGH_PRIORITY: 'refreshHighPriority',
  REFRESH_LOW_PRIORITY: 'refreshLowPriority',
} as const;

type RefreshEvent = (typeof RefreshEvents)[keyof typeof RefreshEvents];

interface Refresh {
  /** Nobody asked for it, so nothing should look as if it were loading. */
  silent: boolean;
}

/** Tells the parts of a screen when to ask the server again. */
export function createPriorityRefreshEventBus() {
  const { subscribe, emit } = createEventBus<RefreshEvent, Refresh>();
  const refresh = (event: RefreshEvent) => (isSilent?: boolean) => emit(event, { silent: isSilent === true });
  const refreshHighPriority = refresh(RefreshEvents.REFRESH_HIGH_PRIORITY);
  const refreshLowPriority = refresh(RefreshEvents.REFRESH_LOW_PRIORITY);
  return {
    subscribe,
    refreshHighPriority,
    refreshLowPriority,
    refreshAll: () => {
      refreshHighPriority();
      refreshLowPriority();
    },
    /** The effect of a screen that opens. Only what it shows first is asked for at once. */
    refreshOnArrival: () => {
      refreshHighPriority();
      return afterNextFrame(refreshLowPriority);
    },
  };
}
