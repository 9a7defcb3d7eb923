/*
 * Simulates check capture with two fixed images. `addListener` collects listeners by event name in
 * a shared map, and `present` answers through the `onSuccess` listeners, never through an error
 * event.
 */
import type { CheckCaptureKit } from './checkCapture.types';

/** PNG images in Base64. */
export const DUMMY_CHECK_IMAGE = {
  front:
    'iVBORw0KGgoAAAANSUhEUgAAAL4AAABkCAIAAAC3sx2DAAAACnRFWHRUaXRsZQBTYW1wmqc58AAAAR9JREFUeNrt3LEVQDAYhdHMYCJzGMwkGvsoFTagVGlSvT+u81VKuecICW2aF6mj5hIIHaGjEnSO65Q6QkfoCB2hI3QkdISO0BE6Quet4gvyisOwbntg6KCDDjrooIMOOqbJ6MjDudAROkJHQkfoCB2hI3QkdISO0BE6QkdCR+gIHdXbUocOOuiMTueOOdBBBx100BE6QsfIoYMOOuigU59O5mf0FUNH6LhhWYiwEIEOOrLpQuhI6AgdoSN0hI6EjtAROkJHsukiZdMFOkJHQkfoCB2hI3QkdISO0BE6EjpCR+gIHaEjoSN0ksv80YmfpKCDjtywhI6rIHSUQ+dr3jTqeaGDDjrooIMOOugIHXQ8nAsdoSN0JHSEjtAROvpdD3tvHYEVR1HFAAAAAElFTkSuQmCC',
  back: 'iVBORw0KGgoAAAANSUhEUgAAAL4AAABkCAIAAAC3sx2DAAAAIXRFWHRUaXRsZQBTYW1wbGUgY2hlY2ssIGJhY2sgc2lkZS4gLi41IVoJAAABCElEQVR42u3csQmAMBRF0czgRM7hYE5i4z4pLTJC7LTRItg8OXC7dJ8DHxJImeZFGqgYgdAROoqgU9shDYSO0BE6QkfoSOgIHaEjdITO1f3i2bCEjtDJKfGBEx100JGFJXSEDjpCR+gIHaEjoSN0hI7QETrofNe67XGhgw46srCEjtBBR+gIHaEjdCR0hI7QETpCBx3Pn+igg44sLKEjdNAROkJH6AgdCR2hI3SEjtBBR+gIHaEjdIQOOkJH6AgdoSOhI3SEjtAROugIHaEjdISO0EFH6AgdoSN0hA46QkfoCB2h80zn5Z/m6COhgw466KCDzv/pSOgIHaEjdISOhI7QETpCRzrpdJ4gYYDpkufGAAAAAElFTkSuQmCC',
} as const;

type Listener = (event: { result: string; error: string }) => void;

const listeners = new Map<string, Set<Listener>>();

/** Replaces the check capture SDK in builds without it. Each photo succeeds immediately. */
export const sampleCheckKit: CheckCaptureKit = {
  addListener(name, listener: Listener) {
    // The set stays in the map after its last listener is removed, so `remove` and later calls of
    // `addListener` work on the same set.
    const ofEvent = listeners.get(name) ?? new Set();
    listeners.set(name, ofEvent.add(listener));
    return { remove: () => ofEvent.delete(listener) };
  },
  present(side) {
    // The result arrives after `present` has returned, as an event and not as a return value.
    // Listeners are looked up only then, so one added right after `present` is still called, and
    // one removed in the meantime isn't.
    setTimeout(() => {
      for (const tell of listeners.get('onSuccess') ?? []) {
        tell({ result: DUMMY_CHECK_IMAGE[side], error: '' });
      }
    }, 0);
  },
};
