import { afterNextFrame } from './afterNextFrame';

type Listener<Payload> = (payload: Payload) => void;

/** Creates an event bus for components that don't import each other. */
export function createEventBus<Name extends string, Payload = void>() {
  const subscriptions = new Map<symbol, { name: Name; listener: Listener<Payload> }>();
  return {
    /** Returns a function that removes the listener. */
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
  /** True for a background refresh, which shows no loading state. */
  silent: boolean;
}

/** Creates the event bus with which a screen refreshes the data of its components. */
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
    /** Call in an effect on mount. High-priority data is refreshed immediately, the rest after the first frame. */
    refreshOnArrival: () => {
      refreshHighPriority();
      return afterNextFrame(refreshLowPriority);
    },
  };
}
